namespace Lumipa.Runner;

/// <summary>The worlds, in the order in which they call for help.</summary>
public enum EMapKind { City = 1, Ocean, ThemePark, SnowLand, Desert, Space }

/// <summary>All that the game knows of a world. Each has one of these in its own folder, and is there as soon as that is; "window" in its art is how it looks from the heroes' room.</summary>
/// <param name="Speed">How many units of the way pass in a second.</param>
/// <param name="Length">Its stages are a little longer than so many bundles of the map.</param>
/// <param name="Stages">Three looks of one world, each with its own things in the way.</param>
public abstract record HeroWorld(EMapKind Kind, float Speed, int Length, params Stage[] Stages)
{
    /// <summary>One that is there before its turn waits for those before it.</summary>
    public static IReadOnlyList<HeroWorld> All { get; } =
        [.. Content.Types.Where(t => t.IsSubclassOf(typeof(HeroWorld))).Select(t => (HeroWorld)Activator.CreateInstance(t)!).OrderBy(w => w.Kind).TakeWhile((w, i) => (int)w.Kind == i + 1)];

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
}

/// <summary>One stage of a world.</summary>
/// <param name="Name">The skin that its drawings wear, and its place in the maps.</param>
/// <param name="Things">What stands in the way there: a drawing for each sign of the maps.</param>
public sealed record Stage(string Name, IReadOnlyDictionary<TileType, string> Things)
{
    /// <summary>Who stands behind the hedge and cheers.</summary>
    public IReadOnlyList<string> Fans { get; init; } = [];
}
