namespace Cast;

/// <summary>Curves over time that movements are made of.</summary>
public static class Timing
{
    /// <summary>A swing from -1 to 1 and back, once each period.</summary>
    public static float Sin(float t, float period, float phase = 0) => MathF.Sin((t / period + phase) * MathF.Tau);

    /// <summary>Bounces from 0 to 1 and back, once each period.</summary>
    public static float Hop(float t, float period, float phase = 0) => MathF.Abs(MathF.Sin((t / period + phase) * MathF.PI));

    /// <summary>From 0 to 1 between two moments, softly.</summary>
    public static float Rise(float from, float to, float t) => Math.Clamp((t - from) / (to - from), 0, 1) is var k ? k * k * (3 - 2 * k) : 0;

    /// <summary>From 0 to 1 with a little too much on the way, as things with weight do.</summary>
    public static float Swing(float from, float to, float t) => Math.Clamp((t - from) / (to - from), 0, 1) - 1 is var k ? 1 + k * k * (2.7f * k + 1.7f) : 0;

    /// <summary>Up to 1 and back to 0 between two moments.</summary>
    public static float Hump(float from, float to, float t) => t <= from || t >= to ? 0 : MathF.Sin((t - from) / (to - from) * MathF.PI);

    /// <summary>From 0 to 1 as a gesture: it first gives way a little, then goes a little too far.</summary>
    public static float Gesture(float from, float to, float t)
    {
        float k = Math.Clamp((t - from) / (to - from), 0, 1);
        return k * k * (3 - 2 * k) - 0.32f * MathF.Sin(k * MathF.Tau) * MathF.Sin(k * MathF.PI);
    }

    /// <summary>Comes as a gesture, stays at 1 and goes again.</summary>
    public static float Stay(float from, float up, float down, float to, float t) => Gesture(from, up, t) * (1 - Gesture(down, to, t));

    /// <summary>A foot in a walk: with the ground from 1 back to -1 at an even pace, then forward again through the air.</summary>
    public static float Tread(float t, float period, float phase = 0)
    {
        float k = t / period + phase;
        k = 2 * (k - MathF.Floor(k));
        return k < 1 ? 1 - 2 * k : k - 1 is var air ? ((12 - 8 * air) * air - 2) * air - 1 : 0;
    }

    /// <summary>The nearest period that fits a clip a whole number of times, so that it closes.</summary>
    public static float Fit(float length, float period) => length / MathF.Max(1, MathF.Round(length / period));

    /// <summary>Two footsteps, seen and heard.</summary>
    internal static Clip Steps(this Clip clip, float one, float other) => clip.Event("footstep", one, "move_footstep").Event("footstep", other, "move_footstep");
}
