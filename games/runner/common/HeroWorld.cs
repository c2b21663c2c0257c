namespace Lumipa.Runner;

/// <summary>The worlds, in the order in which they call for help.</summary>
public enum EMapKind { City = 1, Ocean, ThemePark, SnowLand, Desert, Space }

/// <summary>All that the game knows of a world. Each has one of these in its own folder, and is there as soon as that is; "window" in its art is how it looks from the heroes' room.</summary>
/// <param name="Speed">How many units of the way pass in a second.</param>
/// <param name="Length">Its stages are a little longer than so many bundles of the map.</param>
/// <param name="Stages">Three looks of one world, each with its own things in the way.</param>
public abstract record HeroWorld(EMapKind Kind, float Speed, int Length, params Stage[] Stages)
{
    /// <summary>In the order in which they are won.</summary>
    public static IReadOnlyList<HeroWorld> All { get; } =
        [.. Content.Types.Where(t => t.IsSubclassOf(typeof(HeroWorld))).Select(t => (HeroWorld)Activator.CreateInstance(t)!).OrderBy(w => w.Kind)];

    const float HardPace = 5;
    const int HardWay = 20;
    static bool IsHard => GameManager.Instance.IsHard;

    /// <summary>Its speed, or that of all worlds in the harder mode; its length likewise.</summary>
    public float Pace => IsHard ? HardPace : Speed;
    public int Way => IsHard ? HardWay : Length;

    /// <summary>How much quicker far things pass in later worlds: 0, 1 or 2 steps.</summary>
    public int Rush => IsHard ? 2 : ((int)Kind - 1) / 2;

    /// <summary>What is won here for the sticker book: some of those who are met on the way, and at last the boss.</summary>
    public IReadOnlyList<Picture> Stickers =>
    [
        .. Stages.Select(stage => Glad(stage.Things[TileType.LiveMove])), Glad(Stages[0].Things[TileType.ObjectMove]), Glad(Stages[1].Things[TileType.FixJump]),
        new Picture($"runner/worlds/{Name}/boss/boss#root").With("mouth", "laugh").With("snack", "on"),
    ];

    /// <summary>What drifts through the air in a fight high above it.</summary>
    public abstract Emitter Air { get; }

    /// <summary>Few, small and pale ones: nobody takes them for something to get out of the way of.</summary>
    protected static Emitter Drift(string thing) => new()
    {
        Pictures = ["cast/things/fx/" + thing], Burst = 8, Rate = 2.5f, Life = (4, 7), Spread = new(17, 7), Angle = (185, 215), Speed = (0.6f, 1.4f), Size = (0.2f, 0.4f), Spin = (-60, 60), Growth = (0, 1, 0),
        Colors = [Color.White.Fade(0.75f)],
    };

    Picture Glad(string thing) => new Picture($"runner/worlds/{Name}/{thing}").With("face", "laugh").With("shadow", "none");

    public string Name => Kind.ToString().ToLowerInvariant();

    /// <summary>A drawing of this world, in the look of one of its stages.</summary>
    public Picture Art(string name, Stage stage) => $"runner/worlds/{Name}/{name}:{stage.Name}";

    // ---- by day, and by night for whoever plays all worlds once more

    /// <summary>How wide a lamp shines.</summary>
    const float Glow = 0.5f;
    static readonly Color moonlight = Color.FromHex("#A08EF0"), dusk = Color.FromHex("#B8A8F4"), lamplight = Color.FromHex("#FFE08A");

    /// <summary>What was asked for by night, so that all tiles of a kind are one picture.</summary>
    sealed class Nights { public readonly Dictionary<Picture, Picture> Known = []; }

    /// <summary>The skin that the heroes' own places wear now.</summary>
    public static string Hour => IsHard ? "night" : "day";
    static string AtNight => IsHard ? "_night" : "";

    public Picture Window => $"runner/worlds/{Name}/window:{Hour}";
    public Picture Sky(Stage stage) => Art("sky", stage).Name + AtNight;

    /// <summary>The round place on which the heroes are thanked, or one part of it.</summary>
    public Picture Square(string part = "") => $"runner/thanks/square{part}:{Name}{AtNight}";

    /// <summary>What lies under the sky, far or near.</summary>
    public Picture Land(string name, Stage stage) => ByTheHour(part => Art(name + part, stage), moonlight);

    /// <summary>The ground of the way, or the pool where it is missing.</summary>
    public Picture Ground(string part, Stage stage) => ByTheHour(_ => Art("ground#" + part, stage), dusk);

    /// <summary>A part of the way through a giant jelly, and the floor in it.</summary>
    public Picture Tunnel(string part, Stage stage) => Art("tunnel#" + part, stage).Name + AtNight;
    public static Picture Jelly(Stage stage) => $"runner/run/ground_jelly:{stage.Name}{AtNight}";

    /// <summary>What lies below the fight, where it is evening even by day.</summary>
    public Picture Roofs => ByTheHour(part => $"runner/worlds/{Name}/roofs{part}", dusk);

    /// <summary>By night all of it is blue but the lamps.</summary>
    static Picture ByTheHour(Func<string, Picture> art, Color light)
    {
        var land = art("");
        if (!IsHard) return land;
        var nights = Game.Current.Service<Nights>().Known;
        if (nights.TryGetValue(land, out var known)) return known;
        var lamps = land.Parts.Contains("lamps") ? art("#lamps") : null;
        return nights[land] = Picture.Filling(land.Area, painter =>
        {
            painter.Color = light;
            painter.Picture(land);
            if (lamps is null) return;
            painter.Color = lamplight;
            painter.Picture(lamps.Soft(Glow));
            for (int i = 0; i < 2; i++) painter.Picture(lamps);          // by day one sees through the panes
        }, isFree: true);
    }
}

/// <summary>One stage of a world.</summary>
/// <param name="Name">The skin that its drawings wear, and its place in the maps.</param>
/// <param name="Things">What stands in the way there: a drawing for each sign of the maps.</param>
public sealed record Stage(string Name, IReadOnlyDictionary<TileType, string> Things)
{
    /// <summary>Who stands behind the hedge and cheers.</summary>
    public IReadOnlyList<string> Fans { get; init; } = [];
}
