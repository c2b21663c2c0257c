namespace Lumipa.Bakery;

/// <summary>Eggs are knocked on an edge, one after the other, and opened over a separator or over the bowl.</summary>
public sealed class BakingEgg : RecipeStep
{
    static readonly Vector2 aside = new(10, 0);
    readonly Node tray = new("eggs", 4, -2.5f);
    readonly Tool[] eggs;
    readonly Batch batch;
    readonly string line;
    readonly Component basin;
    readonly Func<Vector2> edge, middle;
    readonly Action<int> hold;

    BakingEgg(int count, string line, Component basin, Func<Vector2> edge, Func<Vector2> middle, Action<int> hold) : base("_egg_break")
    {
        (this.line, this.basin, this.edge, this.middle, this.hold) = (line, basin, edge, middle, hold);
        eggs = [.. Enumerable.Range(0, count).Select(_ => new Tool { Sound = ToolSounds.Of("baking_egg") with { Appear = "" }, ShowsWay = true, ComesToFront = true })];
        batch = new() { Tools = eggs, Use = (egg, _) => Crack(egg.Node), TakesTurns = true };
    }

    public BakingEgg(EggGlass glass) : this(EggGlass.Eggs, "narr_bakery_46_baking", glass, () => glass.Edge, () => glass.Separator.WorldPosition, glass.Hold) { }

    /// <summary>Straight into the bowl, which nobody has to tell.</summary>
    public BakingEgg(MixingBowl bowl) : this(3, "", bowl, () => bowl.Edge, () => bowl.Inside.WorldPosition, number => Drop(bowl, number)) { }

    static void Drop(MixingBowl bowl, int number)
    {
        var egg = bowl.Put("egg", 0);
        egg.Position = new(number * 0.75f - 0.2f, number % 2 * -0.14f);
        egg.Animate().MoveBy(0, 0.8f, 0).MoveBy(0, -0.8f, 0.2f).Ease(InQuad).Then(() => bowl.Node.Squash(0.05f));
    }

    protected override void OnCreate()
    {
        tray.Add(new Node("back") { new Sprite("cast/kitchen/egg_tray#back") });
        foreach (var (i, egg) in eggs.Index()) tray.Add(new Node($"egg {i}", (i - 1) * 1.2f, 0.52f) { egg, new Box(1.2f, 1.7f), new Sprite("cast/kitchen/egg:whole") });
        tray.Add(new Node("front") { new Sprite("cast/kitchen/egg_tray#front") { Order = 1 } });
        Add(tray.Hidden());
        Add(batch);
    }

    public override async Flow Play()
    {
        Sounds.Play(line);
        Sounds.Play("baking_egg_appear");
        tray.Active = true;
        await tray.SlideIn(aside);
        await batch.UntilAllAreUsed();
        await tray.SlideOut(aside);
    }

    async Flow Crack(Node egg)
    {
        int number = batch.Brought - 1;
        egg.MoveInto(Node);
        egg.TurnTo(30, 0.3f);
        await egg.JumpToWorld(edge(), 0.7f, 0.45f);
        Sounds.Play("baking_egg_break");
        Effects.Play(Effects.Burst(Paint.Cream, 0.6f), edge());
        basin.Node.Squash(0.05f);
        egg.Get<Sprite>()!.Picture = "cast/kitchen/egg:cracked";
        await egg.Squash(0.12f);
        egg.TurnTo(0, 0.3f);
        await egg.MoveToWorld(middle() + new Vector2(0, 1.75f), 0.4f).Ease(InOutQuad);
        egg.Get<Sprite>()!.Enabled = false;
        Node top = new("top") { new Sprite("cast/kitchen/shell#top") }, bottom = new("bottom") { new Sprite("cast/kitchen/shell#bottom") };
        egg.Add(bottom, top);
        top.TurnTo(70, 0.3f).Ease(OutBack);
        top.MoveBy(-0.55f, 0.1f, 0.3f);
        bottom.TurnTo(-60, 0.3f).Ease(OutBack);
        bottom.MoveBy(0.5f, 0, 0.3f);
        await Seconds(0.15f);
        hold(number);
        await Seconds(0.25f);
        Sounds.Play("baking_egg_disappear");
        egg.SlideOut(new(-13, 0)).OnDone(egg.Destroy);
    }
}
