using static Cast.Timing;
namespace Cast;

/// <summary>Sitting at a table with a fist on each side of the plate; what hands hold there stands upright.</summary>
sealed class AtTable : Moves
{
    public AtTable() : base("front")
    {
        Loop("sit", 8, (p, t) =>
        {
            float look = Stay(1.4f, 2, 3.2f, 3.8f, t), wish = Stay(5, 5.6f, 6.8f, 7.4f, t);
            Fists(p.Live(t, 8).Face(0.7f * look, 0.5f * look - 0.3f * wish).Turn("head", 5 * look - 4 * wish).Both("ear", 5 * wish).Brows(1.3f * wish), 0.5f * Sin(t, 2), 0.5f * Sin(t, 2, 0.3f));
            if (wish > 0.5f) p.Mood("happy", "smile");
        });
        // beside anything else: the tail lies on the seat, so that no tip of it stands alone on the table
        Loop("seated", 4, (p, t) => p.Turn("tail", 100));
        Loop("open_wide", 1.2f, (p, t) =>
        {
            float wish = Hop(t, 0.6f);
            Fists(p.Hips(0, wish).Live(t, 1.2f, 0.4f, false).Move("head", 0, 0.6f - wish).Size("head", 1.04f, 1.04f).Both("ear", 9 * wish).Brows(2.2f), 1.5f * wish, 1.5f * wish)
                .Size("mouth", 1.5f + 0.12f * wish, 1.6f + 0.24f * wish).Mood("open", "laugh");
        });
        Once("munch", 1.5f, (p, t) =>
        {
            float snap = Hump(0, 0.24f, t), chew = t is > 0.2f and < 1.24f ? Hop(t - 0.2f, 0.26f) : 0, gulp = Hump(1.2f, 1.5f, t);
            Fists(p.Hips(0, 0.5f * chew + snap).Live(t, 1.5f, 0.3f, false).Move("head", 0, 1.2f * chew - 1.6f * snap + 1.4f * gulp).Squash("head", 0.02f * chew + 0.03f * snap)
                .Face(0.6f * Sin(t, 0.75f), 0.4f * chew - 0.5f * gulp).Turn("head", 4 * Sin(t, 0.75f)).Both("ear", 8 * snap + 4 * chew), chew, chew)
                .Mood("happy", t < 0.06f || t > 1.3f ? "laugh" : chew > 0.45f ? "chew" : "smile");
        });
        // drums on the table: where is my food?
        Loop("drum", 1.6f, (p, t) =>
        {
            float left = Hop(t, 0.8f), right = Hop(t, 0.8f, 0.5f);
            Fists(p.Live(t, 1.6f, 0.3f, false).Turn("head", 5 * (left - right)).Face(0, 0.3f).Both("ear", 5 * left).Brows(1.6f, 6), 5 * left, 5 * right).Mood(t < 1.2f ? "open" : "closed", "oh");
        }).Event("knock", 0.4f, "move_knock").Event("knock", 0.8f, "move_knock").Event("knock", 1.2f, "move_knock").Event("knock", 1.58f, "move_knock");
    }

    static Pose Fists(Pose p, float left, float right) => p.Reach("arm_l", "body", -17, -28 - left).Reach("arm_r", "body", 17, -28 - right).Turn("hand_l", 0).Turn("hand_r", 0);
}
