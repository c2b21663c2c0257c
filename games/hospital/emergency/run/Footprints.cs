/*
 * Keeps a stream of footprints on the belt and turns taps into speed. Begin starts a flow that
 * spawns one after another, OnUpdate carries them to the right at the treadmill's speed, and a tap
 * goes from Footprint to Count, which recycles it, may raise the level and tells listeners through
 * Tapped. Those on the belt stand in one list until Remove takes them out and gives them back to
 * the pool.
 */
namespace Lumipa.Hospital;

/// <summary>Footprints ride by on the belt. Five taps in a series make it faster, ten fastest; a pause, and it goes gently again.</summary>
public sealed class Footprints(Treadmill treadmill) : Component
{
    const float Pause = 2, Beyond = 1;
    const int EachLevel = 5, Levels = 3;
    static readonly float[] gaps = [1.7f, 2.8f, 3.4f], speeds = [3, 4, 5];
    readonly List<Footprint> there = [];
    TargetHint hint = null!;
    Footprint? newest;
    IDisposable? waits;
    int series, shortest;
    float lastTap;

    public int Level { get; private set; } = 1;

    public event Action? Tapped;

    public static float SpeedOf(int level) => speeds[level - 1];

    /// <summary>Beyond the left edge of any window.</summary>
    static Vector2 Beginning => new(Camera.Area.X - Beyond, 0);

    protected override void OnCreate()
    {
        // The query runs anew whenever the hint asks, so it sees the footprints of that moment,
        // nearest to x = -2 first: one at -3 comes before one at 1.5.
        var reach = there.Where(f => f.Node.Position.X is > -4 and < 4).Select(f => f.Node).OrderBy(n => MathF.Abs(n.Position.X + 2));
        Node.Add(hint = new() { There = () => reach, Sound = "rehabilitation_1_footprint_guide", Enabled = false });
    }

    public void Begin()
    {
        hint.Enabled = true;
        Run(SpawnAll());
    }

    async Flow SpawnAll()
    {
        while (true)
        {
            var foot = newest = Spawn();
            foot.IsTouchable = true;
            float gap = gaps[NextGap()];
            // Removing the newest sets the field to null and ends the wait at once, since a
            // recycled node can't be measured any more. Gaps are distances, not times: 1.7 takes
            // about 0.57 s at speed 3 and 0.34 s at 5.
            await Until(() => newest != foot || foot.Node.Position.X - Beginning.X >= gap);
        }
    }

    public Footprint Spawn()
    {
        var foot = MObjectPool.Spawn(Footprint.Make, Node, Beginning).Need<Footprint>();
        foot.Home = this;
        there.Add(foot);
        return foot;
    }

    /// <summary>The shortest one never comes three times in a row.</summary>
    int NextGap()
    {
        // The field shortest counts how often index 0 came in a row. At 2 the roll leaves that
        // index out and gives 1 or 2, which sets the count back to 0.
        int index = shortest == 2 ? 1 + Dice.Roll(gaps.Length - 1) : Dice.Roll(gaps.Length);
        shortest = index == 0 ? shortest + 1 : 0;
        return index;
    }

    /// <summary>A footprint was tapped.</summary>
    internal void Count(Footprint foot)
    {
        Remove(foot);
        lastTap = Clock.Time;
        // A rise does not reset series, hence the product: 5 * 1 taps for level 2, 5 * 2 for level
        // 3.
        if (++series >= EachLevel * Level && Level < Levels) SetLevel(Level + 1);
        Attention.Instance.Acknowledge();
        Tapped?.Invoke();
    }

    void SetLevel(int level) => (Level, treadmill.speedValue) = (level, SpeedOf(level));

    void Remove(Footprint foot)
    {
        there.Remove(foot);
        if (newest == foot) newest = null;
        MObjectPool.Recycle(foot.Node);
    }

    /// <summary>No more come, and those that are there burst.</summary>
    public void End()
    {
        // The flow stops first, because Remove clears newest, and that would let SpawnAll send
        // another.
        StopFlows();
        hint.Enabled = false;
        foreach (var foot in there.ToArray())
        {
            foot.Burst();
            Remove(foot);
        }
    }

    /// <summary>All that are there leap up.</summary>
    public void Hop() { foreach (var foot in there) foot.Hop(); }

    protected override void OnUpdate()
    {
        if (series > 0 && Clock.Time - lastTap > Pause)
        {
            series = 0;
            SetLevel(1);
        }
        float way = treadmill.Speed * Clock.Step, end = Camera.Area.Right + Beyond;
        // Goes backwards, because Remove shortens the list during the loop.
        for (int i = there.Count - 1; i >= 0; i--)
        {
            there[i].Node.Position.X += way;
            if (there[i].Node.Position.X > end) Remove(there[i]);
        }
    }

    /// <summary>While a hand points at a footprint, the belt waits there for the small finger.</summary>
    protected override void OnLateUpdate()
    {
        // One hold is kept for as long as the hint shows, not a new one each frame.
        if (hint.Shown is not null) waits ??= treadmill.Hold();
        else
        {
            waits?.Dispose();
            waits = null;
        }
    }
}

/// <summary>One footprint. It comes from a pool and goes back there.</summary>
public sealed class Footprint : Component
{
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Node print = new Node("print") { new Sprite(RunActivity.Art + "footprint") }.Sized(0.82f);

    public static Node Make() => new("footprint") { new Footprint(), new Box(1.9f, 1.9f) };

    internal Footprints Home { get; set; } = null!;

    public bool IsTouchable { set => input.Interactable = value; }

    protected override void OnCreate()
    {
        Node.Add(input);
        Node.Add(print);
        input.onPress += _ =>
        {
            // Burst has to come first: it reads the node's position, and Count gives the node back
            // to the pool.
            Burst();
            Home.Count(this);
        };
    }

    /// <summary>
    /// One that comes back from the pool can't be tapped until whoever spawned it sets IsTouchable;
    /// the lesson relies on this.
    /// </summary>
    protected override void OnDisable() => input.Interactable = false;

    public void Hop() => print.JumpTo(Vector2.Zero, 0.6f, 0.45f);

    public void Burst()
    {
        Sounds.Play("rehabilitation_1_footprint_select");
        Effects.Play(Effects.Sparkle(size: 1), Node.WorldPosition);
        Effects.Play(Effects.Ring(Paint.Yellow, 1.1f), Node.WorldPosition);
    }
}
