namespace PlayKit;

/// <summary>A tall glass that fills as something is counted. A marker climbs it, marks light up on the way, and the end is told once.</summary>
public sealed class Gauge : Component
{
    const float Low = -2.1f, High = 2.1f, Way = 0.5f, Slide = 0.7f, Outside = 2, MaskHeight = 6, MarkerWidth = 1.1f;
    readonly Node marker = new("marker", 0, Low), level = new("level", 0, Low - MaskHeight / 2);
    readonly List<Sprite> stars = [];
    int lit;
    bool isDone;

    /// <summary>The count at which it is full.</summary>
    public float gaugeMax { get; init; } = 30;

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
        var mask = Mask.Box(2, MaskHeight);
        level.Add(mask);
        Node.Add(level);
        Node.Add(new Node("back") { new Sprite("cast/things/gauge_back") });
        Node.Add(new Node("fill") { new Sprite("cast/things/gauge_fill").ShowIn(mask) });
        Node.Add(new Node("front") { new Sprite("cast/things/gauge_front") });
        foreach (float mark in Marks)
        {
            stars.Add(new Sprite("cast/ui/star:empty"));
            Node.Add(new Node("mark", 0, HeightAt(mark / gaugeMax)) { stars[^1] });
            stars[^1].Node.Scale = new(0.5f);
        }
        if (Marker is not null) marker.Add(new Node("picture") { new Sprite(Marker) }.Sized(MarkerWidth / Marker.Size.X));
        Node.Add(marker);
    }

    static float HeightAt(float share) => Low + (High - Low) * Math.Clamp(share, 0, 1);

    /// <summary>Slides in from the left edge to where it was put.</summary>
    public async Flow Come()
    {
        Sounds.Play(AppearSound);
        float x = Node.Position.X;
        Node.Position.X = -Game.Current.View.Width / 2 - Outside;
        Node.Active = true;
        await Node.MoveX(x, Slide).Ease(OutBack);
    }

    public async Flow Leave()
    {
        Sounds.Play(DisappearSound);
        await Node.MoveX(-Game.Current.View.Width / 2 - Outside, 1).Ease(InBack);
        Node.Active = false;
    }

    /// <summary>Counts on; the marker sparkles, hops and climbs.</summary>
    public void FillGauge(float addValue)
    {
        Count(addValue);
        float height = HeightAt(GaugePercent);
        Effects.Play(Effects.Sparkle(size: 0.6f), marker.WorldPosition);
        marker.Animate().ScaleTo(1.2f, 0.2f).ScaleTo(1, 0.1f);
        marker.MoveY(height, Way).OnDone(TellFull);
        level.MoveY(height - MaskHeight / 2, Way);
    }

    /// <summary>Counts on without a hop; for what runs every frame.</summary>
    public void FillTimeGauge(float addValue)
    {
        if (IsFull) return;
        Count(addValue);
        marker.Position.Y = HeightAt(GaugePercent);
        level.Position.Y = marker.Position.Y - MaskHeight / 2;
        TellFull();
    }

    void Count(float addValue)
    {
        gaugeCount += addValue;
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
