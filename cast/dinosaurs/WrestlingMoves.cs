using static Cast.Timing;
namespace Cast;

/// <summary>Two dinosaurs wrestle as friends do: they butt and bump, roll over, see stars and laugh. What takes them off the ground is up to whoever shows them.</summary>
sealed class WrestlingMoves : Moves
{
    public WrestlingMoves() : base(DinosaurBodies.All)
    {
        // Ducks for a moment and butts.
        Once("hit", 0.62f, (p, t) =>
        {
            float back = Hump(0, 0.16f, t), butt = Stay(0.08f, 0.2f, 0.28f, 0.58f, t);
            p.Live(t, 4, 0, false).Turn("root", -8 * back + 13 * butt).Neck(-10 * back + 12 * butt, -3 * back + 4 * butt).Turn("head", -6 * back + 8 * butt).Move("head", 1.5f * butt, 2.5f * butt).Face(1.2f, 1.1f * butt)
                .Both("arm", 20 * back + 46 * butt).Tail(-8 * butt, 4, t, 0.3f).Mood(butt > 0.4f ? "closed" : "open", butt > 0.4f ? "laugh" : "smile");
        }).Event("pain", 0.2f);
        // Goes down on its knees and throws its nose up.
        Once("hit_2", 0.62f, (p, t) =>
        {
            float low = Hump(0, 0.2f, t), up = Stay(0.1f, 0.2f, 0.32f, 0.58f, t);
            p.Live(t, 4, 0, false).Move("root", 2 * up, 1.5f * low - 6 * Hump(0.12f, 0.42f, t)).Turn("root", 9 * low - 7 * up).Squash("body", 0.09f * low - 0.06f * up).Neck(14 * low - 14 * up, 4 * low - 5 * up).Turn("head", 12 * low - 16 * up).Face(1.1f, 0.9f * low - 1.2f * up)
                .Arms(60 * up, 50 * up).Tail(8 * low - 10 * up, 4, t, 0.3f).Mood(up > 0.4f ? "happy" : "open", up > 0.4f ? "laugh" : "half");
        }).Event("pain", 0.2f);
        // Draws in its tummy, throws itself forward and bumps with all of it.
        Once("critical", 0.86f, (p, t) =>
        {
            float low = Hump(0, 0.26f, t), air = Hump(0.14f, 0.52f, t), bump = Stay(0.24f, 0.38f, 0.48f, 0.8f, t);
            p.Live(t, 4, 0, false).Move("root", 0, 2 * low - 15 * air).Turn("root", 9 * low - 13 * bump).Size("body", 1 - 0.05f * low + 0.13f * bump, 1 - 0.08f * low + 0.05f * bump).Neck(-9 * bump, -4 * bump).Turn("head", -8 * bump)
                .Face(1, -0.9f * bump).Arms(70 * bump, 40 * bump).Both("leg", 14 * air).Spread(24 * air).Tail(-14 * air, 5, t, 0.3f).Size("shadow", 1 - 0.3f * air, 1 - 0.3f * air).Mood(bump > 0.2f ? "closed" : "open", bump > 0.2f ? "laugh" : "half");
        }).Event("pain", 0.38f);
        // Crouches, holds its breath and swells until it can hardly hold it.
        Once("spirit", 1.15f, (p, t) =>
        {
            float hold = Rise(0, 0.3f, t), more = Rise(0.2f, 1.1f, t), buzz = more * Sin(t, 0.07f);
            p.Live(t, 4, 0, false).Hips(0, 2 * hold).Turn("root", -5 * more + 0.8f * buzz).Size("body", 1 + 0.12f * more + 0.015f * buzz, 1 - 0.05f * hold + 0.08f * more).Neck(-7 * more, -2 * more).Turn("head", 1.5f * buzz).Size("head", 1 + 0.08f * more, 1 + 0.06f * more)
                .Face(0.8f, 0.7f * hold - 1.2f * more).Arms(40 * more + 3 * buzz, 60 * more).Tail(-12 * more, 4, t, 0.14f).Mood(t < 0.25f ? "open" : "closed", t < 0.25f ? "oh" : "half");
        });
        // Ducks behind whatever it holds up, and peeps out now and then.
        Loop("hold", 1.6f, (p, t) =>
        {
            float peep = Stay(0.7f, 0.9f, 1.25f, 1.4f, t);
            p.Live(t, 1.6f, 0, false).Hips(-1, 4 - 2 * peep).Turn("root", -5 + 2 * peep).Squash("body", 0.05f - 0.03f * peep).Neck(16 - 15 * peep, 5 - 5 * peep).Turn("head", 4 * peep).Move("head", -1, 3 - 4 * peep)
                .Face(0.9f, 0.8f - 1.2f * peep).Both("arm", 60).Both("elbow", 50).Tail(6, 3, t, 0.8f).Mood(peep > 0.4f ? "wide" : "closed", peep > 0.4f ? "smile" : "half");
        });
        // Oh! And it has to laugh.
        Once("pain", 0.5f, (p, t) =>
        {
            float back = Stay(0, 0.07f, 0.2f, 0.46f, t);
            p.Live(t, 4, 0, false).Turn("root", -14 * back).Move("root", -4 * back, 0).Squash("body", -0.07f * back).Neck(-12 * back, -5 * back).Turn("head", -9 * back).Face(0.6f, -0.7f * back).Arms(70 * back, 20 * back).Tail(10 * back)
                .Mood(t < 0.26f ? "ouch" : "happy", t < 0.26f ? "oh" : "laugh");
        });
        // Comes down on its tail, bounces once more and sits.
        Once("fall", 0.9f, (p, t) =>
        {
            float sit = Rise(0, 0.12f, t), hop = Hump(0.22f, 0.52f, t), down = Hump(0, 0.24f, t) + 0.6f * Hump(0.5f, 0.72f, t);
            Sit(p, t, sit).Move("root", 0, -5 * hop).Squash("body", 0.1f * down - 0.04f * hop).Turn("head", 6 * hop).Arms(80 * hop + 20 * sit, 20).Mood(t < 0.6f ? "ouch" : "wide", "oh");
        }).Event("footstep", 0.02f).Event("footstep", 0.52f);
        // Sits there while everything turns round it, and finds that funny.
        Loop("defeat", 2.4f, (p, t) =>
        {
            float round = Sin(t, 1.2f), giggle = Stay(1.3f, 1.5f, 2.1f, 2.3f, t);
            Sit(p, t, 1).Turn("body", 3 * round).Neck(5 * round, 2 * round).Turn("head", 8 * round).Move("head", 0, -giggle * Hop(t, 0.16f)).Face(1.1f * round, 0.7f * Sin(t, 1.2f, 0.25f)).Arms(22 + 6 * round, 10)
                .Mood(giggle > 0.3f ? "happy" : "wide", giggle > 0.3f ? "laugh" : "smile");
        });
    }

    /// <summary>On its tail, with its feet stretched out in front; whoever has four legs sinks onto its tummy.</summary>
    static Pose Sit(Pose p, float t, float share)
    {
        p.Live(t, 2.4f, 0, false).Tail(-4 * share);
        if (p.Has("leg_fl")) return p.Crouch(0.75f * share);
        return p.Move("body", -2 * share, 6 * share).Turn("root", -6 * share).Turn("leg_l", 10 * share).Turn("leg_r", -10 * share).Move("leg_l", -2 * share, 1 * share).Move("leg_r", 5 * share, 1 * share);
    }
}
