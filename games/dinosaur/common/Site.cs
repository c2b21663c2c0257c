namespace Lumipa.Dinosaur;

/// <summary>All in which one place to dig differs from another. Its name begins its drawings and its sounds.</summary>
public sealed record Site(string Name)
{
    public static readonly Site Volcano = new("volcano")
    {
        OffTo = "narr_dino_06", Welcome = crew => crew.BeScared(), Loading = new(Color.FromHex("#E8745A"), "dinosaur/map/sites#volcano"),
        Finds = ["final", "jewel", "trilobite", "ammonite", "fossil", "sword", "stone", "treasure", "jug", "can", "magma"], Thrilling = 6,
        Chaser = "hyena", Chases = ("volcano_2_hyena_01", "volcano_2_hyena_02"), Runner = "scorpion", Runs = ("volcano_2_scorpion_01", "volcano_2_scorpion_02"),
        Pool = "volcano_2_magma", PoolCaught = "volcano_2_magma_eruption",
        Buried = (["pebbles", "grit", "grit", "pebbles", "shell", "leaf", "fish", "bone"], ["root", "pebbles", "leaf", "grit"], ["vein", "crystal_violet", "crystal_teal", "vein", "grit"]),
        Above = [("cone", 3, 1.15f), ("palm", -24, 1), ("fern", -21.6f, 0.9f), ("palm", -11, 1.15f), ("bush", -9, 0.9f), ("fern", -4, 1), ("palm", 14.5f, 1), ("bush", 16.5f, 0.8f), ("fern", 20, 1.1f), ("palm", 23, 1.2f)], Smoke = new(7.6f, 4.4f),
        Stones = ["plain", "plain", "warm"], IsHot = true, Tool = dig => new ColdBlower { Dig = dig }, Dweller = () => new ScorpionInStone(),
        Frame = Color.FromHex("#1A1D2A"), Earth = [Color.FromHex("#E3A27C"), Color.FromHex("#A8634E")], Splash = Paint.Orange,
        Ground = new(Color.FromHex("#43294ACC"), Color.FromHex("#9A6274"), Color.FromHex("#2C1A38E6"), Color.FromHex("#F3BC9C")),
    };

    public static readonly Site Glacier = new("glacier")
    {
        OffTo = "narr_dino_07", Welcome = crew => crew.Freeze(), Loading = new(Color.FromHex("#5FA8EC"), "dinosaur/map/sites#glacier"),
        Finds = ["final", "crystal", "trilobite", "ammonite", "beluga", "shell", "icebear", "mammoth", "fossil", "fishbone", "can"], Thrilling = 8,
        Chaser = "walrus", Chases = ("glacier_2_sea_lion_01", "glacier_2_sea_lion_02"), Runner = "penguin", Runs = ("glacier_2_penguin_01", ""),
        Pool = "", PoolCaught = "glacier_2_car_ice_water",
        Buried = (["pebbles", "flake", "bubbles", "flake", "fish", "bone", "bubbles", "shell"], ["flake", "bubbles", "pebbles"], ["crystal_blue", "crystal_teal", "bubbles", "crystal_blue", "flake"]),
        Above = [("peak", 4, 1.1f), ("pine", -24, 1.1f), ("igloo", -20.5f, 1), ("pine", -12, 1), ("pine", -10, 0.8f), ("snowman", -6, 1), ("pine", 14, 1.15f), ("snowman", 17.5f, 0.8f), ("pine", 22, 1)],
        Stones = ["plain", "plain", "warm"], Tool = dig => new Heater { Dig = dig }, Dweller = () => new PenguinInStone(),
        Frame = Color.FromHex("#5294F7"), Earth = [Color.FromHex("#E6F5FD"), Color.FromHex("#8FC4E8")], Splash = Paint.Sky,
        Ground = new(Color.FromHex("#24406ECC"), Color.FromHex("#7FB2DC"), Color.FromHex("#1B2C57E6"), Color.FromHex("#F2FBFF")),
    };

