namespace Shell;

/// <summary>A star runs along a bar.</summary>
sealed class LoadingBar : Component
{
    const float Length = 5.2f, Thick = 0.42f;
    static readonly Color trough = Paint.White.Fade(0.75f), fill = Paint.Orange;
    readonly Node star = new("star") { new Sprite("cast/ui/star") { Order = Shelf.Menu + 1 } };

    /// <summary>How far it has come, 0 to 1.</summary>
    public float Share { get; set; }

    protected override void OnCreate()
    {
        Node.Add(new Drawing(Length + 1, 1, Draw) { Order = Shelf.Menu });
        Node.Add(star.Sized(0.9f));
    }

    void Draw(Painter painter)
    {
        var all = Rect.Around(Vector2.Zero, new(Length, Thick));
        painter.Box(all.Grow(0.08f), trough, Thick / 2 + 0.08f);
        painter.Box(all with { Width = Math.Max(Thick, Length * Share) }, fill, Thick / 2);
    }

    protected override void OnUpdate()
    {
        star.Position = new((Share - 0.5f) * Length, 0.05f * MathF.Sin(Clock.Time * 9));
        star.Turn = -Share * 720;
    }
}
