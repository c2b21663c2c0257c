using static Cast.Timing;
namespace Cast;

/// <summary>Patients with paws stand up on all four to walk, seen from the front; the parrot walks as people do.</summary>
sealed class PatientSteps : Moves
{
    const float Low = 0.8f, Wide = 1.04f, Pace = 0.8f, Stride = 5, Way = 0.04f * Stride / Pace;

    public PatientSteps() : base(PatientMoves.Named("persian", "shorthair", "labrador", "poodle", "rabbit", "lizard"))
    {
        Loop("stand", 4, (p, t) => OnFour(p, t, 4).Live(t, 4).Face(0.6f * Sin(t, 4), 0));
        Loop("walk", Pace, (p, t) => Trot(p, t, 1)).Steps(0.2f, 0.6f).Covers(Way);
        Loop("walk_back", Pace, (p, t) => Trot(p, t, -1)).Steps(0.2f, 0.6f).Covers(Way);
        Loop("walk_here", Pace, (p, t) => Trot(p, t, 0)).Steps(0.2f, 0.6f);
    }

    /// <summary>The body sinks until the front paws touch the ground; what hangs on it keeps its size.</summary>
    static Pose OnFour(Pose p, float t, float length)
    {
        p.Size("body", Wide, Low).Move("head", 0, 1).Turn("tail", -14 + 4 * Sin(t, length)).Look("pose_l", "stand").Look("pose_r", "stand").Move("arm_l", 2, 7).Move("arm_r", -2, 7);
        return Keep(Keep(Keep(Keep(Keep(p, "head"), "leg_l"), "leg_r"), "arm_l"), "arm_r");
    }

    static Pose Keep(Pose p, string part) => p.Size(part, 1 / Wide, 1 / Low);

    /// <summary>Towards the right, with a minus to the left, 0 towards us: a front paw and the hind paw across from it lift together.</summary>
    static Pose Trot(Pose p, float t, float way)
    {
        float step = Sin(t, Pace), left = 5 * MathF.Max(0, step), right = 5 * MathF.Max(0, -step), ahead = Stride * way * Tread(t, Pace, 0.5f), behind = Stride * way * Tread(t, Pace);
        return OnFour(p, t, Pace).Live(t, Pace, 0.4f, false).Move("root", 0, -1.4f * Hop(t, Pace / 2, 0.25f)).Turn("body", 1.6f * step).Turn("head", 2 * way - 3 * step).Face(0.9f * way, 0)
            .Move("arm_l", ahead, -left).Move("leg_r", ahead, -left).Move("arm_r", behind, -right).Move("leg_l", behind, -right).Look("mouth", "smile");
    }
}
