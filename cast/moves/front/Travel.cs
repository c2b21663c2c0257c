using static Cast.Timing;
namespace Cast;

/// <summary>From one place to another. Who walks is moved by the scene; these are the steps for it.</summary>
sealed class Travel : Moves
{
    /// <summary>Seconds for two steps, and how far they lead in a second.</summary>
    const float Pace = 0.64f, Way = 0.45f;

    public Travel() : base("front")
    {
        Loop("walk", Pace, (p, t) => Walk(p, t, Pace, 1)).Steps(0.16f, 0.48f).Covers(Way);
        Loop("walk_back", Pace, (p, t) => Walk(p, t, Pace, -1)).Steps(0.16f, 0.48f).Covers(Way);
        Loop("walk_here", 1, (p, t) => Walk(p, t, 1, 0)).Steps(0.25f, 0.75f);
        Loop("run", 0.44f, (p, t) =>
        {
            float swing = Sin(t, 0.44f), up = Hop(t, 0.22f);
            p.Live(t, 0.44f, 0, false).Stride(t, 0.44f, 9, 8).Off(3.5f * up).Lean(7).Face(0.9f, 0).Both("ear", -6 + 10 * up)
                .Reach("arm_l", "body", -11, -21 - 5 * swing).Reach("arm_r", "body", 11, -21 + 5 * swing).Mood("open", "laugh");
        }).Steps(0.06f, 0.28f);
        Once("jump", 1, (p, t) =>
        {
            float low = Hump(0, 0.28f, t), air = Hump(0.2f, 0.76f, t), land = Hump(0.72f, 1, t);
            p.Hips(0, 6 * low + 4 * land).Live(t, 4, 0, false).Off(20 * air).Squash("body", 0.05f * low - 0.07f * air + 0.06f * land)
                .Move("head", 0, 2 * (low + land)).Both("leg", 14 * air).Both("ear", -12 * low + 34 * (t > 0.48f ? air : -0.6f * air) - 10 * land);
            p.Arms(-10 * low + 104 * air + 24 * land, 18 * air).Mood(air > 0.2f ? "happy" : "open", "laugh");
        }).Event("jump", 0.22f, "move_jump").Event("land", 0.74f, "move_land");
        Once("land", 0.7f, (p, t) =>
        {
            float down = Hump(0, 0.36f, t), back = Hump(0.34f, 0.6f, t);
            p.Hips(0, 6 * down - 0.8f * back).Live(t, 4, 0, false).Squash("body", 0.08f * down - 0.03f * back).Move("head", 0, 2.4f * down)
                .Both("ear", -14 * down + 5 * back).Arms(46 * down, 20 * down).Mood(down > 0.4f ? "closed" : "open", "smile");
        }).Event("land", 0, "move_land");
        Loop("fall", 0.8f, (p, t) =>
        {
            float flail = Sin(t, 0.4f);
            p.Live(t, 0.8f, 0, false).Off(12).Turn("root", 3 * Sin(t, 0.8f)).Both("leg", 16).Turn("leg_l", 14 * flail).Turn("leg_r", 14 * flail)
                .Both("ear", 34 + 4 * flail).Arms(112 + 22 * flail, 12 - 18 * flail).Brows(2.4f).Mood("wide", "oh");
        });
        // Down from the sky, feet first, and no ground below yet.
        Loop("dive", 0.8f, (p, t) => p.Live(t, 0.8f, 0, false).Turn("root", 3 * Sin(t, 0.8f)).Both("leg", 10).Both("ear", 34).Arms(96 + 10 * Sin(t, 0.4f), 14).Size("shadow", 0, 0).Mood("happy", "laugh"));
        Loop("fly", 1.6f, (p, t) =>
        {
            float flap = Sin(t, 0.8f);
            p.Live(t, 1.6f, 0, false).Off(16 + 2.4f * Sin(t, 1.6f)).Turn("root", 4 * Sin(t, 1.6f, 0.2f)).Both("leg", 9 + 4 * flap)
                .Both("ear", 10 - 12 * flap).Arms(84 + 22 * flap, 6 - 16 * Sin(t, 0.8f, -0.14f)).Mood("happy", "laugh");
        });
    }

    /// <summary>Towards the right, with a minus to the left, 0 towards us.</summary>
    static void Walk(Pose p, float t, float length, float way)
    {
        float swing = Sin(t, length), up = Hop(t, length / 2, 0.25f);
        p.Live(t, length, 0.3f, false).Stride(t, length, way == 0 ? 0.01f : 7.5f * way, 5).Lean(5 * way + 2 * swing).Turn("head", 2 * way - 2.5f * swing)
            .Move("head", 2.2f * way, 0).Face(1.7f * way, 0.1f).Both("ear", 7 * up - 3).Wag(t, length, 4);
        if (way != 0)
        {
            var (near, far) = way > 0 ? ("arm_l", "arm_r") : ("arm_r", "arm_l");
            p.Move(near, 5 * way, 0).Move(far, -2.5f * way, -0.5f).Size(far, 0.86f, 0.92f).Shade(far, 0.3f).Shade("leg_l", 0.45f);          // the other leg is drawn over it
        }
        p.Turn("arm_l", 10 + 14 * swing).Turn("arm_r", -10 + 14 * swing).Turn("elbow_l", 12 + 9 * swing).Turn("elbow_r", -12 + 9 * swing).Look("mouth", "smile");
    }
}
