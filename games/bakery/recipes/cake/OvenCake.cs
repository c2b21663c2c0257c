namespace Lumipa.Bakery;

/// <summary>Four tins go into the oven, two on each rack.</summary>
public sealed class OvenCake : Component, IOvenRoast
{
    const float SizeBeside = 0.78f, SizeInOven = 0.6f;
    static readonly Vector2[] beside = [new(3.1f, -1.4f), new(5.2f, -1.4f), new(3.1f, -3.2f), new(5.2f, -3.2f)];
    readonly CakeKneadBowl[] tins;
    readonly Batch batch;
    Oven oven = null!;

    public OvenCake(CakeKneadBowl[] tins)
    {
        this.tins = tins;
        batch = new() { Tools = [.. tins.Select(_ => new Tool { Sound = ToolSounds.Of("cake_9_dough") with { Appear = "" }, ShowsWay = true, HeldSize = 1.08f })], Use = (tin, _) => PutIn(tin.Node) };
    }

    public async Flow Load(Oven oven)
    {
        this.oven = oven;
        Node.WorldPosition = oven.Inside;
        Node.Add(batch);
        foreach (var (i, tin) in tins.Index())
        {
            tin.Node.MoveInto(Node, Node.ToLocal(beside[i]), SizeBeside);
            tin.Node.Add(batch.Tools[i], new Box(2.3f, 1.7f) { Offset = new(0, 0.7f) });
        }
        Sounds.Play("cake_9_dough_appear");
        await All(tins.Select(tin => tin.Node.SlideIn(new(6, 0))));
        await batch.UntilAllAreUsed();
    }

    async Flow PutIn(Node tin)
    {
        int number = batch.Brought - 1;
        Sounds.Play("cake_9_dough_put_in");
        tin.ScaleTo(SizeInOven, 0.8f);
        await tin.JumpToWorld(oven.OnRack(number < 2 ? 1 : 0, number % 2 == 0 ? -1.2f : 1.2f), 0.7f, 0.8f);
        Effects.Play(Effects.Sparkle(size: 0.7f), tin.WorldPosition);
        tin.Squash();
    }

    public void Roast() { foreach (var (i, tin) in tins.Index()) tin.Bake(i); }
}
