using static Cast.Timing;
namespace Cast;

/// <summary>Wumwum is big and soft: what he does, his belly does a little later once more.</summary>
sealed class WumwumMoves : Moves
{
    public WumwumMoves() : base("cast/people/wumwum")
    {
        Loop("idle", Calm.Round, (p, t) => Belly(Calm.Idle(p, t), t, 2, 0.014f + 0.02f * Calm.Beam(t)));
        Loop("solo", 2, (p, t) =>
        {
            float way = Sin(t, 1), bump = Hop(t, 0.5f);
            Belly(p.Hips(4 * way, 2.4f * (1 - bump)).Live(t, 2, 0, false).Lean(8 * way).Turn("head", -6 * way).Both("ear", 12 * bump), t, 0.5f, 0.07f).Hands("body", 9, -17 - bump).Mood("happy", "laugh");
        }).Event("land", 0, "move_land").Event("land", 0.5f, "move_land").Event("land", 1, "move_land").Event("land", 1.5f, "move_land");
        // no hopping: he stamps, and the room knows that he is there
        Once("fight", 2.7f, (p, t) =>
        {
            float on = Stay(0.05f, 0.35f, 2.3f, 2.7f, t), stamp = on * Hop(t, 0.6f);
            Belly(p.Hips(0, 3.4f * on * (1 - Hop(t, 0.6f))).Live(t, 4, 0, false).Off(3 * stamp), t, 0.6f, 0.06f * on).Both("ear", 14 * stamp).Arms(88 * on + 9 * on * Sin(t, 0.6f), 30 * on).Face(0.3f * on, -0.4f * on).Mood("happy", "laugh");
        }).Event("land", 0.6f, "move_land").Event("land", 1.2f, "move_land").Event("land", 1.8f, "move_land");
        Loop("photo", 4, (p, t) => Belly(p.Hips(0, 0.6f).Live(t, 4, 0.5f), t, 2, 0.015f).Turn("head", 8 + 2 * Sin(t, 4)).Hands("body", 10, -18).Mood("happy", "laugh"));
    }

    static Pose Belly(Pose p, float t, float beat, float by) => p.Squash("body", by * Sin(t, beat, -0.2f));
}
