using static Cast.Timing;
namespace Cast;

/// <summary>Nuva goes first: she whirls twice where others turn once, and points at the sky.</summary>
sealed class NuvaMoves : Moves
{
    public NuvaMoves() : base("cast/people/nuva")
    {
        Loop("solo", 2, (p, t) =>
        {
            float up = Hump(0, 1, t), star = Stay(0.95f, 1.12f, 1.75f, 2, t);
            p.Hips(2.4f * star, 3 * Hump(0.95f, 1.25f, t)).Live(t, 2, 0, false).Off(14 * up).Both("leg", 12 * up).Arms(84 * up, 0).Lean(-5 * star).Turn("head", 8 * star).Face(0.6f * star, -0.7f * star);
            p.Turn("arm_r", -112 * star).Turn("elbow_r", -8 * star).Reach("arm_l", "body", -13, -18, star).Wag(t, 0.5f, 12).Twirl(2 * Rise(0.04f, 0.96f, t)).Mood("happy", "laugh");
        }).Event("jump", 0.02f, "move_jump").Event("land", 0.98f, "move_land");
        Loop("photo", 4, (p, t) =>
            p.Hips(-1.5f, 0.4f * Hop(t, 2)).Live(t, 4, 0.5f).Lean(-4).Turn("head", -6 + 1.5f * Sin(t, 4)).Turn("arm_r", -108).Turn("elbow_r", -10 + 5 * Sin(t, 2)).Reach("arm_l", "body", -13, -18).Mood("happy", "laugh"));
    }
}
