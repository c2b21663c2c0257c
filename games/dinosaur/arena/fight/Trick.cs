namespace Lumipa.Dinosaur;

/// <summary>The great trick of a species: how it moves, how long that takes, and when it hits.</summary>
public sealed record Trick(string Clip, float Lasts, params float[] Lands)
{
    /// <summary>Seconds on the way to the other one.</summary>
    public const float Flight = 0.4f;

    /// <summary>The picture of what flies, if it reaches far.</summary>
    public Picture? Flies { get; init; }
    public bool IsFar => Flies is not null;

    /// <summary>It rolls over the ground instead of flying through the air, or turns on its way.</summary>
    public bool Rolls { get; init; }
    public float Spin { get; init; }

    public static Trick Of(Species dinosaur) => dinosaur switch
    {
        Species.ankylo => new("attack", 1.7f, 0.42f),
        Species.brachio => new("attack", 1.7f, 0.87f),
        Species.carno => new("attack", 1.7f, 0.85f),
        Species.stegocera => new("attack", 1.7f, 0.4f),
        Species.tyranno => new("roar", 1.9f, 0.8f, 1.1f, 1.4f) { Flies = "dinosaur/arena/tricks#roar" },
        Species.ptera => new("attack", 1.8f, 0.8f, 1.1f, 1.4f) { Flies = "dinosaur/arena/tricks#gust" },
        Species.tricera => new("attack", 1.8f, 0.7f, 1.05f, 1.4f) { Flies = "dinosaur/arena/tricks#stone", Rolls = true, Spin = -420 },
        Species.spino => new("attack", 1.8f, 0.8f, 1.1f, 1.4f) { Flies = "dinosaur/arena/tricks#water" },
        Species.stegosaur => new("attack", 1.8f, 0.7f, 1, 1.3f) { Flies = "dinosaur/arena/tricks#plate", Spin = -900 },
        _ => new("attack", 1.8f, 0.8f, 1.1f, 1.4f) { Flies = "dinosaur/arena/tricks#leaf", Spin = -600 },
    };
}
