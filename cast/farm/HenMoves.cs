using static Cast.Timing;
namespace Cast;

/// <summary>A hen among children: she is carried about, begs, is served, gets dirty and is swept, and can hardly contain her joy.</summary>
sealed class HenMoves : Moves
{
    public HenMoves() : base("cast/farm/chicken")
    {
        // Her shadow lies where she would land.
        Loop("fly", 1, (p, t) =>
        {
            float kick = Sin(t, 0.25f), beat = Sin(t, 0.2f);
            p.Stand(t, 1, 0.3f, false).Turn("root", 4 * Sin(t, 1)).Move("root", 0, 2 * beat).Turn("leg_fl", 8 + 28 * kick).Turn("leg_fr", -8 - 28 * kick)
                .Turn("wing", 52 + 46 * beat).Neck(-8 + 4 * Sin(t, 0.5f), 0).Tail(6, 8, t, 0.5f).Move("shadow", 0, 50).Size("shadow", 0.75f, 0.75f).Mood("wide", t % 0.5f < 0.3f ? "laugh" : "half");
        });
        Once("land", 0.7f, (p, t) =>
        {
            float low = Hump(0, 0.3f, t), shake = Hump(0.25f, 0.7f, t) * Sin(t, 0.09f);
            p.Stand(t, 4, 0.2f, false).Crouch(0.7f * low).Turn("wing", 60 * low + 26 * shake).Turn("body", 2.5f * shake).Turn("head", -5 * shake).Tail(-8 * low + 10 * shake).Mood(t < 0.35f ? "closed" : "happy", "smile");
        });
        Loop("beg", 0.8f, (p, t) =>
        {
            float up = Hop(t, 0.4f);
            p.Stand(t, 0.8f, 0.2f, false).Move("root", 0, -9 * up).Squash("body", 0.07f * (0.45f - up)).Turn("leg_fl", 20 * up).Turn("leg_fr", -14 * up).Neck(-8 + 6 * up, 0)
                .Turn("wing", 34 + 42 * Sin(t, 0.2f)).Tail(-8 * up).Size("shadow", 1 - 0.16f * up, 1).Mood("open", up > 0.35f ? "laugh" : "half");
        });
        Once("drink", 3.1f, (p, t) =>
        {
            float down = Stay(0.05f, 0.4f, 1.55f, 1.9f, t), dip = Hump(0.45f, 0.75f, t) + Hump(0.8f, 1.1f, t) + Hump(1.15f, 1.45f, t), back = Stay(1.75f, 2.05f, 2.7f, 3, t);
            Bow(p, t, down).Turn("body", 4 * dip).Neck(11 * dip - 20 * back, 0).Turn("head", -20 * back + 3 * back * Sin(t, 0.16f)).Squash("body", -0.02f * back * Sin(t, 0.22f)).Tail(-7 * dip)
                .Turn("wing", 14 * back).Mood(back > 0.4f ? "closed" : "open", dip > 0.4f ? "half" : back > 0.4f ? t % 0.22f < 0.11f ? "half" : "smile" : "smile");
        }).Event("sip", 0.55f).Event("sip", 0.9f).Event("sip", 1.25f).Event("gulp", 2.05f);
        // The last grain is thrown into the air and caught.
        var feed = Once("feed", 3.5f, (p, t) =>
        {
            float down = Stay(0.05f, 0.35f, 2, 2.25f, t), peck = t is > 0.4f and < 2 ? Hop(t - 0.4f, 0.2f) : 0, up = Stay(2.1f, 2.35f, 2.95f, 3.2f, t), snap = Hump(2.9f, 3.2f, t);
            Bow(p, t, down).Turn("body", 4 * peck * down).Neck(12 * peck * down - 22 * up, 0).Turn("head", 5 * peck - 16 * up).Move("root", 0, -7 * snap).Turn("wing", 50 * snap).Tail(-8 * peck * down - 8 * snap)
                .Mood(t > 3 ? "happy" : up > 0.4f ? "wide" : "open", peck > 0.5f ? "half" : t is > 2.4f and < 2.98f ? "oh" : t > 3 ? "chew" : "smile");
        }).Event("toss", 2.2f).Event("snap", 2.98f);
        for (float at = 0.5f; at < 1.95f; at += 0.2f) feed.Event("peck", at);
        // Wriggles until she is as round as a ball, then shakes it all out.
        Once("shower", 3.6f, (p, t) =>
        {
            float sit = Rise(0, 0.25f, t) * (1 - Rise(2.5f, 2.75f, t)), wriggle = Rise(0.25f, 0.4f, t) * (1 - Rise(1.8f, 2, t)) * Sin(t, 0.22f), round = Rise(1.7f, 2.3f, t) * (1 - Rise(2.5f, 2.6f, t)), shake = Hump(2.5f, 3.3f, t) * Sin(t, 0.08f);
            p.Stand(t, 4, 0.1f, false).Crouch(0.95f * sit).Size("body", 1 + 0.16f * round, 1 + 0.2f * round).Turn("body", 6 * wriggle + 3 * shake).Turn("wing", 30 * MathF.Abs(wriggle) + 20 * wriggle + 30 * shake)
                .Turn("head", -9 * wriggle - 7 * shake).Neck(-4 * round, 0).Tail(-9 * wriggle + 14 * shake).Mood(round > 0.5f || MathF.Abs(shake) > 0.05f ? "closed" : "happy", round > 0.5f ? "chew" : "laugh");
        }).Event("sand", 0.4f).Event("sand", 0.84f).Event("sand", 1.28f).Event("sand", 1.7f).Event("shake", 2.6f);
        Once("down", 0.8f, (p, t) =>
        {
            float sit = Rise(0.1f, 0.3f, t), bump = Hump(0.28f, 0.6f, t);
            p.Stand(t, 4, 0.2f, false).Crouch(0.9f * sit).Squash("body", 0.09f * bump).Neck(14 * sit, 0).Turn("head", -10 * sit).Tail(10 * sit).Mood("sad", "sad");
        }).Event("sit", 0.3f);
        // One wing after the flies, and a sneeze that lifts her off the ground.
        Loop("whisk", 3, (p, t) =>
        {
            float swat = (Hump(0.3f, 0.6f, t) + Hump(0.6f, 0.9f, t)), draw = Stay(1.6f, 2, 2.1f, 2.2f, t), blow = Hump(2.15f, 2.5f, t);
            p.Stand(t, 3, 0.4f, false).Crouch(0.9f - 0.25f * blow).Neck(14 - 20 * draw + 18 * blow, 0).Turn("head", -10 - 12 * draw + 12 * blow).Turn("wing", 62 * swat + 30 * blow).Tail(10 - 14 * blow)
                .Move("root", 0, -4 * blow).Mood(draw > 0.3f || blow > 0.1f ? "closed" : swat > 0.2f ? "sad" : "sad", draw > 0.3f ? "oh" : blow > 0.1f ? "wail" : "sad");
        }).Event("sneeze", 2.2f);
        // The broom tickles.
        Once("clean", 3, (p, t) =>
        {
            float sit = 0.9f * (1 - Rise(1.9f, 2.15f, t)), tickle = Rise(0.25f, 0.4f, t) * (1 - Rise(1.8f, 1.95f, t)), side = tickle * Sin(t, 0.8f), giggle = tickle * Sin(t, 0.12f), proud = Stay(2, 2.3f, 2.8f, 3, t);
            p.Stand(t, 4, 0.1f, false).Crouch(sit).Turn("body", 7 * side + 1.2f * giggle - 4 * proud).Turn("head", -8 * side + 2 * giggle).Neck(-8 * proud, 0).Turn("wing", 26 * MathF.Abs(side) + 6 * giggle + 22 * proud)
                .Move("root", 0, -8 * Hump(2, 2.35f, t)).Tail(-6 * side - 12 * proud).Mood(t < 0.25f ? "sad" : "happy", t < 0.25f ? "sad" : "laugh");
        }).Event("sweep", 0.3f).Event("sweep", 0.7f).Event("sweep", 1.1f).Event("sweep", 1.5f).Event("fresh", 2.1f);
        Loop("joy", 1.5f, (p, t) =>
        {
            float low = Hump(0, 0.24f, t), air = Hump(0.2f, 0.8f, t), land = Hump(0.78f, 1, t), hop = Hump(1.02f, 1.38f, t);
            p.Stand(t, 1.5f, 0.2f, false).Squash("body", 0.1f * low - 0.05f * air + 0.1f * land).Twirl(Rise(0.22f, 0.78f, t)).Move("root", 0, -26 * air - 8 * hop)
                .Turn("wing", 70 * air + 20 * air * Sin(t, 0.1f) + 40 * hop).Turn("leg_fl", 20 * air).Turn("leg_fr", -16 * air).Neck(-8 * air, 0).Tail(-12 * air - 6 * hop).Size("shadow", 1 - 0.3f * air, 1).Mood("happy", "laugh");
        }).Event("jump", 0.2f, "move_jump");
        // Everything she wanted: she dances to and fro and ends in a bow.
        Once("happy", 2.4f, (p, t) =>
        {
            float dance = 1 - Rise(1.5f, 1.7f, t), up = dance * Hop(t, 0.4f), bow = Stay(1.7f, 1.95f, 2.15f, 2.4f, t);
            p.Stand(t, 4, 0.1f, false).Move("root", 5 * dance * Sin(t, 0.8f), -10 * up).Turn("root", 7 * dance * Sin(t, 0.8f)).Squash("body", 0.06f * (0.4f - up) * dance).Turn("leg_fl", 20 * up).Turn("leg_fr", -14 * up)
                .Turn("wing", (50 + 30 * Sin(t, 0.2f)) * dance + 66 * bow).Neck(40 * bow, 0).Turn("head", -14 * bow).Turn("body", 8 * bow).Tail(-10 * up - 12 * bow).Size("shadow", 1 - 0.12f * up, 1).Mood("happy", bow > 0.3f ? "smile" : "laugh");
        }).Event("jump", 0.05f, "move_jump").Event("jump", 0.85f, "move_jump");
        // Laid over whatever else she does: from down to up.
        Once("look", 1, (p, t) => p.Turn("head", 20 - 44 * t).Move("face", 0.5f, 2 - 4.5f * t));
    }

    static Pose Bow(Pose p, float t, float share) => p.Stand(t, 4, 0.2f, false).Turn("body", 8 * share).Neck(104 * share, 0).Turn("head", -82 * share);
}
