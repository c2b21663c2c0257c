namespace Lumipa.Runner;

/// <summary>Shows how far the way still is: the hero's head runs along a line, past the tunnels, to whoever waits at its end.</summary>
public sealed class RunGauge : Component
{
    const float Long = 4.1f, Quarter = 0.25f, Wide = 0.85f;

    readonly TubeGauge line = new(HeroLook.Head(GameManager.Instance.heroKind)) { Share = 0, Long = Long, HeadSize = 0.72f, HeadRuns = true, Color = Paint.Yellow };
    readonly Sprite[] marks = new Sprite[3];

    /// <summary>Which of the four parts of the way the hero is in, and how much of it lies behind it.</summary>
    public (int Part, float Share) Place { get; set; }

    /// <summary>The head of whoever waits at the end.</summary>
    public required Picture Goal { get; init; }

    protected override void OnCreate()
    {
        for (int i = 0; i < marks.Length; i++)
            Node.Add(new Node("mark", Long * ((i + 1) * Quarter - 0.5f), 0) { (marks[i] = new Sprite("runner/common/jelly:red") { Group = Layers.Interface, Order = Shelf.Menu + 1, Color = Color.White.Fade(0.55f) }) }.Sized(0.75f));
        Node.Add(new Node("end", Long / 2 + 0.6f, 0.06f) { new Sprite(Goal) { Group = Layers.Interface, Order = Shelf.Menu + 1, Pivot = new(0.5f) } }.Sized(Wide / Goal.Size.X));
        Node.Add(new Node("line") { line });
    }

    protected override void OnUpdate()
    {
        var (part, share) = Place;
        line.Share = (part + Math.Clamp(share, 0, 1)) * Quarter;
        line.Head = HeroLook.Head(GameManager.Instance.heroKind);
        for (int i = 0; i < marks.Length; i++)
            if (part > i && marks[i].Color != Color.White)
            {
                marks[i].Color = Color.White;
                marks[i].Node.Swell(0.9f);
            }
    }
}
