namespace PlayKit;

/// <summary>Several tins, up to four, wait beside the oven; each finds its own place on one of the two racks.</summary>
/// <param name="sounds">Their family of keys: "cake_9_dough" has <c>cake_9_dough_select</c>, <c>cake_9_dough_put_in</c> and so on.</param>
public abstract class OvenTins(IReadOnlyList<ITin> tins, string sounds) : Component, IOvenRoast
{
    const float SizeBeside = 0.78f, SizeInOven = 0.6f, Apart = 2.4f;
    static readonly Vector2[] beside = [new(3.1f, -1.4f), new(5.2f, -1.4f), new(3.1f, -3.2f), new(5.2f, -3.2f)];
    Oven oven = null!;
    Batch batch = null!;

    protected virtual ToolSounds Sound => ToolSounds.Of(sounds) with { Appear = "" };

    public async Flow Load(Oven oven)
    {
        this.oven = oven;
        Node.WorldPosition = oven.Inside;
        Node.Add(batch = new() { Tools = [.. tins.Select(_ => new Tool { Sound = Sound, ShowsWay = true, HeldSize = 1.08f })], Use = (tin, _) => PutIn(tin.Node) });
        foreach (var (i, tin) in tins.Select(t => t.Node).Index())
        {
            tin.MoveInto(Node, Node.ToLocal(beside[i]), SizeBeside);
            tin.Add(batch.Tools[i], new Box(2.3f, 1.7f) { Offset = new(0, 0.7f) });
        }
        Sounds.Play(sounds + "_appear");
        await All(tins.Select(tin => tin.Node.SlideIn(new(6, 0))));
        await batch.UntilAllAreUsed();
    }

    /// <summary>The upper rack first; each rack is filled from the left.</summary>
    async Flow PutIn(Node tin)
    {
        int number = batch.Brought - 1, above = tins.Count / 2;
        bool isAbove = number < above;
        var (column, inRow) = isAbove ? (number, above) : (number - above, tins.Count - above);
        Sounds.Play(sounds + "_put_in");
        tin.ScaleTo(SizeInOven, 0.8f);
        await tin.JumpToWorld(oven.OnRack(isAbove ? 1 : 0, (column - (inRow - 1) / 2f) * Apart), 0.7f, 0.8f);
        Effects.Play(Effects.Sparkle(size: 0.7f), tin.WorldPosition);
        tin.Squash();
    }

    public abstract void Roast();
}
