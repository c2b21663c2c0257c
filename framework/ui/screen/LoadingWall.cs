namespace Purlo.Module;

/// <summary>The wall behind a loading picture: the game's colour, with its sign drifting across in rows.</summary>
sealed class LoadingWall : Renderer
{
    const float Spacing = 1.7f, Speed = 0.35f, Size = 0.8f, Widest = 1.6f, Faint = 0.16f;

    /// <summary>So long nothing is seen of it, while it is drawn for the first time.</summary>
    const float Unseen = 0.1f;
    Rasters? rasters;
    Picture? rows;
    (LoadingLook, Vector2) drawnFor;

    public LoadingLook Look { get; set; } = LoadingLook.Current;

    public override Rect Area => Game.Current.View.Area;

    /// <summary>How large a picture has to be to fill a window of any shape.</summary>
    float Filling(Picture place) => Math.Max(Area.Width / place.Area.Width, Area.Height / place.Area.Height);

    protected override void Prepare(Rasters rasters) => (this.rasters = rasters).Need(Look.Place ?? Rows());

    /// <summary>Has it drawn beside the play, which would stop for that otherwise.</summary>
    public async Flow GetReady()
    {
        Node.Alpha = 0;
        rasters?.Need(Look.Place ?? Rows());
        await Seconds(Unseen);
        Node.Alpha = 1;
    }

    protected override void Draw(Painter painter)
    {
        if (Look.Place is { } place)
        {
            painter.Picture(place, Area.Center - place.Area.Center * Filling(place), Filling(place));
            return;
        }
        float drift = Game.Current.Ticks / (float)Clock.Rate * Speed % (2 * Spacing);
        painter.Picture(Rows(), Area.Center + new Vector2(drift - Spacing, Spacing - drift));
    }

    /// <summary>All of it is one picture, drawn once, that returns to its beginning after two rows: the round window over it would make each sign dear.</summary>
    Picture Rows()
    {
        if (rows is not null && drawnFor == (Look, Area.Size)) return rows;
        drawnFor = (Look, Area.Size);
        var (back, sign, size) = (Look.Back, Look.Sign.Silhouette(Color.White), Area.Size + new Vector2(2 * Spacing));
        float scale = Math.Min(Size, Widest / Math.Max(sign.Size.X, sign.Size.Y));
        return rows = Picture.Of(size, painter =>
        {
            painter.Box(Rect.Around(Vector2.Zero, size), back);
            painter.Color = Color.White.Fade(Faint);
            for (int row = 0; row * Spacing < size.Y + Spacing; row++)
                for (float x = (row & 1) * Spacing / 2; x < size.X + Spacing; x += Spacing)
                    painter.Picture(sign, new Vector2(x, row * Spacing) - size / 2, scale, turn: (row & 1) == 0 ? 12 : -12);
        }, isFree: true);
    }
}
