using static Cast.Timing;
namespace Cast;

/// <summary>An elephant takes hold with his trunk, and eats and drinks with it.</summary>
sealed class DiroMoves : Moves
{
    public DiroMoves() : base("cast/people/diro")
    {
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
    }

    /// <summary>Down to what the hand holds, and with it to the mouth.</summary>
    static Pose Trunk(Pose p, float down, float mouth) =>
        p.Turn("trunk", 2, 10 * down).Turn("trunk", 3, 46 * down + 80 * mouth).Turn("trunk", 4, 26 * down + 110 * mouth);
}
