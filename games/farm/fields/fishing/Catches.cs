namespace Lumipa.Farm;

/// <summary>What comes out of the water, by its number: six kinds of fish and seafood, and a treasure chest.</summary>
public static class Catches
{
    public const int Chest = 6;
    static readonly string[] names = ["fish", "shrimp", "crab", "salmon", "octopus", "lobster", "chest"];

    public static readonly string[] Rods = ["wood", "plastic", "steel"];

    /// <param name="look">"calm", "wow" or "joy"; a chest is "shut" or "open".</param>
    public static Picture Picture(int kind, string look) => $"{FishingScene.Art}{names[kind]}:{(kind != Chest ? look : look == "joy" ? "open" : "shut")}";

    /// <summary>Never the same kind twice in a row.</summary>
    public static int Draw(int rod, int before)
    {
        var all = FishingRules.Chances[rod].SelectMany((count, kind) => Enumerable.Repeat(kind, kind == before ? 0 : count)).ToArray();
        return Dice.Pick(all);
    }
}
