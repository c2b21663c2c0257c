namespace PlayKit;

/// <summary>A tube and a head: strength that runs empty towards him, with what was just lost still pale; or a way that he runs along.</summary>
/// <param name="head">Whose it is.</param>
public sealed class TubeGauge(Picture head) : Component
{
    const float Rim = 0.07f, Quick = 0.3f, Slow = 0.05f;
    static readonly Color ground = Color.FromHex("#8A6FB5");
    readonly Node place = new("head");
    readonly Sprite face = new(head) { Group = Layers.Interface, Order = Shelf.Menu + 2, Pivot = new(0.5f) };
    float shown, late, before;

    public float Long { get; init; } = 4.1f;
    public float High { get; init; } = 0.24f;
    public float HeadSize { get; init; } = 0.92f;
    public Color RimColor { get; init; } = Color.White;

    /// <summary>He is at the left end.</summary>
    public bool IsAtLeft { get; init; }

    /// <summary>He looks the other way than he is drawn.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>He runs along with what is full.</summary>
    public bool HeadRuns { get; init; }

    public Color Color { get; set; } = Paint.Pink;

    /// <summary>How much is full, 0 to 1.</summary>
    public required float Share { get; set; }

    /// <summary>Somebody else, or himself in another mood.</summary>
    public Picture Head
    {
        get => face.Picture;
        set
        {
            if (face.Picture != value) face.Picture = value;
        }
    }

    bool FillsFromLeft => IsAtLeft || HeadRuns;

    protected override void OnCreate()
    {
        shown = late = before = Share;
        Node.Add(new Node("tube") { new Drawing(Long + 0.6f, High + 0.6f, Draw) { Group = Layers.Interface, Order = Shelf.Menu } });
        place.Add(face);
        Node.Add(place);
        Follow();
    }

    protected override void OnUpdate()
    {
        float now = Math.Clamp(Share, 0, 1);
        shown += (now - shown) * Quick;
        late += (now - late) * Slow;
        if (now < before - 0.001f) place.PunchTurn(14, 0.35f, 2);
        before = now;
        Follow();
    }

    void Follow()
    {
        float size = HeadSize / Math.Max(face.Picture.Size.X, face.Picture.Size.Y);
        place.Scale = new(IsMirrored ? -size : size, size);
        place.Position = HeadRuns ? new(Long * (shown - 0.5f), 0.12f + 0.04f * MathF.Abs(MathF.Sin(Clock.Time * 9))) : new((IsAtLeft ? -1 : 1) * (Long / 2 + 0.14f), 0.04f);
    }

    void Draw(Painter painter)
    {
        var tube = Rect.Around(Vector2.Zero, new(Long, High));
        painter.Box(tube.Grow(Rim), RimColor, High / 2 + Rim);
        painter.Box(tube, ground, High / 2);
        if (!HeadRuns) Fill(painter, tube, late, Color.White.Fade(0.75f));
        Fill(painter, tube, shown, Color);
        painter.Box(new(tube.X + 0.16f, tube.Y + High * 0.6f, Long - 0.32f, High * 0.16f), Color.White.Fade(0.4f), High * 0.08f);
    }

    void Fill(Painter painter, Rect tube, float share, Color with)
    {
        float full = Math.Max(0.01f, tube.Width * share);
        painter.Box(tube with { X = FillsFromLeft ? tube.X : tube.Right - full, Width = full }, with, Math.Min(High, full) / 2);
    }
}
