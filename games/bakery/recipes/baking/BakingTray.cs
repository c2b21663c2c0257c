namespace Lumipa.Bakery;

/// <summary>Butter, milk, sugar and salt go into the bowl, in any order.</summary>
public sealed class BakingTray : DObjectBase
{
    static readonly Vector2 aside = new(10, 0);
    static readonly (string Name, float X, float Y, Vector2 Lip)[] things = [("milk", 2.9f, -0.5f, new(0, 1.1f)), ("sugar", 4.8f, -0.55f, new(0, 0.9f)), ("butter", 3.1f, -2.65f, default), ("salt", 5.1f, -2.5f, new(0, 0.85f))];
    readonly MixingBowl bowl;
    readonly Node tray = new("ingredients");
    readonly Batch batch;

    public BakingTray(MixingBowl bowl) : base("_ingredient_add")
    {
        this.bowl = bowl;
        batch = new() { Tools = [.. things.Select(_ => new Tool { Sound = ToolSounds.Of("baking_ingredient") with { Appear = "" }, ShowsWay = true })], Use = (thing, _) => Empty(thing.Node) };
    }

    protected override void OnCreate()
    {
        foreach (var (i, (name, x, y, lip)) in things.Index())
        {
            var thing = new Node(name, x, y) { batch.Tools[i], new Box(1.5f, 1.9f), new SortGroup() };
            if (name == "butter") thing.Add(new Node("dish") { new Sprite("cast/kitchen/butter#dish") }, new Node("block") { new Sprite("cast/kitchen/butter#block") });
            else thing.Add(new Sprite("cast/kitchen/" + name));
            if (lip != default) thing.Add(new Pouring { Lip = lip, Tilt = 115, Height = 1.5f, Sound = $"baking_{name}_pour", Grains = name == "milk" ? null : grains });
            tray.Add(thing);
        }
        Add(tray.Hidden());
        Add(batch);
    }

    static readonly Emitter grains = new()
    {
        Pictures = [Picture.Of(new(0.12f), p => p.Circle(Vector2.Zero, 0.05f, Color.White))], Rate = 90, Life = (0.4f, 0.5f), Spread = new(0.3f, 0.05f), Angle = (255, 285), Speed = (0.5f, 1.4f), Pull = new(0, -9), Growth = (1, 1, 1),
    };

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_48_baking");
        Sounds.Play("baking_ingredient_appear");
        tray.Active = true;
        float place = bowl.Node.Position.X;
        bowl.Node.MoveX(place - 1.3f, 0.7f).Ease(InOutQuad);            // makes room
        await tray.SlideIn(aside);
        await batch.UntilAllAreUsed();
        await bowl.Node.MoveX(place, 0.6f).Ease(InOutQuad);
    }

    async Flow Empty(Node thing)
    {
        thing.Get<SortGroup>()!.Order = Shelf.Held;
        if (thing.Get<Pouring>() is { } pouring) await pouring.Into(bowl.Node, bowl.Inside.WorldPosition, Comes(thing.Name));
        else await SlideButter(thing);
        Sounds.Play("baking_ingredient_disappear");
        thing.SlideOut(aside).OnDone(thing.Destroy);
    }

    /// <summary>It lies there as soon as the first of it arrives.</summary>
    Action<float> Comes(string name)
    {
        Node? lying = null;
        return share => (lying ??= bowl.Put(name, 0)).Scale = new(0.5f + 0.5f * share, share);
    }

    async Flow SlideButter(Node dish)
    {
        await dish.MoveToWorld(bowl.Inside.WorldPosition + new Vector2(1.2f, 1.9f), 0.4f).Ease(InOutQuad);
        await dish.TurnTo(35, 0.35f);
        Sounds.Play("baking_butter_pour");
        var block = dish.Find("block")!;
        block.MoveInto(Node);
        block.TurnTo(0, 0.4f);
        await block.JumpToWorld(bowl.Inside.WorldPosition + new Vector2(0.7f, 0.1f), 0.3f, 0.45f);
        block.Destroy();
        bowl.Put("butter", 0);
        bowl.Node.Squash();
        await dish.TurnTo(0, 0.3f);
    }
}
