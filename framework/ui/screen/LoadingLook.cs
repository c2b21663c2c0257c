namespace Purlo.Module;

/// <summary>What a game's loading pictures wear: a wall in its colour, on which its sign drifts by in white.</summary>
public sealed record LoadingLook(Color Back, Picture Sign)
{
    /// <summary>A place that fills the screen instead of the wall.</summary>
    public Picture? Place { get; init; }

    /// <summary>Who entertains the child meanwhile: a drawing whose skins "0", "1" and on are shown one after another.</summary>
    public Picture Friend { get; init; } = "cast/ui/loading";
    /// <summary>Brings him to this height, and his feet to the ground; by itself he is as he is drawn.</summary>
    public float? Tall { get; init; }
    /// <summary>How many skins he has.</summary>
    public int Pictures { get; init; } = 6;
    /// <summary>Pictures a second.</summary>
    public float FrameRate { get; init; } = 10;
    /// <summary>If there is a bar: seconds he needs for it at least, however fast the scene is made.</summary>
    public float RunSeconds { get; init; } = 1;

    static readonly LoadingLook home = new(Color.FromHex("#9B7BE0"), "cast/ui/star");

    /// <summary>That of the game being played.</summary>
    public static LoadingLook Current => GamePack.Current?.Loading ?? home;
}
