namespace Lumipa.Runner;

/// <summary>Shows how far the way still is: the hero's head runs along a line, past the tunnels, to whoever waits at its end.</summary>
public sealed class RunGameGauge : Component
{
    const float Long = 4.1f, Quarter = 0.25f, Wide = 0.85f, High = 0.62f;

    readonly Node head = new("head", -Long / 2, 0.12f), bar = new("bar");
    readonly Sprite face = new(HeroLook.Head(GameManager.Instance.heroKind)) { Group = Layers.Interface, Pivot = new(0.5f) };
    readonly Sprite[] marks = new Sprite[3];
    float shown;
    EHeroKind runs = GameManager.Instance.heroKind;

    /// <summary>Which of the four parts of the way the hero is in, and how much of it lies behind it.</summary>
    public (int Part, float Share) Place { get; set; }

    /// <summary>The head of whoever waits at the end.</summary>
    public required Picture Goal { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new Node("line") { new Drawing(Rect.Around(Vector2.Zero, new(Long + 0.4f, 0.4f)), Draw) { Group = Layers.Interface } });
        for (int i = 0; i < marks.Length; i++)
            Node.Add(new Node("mark", Long * ((i + 1) * Quarter - 0.5f), 0) { (marks[i] = new Sprite("runner/common/jelly:red") { Group = Layers.Interface, Color = Color.White.Fade(0.55f) }) }.Sized(0.75f));
        Node.Add(new Node("end", Long / 2 + 0.6f, 0.06f) { new Sprite(Goal) { Group = Layers.Interface, Pivot = new(0.5f) } }.Sized(Wide / Goal.Size.X));
        head.Add(face);
        Node.Add(head);
    }

    protected override void OnUpdate()
    {
        var (part, share) = Place;
        float now = (part + Math.Clamp(share, 0, 1)) * Quarter;
        shown += (now - shown) * 0.08f;
        if (runs != GameManager.Instance.heroKind) face.Picture = HeroLook.Head(runs = GameManager.Instance.heroKind);
        head.Scale = new(High / face.Size.Y);
        head.Position = new(Long * (shown - 0.5f), 0.12f + 0.04f * MathF.Abs(MathF.Sin(Clock.Time * 9)));
        for (int i = 0; i < marks.Length; i++)
            if (part > i && marks[i].Color != Color.White)
            {
                marks[i].Color = Color.White;
                marks[i].Node.Swell(0.9f);
            }
    }

    void Draw(Painter painter)
    {
        var line = Rect.Around(Vector2.Zero, new(Long, 0.2f));
        painter.Box(line.Grow(0.06f), Color.White, 0.16f);
        painter.Box(line, Color.FromHex("#C9B8EC"), 0.1f);
        painter.Box(line with { Width = Math.Max(0.2f, Long * shown) }, Paint.Yellow, 0.1f);
    }
}
