using System.Numerics;
namespace Toybox;

/// <summary>Chance, seeded by the game: the same seed plays the same way.</summary>
public static class Dice
{
    static Random Source => Game.Current.Random;

    /// <summary>From 0 up to, but not including, <paramref name="count"/>.</summary>
    public static int Roll(int count) => Source.Next(count);
    /// <summary>From <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Between(int from, int to) => Source.Next(from, to);
    public static float Between(float from, float to) => from + (to - from) * Source.NextSingle();
    public static bool Chance(float share) => Source.NextSingle() < share;
    public static T Pick<T>(IReadOnlyList<T> from) => from[Source.Next(from.Count)];
    public static T Pick<T>(params T[] from) => from[Source.Next(from.Length)];

    /// <summary>A point within a circle around the origin.</summary>
    public static Vector2 Inside(float radius)
    {
        var (sin, cos) = MathF.SinCos(Between(0f, MathF.Tau));
        return new Vector2(cos, sin) * (radius * MathF.Sqrt(Source.NextSingle()));
    }

    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int k = Source.Next(i + 1);
            (list[i], list[k]) = (list[k], list[i]);
        }
    }
}
