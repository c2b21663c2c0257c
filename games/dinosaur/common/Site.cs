namespace Lumipa.Dinosaur;

/// <summary>All in which one place to dig differs from another. Its name begins its drawings and its sounds.</summary>
public sealed record Site(string Name)
{
    public static readonly Site Volcano = new("volcano")
    {
        Finds = ["final", "jewel", "trilobite", "ammonite", "fossil", "sword", "stone", "treasure", "jug", "can", "magma"], Thrilling = 6,
        Chaser = "hyena", Chases = ("volcano_2_hyena_01", "volcano_2_hyena_02"), Runner = "scorpion", Runs = ("volcano_2_scorpion_01", "volcano_2_scorpion_02"),
        Pool = "volcano_2_magma", PoolCaught = "volcano_2_magma_eruption",
        Frame = Color.FromHex("#1A1D2A"), Earth = [Color.FromHex("#E3A27C"), Color.FromHex("#A8634E")], Splash = Paint.Orange,
        Ground = new(Color.FromHex("#43294ACC"), Color.FromHex("#9A6274"), Color.FromHex("#2C1A38E6"), Color.FromHex("#F3BC9C")),
    };

    /// <summary>What lies in the hills: the bones, the gems, then nine others, of which the first ones thrill the crew and the last ones do not.</summary>
    public required string[] Finds { get; init; }
    public required int Thrilling { get; init; }

    /// <summary>Who sleeps here and runs after the car, and who has a way of his own; each is heard near by, and when he has noticed it.</summary>
    public required string Chaser { get; init; }
    public required string Runner { get; init; }
    public required (string Near, string Awake) Chases { get; init; }
    public required (string Near, string Awake) Runs { get; init; }

    /// <summary>What a pool sounds like near by, and when it has caught the car.</summary>
    public required string Pool { get; init; }
    public required string PoolCaught { get; init; }
    public required Color Splash { get; init; }

    /// <summary>The frame around the first view, and what flies when it is dug.</summary>
    public required Color Frame { get; init; }
    public required Color[] Earth { get; init; }
    public required GroundTones Ground { get; init; }

    public string Music(int part) => $"bgm_{Name}_0{part}";
    public Picture Art(string what) => new Picture($"dinosaur/dig/drive/{Name}_{what}").Trimmed();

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
