namespace Lumipa.Bakery;

/// <summary>What the shop can be decorated with: six parts of nine items each.</summary>
public static class Decorations
{
    /// <summary>The parts, in the order of their numbers.</summary>
    public static readonly IReadOnlyList<string> Parts = ["floordeco", "walldeco", "floor", "showcase", "wall", "nuva"];

    static readonly string[] names = ["basic", "candy", "forest", "sea", "carousel", "space", "winter", "garden", "castle"];
    static readonly string[] nuvaNames = ["basic", "chef", "candy", "sailor", "explorer", "astronaut", "winter", "gardener", "royal"];

    public const int FloorDeco = 0, WallDeco = 1, Floor = 2, Showcase = 3, Wall = 4, Nuva = 5;
    public static int ItemCount => names.Length;

    /// <summary>The last part is the mascot, whose outfits have names of their own.</summary>
    public static string ItemName(int category, int index) => (category >= Nuva ? nuvaNames : names)[index];
}
