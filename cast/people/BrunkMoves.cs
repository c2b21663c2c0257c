using static Cast.Timing;
namespace Cast;

/// <summary>A walrus who fishes: his right hand holds the rod, the left one helps when something pulls.</summary>
sealed class BrunkMoves : Moves
{
    public BrunkMoves() : base("cast/people/brunk")
    {
        Loop("angle", 4, (p, t) => Grip(p.Hips(0.6f * Sin(t, 4), 0).Live(t, 4, 0.6f), 0).Face(0.7f, -0.7f + 0.2f * Sin(t, 2)).Mood("open", "smile"));
        Once("throw", 0.9f, (p, t) =>
        {
            float back = Stay(0, 0.3f, 0.36f, 0.5f, t), out_ = Stay(0.36f, 0.55f, 0.7f, 0.9f, t);
            Grip(p.Hips(-2 * back + 2 * out_, 1.5f * back).Live(t, 0.9f, 0, false).Lean(-9 * back + 8 * out_), 11 * back - out_)
                .Face(0.6f, -0.8f).Mood(out_ > 0.3f ? "happy" : "open", out_ > 0.1f ? "laugh" : "oh");
        });
        Loop("fishing_01", 1.2f, (p, t) =>
        {
            float tug = Hop(t, 0.6f);
            Heave(p.Hips(0.5f * Sin(t, 0.3f), 1.5f + 0.8f * tug).Live(t, 1.2f, 0.4f, false).Lean(3 * tug), tug).Face(0.6f, -0.5f - 0.3f * tug).Brows(1.2f, 6).Mood("wide", "oh");
        });
        Loop("fishing_02", 0.8f, (p, t) =>
        {
            float tug = Hop(t, 0.4f);
            Heave(p.Hips(-1 + 0.6f * Sin(t, 0.2f), 2.2f + tug).Live(t, 0.8f, 0.4f, false).Lean(-6 - 4 * tug), tug).Face(0.4f, -0.8f - 0.3f * tug).Brows(-0.6f, -8)
                .Mood("ouch", tug > 0.5f ? "wail" : "half");
        });
        Once("pull", 1, (p, t) =>
        {
            float low = Hump(0, 0.3f, t), up = Stay(0.22f, 0.45f, 0.8f, 1, t);
            Heave(p.Hips(0, 3 * low).Off(5 * Hump(0.25f, 0.6f, t)).Live(t, 1, 0, false).Lean(7 * low - 14 * up), up).Face(0.4f, -1).Mood(up > 0.3f ? "happy" : "ouch", "laugh");
        });
        Once("spin", 0.34f, (p, t) => Grip(p.Off(3 * Hump(0, 0.34f, t)), 0).Mood("open", "smile"));
    }

    static Pose Grip(Pose p, float lift) => p.Reach("arm_r", "body", 21, -25 - lift).Turn("arm_l", 6);

    static Pose Heave(Pose p, float tug) => p.Reach("arm_r", "body", 21, -26 - 2 * tug).Reach("arm_l", "body", 7, -19 - 2 * tug);
}
