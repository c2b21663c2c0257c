namespace Lumipa.Dinosaur;

/// <summary>The box is hungry for bones. It comes when there is one, gulps it with pleasure, and brings them all to the laboratory.</summary>
public sealed class DigBox : Component
{
    const float Away = 3.2f, Small = 0.45f, Apart = 0.36f, Peeps = 0.66f;
    readonly Node box = new("box", 0, -Away), face = new("face"), inside = new("inside");
    bool isHere;

    static readonly Picture hungry = Look("#face"), glad = Look("#glad");

    static Picture Look(string part) => new Picture("dinosaur/common/box" + part).Trimmed();
    static Sprite Part(string name, int order) => new(Look(name)) { Order = order };

    protected override void OnCreate()
    {
        face.Add(Part("#face", 10));
        box.Add(new Node("back") { Part("#back", 6) }, inside, new Node("front") { Part("#front", 9) }, face);
        Node.Add(box);
    }

    public async Flow Come()
    {
        if (isHere) return;
        isHere = box.Active = true;
        Sounds.Play("volcano_4_bin_appear");
        await box.MoveY(0, 0.5f).Ease(OutBack);
    }

    public async Flow Leave()
    {
        isHere = false;
        await box.MoveY(-Away * box.Scale.Y, 0.5f).Ease(InBack);
        if (!isHere) box.Active = false;
    }

    /// <summary>It shows all that it has got, the skull in the middle before all others.</summary>
    public async Flow Show(Species dinosaur, float size = 1.7f)
    {
        foreach (var bone in inside.Children) bone.MoveY(0, 0.3f).OnDone(bone.Destroy);
        var all = new Node("all");
        inside.Add(all);
        Picture[] bones = [.. dinosaur.Bones().OrderBy(b => b != Skeleton.Head).Select(b => dinosaur.Bone(b))];
        for (int i = bones.Length - 1; i >= 0; i--)
        {
            float side = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1) / (bones.Length / 2f);
            all.Add(new Node("bone", side * 0.9f, 0.35f) { bones[i].In(new(i == 0 ? 1.5f : 1.05f), new Sprite(bones[i]) { Order = 7 }) }.Turned(-30 * side).Sized(0));
        }
        face.Need<Sprite>().Picture = glad;
        box.MoveTo(new(0, size - 0.2f), 0.7f).Ease(OutBack);
        await box.ScaleTo(size, 0.7f).Ease(OutBack);
        foreach (var bone in all.Children)
        {
            bone.MoveY(bone == all.Children[^1] ? 1.02f : 1.8f - MathF.Abs(bone.Position.X), 0.4f).Ease(OutBack);
            await bone.ScaleTo(1, 0.22f).Ease(OutBack);
        }
    }

    /// <summary>The bone leaps up and falls into it, and looks out from then on: so one sees how much there is. Over while it is still gulping.</summary>
    public async Flow Swallow(Node bone)
    {
        var mouth = Node.WorldPosition + new Vector2(0, 0.7f);
        bone.ScaleTo(Small, 0.7f);
        bone.TurnBy(360, 0.7f);
        await bone.JumpToWorld(mouth, 2.2f, 0.7f);
        foreach (var sprite in bone.All<Sprite>()) sprite.Order = 8;
        await bone.MoveToWorld(mouth - new Vector2(0, 0.9f), 0.16f).Ease(InQuad);
        bone.MoveInto(inside);
        bone.MoveTo(new(Apart * (2 * inside.Children.Count % 5 - 2), Peeps), 0.4f).Ease(OutBack);
        Sounds.Play("volcano_4_get_fossil_01");
        face.Need<Sprite>().Picture = glad;
        Effects.Play(Effects.Sparkle(size: 1.2f), mouth);
        box.Animate().ScaleTo(new Vector2(1.22f, 0.74f), 0.1f).ScaleTo(new Vector2(0.9f, 1.16f), 0.14f).ScaleTo(1, 0.3f).Ease(OutElastic);
        After(0.8f, () => face.Need<Sprite>().Picture = hungry);
    }
}
