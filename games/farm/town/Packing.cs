namespace Lumipa.Farm;

/// <summary>What was ordered is packed before the child's eyes: it flies into its box, which gets a ribbon and the face of whoever it is for. It stands in the middle of the view.</summary>
sealed class Packing : Component
{
    const string Art = "farm/common/parcel";
    const float Size = 1.7f, ItemSize = 1.15f, Dark = 0.55f;
    readonly Dusk dusk = new() { Order = Shelf.Guide, Depth = Dark };
    readonly Node light = new("light", 0, -0.3f);
    readonly Node box = new("box", 0, -1.3f), open = new("open"), closed = new("closed"), item = new("item"), label = new("label", 0.28f, 0.52f);
    readonly Halo halo = new();

    protected override void OnCreate()
    {
        light.Add(new SortGroup { Order = Shelf.Guide + 1 });
        light.Add(halo);
        box.Add(new SortGroup { Order = Shelf.Guide + 2 });
        Node.Add(new Node("dusk") { dusk }, light, box.Hidden());
    }

    /// <param name="from">Where the goods come from.</param>
    /// <param name="to">Where the truck takes the parcel.</param>
    public async Flow Pack(int ordered, string friend, Vector2 from, Func<Vector2> to)
    {
        Fill(ordered, friend);
        box.Active = true;
        dusk.Fall();
        await box.PopIn(Size, 0.5f);
        await Seconds(0.4f);

        item.WorldPosition = from;
        item.Active = true;
        item.ScaleTo(1, 0.6f);
        item.MoveX(0, 0.6f).Ease(OutQuad);
        await item.Animate().MoveY(1.9f, 0.35f).Ease(OutQuad).MoveY(0.7f, 0.25f).Ease(InQuad);
        Sounds.Play("contents_pack_in");
        Effects.Play(Effects.Sparkle(), item.WorldPosition, Shelf.Effects);
        await box.Squash(0.12f);
        await Seconds(0.5f);

        Sounds.Play("contents_pack_close");
        await item.MoveY(0.6f, 0.3f);
        (open.Active, closed.Active) = (false, true);
        await box.Squash(0.15f);
        await Seconds(0.4f);
        label.Active = true;
        label.Scale = new(2.2f);
        await label.ScaleTo(1, 0.25f).Ease(InQuad);
        Sounds.Play("contents_pack_label");
        box.Squash(0.1f);
        await halo.Come(size: 1.1f);
        await Seconds(1.4f);

        Run(halo.Leave());
        dusk.Lift();
        box.ScaleTo(0.3f, 0.6f);
        await box.JumpToWorld(to(), 1, 0.6f);
        box.Active = false;
    }

    void Fill(int ordered, string friend)
    {
        string skin = FarmItem.ParcelOf(ordered);
        item.Add(FarmItem.All[ordered].Show(ItemSize));
        open.Add(new Node("back") { new Sprite(Art + "#back" + skin) }, item.Sized(0.3f).Hidden(), new Node("front") { new Sprite(Art + "#front" + skin) });
        closed.Add(new Sprite(Art + "#closed" + skin));
        label.Add(new Sprite(Art + "#label" + skin));
        label.Add(new Node("face") { new Sprite("farm/common/face:" + friend) }.Sized(0.8f));
        closed.Add(label.Hidden());
        box.Add(open, closed.Hidden());
    }
}
