using static Cast.Timing;
namespace Cast;

/// <summary>The words for animals on four legs, seen from the side and facing right.</summary>
public static class Beast
{
    static readonly string[] legs = ["leg_fl", "leg_fr", "leg_bl", "leg_br"];

    /// <summary>Breath, a swaying neck and tail, and a blink.</summary>
    public static Pose Stand(this Pose p, float t, float length = 4, float calm = 1, bool blink = true)
    {
        float two = Fit(length, 2), four = Fit(length, 4), breath = Sin(t, two);
        p.Size("body", 1 + 0.008f * breath, 1 + 0.012f * breath).Turn("head", 2 * Sin(t, four, -0.2f)).Both("ear", 4 * Sin(t, two, -0.1f)).Turn("wing", 3 * breath);
        for (int link = 1; link <= 4; link++) p.Turn("neck", link, 1.3f * calm * Sin(t, four, -0.06f * link)).Turn("tail", link, 4.5f * calm * Sin(t, two, -0.1f * link));
        if (blink && t % 4 is > 1.9f and < 2.04f) p.Look("eyes", "closed");
        return p;
    }

    /// <summary>Bends the neck down, or up with a minus; the head stays level as far as asked.</summary>
    public static Pose Neck(this Pose p, float first, float others, float level = 0)
    {
        for (int link = 1; link <= 4; link++) p.Turn("neck", link, link == 1 ? first : others);
        return p.Turn("head", -level * (first + 3 * others));
    }

    /// <summary>Lifts the tail with a minus, or lets it hang.</summary>
    public static Pose Tail(this Pose p, float each, float swing = 0, float t = 0, float period = 1)
    {
        for (int link = 1; link <= 4; link++) p.Turn("tail", link, swing * Sin(t, period, -0.12f * link) - each);
        return p;
    }

    /// <summary>Legs in their order of walking: near front, far back, far front, near back.</summary>
    public static Pose Trot(this Pose p, float t, float length, float wide, float high) =>
        p.Leg("leg_fr", t, length, 0, wide, high).Leg("leg_bl", t, length, 0.08f, wide, high).Leg("leg_fl", t, length, 0.5f, wide, high)
            .Leg("leg_br", t, length, 0.58f, wide, high);

    static Pose Leg(this Pose p, string leg, float t, float length, float phase, float wide, float high) =>
        p.Turn(leg, -wide * Tread(t, length, phase - 0.25f)).Move(leg, 0, -high * MathF.Max(0, Sin(t, length, phase + 0.25f)));

    /// <summary>Front legs forward and hind legs back, as in a leap.</summary>
    public static Pose Spread(this Pose p, float by) => p.Turn("leg_fl", -by).Turn("leg_fr", -by).Turn("leg_bl", by).Turn("leg_br", by);

    /// <summary>Lies down by this share, legs folded under the body, so that only the feet look out.</summary>
    public static Pose Lie(this Pose p, float share)
    {
        p.Move("body", 0, 13.5f * share).Move("udder", 0, -8 * share);
        foreach (string leg in legs) p.Move(leg, (leg[^2] == 'f' ? 3 : -3) * share, 15.5f * share).Size(leg, 1 + 0.06f * share, 1 - 0.66f * share);
        return p;
    }

    /// <summary>Sinks by this share, as onto a nest or into a tub.</summary>
    public static Pose Crouch(this Pose p, float share)
    {
        p.Move("body", 0, 13.5f * share);
        foreach (string leg in legs) p.Move(leg, 0, 13.5f * share).Size(leg, 1 + 0.12f * share, 1 - 0.54f * share);
        return p;
    }
}
