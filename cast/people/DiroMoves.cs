using static Cast.Timing;
namespace Cast;

/// <summary>An elephant takes hold with his trunk, and eats, drinks and dances with it. Diro is gentle: where others shout, he lifts it and waits.</summary>
sealed class DiroMoves : Moves
{
    public DiroMoves() : base("cast/people/diro")
    {
        Loop("idle", Calm.Round, (p, t) => Wave(Calm.Idle(p, t).Both("ear", 5 * Sin(t, 2) + 8 * Calm.Beam(t) * Sin(t, 0.5f)), 0.8f * Calm.Beam(t), 0.4f * Sin(t, 0.5f)));
        Loop("eat", 1.8f, (p, t) =>
        {
            float take = Stay(0, 0.35f, 0.5f, 0.8f, t), bring = Stay(0.4f, 0.7f, 0.95f, 1.3f, t), chew = t > 0.85f ? Hop(t, 0.26f) : 0;
            Trunk(p.Hips(0, 0.5f * chew).Live(t, 1.8f, 0.3f, false).Face(0.2f * take, 0.3f + 0.4f * chew).Move("head", 0, 1.1f * chew).Turn("head", 4 * take)
                .Both("ear", 6 * bring + 3 * chew).Reach("arm_r", "body", 14, -27).Turn("arm_l", 8), take, bring);
            p.Mood(t > 0.7f ? "happy" : "open", bring > 0.4f ? "laugh" : chew > 0.5f ? "chew" : "smile");
        }).Event("mouth", 0.7f);
        Loop("drink", 2, (p, t) =>
        {
            float gulp = Hop(t, 0.5f);
            Trunk(p.Live(t, 2, 0.2f, false).Face(0.3f, 0.3f).Turn("head", 4).Both("ear", 5 * gulp).Hands("body", 9, -25), 1 - 0.08f * gulp, 0);
            p.Mood("happy", gulp > 0.5f ? "chew" : "smile");
        }).Event("mouth", 0.25f);
        Loop("solo", 2, (p, t) =>
        {
            float way = Sin(t, 1), up = Hop(t, 0.5f);
            Wave(p.Hips(2 * way, 1.4f * (1 - up)).Live(t, 2, 0, false).Lean(5 * way).Turn("head", 5 * way).Both("ear", 22 * up - 6), 1, way).Arms(34 + 8 * up, 40).Mood("happy", "laugh");
        });
        Once("fight", 2.7f, (p, t) =>
        {
            float up = Stay(0.1f, 0.5f, 2.2f, 2.7f, t);
            Wave(p.Hips(0, -0.5f * up).Live(t, 4, 0.3f, false).Turn("head", 5 * up).Both("ear", up * (14 + 8 * Sin(t, 0.6f))).Brows(1.5f * up), up, 0.5f * Sin(t, 0.6f)).Hands("body", 2, -26, up).Mood(t % 1.2f < 0.6f ? "open" : "happy", "smile");
        });
        Loop("point", 2, (p, t) =>
        {
            float up = Stay(0, 0.25f, 1.7f, 2, t);
            Wave(p.Hips(0, 0.5f * Hop(t, 1)).Live(t, 2, 0.3f, false).Turn("head", -4 * up).Both("ear", 12 * up), up, 0.4f * Sin(t, 0.7f)).Hands("body", 3, -25).Mood(t > 1 ? "happy" : "open", "laugh");
        }).Event("point", 0.2f);
        Loop("photo", 4, (p, t) => Wave(p.Hips(-1.2f, 0.3f * Hop(t, 2)).Live(t, 4, 0.4f).Turn("head", -5).Both("ear", 8), 1, 0.3f * Sin(t, 2)).Hands("body", 3, -25).Mood("happy", "laugh"));
    }

    /// <summary>The trunk stretched out and up, as others lift a hand; it stays below the eye.</summary>
    static Pose Wave(Pose p, float up, float way) => p.Turn("trunk", 2, -12 * up).Turn("trunk", 3, up * (-20 + 12 * way)).Turn("trunk", 4, up * (8 + 16 * way)).Size("trunk3", 1 + 0.34f * up, 1 + 0.34f * up);

    /// <summary>Down to what the hand holds, and with it to the mouth.</summary>
    static Pose Trunk(Pose p, float down, float mouth) =>
        p.Turn("trunk", 2, 10 * down).Turn("trunk", 3, 46 * down + 80 * mouth).Turn("trunk", 4, 26 * down + 110 * mouth);
}
