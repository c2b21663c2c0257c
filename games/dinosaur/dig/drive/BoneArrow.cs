namespace Lumipa.Dinosaur;

/// <summary>At the edge of the view an arrow with a bone points to where the others are, as long as they are not in sight.</summary>
public sealed class BoneArrow : Component
{
    const float Rim = 0.95f;

    /// <summary>Above there are the way back and the gems.</summary>
    const float Bar = 0.9f;
    readonly Node arrow = new("arrow"), bone = new("bone");
    bool isVisible;

    /// <summary>What it points at; from then on it does.</summary>
    public Node? Target { get; set; }

    protected override void OnCreate()
    {
        arrow.Add(new Sprite(new Picture("dinosaur/dig/drive/hint#arrow").Trimmed()) { Group = Layers.Interface });
        bone.Add(new Sprite(new Picture("dinosaur/dig/drive/hint#bone").Trimmed()) { Group = Layers.Interface });
        Node.Add(arrow, bone);
        arrow.Scale = bone.Scale = default;
    }

    protected override void OnLateUpdate()
    {
        if (Target is not { } target) return;
        var seen = Camera.Area;
        Show(!seen.Contains(target.WorldPosition));
        var free = seen.Grow(-Rim * Camera.Node.Scale.X);
        var place = (free with { Height = free.Height - Bar * Camera.Node.Scale.X }).Clamp(target.WorldPosition);
        var way = target.WorldPosition - seen.Center;
        Node.Position = place + Vector2.Normalize(way) * 0.12f * MathF.Sin(Clock.Time * 5);
        Node.Scale = Camera.Node.Scale;
        arrow.Turn = way.Angle() - 90;
    }

    void Show(bool visible)
    {
        if (visible == isVisible) return;
        isVisible = visible;
        Sounds.Play(visible ? "volcano_2_arrow_appear" : "volcano_2_arrow_disappear");
        foreach (var part in (Node[])[arrow, bone]) part.ScaleTo(visible ? 1 : 0, 0.3f).Ease(visible ? OutBack : InBack);
    }
}
