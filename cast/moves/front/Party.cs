using static Cast.Timing;
namespace Cast;

/// <summary>Dancing, candles, clothes and a photo.</summary>
sealed class Party : Moves
{
    public Party() : base("front")
    {
        Loop("dance", 2, (p, t) =>
        {
            float side = Sin(t, 1), up = Hop(t, 0.5f);
            p.Stride(t, 1, 0.01f, 4.5f).Live(t, 2, 0, false).Lean(6 * side).Turn("head", -4 * side).Both("ear", 10 * side).Wag(t, 1, 12)
                .Turn("arm_l", 55 + 34 * side).Turn("arm_r", -55 + 34 * side).Both("elbow", 58).Off(1.2f * up)
                .Mood(t % 1 < 0.5f ? "happy" : "open", "laugh");
        });
        Loop("dance_2", 2, (p, t) =>
        {
            float twist = Sin(t, 0.5f), side = Sin(t, 2);
            p.Hips(2.6f * twist, 2 + 1.8f * Sin(t, 1)).Live(t, 2, 0, false).Turn("body", -3.5f * twist).Turn("head", 6 * side).Face(0.8f * side, 0)
                .Arms(26, 84).Turn("elbow_l", 38 * twist).Turn("elbow_r", 38 * twist).Mood("happy", "laugh");
        });
        Once("blow", 2, (p, t) =>
        {
            float air = Stay(0, 0.7f, 0.8f, 1, t), blow = Stay(0.8f, 0.95f, 1.6f, 1.9f, t);
            p.Hips(0, 1.2f * blow).Live(t, 4, 0, false).Size("body", 1 + 0.05f * air, 1 + 0.03f * air - 0.02f * blow)
                .Move("head", 0, -1.6f * air + 2.4f * blow).Face(0, -0.8f * air + 0.9f * blow).Both("ear", 8 * air - 10 * blow)
                .Hands("body", 9, -21 + 2 * air, Math.Max(air, blow));
            p.Mood(blow > 0.3f ? "closed" : air > 0.5f ? "wide" : "open", air > 0.2f || blow > 0.2f ? "oh" : "smile");
        }).Event("blow", 0.9f, "move_blow");
        Once("pose", 2, (p, t) =>
        {
            float strike = Swing(0.1f, 0.4f, t), hold = strike * (1 - Rise(1.7f, 2, t));
            p.Hips(2 * hold, 0.8f * Hump(0, 0.2f, t)).Live(t, 4, 0.3f, false).Lean(4 * hold).Turn("head", 8 * hold).Both("ear", 8 * hold)
                .Turn("arm_r", -58 * hold).Turn("elbow_r", -72 * hold).Reach("arm_l", "body", -14, -17, hold)
                .Mood(t > 0.25f ? "happy" : "open", "laugh");
        }).Event("photo", 0.9f, "move_photo");
        Loop("try_on", 4, (p, t) =>
        {
            float right = Stay(0.1f, 0.6f, 1.3f, 1.8f, t), left = Stay(1.4f, 1.9f, 2.6f, 3.1f, t), glad = Stay(2.8f, 3.2f, 3.6f, 4, t), way = right - left;
            p.Hips(2 * way, 0.6f + 1.4f * Hump(3, 3.6f, t)).Live(t, 4, 0.4f, false).Lean(4 * way).Turn("head", 7 * way).Face(way, 0.7f * (right + left) - 0.3f * glad);
            p.Turn("arm_r", -58 * right - 30 * glad).Turn("elbow_r", -14 * right - 96 * glad).Turn("arm_l", 58 * left + 30 * glad).Turn("elbow_l", 14 * left + 96 * glad)
                .Mood(glad > 0.3f ? "happy" : "open", "laugh");
        });
    }
}
