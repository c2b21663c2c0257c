namespace Lumipa.Farm;

/// <summary>The razor. It buzzes in the hand and can hardly be held still.</summary>
public sealed class HaircutRazor : Tool
{
    const float Tap = 0.1f;
    readonly Circle tip = new(0.32f);
    readonly Node body = new("body") { new Sprite(HaircutScene.Art + "razor") }, comb = new("comb", -0.55f, 0.6f);

    Vector2 takenAt;

    public HaircutRazor()
    {
        Sound = new() { Appear = "chicken_2_nest_appear", Select = "chicken_2_nest_select", Held = "sheep_2_shaver", Disappear = "sheep_2_shaver_disappear" };
        (StaysWhereDropped, ShowsWay) = (true, true);
        comb.Add(tip);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(body);
        Node.Add(comb);
        // Whoever only taps on it sees it go from patch to patch.
        Dropped += () => { if (Vector2.Distance(takenAt, Node.WorldPosition) < Tap && Node.Get<Dab>()?.Next is { } wool) Node.MoveBy(wool - tip.Center, 0.2f); };
    }

    protected override void OnTaken() => takenAt = Node.WorldPosition;

    /// <summary>What it does where it is moved.</summary>
    public Dab Cuts(IEnumerable<DabSpot> wool) => new() { Tip = tip, Spots = [.. wool] };

    protected override void OnUpdate() => body.Position = IsHeld ? new(Dice.Between(-0.02f, 0.02f), Dice.Between(-0.02f, 0.02f)) : Vector2.Zero;
}
