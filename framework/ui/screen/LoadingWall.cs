namespace Purlo.Module;

/// <summary>The wall behind a loading picture: the game's colour, with its sign drifting across in rows.</summary>
sealed class LoadingWall : Renderer
{
    const float Spacing = 1.7f, Speed = 0.35f, Size = 0.8f, Faint = 0.16f;

    public LoadingLook Look { get; set; } = LoadingLook.Current;

    public override Rect Area => Game.Current.View.Area;

    /// <summary>How large a picture has to be to fill a window of any shape.</summary>
    float Filling(Picture place) => Math.Max(Area.Width / place.Area.Width, Area.Height / place.Area.Height);

    protected override void Draw(Painter painter)
    {
        if (Look.Place is { } place)
        {
            painter.Picture(place, Area.Center - place.Area.Center * Filling(place), Filling(place));
            return;
        }
        var tint = painter.Color;
        painter.Box(Area, Look.Back);
        painter.Color = tint.Fade(Faint);
        var sign = Look.Sign.Silhouette(Color.White);
        float drift = Game.Current.Ticks / (float)Clock.Rate * Speed % (2 * Spacing);
        for (int row = -1; row * Spacing < Area.Height + 2 * Spacing; row++)
            for (float x = Area.X - 2 * Spacing + (row & 1) * Spacing / 2; x < Area.Right + Spacing; x += Spacing)
                painter.Picture(sign, new(x + drift, Area.Y + row * Spacing - drift), Size, turn: (row & 1) == 0 ? 12 : -12);
        painter.Color = tint;
    }
}
