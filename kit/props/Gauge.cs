namespace PlayKit;

/// <summary>A tall glass that fills as something is counted. A marker climbs it, marks light up on the way, and the end is told once.</summary>
public class Gauge : Component
{
    const float Reach = 2.1f, Way = 0.5f, Slide = 0.7f, Outside = 2, MarkerWidth = 1.1f, Echo = 0.15f;
    readonly Node marker = new("marker");
    readonly Filling juice = new(new Sprite("cast/things/gauge_fill"), -Reach, Reach);
    readonly Particles sparkle = new(Effects.Sparkle(size: 0.5f) with { Burst = 0, Rate = 6 }) { IsOpen = false };
    readonly List<Sprite> stars = [];
    int lit;
    float quiet = Echo;
    float? home;
    bool isDone;

    /// <summary>The count at which it is full.</summary>
    public float gaugeMax { get; init; } = 30;

    public int Order { get; init; }

    /// <summary>What climbs.</summary>
    public Picture? Marker { get; init; }

    /// <summary>Counts at which a star lights up.</summary>
    public IReadOnlyList<float> Marks { get; init; } = [];

    public string AppearSound { get; init; } = "";
    public string DisappearSound { get; init; } = "";

    public float gaugeCount { get; private set; }
    public float GaugePercent => Math.Clamp(gaugeCount / gaugeMax, 0, 1);
    public bool IsFull => gaugeCount >= gaugeMax;

    /// <summary>A mark has been reached, by its number; -1 when the glass is full, once.</summary>
    public event Action<int>? Reached;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Order });
        Node.Add(new Node("back") { new Sprite("cast/things/gauge_back") });
        Node.Add(new Node("fill") { juice });
        Node.Add(new Node("front") { new Sprite("cast/things/gauge_front") });
        foreach (float mark in Marks)
        {
            stars.Add(new Sprite("cast/ui/star:empty"));
            Node.Add(new Node("mark", 0, juice.HeightAt(Math.Clamp(mark / gaugeMax, 0, 1))) { stars[^1] });
            stars[^1].Node.Scale = new(0.5f);
        }
        if (Marker is not null) marker.Add(new Node("picture") { new Sprite(Marker) }.Sized(MarkerWidth / Marker.Size.X));
        marker.Add(sparkle);
        Node.Add(marker);
        Rise();
    }

    /// <summary>Its place at the left edge of any window, hidden until it comes.</summary>
    public Node AtEdge() => new("gauge at the edge") { new Anchor(Edge.Left, 0.95f, -0.35f), new Node("gauge") { this }.Hidden() };

    float OutOfSight => Node.Parent!.ToLocal(new(Camera.Area.X - Outside, 0)).X;

    /// <summary>Slides in from the left edge to where it was put.</summary>
    public async Flow Come()
    {
        Sounds.Play(AppearSound);
        home ??= Node.Position.X;
        Node.Position.X = OutOfSight;
        Node.Active = true;
        await Node.MoveX(home.Value, Slide).Ease(OutBack);
    }

    public async Flow Leave()
    {
        Sounds.Play(DisappearSound);
        home ??= Node.Position.X;
        await Node.MoveX(OutOfSight, 1).Ease(InBack);
        Node.Active = false;
    }

    /// <summary>Counts on; the marker sparkles, hops and climbs.</summary>
    public void FillGauge(float addValue)
    {
        Count(addValue);
        Effects.Play(Effects.Sparkle(size: 0.6f), marker.WorldPosition);
        marker.Animate().ScaleTo(1.2f, 0.2f).ScaleTo(1, 0.1f);
        marker.MoveY(juice.HeightAt(GaugePercent), Way).OnDone(TellFull);
        juice.RiseTo(GaugePercent, Way);
    }

    /// <summary>Counts on without a hop; for what runs every frame.</summary>
    public void FillTimeGauge(float addValue)
    {
        if (IsFull) return;
        Count(addValue);
        quiet = 0;
        Rise();
        TellFull();
    }

    void Rise()
    {
        juice.Level = GaugePercent;
        marker.Position.Y = juice.HeightAt(GaugePercent);
    }

    /// <summary>Sparkles as long as it is being filled.</summary>
    protected override void OnUpdate() => sparkle.IsOpen = (quiet += Clock.Step) < Echo;

    void Count(float addValue)
    {
        gaugeCount = Math.Clamp(gaugeCount + addValue, 0, gaugeMax);
        // One mark at a time, so that each has its moment; a full glass lights all.
        while (lit < Marks.Count && Marks[lit] <= gaugeCount)
        {
            stars[lit].Picture = "cast/ui/star:gold";
            stars[lit++].Node.Swell(0.6f, 0.2f);
            if (IsFull) continue;
            Reached?.Invoke(lit - 1);
            return;
        }
    }

    void TellFull()
    {
        if (!IsFull || isDone) return;
        isDone = true;
        Reached?.Invoke(-1);
    }
}
