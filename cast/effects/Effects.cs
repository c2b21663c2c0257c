namespace Cast;

/// <summary>
/// Small wonders for all games, each with its colours and its size: <c>Effects.Play(Effects.Sparkle(), place)</c> for one that
/// comes and goes, <c>new Particles(Effects.Steam())</c> for one that stays with its node.
/// </summary>
public static class Effects
{
    /// <summary>In front of nearly everything in the world.</summary>
    public const int Order = Shelf.Effects;

    static readonly Color[] Party = [Paint.Red, Paint.Yellow, Paint.Teal, Paint.Blue, Paint.Violet, Paint.Pink, Paint.Lime];

    /// <summary>Lets an effect happen at a point of the scene; it removes itself, one without an end after a second.</summary>
    public static Node Play(Emitter effect, Vector2 place, int order = Order, int group = Layers.World)
    {
        if (effect.Rate > 0 && float.IsInfinity(effect.Duration)) effect = effect with { Duration = 1 };
        var node = new Node("effect", place.X, place.Y) { new Particles(effect) { EndsNode = true, Order = order, Group = group } };
        (Scenes.Current?.Node ?? Game.Current.Root).Add(node);
        return node;
    }

    /// <summary>Confetti rains over the whole view, between the place and those who cheer in it.</summary>
    public static void Celebrate()
    {
        var place = Scenes.Current?.Node.All<Backdrop>().LastOrDefault(b => b.Node.IsShown);
        var rain = Play(Confetti(), new(Camera.Position.X, Camera.Area.Top + 0.5f), place?.Order ?? Order);
        if (place is not null) rain.MoveInto(place.Node);
    }

    /// <summary>Everything that would have come and gone is over, as confetti when the next step begins.</summary>
    public static void EndAll() { foreach (var effect in Scenes.Current?.Node.All<Particles>().Where(p => p.EndsNode).ToArray() ?? []) effect.Node.Destroy(); }

    static Picture Fx(string name) => new("cast/things/fx/" + name);
    static (float, float) Around(float size, float by = 0.4f) => (size * (1 - by), size * (1 + by));
    static Color[] Or(Color? wanted, params Color[] usual) => wanted is { } color ? [color] : usual;

    // ---- for a job well done

    /// <summary>A few large stars from the rim of a thing as wide as its size.</summary>
    /// <param name="rim">How much wider and higher than that it is, as a tray.</param>
    public static Emitter Sparkle(Color? color = null, float size = 1, Vector2 rim = default) => new()
    {
        Pictures = [Fx("star"), Fx("star"), Fx("sparkle")], Burst = 7, Ring = 0.65f * size, Spread = rim, Life = (0.8f, 1.3f), Speed = (0.9f * size, 1.7f * size), Drag = 1.6f,
        Size = Around(1.05f * size, 0.3f), Spin = (-70, 70), Growth = (0.2f, 1, 0.5f), Colors = Or(color, Paint.White, Paint.Cream),
    };

