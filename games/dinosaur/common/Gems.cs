namespace Lumipa.Dinosaur;

/// <summary>The gems that the child owns. They are kept before they fly, so nobody loses any by leaving early.</summary>
public static class Gems
{
    const string Key = "dinosaur_diamond";
    const int Most = 9999;

    public static int Count => Math.Clamp(Saved.Get(Key, 0), 0, Most);

    public static void Add(int count) => Saved.Set(Key, Math.Clamp(Count + count, 0, Most));
}

/// <summary>Shows them in the corner, but only while they matter.</summary>
public sealed class GemCounter : Component
{
    static readonly Vector2 away = new(0, 1.6f);
    readonly Node slide = new("slide", away.X, away.Y);
    readonly RewardCounter counter = new() { Total = () => Gems.Count, Picture = "cast/ui/gem:blue" };

    public RewardSounds Sound { init => counter.Sound = value; }

    protected override void OnCreate()
    {
        slide.Add(new Node("counter") { counter });
        Node.Add(slide);
    }

    /// <summary>So many leap out of a place and fly there; then it goes away again.</summary>
    public async Flow Drop(int count, Vector2 from)
    {
        Gems.Add(count);
        await Show(count, from);
    }

    /// <summary>The same with gems that were kept before.</summary>
    public async Flow Show(int count, Vector2 from)
    {
        await Come();
        await FlyingReward.Earn(count, from, spread: 0.9f);
        await Seconds(0.8f);
        await Leave();
    }

    public async Flow Come() => await slide.MoveTo(Vector2.Zero, 0.4f).Ease(OutBack);
    public async Flow Leave() => await slide.MoveTo(away, 0.4f).Ease(InBack);
}
