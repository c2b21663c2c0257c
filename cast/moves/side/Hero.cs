using static Cast.Timing;
namespace Cast;

/// <summary>The words for upright friends seen from the side, facing right. A minus turns a limb forwards.</summary>
static class Hero
{
    /// <summary>Cape, tail, ears and an elephant's trunk stream behind, each link later than the one before.</summary>
    public static Pose Wind(this Pose p, float t, float wind, float length = 0.6f)
    {
        float flutter = Fit(length, 0.6f), slow = Fit(length, 1.2f), force = MathF.Abs(wind);
        for (int link = 1; link <= 4; link++)
        {
            p.Turn("cape", link, (link == 1 ? 62 : 5) * wind + (4 + 5 * force) * Sin(t, flutter, -0.17f * link));
            p.Turn("tail", link, (link == 1 ? -24 : -11) * wind + (3 + 4 * force) * Sin(t, slow, -0.12f * link));
            p.Turn("trunk", link, -3 * wind + (2 + 2 * force) * Sin(t, slow, -0.15f * link));
        }
        return p.Turn("ear_l", -7 * wind + 3 * Sin(t, flutter)).Turn("ear_r", -7 * wind + 3 * Sin(t, flutter, -0.1f));
    }

    public static Pose ArmR(this Pose p, float shoulder, float elbow) => p.Turn("arm_r", shoulder).Turn("elbow_r", elbow);
    public static Pose ArmL(this Pose p, float shoulder, float elbow) => p.Turn("arm_l", shoulder).Turn("elbow_l", elbow);
    public static Pose LegR(this Pose p, float hip, float knee) => p.Turn("leg_r", hip).Turn("knee_r", knee);
    public static Pose LegL(this Pose p, float hip, float knee) => p.Turn("leg_l", hip).Turn("knee_l", knee);

    /// <summary>Bends both knees; the feet stay on the ground.</summary>
    public static Pose Knees(this Pose p, float degrees) =>
        p.LegR(-degrees, 2 * degrees).LegL(-degrees, 2 * degrees).Turn("foot_r", -degrees).Turn("foot_l", -degrees).Move("root", 0, 0.0022f * degrees * degrees);

    /// <summary>A fist far in front: the arm grows with the movement, the hand does not.</summary>
    public static Pose Punch(this Pose p, float by) => p.Size("arm_r", 1, 1 + by).Size("hand_r", 1, 1 / (1 + by));
}
