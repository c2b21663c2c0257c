namespace Lumipa.Runner;

/// <summary>How a hero flies: it leans into its way and is long when it is fast. Its chest lies on the node.</summary>
public sealed class FlyingFigure : HeroFigure
{
    const float Forward = 2.6f, Upward = 4.5f, Most = 38, Stretches = 0.012f;

    public FlyingFigure() : base(height: 1.9f, feet: new(-0.12f, -0.84f)) => Follows = 0.16f;

    public Vector2 Speed
    {
        set
        {
            LeansTo = Math.Clamp(Upward * value.Y - Forward * (IsRight ? value.X : -value.X), -Most, Most);
            Stretch = value.Length() * Stretches;
        }
    }
}