    public static Emitter Burst(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("ray"), Fx("star")], PointsAhead = true, Burst = 22, Life = (0.35f, 0.7f), Speed = (3 * size, 6 * size), Drag = 3,
        Size = Around(0.6f * size), Colors = Or(color, Paint.White, Paint.Sand),
    };

    public static Emitter Hearts(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("heart")], Burst = 7, Rate = 6, Duration = 0.8f, Life = (1, 1.7f), Spread = new(1.4f * size, 0.6f * size), Angle = (70, 110),
        Speed = (0.8f, 1.8f), Drag = 0.4f, Size = Around(0.6f * size), Colors = Or(color, Paint.White),
    };

    /// <summary>Rains from above; put it at the upper edge of the view.</summary>
    public static Emitter Confetti(float width = 14) => new()
    {
        Pictures = [Fx("confetti"), Fx("confetti"), Fx("streamer")], Burst = 40, Rate = 45, Duration = 3, Life = (3, 4.5f), Spread = new(width, 1), Angle = (250, 290), Speed = (0.5f, 2.2f),
        Pull = new(0, -0.9f), Drag = 0.3f, Size = (0.4f, 0.75f), Spin = (-260, 260), Growth = (1, 1, 1), FadeFrom = 0.85f, Colors = Party,
    };

    public static Emitter Rays(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("ray")], PointsAhead = true, Burst = 10, Rate = 16, Life = (0.9f, 1.5f), Speed = (0.9f * size, 1.7f * size), Size = Around(1 * size), Growth = (0.3f, 1, 0.6f), FadeFrom = 0.4f,
        Colors = Or(color, Paint.Yellow, Paint.Cream),
    };

    // ---- for touch and movement

    public static Emitter Puff(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("cloud"), Fx("cloud"), Fx("puff")], Burst = 14, Life = (0.45f, 0.85f), Speed = (1.6f * size, 3.4f * size), Drag = 4, Size = Around(0.62f * size), Spin = (-50, 50),
        Growth = (0.5f, 1, 0.4f), FadeFrom = 0.6f, Colors = Or(color, Paint.White),
    };

    public static Emitter Ring(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("ring")], Burst = 1, Life = (0.5f, 0.5f), Speed = (0, 0), Size = (1.6f * size, 1.6f * size), Growth = (0.2f, 0.9f, 1.3f), FadeFrom = 0.3f, Colors = Or(color, Paint.White),
    };

    /// <summary>Follows whatever it is put on.</summary>
    public static Emitter Trail(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("sparkle")], Rate = 28, Life = (0.4f, 0.8f), Spread = new(0.3f * size), Speed = (0.1f, 0.5f), Pull = new(0, -1.2f), Size = Around(0.35f * size), StaysBehind = true,
        Colors = Or(color, Paint.Yellow, Paint.White, Paint.Pink),
    };

    /// <summary>Little stars that rise around something new.</summary>
    public static Emitter FlyUp(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("star"), Fx("sparkle")], Burst = 4, Rate = 14, Duration = 1, Life = (0.8f, 1.4f), Spread = new(1.6f * size, 0.4f), Angle = (80, 100), Speed = (1, 2.4f), Size = Around(0.4f * size), Colors = Or(color, Paint.White),
    };

    public static Emitter FallDown(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("star")], Rate = 12, Duration = 1, Life = (0.8f, 1.4f), Spread = new(1.6f * size, 0.4f), Angle = (260, 280), Speed = (0.6f, 1.6f), Pull = new(0, -2), Size = Around(0.4f * size),
        Colors = Or(color, Paint.White),
    };

    // ---- water, kitchen, weather

    public static Emitter Splash(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("drop")], Burst = 8, Rate = 26, Life = (0.4f, 0.7f), Spread = new(0.5f * size, 0.1f), Angle = (40, 140), Speed = (1.6f * size, 3.6f * size), Pull = new(0, -9), Size = Around(0.35f * size),
        Colors = Or(color, Paint.Tear),
    };

    public static Emitter Drops(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("drop")], Rate = 14, Life = (0.5f, 0.8f), Spread = new(0.4f * size, 0.1f), Angle = (265, 275), Speed = (0.5f, 1.5f), Pull = new(0, -8), Size = Around(0.35f * size), Growth = (0.6f, 1, 1),
        Colors = Or(color, Paint.Tear),
    };

    public static Emitter Bubbles(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("bubble")], Rate = 14, Life = (0.9f, 1.8f), Spread = new(1 * size, 0.5f * size), Angle = (60, 120), Speed = (0.4f, 1.3f), Size = Around(0.45f * size), FadeFrom = 0.85f,
        Colors = Or(color, Paint.White),
    };

    public static Emitter Steam(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("puff")], Rate = 6, Life = (1.2f, 2), Spread = new(0.8f * size, 0.1f), Angle = (80, 100), Speed = (0.5f, 1), Size = Around(0.7f * size), Growth = (0.3f, 0.9f, 1.5f), FadeFrom = 0.2f,
        Colors = Or(color, Paint.White.Fade(0.6f)),
    };

    public static Emitter Crumbs(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("crumb")], Rate = 18, Life = (0.4f, 0.7f), Spread = new(0.5f * size, 0.2f), Angle = (30, 150), Speed = (0.8f, 2.4f), Pull = new(0, -8), Size = Around(0.3f * size), Spin = (-200, 200), Growth = (1, 1, 0.7f),
        Colors = Or(color, Paint.Brown, Paint.Sand),
    };

    public static Emitter Dust(Color? color = null, float size = 1) => new()
    {
        Pictures = [Fx("cloud"), Fx("puff")], Burst = 10, Life = (0.5f, 0.9f), Spread = new(0.8f * size, 0.2f), Angle = (20, 160), Speed = (0.4f, 1.4f), Drag = 2, Size = Around(0.4f * size), FadeFrom = 0.3f,
        Colors = Or(color, Paint.Sand),
    };

    /// <summary>Now and then a leaf sails down.</summary>
    public static Emitter Leaves(float width = 2.4f) => new()
    {
        Pictures = [Fx("leaf")], Rate = 0.5f, Life = (2.2f, 2.8f), Spread = new(width, 0.3f), Angle = (250, 290), Speed = (0.7f, 1), Size = (0.32f, 0.42f), Spin = (-110, 110), Growth = (0.6f, 1, 0.9f),
        FadeFrom = 0.75f,
    };

    public static Emitter Snow(float width = 16) => new()
    {
        Pictures = [Fx("flake")], Rate = 14, Life = (5, 7), Spread = new(width, 1), Angle = (255, 285), Speed = (0.8f, 1.5f), Size = (0.2f, 0.5f), Spin = (-60, 60), Growth = (1, 1, 1), FadeFrom = 0.9f,
    };
}
