namespace Purlo.Module;

/// <summary>A bar that fills from left to right.</summary>
public sealed class LoadingBar : Renderer
{
    const float Length = 6, Height = 0.5f;

    /// <summary>How far it has come, 0 to 1.</summary>
    public float Share { get; set; }

    /// <summary>Where that is, seen from its middle: for whoever runs along it.</summary>
    public float Head => (Share - 0.5f) * Length;

    public override Rect Area => Rect.Around(Vector2.Zero, new(Length + 1, Height + 0.3f));

    protected override void Draw(Painter painter)
    {
        var trough = Rect.Around(Vector2.Zero, new(Length + Height, Height));
        painter.Box(trough.Grow(0.1f), Color.White, Height / 2 + 0.1f);
        painter.Box(trough, Color.FromHex("#E6DDF5"), Height / 2);
        painter.Box(trough with { Width = Height + Length * Share }, Color.FromHex("#FFD24D"), Height / 2);
        painter.Box(new Rect(trough.X + 0.16f, 0.06f, Math.Max(0.1f, Length * Share + Height - 0.32f), 0.1f), Color.White.Fade(0.6f), 0.05f);
    }
}
