using System.Numerics;
namespace Toybox;

/// <summary>A hand without a plan: it taps, drags and rubs wherever it likes, as a small child does. Whatever it does, the game must go on.</summary>
public static class WildHand
{
    /// <summary>Plays for so many seconds; the same seed does the same.</summary>
    public static void Rage(this Play play, float seconds, int seed) => play.Touch(seconds, seed, (place, chance) =>
    {
        switch (chance.Next(6))
        {
            case 0: play.Wait(chance.NextSingle() * 2); break;
            case 1 or 2: play.Tap(place); break;
            case 3:
                play.Press(place);
                play.RubOn(chance.NextSingle() * 3, Somewhere(play, chance));
                play.Release();
                break;
            default:
                play.Press(place);
                play.Move(Somewhere(play, chance), 0.1f + chance.NextSingle());
                play.Release();
                break;
        }
        if (chance.Next(60) == 0) play.Game.Keys.Press(Key.Escape);
    });

    /// <summary>The same as the smallest do: they press long, slip a little, never pause and carry nothing anywhere.</summary>
    public static void Fumble(this Play play, float seconds, int seed) => play.Touch(seconds, seed, (place, chance) =>
    {
        const float Slip = 0.45f, Longest = 1.2f;
        play.Press(place);
        play.Move(place + Slip * new Vector2(2 * chance.NextSingle() - 1, 2 * chance.NextSingle() - 1), Longest * chance.NextSingle());
        play.Release();
    });

    static void Touch(this Play play, float seconds, int seed, Action<Vector2, Random> touch)
    {
        var chance = new Random(seed);
        int end = play.Game.Frame + (int)(seconds * Clock.Rate);
        while (play.Game.Frame < end && !play.Game.WantsToClose) touch(Somewhere(play, chance), chance);
    }

    /// <summary>Mostly where there is something, sometimes anywhere.</summary>
    static Vector2 Somewhere(Play play, Random chance)
    {
        var shapes = play.Game.Shown.OfType<Shape>().ToArray();
        if (shapes.Length > 0 && chance.Next(4) > 0) return shapes[chance.Next(shapes.Length)].Center;
        var size = play.Game.View.Size;
        return play.Game.Camera.ToWorld(new((chance.NextSingle() - 0.5f) * size.X, (chance.NextSingle() - 0.5f) * size.Y));
    }
}
