using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>How all bosses move who have these bones: always pleased with themselves, and always surprised that it does not work.</summary>
sealed class BossMoves : Moves
{
    public BossMoves() : base("boss")
    {
        Loop("idle", 2.4f, (p, t) =>
        {
            p.Hover(t, 2.4f).Turn("body", 2 * Sin(t, 2.4f)).Both("arm", 6 * Sin(t, 1.2f)).Both("elbow", 8 * Sin(t, 1.2f, -0.15f)).Turn("head", 2 * Sin(t, 2.4f, 0.2f));
            p.Move("brow_l", 0, t > 1.5f ? -1.6f : 0);
            if (t is > 0.9f and < 1.04f) p.Look("eyes", "closed");              // otherwise as its skin feels
        });
        Loop("move", 0.5f, (p, t) =>
        {
            float step = Sin(t, 0.5f);
            p.Move("root", 0, -2 * Hop(t, 0.25f)).Turn("leg_l", 42 * step).Turn("knee_l", 14 + 14 * step).Turn("leg_r", -42 * step).Turn("knee_r", 14 - 14 * step).Turn("arm_l", 34 * step).Turn("arm_r", 34 * step).Turn("body", -4)
                .Turn("head", 3 * Sin(t, 0.25f)).Flames(t).Look("mouth", "laugh");
        });
        Loop("joy", 1.2f, (p, t) =>
        {
            float side = Sin(t, 1.2f), up = Hop(t, 0.3f);
            p.Move("root", 4 * side, -3.5f * up).Turn("body", 9 * side).Turn("head", -12 * side).Both("arm", 112 + 12 * Sin(t, 0.3f)).Both("elbow", -10 + 26 * Sin(t, 0.6f)).Turn("leg_l", 16 * side + 10 * up).Turn("leg_r", 16 * side - 10 * up)
                .Flames(t).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Loop("laugh", 0.6f, (p, t) => p.Move("root", 0, -1.6f * Hop(t, 0.15f)).Turn("body", 3 + Sin(t, 0.15f)).Turn("head", 5 + 3 * Sin(t, 0.3f)).Both("arm", -6).Both("elbow", -34 + 4 * Sin(t, 0.15f)).Both("leg", 8).Flames(t)
            .Look("eyes", "happy").Look("mouth", "laugh"));
        // Over whatever it does: that tickled. And: missed again.
        Once("red", 0.35f, (p, t) => p.Look("eyes", "ouch").Look("mouth", "oh"));
        Once("giggle", 0.7f, (p, t) => p.Look("eyes", "happy").Look("mouth", "laugh"));
        // Its eyes follow whoever flies there: lowest at the beginning, highest at the end.
        Once("look", 1, (p, t) => p.Move("gaze", -1.6f, 1.6f - 3.2f * t));
        // The belly grows, and all else has to make room.
        Once("swell", 1.1f, (p, t) =>
        {
            float full = Rise(0, 1, t);
            p.Move("root", 0.8f * Sin(t, 0.09f) * full, 0).Move("head", 0, -10 * full).Both("arm", 50 + 34 * full).Both("elbow", 20 * Sin(t, 0.18f)).Both("leg", 14 + 26 * full).Move("face", 0, 3).Brows(3, 12).Flames(t)
                .Look("eyes", "wide").Look("mouth", t > 0.7f ? "wail" : "oh");
        });
        Once("angry", 1.8f, (p, t) =>
        {
            float full = Rise(0, 0.9f, t), off = Rise(0.95f, 1.1f, t);
            p.Move("root", 1.2f * Sin(t, 0.1f) * full, -4 * full).Size("body", 1 + 0.1f * full * (1 - off), 1 + 0.06f * full * (1 - off)).Size("head", 1 + 0.12f * full * (1 - off), 1 + 0.05f * full * (1 - off)).Both("arm", 40 * full + 70 * off)
                .Both("elbow", 20 - 40 * off).Both("leg", 14 * full).Flames(t).Brows(-1, -22 * full).Look("eyes", off > 0 ? "closed" : "angry").Look("mouth", off > 0 ? "wail" : "sad");
        }).Event("steam", 0.95f);
        // The light shows who makes it think.
        Once("thunder", 0.9f, (p, t) =>
        {
            float shake = Sin(t, 0.1f);
            string inside = t > 0.32f ? "on" : "none";
            p.Move("root", 1.4f * shake, 0).Both("arm", 92 + 10 * shake).Both("elbow", -24 * shake).Both("leg", 36 + 8 * shake).Turn("head", 3 * shake).Brows(3).Flames(t).Turn("wheel", -400 * t).Look("eyes", "wide").Look("mouth", "wail")
                .Look("inside", inside).Look("spokes", inside).Look("mouse", inside);
        });
        // Something is not right with this belly.
        Loop("full", 0.6f, (p, t) =>
            p.Move("root", 0.7f * Sin(t, 0.1f), 0).Both("arm", 58 + 10 * Sin(t, 0.3f)).Both("elbow", 20 + 20 * Sin(t, 0.15f)).Both("leg", 14 + 8 * Sin(t, 0.15f)).Turn("head", 3 * Sin(t, 0.2f)).Move("face", 0, 3).Brows(2.5f, 12).Flames(t)
                .Look("eyes", "wide").Look("mouth", "oh"));
        Loop("hit", 0.8f, (p, t) => p.Turn("root", 8 * Sin(t, 0.8f)).Both("arm", 30 + 20 * Sin(t, 0.4f)).Turn("head", 16 * Sin(t, 0.4f)).Both("leg", 10 * Sin(t, 0.4f)).Look("eyes", "ouch").Look("mouth", "oh"));
        // A good loser waves.
        Loop("die", 0.8f, (p, t) => p.Turn("body", 4 * Sin(t, 0.8f)).Turn("arm_l", 124 + 16 * Sin(t, 0.4f)).Turn("elbow_l", 14 * Sin(t, 0.4f, -0.1f)).Turn("arm_r", -8).Turn("head", 6 * Sin(t, 0.8f)).Both("leg", 6 * Sin(t, 0.4f)).Size("flame_l", 0.4f, 0.3f)
            .Size("flame_r", 0.4f, 0.3f).Look("eyes", "happy").Look("mouth", "smile"));
        Loop("win", 0.8f, (p, t) =>
        {
            float up = Hop(t, 0.4f);
            p.Move("root", 0, -8 * up).Both("arm", 130 - 50 * up).Both("elbow", 20 * up).Both("leg", 34 * up).Turn("head", 10 * Sin(t, 0.8f)).Flames(t).Look("eyes", "happy").Look("mouth", "laugh");
        });
        // A whirlwind takes it for a ride: now one sees its face, now its back.
        Loop("wind", 0.6f, (p, t) =>
        {
            float side = Sin(t, 0.6f, 0.25f);
            p.Size("root", 0.35f + 0.65f * MathF.Abs(side), 1).Move("root", 5 * Sin(t, 0.6f), 0).Turn("root", 9 * side).Both("arm", 96 + 14 * Sin(t, 0.3f)).Both("elbow", -20 * side).Both("leg", 40).Turn("head", -10 * side).Flames(t)
                .Look("eyes", "ouch").Look("mouth", "oh");
        });
        // In ice only its eyes can move, and its teeth.
        Loop("ice", 1.2f, (p, t) =>
        {
            float shiver = Sin(t, 0.1f);
            p.Move("root", 0.3f * shiver, 0).Both("arm", 70).Both("elbow", 24).Both("leg", 20).Turn("head", 6).Brows(3, 10).Move("gaze", 1.2f * Sin(t, 1.2f), 0).Look("eyes", "wide").Look("mouth", t % 0.2f < 0.1f ? "chew" : "half");
        });
        // Oh, that tickles!
        Loop("fire", 0.5f, (p, t) =>
        {
            float up = Hop(t, 0.25f), side = Sin(t, 0.5f);
            p.Move("root", 2 * side, -6 * up).Turn("body", 7 * side).Turn("leg_l", 20 + 50 * MathF.Max(0, side)).Turn("knee_l", 30 * MathF.Max(0, side)).Turn("leg_r", -20 - 50 * MathF.Max(0, -side)).Turn("knee_r", -30 * MathF.Max(0, -side))
                .Both("arm", 104 + 22 * Sin(t, 0.25f)).Both("elbow", 20 * side).Turn("head", -8 * side).Brows(3).Flames(t).Look("eyes", "happy").Look("mouth", "laugh");
        });
    }
}

/// <summary>The words that only bosses need.</summary>
static class BossWords
{
    /// <summary>Up and down in the air, with legs that dangle.</summary>
    public static Pose Hover(this Pose p, float t, float length) =>
        p.Move("root", 0, 1.5f * Sin(t, length)).Turn("leg_l", 6 * Sin(t, length, 0.1f)).Turn("knee_l", 8 * Sin(t, length)).Turn("leg_r", -6 * Sin(t, length, 0.2f)).Turn("knee_r", -8 * Sin(t, length, 0.1f)).Flames(t);

    /// <summary>What keeps it in the air flickers under its boots.</summary>
    public static Pose Flames(this Pose p, float t) =>
        p.Size("flame_l", 1, 0.8f + 0.2f * Sin(t, 0.1f)).Size("flame_r", 1, 0.8f - 0.2f * Sin(t, 0.1f));

    /// <summary>Brows up for surprise; turned inwards for anger with a minus, outwards for worry.</summary>
    public static Pose Brows(this Pose p, float up, float worry = 0) => p.Move("brow_l", 0, -up).Move("brow_r", 0, -up).Turn("brow_l", -worry).Turn("brow_r", worry);
}
