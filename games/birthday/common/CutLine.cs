namespace Lumipa.Birthday;

/// <summary>Shows where a sheet has to be cut, in dots, and where it has been cut: there one sees what lies below it.</summary>
/// <param name="outline">A closed line, in the units of the node.</param>
public sealed class CutLine(Vector2[] outline) : Component
{
    const int Points = 60;
    readonly Curve forth = Curve.Straight(outline), back = Curve.Straight([.. outline.Reverse()]);
    readonly Rect area = outline.Aggregate(Rect.Empty, (all, p) => all.Join(new(p.X, p.Y, 0.01f, 0.01f))).Grow(0.2f);
    Vector2[] gap = [], ahead = outline;

    /// <summary>The colour of what it lies on.</summary>
    public required Color Below { get; init; }

    protected override void OnCreate() => Node.Add(new Drawing(area, Draw));

    /// <summary>How far it is cut, and whether against the direction of its outline.</summary>
    public void Show(float share, bool isBackwards)
    {
        var way = isBackwards ? back : forth;
        (gap, ahead) = (Stretch(way, 0, share), Stretch(way, 1, share));
    }

    static Vector2[] Stretch(Curve way, float from, float to) => [.. Enumerable.Range(0, Points + 1).Select(i => way.At(from + (to - from) * i / Points))];

    void Draw(Painter painter)
    {
        painter.Line(ahead, 0.16f, Paint.White.Fade(0.85f));
        painter.Line(ahead, 0.065f, Paint.Plum.Fade(0.8f), 0.17f);
        if (gap.Length == 0) return;
        painter.Line(gap, 0.2f, Paint.Plum.Fade(0.22f));
        painter.Line(gap, 0.13f, Below);
    }
}