    public static readonly Site Desert = new("desert")
    {
        OffTo = "narr_dino_08", Welcome = crew => crew.Sweat(), Loading = new(Color.FromHex("#F0A94C"), "dinosaur/map/sites#desert"),
        Finds = ["final", "treasure", "trilobite", "ammonite", "fossil", "beetle", "fox", "statue", "lamp", "box", "jug"], Thrilling = 8, OpensSlowly = true,
        Chaser = "cobra", Chases = ("desert_2_snak_01", "desert_2_snak_02"), Runner = "meerkat", Runs = ("desert_2_meerkat_01", "desert_2_meerkat_02"),
        Pool = "", PoolCaught = "desert_2_sand_trap",
        Buried = (["pebbles", "grit", "shard", "bone", "scarab", "grit", "shell", "pebbles"], ["root", "grit", "shard", "pebbles"], ["crystal_amber", "shard", "crystal_teal", "scarab", "grit"]),
        Above = [("pyramid", 4, 1.1f), ("palm", -24, 1.1f), ("cactus", -20, 1), ("ribs", -13.5f, 1), ("cactus", -6, 0.8f), ("cactus", 14, 1.1f), ("palm", 17, 1), ("ribs", 21, 0.8f)],
        Stones = ["plain", "warm"], Hard = 0, IsSandy = true, Tool = dig => new Shovel { Dig = dig }, Dweller = () => new CobraInStone(),
        Frame = Color.FromHex("#FFBF8B"), Earth = [Color.FromHex("#F7D79A"), Color.FromHex("#D9A05A")], Splash = Color.FromHex("#F2CB86"),
        Ground = new(Color.FromHex("#6B4436CC"), Color.FromHex("#C08A5C"), Color.FromHex("#4A2B2FE6"), Color.FromHex("#FFE9BC")),
    };

    public static readonly IReadOnlyList<Site> All = [Volcano, Glacier, Desert];

    /// <summary>Where the bones of a dinosaur lie.</summary>
    public static Site Of(Species dinosaur) => dinosaur switch
    {
        Species.ankylo or Species.carno or Species.tyranno or Species.tricera => Volcano,
        Species.brachio or Species.ptera or Species.stegosaur => Glacier,
        _ => Desert,
    };

    /// <summary>What it does to whoever arrives there.</summary>
    public required Func<Arrival, Flow> Welcome { get; init; }

    /// <summary>Said on the way there.</summary>
    public required string OffTo { get; init; }

    /// <summary>What is seen on the way there.</summary>
    public required LoadingLook Loading { get; init; }

    /// <summary>What lies in the hills: the bones, the gems, then nine others, of which the first ones thrill the crew and the last ones do not.</summary>
    public required string[] Finds { get; init; }
    public required int Thrilling { get; init; }

    /// <summary>The gems lie in a chest, and its lid is heavy.</summary>
    public bool OpensSlowly { get; init; }

    /// <summary>Who sleeps here and runs after the car, and who has a way of his own; each is heard near by, and when he has noticed it.</summary>
    public required string Chaser { get; init; }
    public required string Runner { get; init; }
    public required (string Near, string Awake) Chases { get; init; }
    public required (string Near, string Awake) Runs { get; init; }

    /// <summary>What a pool sounds like near by, and when it has caught the car.</summary>
    public required string Pool { get; init; }
    public required string PoolCaught { get; init; }
    public required Color Splash { get; init; }

    /// <summary>What lies in the earth: anywhere, right below the ground, and far down.</summary>
    public required (string[] Everywhere, string[] High, string[] Deep) Buried { get; init; }

    /// <summary>What stands above: each thing at its place, the largest first.</summary>
    public required (string What, float X, float Size)[] Above { get; init; }

    /// <summary>Where smoke rises from it, if it does.</summary>
    public Vector2? Smoke { get; init; }

    /// <summary>How its stones look, and how many of them are hard.</summary>
    public required string[] Stones { get; init; }
    public int Hard { get; init; } = 4;

    /// <summary>They glow, until cold air has gone over them.</summary>
    public bool IsHot { get; init; }

    /// <summary>Most bones lie only under sand, the largest under stones, too.</summary>
    public bool IsSandy { get; init; }

    /// <summary>What the child gets before the pickaxe, and who lives in a stone.</summary>
    public required Func<Excavation, SiteTool> Tool { get; init; }
    public required Func<StoneDweller> Dweller { get; init; }

    /// <summary>The frame around the first view, and what flies when it is dug.</summary>
    public required Color Frame { get; init; }
    public required Color[] Earth { get; init; }
    public required GroundTones Ground { get; init; }

    public string Music(int part) => $"bgm_{Name}_0{part}";

    /// <summary>A drawing of the drive in the colours of this place, and one of the things that lie about.</summary>
    public Picture Art(string what) => new Picture($"dinosaur/dig/drive/{what}:{Name}").Trimmed();
    public static Picture Thing(string what) => new Picture($"dinosaur/dig/drive/{what}").Trimmed();

    public string SoundOf(int find) => Finds[find] switch
    {
        "final" => "",
        "ammonite" => Name + "_2_trilobite",
        "magma" => "volcano_2_magma_boom",
        var name => $"{Name}_2_{name}",
    };
}

/// <summary>A way through the ground: its back, the walls in the light and in the shade, and its edge.</summary>
public sealed record GroundTones(Color Back, Color Lit, Color Shade, Color Edge);
