namespace Cast;

/// <summary>What lies under nearly every movement: breath, a blink, ears and tails that follow. The words clips are written with.</summary>
static class Life
{
    /// <summary>A swing from -1 to 1 and back, once each period.</summary>
    public static float Sin(float t, float period, float phase = 0) => MathF.Sin((t / period + phase) * MathF.Tau);

    /// <summary>Bounces from 0 to 1 and back, once each period.</summary>
    public static float Hop(float t, float period, float phase = 0) => MathF.Abs(MathF.Sin((t / period + phase) * MathF.PI));

    /// <summary>From 0 to 1 between two moments, softly.</summary>
    public static float Rise(float from, float to, float t) => Math.Clamp((t - from) / (to - from), 0, 1) is var k ? k * k * (3 - 2 * k) : 0;

    /// <summary>Up to 1 and back to 0 between two moments.</summary>
    public static float Hump(float from, float to, float t) => t <= from || t >= to ? 0 : MathF.Sin((t - from) / (to - from) * MathF.PI);

    /// <summary>Rises, stays at 1 and falls again.</summary>
    public static float Hold(float from, float up, float down, float to, float t) => Rise(from, up, t) * (1 - Rise(down, to, t));

    /// <summary>The nearest period that fits a clip a whole number of times, so that it closes.</summary>
    public static float Fit(float length, float period) => length / MathF.Max(1, MathF.Round(length / period));

    /// <summary>Breath, soft ears, a wagging tail and a blink.</summary>
    public static Pose Live(this Pose p, float t, float length = 4, float calm = 1, bool blink = true)
    {
        float one = Fit(length, 1), two = Fit(length, 2), four = Fit(length, 4), breath = Sin(t, two);
        p.Size("body", 1 + 0.010f * breath, 1 + 0.014f * breath).Turn("head", 1.2f * Sin(t, four) * calm).Move("head", 0, -0.25f * breath);
        p.Both("ear", 2.5f * Sin(t, two, -0.15f)).Both("arm", 2 * breath);
        for (int i = 1; i <= 4; i++) p.Turn("tail", i, (i == 1 ? 5 : 4) * Sin(t, one, -0.09f * i) * calm);
        if (blink && t % 4 is > 1.9f and < 2.04f) p.Look("eyes", "closed");
        return p;
    }

    /// <summary>Looks to the right and down, or with a minus left and up: the face slides over the head.</summary>
    public static Pose Face(this Pose p, float x, float y) =>
        p.Move("face", 3.2f * x, 2.2f * y).Move("ear_l", -0.8f * x, -0.8f * y).Move("ear_r", -0.8f * x, -0.8f * y).Move("hat", 0.6f * x, 0.4f * y);
}
