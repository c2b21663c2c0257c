using static Cast.Timing;
namespace Cast;

/// <summary>Patients have large heads and short front legs: those grow when they are lifted, so that one sees the paws beside the cheeks.</summary>
sealed class PatientJoy : Moves
{
    const float Long = 1.36f;

    public PatientJoy() : base(PatientMoves.Named("persian", "shorthair", "labrador", "poodle", "rabbit", "lizard"))
    {
        Loop("wave", 2, (p, t) =>
        {
            float hand = Sin(t, 0.5f);
            p.Hips(-1.4f, 0.9f * Hop(t, 0.5f)).Live(t, 2).Lean(-3 + hand).Face(0.35f, -0.2f).Turn("head", -5 + 2 * Sin(t, 1)).Turn("arm_l", 8).Turn("tail", 34);
            p.Size("arm_r", Long, Long).Turn("arm_r", -72).Turn("elbow_r", -34 + 34 * hand).Turn("hand_r", 14 * Sin(t, 0.5f, -0.12f)).Look("mouth", "laugh");
        });
        Loop("happy", 1.2f, (p, t) => Stretch(Joy.Bounce(p, t), 1));
        Once("joy", 1.4f, (p, t) => Stretch(Joy.Leap(p, t), Stay(0.16f, 0.34f, 1, 1.4f, t))).Event("jump", 0.24f, "move_jump").Event("land", 0.84f, "move_land");
    }

    /// <summary>The front legs outwards rather than up.</summary>
    static Pose Stretch(Pose p, float share) =>
        p.Size("arm_l", 1 + (Long - 1) * share, 1 + (Long - 1) * share).Size("arm_r", 1 + (Long - 1) * share, 1 + (Long - 1) * share).Both("arm", -12 * share).Both("elbow", -6 * share).Turn("tail", 24 * share);
}
