namespace Lumipa.Runner;

/// <summary>
/// What passes behind and before the play, in layers that repeat without end: the farther away, the slower. Higher up in the air one sees
/// over them, so they sink a little, the nearer ones more.
/// </summary>
public sealed class Scenery : Component
{
    /// <summary>The strips of a world from far to near: how fast each passes against the ground, from the first worlds to the last, and how much it sinks.</summary>
    static readonly (string Name, float[] Shares, float Sinks, int Order)[] strips =
        [("far", [0.06f, 0.08f, 0.1f], 0.03f, -9), ("middle", [0.15f, 0.23f, 0.3f], 0.07f, -8), ("near", [0.42f, 0.48f, 0.55f], 0.14f, -6), ("front", [1.3f, 1.3f, 1.3f], 0, Shelf.Near)];

    /// <summary>Little lights that are about by night.</summary>
    static readonly Emitter lights = new()
    {
        Pictures = [Picture.Of(new(1), Glow)], Rate = 9, Life = (2.5f, 4), Spread = new(15, 6), Angle = (120, 240), Speed = (0.4f, 1.4f), Size = (0.2f, 0.55f), Growth = (0, 1, 0), FadeFrom = 0.7f,
    };

    /// <summary>Who only watches must not look like something in the way.</summary>
    const float Pale = 0.8f;

    readonly List<Strip> shown = [];
    readonly Node fans = new("fans");

    public required HeroWorld World { get; init; }
    public required Stage Stage { get; init; }

    /// <summary>How far the way has come.</summary>
    public required Func<float> Way { get; init; }

    /// <summary>How high above the ground whoever we look at is.</summary>
    public required Func<float> Height { get; init; }

    /// <summary>So many of the strips are seen, counted from afar: from high above, the nearest ones are not.</summary>
    public int Strips { get; init; } = strips.Length;

    float lift;

    protected override void OnCreate()
    {
        Node.Add(new Node("sky") { new Backdrop(World.Sky(Stage).Name) { Order = -10 } });
        if (GameManager.Instance.IsHard) Node.Add(new Node("lights") { new Particles(lights) { Order = -5 } });
        foreach (var (name, shares, sinks, order) in strips.Take(Strips))
        {
            var strip = new Strip(World.Land(name, Stage)) { Share = shares[World.Rush], Sinks = sinks, Order = order };
            shown.Add(strip);
            Node.Add(new Node(name) { strip });
        }
        Node.Add(fans);
        fans.Alpha = Pale;
        foreach (var (i, name) in Stage.Fans.Index()) fans.Add(new Node(name) { new Extra(name, Fan.Clips[i % Fan.Clips.Length], Fan.Height) { Order = -7 }, new Fan { Place = i, Count = Stage.Fans.Count } });
    }

    static void Glow(Painter painter)
    {
        foreach (float size in (ReadOnlySpan<float>)[0.5f, 0.3f, 0.14f]) painter.Circle(Vector2.Zero, size, Color.FromHex("#FFF6B8").Fade(0.1f / size));
    }

    protected override void OnLateUpdate()
    {
        lift += (Height() - lift) * 0.06f;
        foreach (var strip in shown) (strip.Way, strip.Lift) = (Way(), lift);
        foreach (var fan in fans.Children) fan.Need<Fan>().Follow(Way(), lift);
    }

    /// <summary>All who watch hop, one after the other.</summary>
    public void Cheer(int times)
    {
        foreach (var (i, fan) in fans.Children.Index()) fan.Value(0, times, 0.3f * times + 0.05f * i, t => fan.Need<Fan>().Hop = MathF.Abs(MathF.Sin(t * MathF.PI))).Ease(Linear);
    }

    /// <summary>Somebody behind the hedge who came to see the heroes. Once he has passed, he is seen again further on.</summary>
    sealed class Fan : Component
    {
        public const float Height = 1.05f;
        const float Share = 0.38f, Apart = 6.5f, First = 8.5f, Ground = -2.4f, Sinks = 0.13f;
        public static readonly string[] Clips = ["wave", "clap", "jump", "cheer"];

        public required int Place { get; init; }
        public required int Count { get; init; }
        public float Hop { get; set; }

        public void Follow(float way, float lift)
        {
            float all = Count * Apart, x = (Place * Apart + First - way * Share) % all;
            Node.Position = new((x < 0 ? x + all : x) - Apart - 2, Ground + 0.4f * Hop - lift * Sinks);
        }
    }

    /// <summary>One picture, side by side without end.</summary>
    sealed class Strip(Picture picture) : Renderer
    {
        /// <summary>The edge of the view may tremble by so much.</summary>
        const float Tremble = 0.3f;
        const float Overlap = 0.02f;
        readonly float width = picture.Size.X - Overlap;

        public required float Share { get; init; }
        public required float Sinks { get; init; }
        public float Way { get; set; }
        public float Lift { get; set; }

        /// <summary>What is nearest peeps in at the lower edge of any window.</summary>
        float Height => Sinks > 0 ? -Lift * Sinks : Camera.Area.Y + View.BaseHeight / 2;

        public override Rect Area => Camera.Area;

        protected override void Draw(Painter painter)
        {
            var view = Camera.Area.Grow(Tremble);
            float left = picture.Area.X;
            for (float x = view.X - (Way * Share + view.X) % width - width - left; x + left < view.Right; x += width)
                if (x + left + width > view.X) painter.Picture(picture, new(x, Height));
        }

        protected override void Prepare(Rasters rasters) => rasters.Need(picture);
    }
}
