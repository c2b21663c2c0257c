using static Cast.Timing;
namespace Cast;

/// <summary>What a face and a body say without words.</summary>
sealed class Feelings : Moves
{
    public Feelings() : base("front")
    {
        Once("surprise", 1.6f, (p, t) =>
        {
            float low = Hump(0, 0.14f, t), up = Hump(0.1f, 0.5f, t), open = Swing(0.08f, 0.3f, t), tremble = Sin(t, 0.16f) * (1 - Rise(0.4f, 1.2f, t));
            p.Hips(0, 2 * low).Live(t, 4, 0.2f, false).Off(7 * up).Face(0, -0.5f * open).Move("head", 0, -1.2f * open)
                .Both("ear", 18 * open + 2 * tremble).Brows(2.4f * open);
            p.Size("mouth", 1 + 0.5f * open, 1 + 0.5f * open).Arms(52 * open + 3 * tremble, 78 * open).Mood(t > 0.06f ? "wide" : "open", t > 0.06f ? "oh" : "smile");
        }).Event("jump", 0.1f, "move_jump");
        Loop("scream", 1.2f, (p, t) =>
        {
            float shake = Sin(t, 0.15f);
            p.Hips(0.5f * shake, 1.2f).Live(t, 1.2f, 0, false).Turn("head", 2.5f * shake).Move("head", 0, -1).Both("ear", 14 + 3 * shake)
                .Brows(2.6f, 6).Hands("mouth", 12.5f, -1).Mood("wide", "wail");
        });
        Loop("curious", 3, (p, t) =>
        {
            float look = Stay(0.2f, 0.7f, 2.2f, 2.8f, t);
            p.Hips(2.2f * look, 0.6f * look).Live(t, 3).Lean(4 * look).Turn("head", 9 * look).Face(0.8f * look, 0.1f).Both("ear", 8 * look)
                .Brows(1.6f * look).Reach("arm_r", "mouth", 20, 4, look);
            p.Turn("arm_l", 10 * look).Look("mouth", look > 0.5f ? "oh" : "smile");
        });
        Loop("think", 4, (p, t) =>
        {
            float tap = Hop(t, 0.5f);
            p.Hips(-1, 0).Live(t, 4, 0.6f).Turn("head", -7 + 1.5f * Sin(t, 2)).Face(-0.7f, -0.7f).Brows(1.2f * Sin(t, 2))
                .Reach("arm_r", "mouth", 9, 10 + 0.5f * tap).Reach("arm_l", "body", 4, -22).Look("mouth", t % 4 < 2.4f ? "smile" : "oh");
        });
        Loop("yes", 1.2f, (p, t) =>
        {
            float nod = Hop(t, 0.6f);
            p.Hips(0, 1.4f * nod).Live(t, 1.2f, 0.4f, false).Move("head", 0, 3.2f * nod - 0.8f).Face(0, 2.3f * nod - 0.9f).Both("ear", -5 * nod).Arms(8 + 6 * nod, 24)
                .Mood(nod > 0.5f ? "happy" : "open", "laugh");
        });
        Loop("no", 1.2f, (p, t) =>
        {
            float shake = Sin(t, 0.6f);
            p.Hips(-0.9f * shake, 0.4f).Live(t, 1.2f, 0.3f, false).Turn("head", 4 * shake).Face(1.9f * shake, 0.1f)
                .Turn("hand_r", 18 * Sin(t, 0.6f, -0.1f)).Turn("arm_r", -44).Turn("elbow_r", -92 + 20 * shake).Brows(0.8f, 5).Mood("closed", "sad");
        });
        Loop("shy", 3, (p, t) =>
        {
            float twist = Sin(t, 3);
            p.Hips(1.2f * twist, 0.8f).Live(t, 3, 0.6f).Lean(2 * twist).Turn("head", 7 + 2 * twist).Face(-0.6f, 0.9f).Both("ear", -8).Brows(0.8f, 5)
                .Hands("mouth", 8, 2.5f).Look("eyes", t is > 0.9f and < 2 ? "happy" : "open");
        });
        Loop("sorry", 3, (p, t) =>
        {
            float down = 0.8f + 0.2f * Sin(t, 3);
            p.Hips(0, 0.8f * down).Live(t, 3, 0.4f).Move("head", 0, 2.2f * down).Turn("head", 5).Face(-0.1f, 1.2f * down).Both("ear", -15)
                .Brows(1.4f, 12).Hands("body", 1.8f, -18 + 0.6f * Sin(t, 1.5f)).Mood("sad", "sad");
        });
        Loop("angry", 1.6f, (p, t) =>
        {
            float stamp = Hump(0, 0.3f, t), huff = Hop(t, 0.8f);
            p.Hips(-1.4f * stamp, 0.6f + 2 * Hump(0.28f, 0.5f, t)).Live(t, 1.6f, 0.2f, false).Turn("head", 4 * Sin(t, 0.8f))
                .Move("head", 0, 1.4f * huff).Face(0, 0.6f).Both("ear", -14 + 6 * huff).Brows(-0.6f, -16);
            if (stamp > 0) p.Plant("leg_r", 1, -8 * stamp);
            p.Hands("body", 14.5f, -16 - 1.2f * huff).Mood("angry", "sad");
        }).Event("footstep", 0.3f, "move_footstep");
        Once("sigh", 2.2f, (p, t) =>
        {
            float air = Stay(0, 0.5f, 0.7f, 1.1f, t), down = Rise(0.8f, 1.3f, t) * (1 - 0.6f * Rise(1.8f, 2.2f, t));
            p.Live(t, 4, 0.3f, false).Size("body", 1 + 0.03f * air, 1 + 0.025f * air - 0.015f * down).Hips(0, 1.4f * down)
                .Move("head", 0, 2.4f * down - air).Face(0, 1.1f * down - 0.4f * air).Both("ear", -14 * down).Arms(10 * air - 8 * down, 0);
            p.Brows(1.2f * down, 8 * down).Mood(t is > 0.3f and < 1.5f ? "closed" : "sad", t is > 0.8f and < 1.5f ? "oh" : "sad");
        });
    }
}
