namespace PlayKit;

/// <summary>Something liquid that runs down: milk, syrup, batter. Its lower end falls first, its upper end follows when no more comes. It lies on the ground of the scene.</summary>
public sealed class Stream(Color color, float width) : Renderer
{
    const int Parts = 10;
    const float Sway = 0.03f, Pace = 9;
    readonly Vector2[] way = new Vector2[Parts + 1];
    readonly Color shade = Color.Mix(color, Paint.Brown, 0.25f), light = Color.Mix(color, Color.White, 0.6f);

    public Vector2 From { get; set; }
    public Vector2 To { get; set; }

    /// <summary>How far its ends have fallen, 0 to 1.</summary>
    public float Head { get; set; }
    public float Tail { get; set; }

    public override Rect Area => Rect.Around((From + To) / 2, Vector2.Abs(To - From) + new Vector2(2 * width));

    protected override void Draw(Painter painter)
    {
        if (Head <= Tail) return;
        for (int i = 0; i <= Parts; i++)
        {
            float down = Tail + (Head - Tail) * i / Parts;
            way[i] = new(From.X + (To.X - From.X) * MathF.Sqrt(down) + Sway * down * MathF.Sin(Clock.Time * Pace + down * 6), From.Y + (To.Y - From.Y) * down);
        }
        painter.Line(way, width * 1.15f, shade);
        painter.Line(way, width, color);
        for (int i = 0; i <= Parts; i++) way[i].X -= width * 0.22f;
        painter.Line(way, width * 0.18f, light);
    }
}
