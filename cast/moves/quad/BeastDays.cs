using static Cast.Timing;
namespace Cast;

/// <summary>An animal's day: standing, walking, eating, sleeping.</summary>
sealed class BeastDays : Moves
{
    public BeastDays() : base("quad")
    {
        Loop("idle", 8, (p, t) =>
        {
            float look = Stay(2.6f, 3.2f, 4.4f, 5, t), swish = Hump(5.6f, 6.8f, t);
            p.Stand(t, 8).Neck(-4 * look, -2 * look, 0.4f).Turn("ear_r", 14 * Hump(3.2f, 3.6f, t) - 12 * Hump(6, 6.3f, t)).Tail(0, 9 * swish, t, 0.8f);
        });
        Loop("idle_2", 4, (p, t) => p.Stand(t, 4, 1.4f).Neck(5 * Hop(t, 2), 1).Tail(-3, 6, t, 1).Look("mouth", "smile"));
        Loop("walk", 1.4f, (p, t) =>
        {
            p.Stand(t, 1.4f, 0.5f, false).Trot(t, 1.4f, 23, 2.6f).Move("body", 0, -0.9f * Hop(t, 0.7f)).Turn("body", 1.1f * Sin(t, 0.7f)).Look("mouth", "smile");
            for (int link = 1; link <= 4; link++) p.Turn("neck", link, 1.6f * Sin(t, 0.7f, -0.08f * link));
        }).Steps(0.35f, 1.05f).Covers(0.27f);
        Loop("run", 0.6f, (p, t) =>
        {
            float reach = Sin(t, 0.6f), air = Hop(t, 0.6f, 0.2f);
            p.Stand(t, 0.6f, 0.3f, false).Move("root", 0, -5 * air).Turn("body", -3.5f * reach).Spread(26 * reach)
                .Neck(6 + 4 * Sin(t, 0.6f, -0.15f), 1, 0.5f).Both("ear", -16 + 6 * reach).Tail(-7, 6, t, 0.6f).Size("shadow", 1 - 0.1f * air, 1)
                .Look("mouth", "laugh");
        }).Steps(0.1f, 0.4f);
        Once("jump", 1, (p, t) =>
        {
            float low = Hump(0, 0.3f, t), air = Hump(0.22f, 0.8f, t), land = Hump(0.76f, 1, t), nose = Sin(t - 0.22f, 1.16f) * (t is > 0.22f and < 0.8f ? 1 : 0);
            p.Stand(t, 4, 0.2f, false).Move("root", 0, -22 * air).Turn("root", -11 * (nose - air * 0.5f)).Squash("body", 0.05f * low + 0.05f * land)
                .Move("body", 0, 2 * (low + land)).Spread(24 * air).Both("ear", 18 * air).Tail(-8 * air)
                .Size("shadow", 1 - 0.3f * air, 1 - 0.3f * air).Mood(air > 0.3f ? "happy" : "open", "laugh");
        }).Event("jump", 0.24f, "move_jump").Event("land", 0.8f, "move_land");
        Loop("eat", 2.4f, (p, t) =>
        {
            float down = Rise(0, 0.6f, t) * (1 - Rise(1.7f, 2.3f, t));
            p.Stand(t, 2.4f, 0.3f, false).Neck(62 * down, 18 * down).Turn("head", -84 * down).Turn("jaw", 12 * Hop(t, 0.3f))
                .Mood(down > 0.8f ? "happy" : "open", (int)(t * 7) % 2 == 0 ? "laugh" : "smile");
        }).Event("mouth", 0.7f);
        Loop("chew", 1.6f, (p, t) => p.Stand(t, 1.6f, 0.5f, false).Turn("head", 2.5f * Sin(t, 0.4f)).Move("mouth", 0.6f * Sin(t, 0.4f), 0)
            .Both("ear", 4 * Sin(t, 0.8f)).Mood("happy", Hop(t, 0.4f) > 0.5f ? "half" : "smile"));
        Loop("sleepy", 4, (p, t) => p.Stand(t, 4, 0.4f, false).Neck(12 + 9 * Rise(0.5f, 2.4f, t) * (1 - Rise(2.5f, 2.8f, t)), 4, 0.3f)
            .Both("ear", -14).Tail(6).Mood(t is > 1 and < 2.5f ? "closed" : "sad", "smile"));
        Loop("sleep", 4, (p, t) =>
        {
            float air = Sin(t, 4);
            p.Stand(t, 4, 0.2f, false).Lie(1).Move("neck1", 2, -5).Size("body", 1 + 0.012f * air, 1 + 0.025f * air).Neck(70, 11 - 0.3f * air).Turn("head", -100)
                .Both("ear", -16).Tail(11).Mood("closed", "smile");
        });
        Once("wake", 2, (p, t) =>
        {
            float asleep = 1 - Rise(0.3f, 1.1f, t), stretch = Hump(0.9f, 1.8f, t);
            p.Stand(t, 4, 0.3f, false).Lie(asleep).Move("neck1", 2 * asleep, -5 * asleep).Neck(70 * asleep - 6 * stretch, 11 * asleep - 2 * stretch)
                .Turn("head", -100 * asleep - 6 * stretch).Both("ear", -16 * asleep + 10 * stretch).Tail(11 * asleep - 6 * stretch)
                .Mood(t < 1.3f ? "closed" : "open", stretch > 0.4f ? "oh" : "smile");
        });
    }
}
