namespace Lumipa.Farm;

/// <summary>Who comes to buy and to eat. Nuva, the last one, keeps the shop herself and only eats.</summary>
static class Customers
{
    public const int Buy = 5, Eat = 6;
    public static readonly IReadOnlyList<string> All = ["bimo", "ivko", "wumwum", "diro", "tovu", "nuva"];

    /// <summary>They come in turn, from one visit to the next.</summary>
    /// <param name="turn">Whose turn it is in the record.</param>
    public static int Next(ref int turn, int of)
    {
        int now = Math.Clamp(turn, 0, of - 1);
        turn = (now + 1) % of;
        return now;
    }
}
