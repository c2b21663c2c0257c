/*
 * Registers the glad clips, from quiet swaying to jumping and clapping. Bounce and Leap are static
 * methods that work from pose and time alone, so other classes can show the same movements without
 * a Joy object. Clips with sound carry events at fixed times, and these repeat by hand the times
 * found in the pose formulas. Whoever changes a period or a window there has to move the events
 * with it.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Gladness, from a smile to a leap.</summary>
sealed class Joy : Moves
{
    public Joy() : base("front")
    {
        Loop("happy", 1.2f, (p, t) => Bounce(p, t));
        Loop("glad", 2, (p, t) =>
        {
            float sway = Sin(t, 2);
            p.Hips(1.6f * sway, 0.8f * Hop(t, 1)).Live(t, 2, blink: false).Lean(3 * sway).Turn("head", 6 * sway).Both("ear", 5 * Sin(t, 1))
                .Hands("body", 2.4f, -26 - 1.2f * Hop(t, 0.5f)).Mood("happy", Hop(t, 1) > 0.5f ? "laugh" : "smile");
        });
        Loop("laugh", 1.6f, (p, t) =>
        {
            // The shaking runs eight times through the loop while the head leans back once. The
            // hips stay between 0.2 and 2, since 1.1 is larger than the swing of 0.9.
            float shake = Sin(t, 0.2f), back = Hop(t, 1.6f);
            p.Hips(0, 1.1f + 0.9f * shake).Live(t, 1.6f, 0.3f, false).Lean(-2 * back).Turn("head", 8 * Sin(t, 1.6f)).Move("head", 0, 0.9f * shake - 1.2f * back)
                .Face(0.2f * Sin(t, 1.6f), -1.1f * back).Size("mouth", 1.1f + 0.12f * back, 1.15f + 0.2f * back);
            p.Hands("body", 5, -17 + 0.9f * shake).Mood("happy", "laugh");
        });
        // The event times belong to the flight in Leap, which runs from 0.24 to 0.86; the landing
        // sounds a touch before its end.
        Once("joy", 1.4f, (p, t) => Leap(p, t)).Event("jump", 0.24f, "move_jump").Event("land", 0.84f, "move_land");
        Loop("joy_2", 1.6f, (p, t) =>
        {
            float side = Sin(t, 0.8f), up = Hop(t, 0.4f);
            p.Hips(2.2f * side, 1.4f * up).Live(t, 1.6f, 0, false).Lean(5 * side).Turn("head", 6 * side).Both("ear", 8 * up).Wag(t, 0.4f, 8);
            p.Turn("arm_l", 30 + 16 * side).Turn("arm_r", -30 + 16 * side).Both("elbow", 108 + 14 * Sin(t, 0.4f)).Mood("happy", "laugh");
        });
        Loop("clap", 1.6f, (p, t) =>
        {
            // The hands open and close once in 0.4 seconds, and the four clap events sit at the
            // multiples of 0.4, where they are together again, 1.2 from the middle instead of
            // 12.2.
            float open = Hop(t, 0.4f);
            p.Hips(Sin(t, 1.6f), 1.2f * (1 - open)).Live(t, 1.6f, 0.4f, false).Turn("head", 5 * Sin(t, 1.6f))
                .Hands("body", 1.2f + 11 * open, -26 - 3 * open).Mood(t < 0.8f ? "happy" : "open", "laugh");
        }).Event("clap", 0, "move_clap").Event("clap", 0.4f, "move_clap").Event("clap", 0.8f, "move_clap").Event("clap", 1.2f, "move_clap");
        Loop("cheer", 1.6f, (p, t) =>
        {
            // The right arm is up from 0 to 0.9 and the left from 0.8 to 1.6, so one sinks while
            // the other already rises. Both are down at 1.6, where the loop starts anew.
            float right = Rise(0, 0.2f, t % 1.6f) * (1 - Rise(0.7f, 0.9f, t)), left = Rise(0.8f, 1, t) * (1 - Rise(1.5f, 1.6f, t)), up = Hop(t, 0.8f);
            p.Hips(1.5f * (right - left), 2 * (1 - up)).Live(t, 1.6f, 0, false).Off(3 * up).Turn("head", 6 * (right - left)).Both("ear", 12 * up).Arms(18, 100);
            p.Turn("arm_r", -80 * right).Turn("elbow_r", 72 * right).Turn("arm_l", 80 * left).Turn("elbow_l", -72 * left).Mood("happy", "laugh");
        });
        Loop("praise", 2.8f, (p, t) =>
        {
            // Claps at 0, 0.4 and 0.8, then both arms open towards the one who is praised. The
            // factor 1 - show takes the clapping hands away as show grows, and show is back at 0
            // at 2.8, ready for the first clap.
            float show = Stay(1.15f, 1.65f, 2.25f, 2.8f, t), open = Hop(t, 0.4f) * (1 - show);
            p.Hips(0, 2.2f * Hump(1.15f, 1.5f, t)).Live(t, 2.8f, 0.5f, false).Turn("head", 5 * show).Face(0, 0.5f * Hop(t, 0.4f) * (1 - show))
                .Both("ear", 8 * show).Hands("body", 1.2f + 8 * open, -26 - 2 * open, 1 - show);
            p.Both("arm", 62 * show).Both("elbow", 62 * show).Mood(show > 0.2f ? "happy" : "open", "laugh");
        }).Event("clap", 0, "move_clap").Event("clap", 0.4f, "move_clap").Event("clap", 0.8f, "move_clap");
        Loop("proud", 3, (p, t) =>
        {
            // Maps the wave to 0 to 1, so the chest only swells beyond its normal size and never
            // shrinks below it. The laugh shows above 0.7.
            float air = 0.5f + 0.5f * Sin(t, 3);
            p.Hips(1.2f * Sin(t, 3), 0.6f * (1 - air)).Live(t, 3, 0.6f, false).Size("body", 1 + 0.06f * air, 1 + 0.035f * air).Move("head", 0, -1.2f * air).Face(0.3f * Sin(t, 3), -0.9f)
                .Turn("head", 5 * Sin(t, 3)).Hands("body", 14.5f, -16).Mood("happy", air > 0.7f ? "laugh" : "smile");
        });
    }

    /// <summary>
    /// Two hops of 0.6 seconds make up the 1.2-second round, so a loop that uses this needs a
    /// multiple of 1.2. The squash goes from 0.02 on the ground to -0.03 at the top: pressed flat
    /// below, stretched above.
    /// </summary>
    internal static Pose Bounce(Pose p, float t)
    {
        float up = Hop(t, 0.6f);
        return p.Live(t, 1.2f, blink: false).Off(5 * up).Squash("body", 0.05f * (0.4f - up)).Both("leg", 5 * up).Wag(t, 0.3f, 8).Both("ear", 16 * up)
            .Turn("head", 5 * Sin(t, 1.2f)).Arms(82 + 14 * Sin(t, 0.3f), 46).Mood("happy", "laugh");
    }

    /// <summary>
    /// One jump in three phases that overlap a little: crouch until 0.3, flight from 0.24 to 0.86,
    /// landing from 0.82 to 1.15. The arms have their own weight, up, which outlasts the landing
    /// and is back at 0 at 1.4, so a clip should last at least that long.
    /// </summary>
    internal static Pose Leap(Pose p, float t)
    {
        float low = Hump(0, 0.3f, t), air = Hump(0.24f, 0.86f, t), land = Hump(0.82f, 1.15f, t), up = Stay(0.06f, 0.46f, 0.95f, 1.4f, t);
        return p.Hips(0, 5 * low + 3.4f * land).Live(t, 4, 0, false).Off(17 * air).Squash("body", 0.05f * low - 0.06f * air + 0.05f * land)
            .Move("head", 0, 1.6f * (low + land)).Both("leg", 14 * air).Both("ear", -12 * low + 22 * air - 8 * land)
            .Arms(-8 * low + 92 * up, 8 * low + 34 * up).Wag(t, 0.3f, 6).Mood(t > 0.16f ? "happy" : "open", "laugh");
    }
}
