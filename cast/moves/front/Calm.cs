using static Cast.Timing;
namespace Cast;

/// <summary>Waiting, breathing, being there.</summary>
sealed class Calm : Moves
{
    public Calm() : base("front")
    {
        Loop("idle", Round, (p, t) => Idle(p, t));
        Loop("idle_2", 6, (p, t) =>
        {
            float sway = Sin(t, 3);
            p.Hips(2 * sway, 0.7f * Hop(t, 1.5f)).Live(t, 6).Lean(2 * sway).Face(0.7f * Sin(t, 6), 0.2f).Turn("head", -3.5f * sway);
            p.Hands("body", 2.2f, -17 + 0.6f * Sin(t, 1.5f));
        });
        Loop("idle_3", 4, (p, t) =>
        {
            float rock = Sin(t, 2);
            p.Hips(0, 0.8f + 0.8f * rock).Live(t).Face(0.7f * Sin(t, 4), -0.25f).Turn("head", 5 * Sin(t, 4, 0.2f)).Hands("body", 14.5f, -16);
        });
        Loop("wait", 12, (p, t) =>
        {
            float look = Stay(0.3f, 0.9f, 2.9f, 3.5f, t), rock = Stay(4.2f, 4.8f, 7.2f, 7.8f, t), hope = Stay(8.3f, 8.9f, 10.9f, 11.5f, t), step = Sin(t, 1.2f);
            p.Hips(2 * look + 1.2f * rock * step, 0.6f * look + 0.7f * rock + 1.2f * hope * Hop(t, 0.5f)).Live(t, 12).Lean(4 * look + 2 * rock * step).Turn("head", 7 * look - 4 * rock * step - 4 * hope)
                .Face(0.8f * look + 0.5f * rock * step, 0.2f * look - 0.7f * hope).Both("ear", 7 * look + 6 * hope).Brows(1.4f * look + hope);
            p.Reach("arm_r", "mouth", 20, 4, look).Turn("arm_l", 10 * look).Hands("body", 14.5f, -16, rock).Hands("body", 2.2f, -25, hope);
            p.Mood(hope > 0.5f && t % 2 > 1 ? "happy" : "open", look > 0.5f ? "oh" : hope > 0.5f ? "laugh" : "smile");
        });
        // the face turns in one direction, a whole round in one second: lies over any other movement
        Loop("gaze", 1, (p, t) => p.Face(-0.8f * Sin(t, 1, 0.25f), 0.7f * Sin(t, 1, 0.5f)));
        Loop("breathe", 3, (p, t) =>
        {
            float air = 0.5f + 0.5f * Sin(t, 3, -0.25f);
            p.Live(t, 3, 0.3f, false).Size("body", 1 + 0.05f * air, 1 + 0.035f * air).Move("head", 0, -1 * air).Both("arm", 11 * air).Face(0, -0.4f * air);
            p.Mood(air > 0.15f ? "closed" : "open", t is > 1.7f and < 2.7f ? "oh" : "smile");
        });
    }

    /// <summary>After so many seconds everybody has looked to both sides, beamed and wondered once.</summary>
    internal const float Round = 16;

    /// <summary>How glad somebody is to be there: for a moment in each round.</summary>
    internal static float Beam(float t) => Stay(8.6f, 9.1f, 10.1f, 10.6f, t);

    /// <summary>Standing about, for all; some add what they cannot leave.</summary>
    internal static Pose Idle(Pose p, float t)
    {
        float right = Stay(2.3f, 2.9f, 4, 4.6f, t), left = Stay(5.3f, 5.9f, 6.9f, 7.5f, t), flick = Hump(3, 3.3f, t) + Hump(6.2f, 6.5f, t);
        float beam = Beam(t), wonder = Stay(12, 12.6f, 14, 14.6f, t), follow = 2 * Rise(12.6f, 13.9f, t) - 1;
        p.Hips(1.5f * (right - left) - wonder, 0.5f * (right + left) + 1.2f * beam * Hop(t, 0.5f)).Live(t, Round).Face(right - 0.9f * left + 0.9f * follow * wonder, -0.35f * left - 1.3f * wonder)
            .Turn("head", 4 * right - 5 * left + 6 * beam + 6 * follow * wonder);
        p.Turn("ear_r", 9 * flick).Brows(1.2f * left).Both("arm", 3 + 2 * (right + left) + 5 * beam + 6 * wonder).Both("elbow", 4 * Sin(t, 4, -0.1f) + 10 * beam);
        if (beam > 0.5f) p.Mood("happy", "smile");
        if (wonder > 0.6f) p.Look("mouth", t < 13.6f ? "oh" : "smile");
        return p;
    }
}
