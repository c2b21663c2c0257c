namespace Lumipa.Runner;

/// <summary>How much strength a boss has left: a tube of jelly that runs empty towards its head.</summary>
public sealed class BossHpGauge : Component
{
    const float Long = 4.1f, High = 0.2f, Size = 0.92f;
    static readonly Color back = Color.FromHex("#C9B8EC"), calm = Color.FromHex("#FF6FA0"), angry = Color.FromHex("#FF8A3D");

    readonly Node head = new("head", Long / 2 + 0.12f, 0.06f);
    Sprite face = null!;
    float shown, before = 1;

    public required BossBase Boss { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new Node("tube") { new Drawing(Rect.Around(Vector2.Zero, new(Long + 0.4f, 0.5f)), Draw) { Group = Layers.Interface } });
        face = new(Boss.Head) { Group = Layers.Interface, Pivot = new(0.5f) };
        head.Add(face);
        Node.Add(head.Sized(Size / Boss.Head.Size.X));
    }

    protected override void OnUpdate()
    {
        shown += (Boss.HpPer - shown) * 0.12f;
        if (Boss.HpPer < before) head.Wobble(0.1f * head.Scale.X, 0.1f * head.Scale.X, 0.25f);
        before = Boss.HpPer;
        if (Boss.IsAngry && face.Picture == Boss.Head) face.Picture = Boss.Head.Dressed("angry");
    }

    void Draw(Painter painter)
    {
        var tube = Rect.Around(Vector2.Zero, new(Long, High));
        painter.Box(tube.Grow(0.06f), Color.White, 0.16f);
        painter.Box(tube, back, High / 2);
        float full = Math.Max(0.01f, Long * shown);
        painter.Box(tube with { X = tube.Right - full, Width = full }, Boss.IsAngry ? angry : calm, Math.Min(High, full) / 2);
        painter.Box(new(tube.Right - full + 0.08f, tube.Y + 0.12f, Math.Max(0, full - 0.4f), 0.035f), Color.White.Fade(0.55f), 0.017f);
    }
}
