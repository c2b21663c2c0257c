namespace Lumipa.Dinosaur;

/// <summary>At the edge of the view an arrow with a bone points to where the others are, as long as they are not in sight.</summary>
public sealed class BoneArrow : Component
{
    const float Rim = 0.95f;

    /// <summary>In the upper corners are the way back and the gems: so wide, and so high.</summary>
    static readonly Vector2 corner = new(2.6f, 0.9f);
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
        var size = Camera.Node.Scale;
        var free = seen.Grow(-Rim * size.X);
        var place = free.Clamp(target.WorldPosition);
        float aside = MathF.Abs(place.X - seen.Center.X) - seen.Width / 2 + corner.X * size.X;
        place.Y = Math.Min(place.Y, free.Top - Math.Clamp(aside, 0, corner.Y * size.Y));
        var way = target.WorldPosition - seen.Center;
        Node.Position = place + Vector2.Normalize(way) * 0.12f * MathF.Sin(Clock.Time * 5);
        Node.Scale = size;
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
