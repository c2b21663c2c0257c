/*
 * Registers clips in which the hands carry the meaning, with events at the moment that matters,
 * such as the handing over. The one-off clips blend their phases through weights made from t,
 * while the loops run on periods that fit their length. The pointing clips share Point, which
 * mirrors one pose to either side and raises it by an angle.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>What hands do: give and take, point and show, work and pray.</summary>
sealed class Handwork : Moves
{
    public Handwork() : base("front")
    {
        Once("give", 1.6f, (p, t) =>
        {
            // First the right hand goes to the body (back, over by 0.4), then the offer grows and
            // is full from 0.6 to 1.25. Both events fire at 0.6, just as the arm is fully out; if
            // the times of hold move, they must move too.
            float back = Hump(0, 0.4f, t), hold = Stay(0.25f, 0.6f, 1.25f, 1.6f, t);
            p.Hips(1.4f * hold, 0.9f * hold).Live(t, 4, 0.5f, false).Lean(3 * hold).Turn("head", 3 * hold).Face(0.3f * hold, 0.4f * hold)
                .Turn("arm_l", 12 * hold).Reach("arm_r", "body", 6, -24, 0.8f * back).Offer(hold).Mood(hold > 0.6f ? "happy" : "open", "laugh");
        }).Event("give", 0.6f).Event("coin", 0.6f);
        Loop("hold_out", 2, (p, t) =>
        {
            float lift = Sin(t, 1);
            // Hips, lean, head and left arm repeat the numbers that give reaches at hold = 1 (1.4
            // and 0.9, 3, 3, 12), so this loop can carry on from the held offer. Change them
            // together.
            p.Hips(1.4f, 0.9f).Live(t, 2).Lean(3).Turn("head", 3 + 1.5f * lift).Face(0.3f, 0.3f).Turn("arm_l", 12).Offer(1, 0.7f * lift).Look("mouth", "smile");
        });
        Once("take", 1.4f, (p, t) =>
        {
            // The reach is full from 0.35 to 0.6, and the take event at 0.45 falls inside that. As
            // it fades, hug brings the hands to the body. Unlike reach, hug does not fall again,
            // so the clip ends with the hands still held there.
            float reach = Stay(0, 0.35f, 0.6f, 0.9f, t), hug = Rise(0.6f, 0.95f, t);
            p.Hips(1.2f * reach, 0.8f * reach).Live(t, 4, 0.4f, false).Lean(3 * reach).Face(0.3f * reach, 0.6f * hug).Offer(reach)
                .Hands("body", 2, -23, hug).Both("ear", 6 * hug).Mood(hug > 0.4f ? "happy" : "open", "laugh");
        }).Event("take", 0.45f);
        Loop("basket", 2, (p, t) =>
        {
            float lift = Sin(t, 2);
            p.Hips(lift, 0.7f).Live(t, 2).Turn("head", 4 * lift).Face(0.4f * lift, 0.2f).Hands("body", 7, -17.5f - 1.4f * lift).Both("hand", 12)
                .Look("mouth", "laugh");
        });
        Loop("carry", 2, (p, t) => p.Hands("body", 15, -14 - 0.5f * Sin(t, 2)).Both("hand", 12));      // only the arms: lies over a walk
        Loop("point", 2, (p, t) => Point(p, t, 1, 0)).Event("point", 0.2f);
        Loop("point_2", 2, (p, t) => Point(p, t, -1, 0)).Event("point", 0.2f);
        Loop("point_up", 2, (p, t) => Point(p, t, 1, 36)).Event("point", 0.2f);
        Loop("point_up_2", 2, (p, t) => Point(p, t, -1, 36)).Event("point", 0.2f);
        Loop("present", 2, (p, t) =>
        {
            float open = Hop(t, 2);
            p.Hips(0, 1.2f * Hop(t, 1)).Live(t, 2, blink: false).Face(0, -0.2f).Turn("head", 5 * Sin(t, 2)).Arms(24 + 22 * open, 60 + 16 * open)
                .Both("hand", 14).Mood(t > 1 ? "happy" : "open", "laugh");
        });
        Loop("pray", 3, (p, t) =>
        {
            float wish = Sin(t, 1.5f);
            p.Hips(0, 0.5f).Live(t, 3, 0.4f, false).Turn("head", 3 * Sin(t, 3)).Face(0, -0.5f).Brows(1.4f, 8).Hands("body", 1, -29 + 0.4f * wish)
                .Mood("closed", "smile");
        });
        Loop("work", 1, (p, t) =>
        {
            // The right hand's up and down runs a quarter round apart from its side to side, so it
            // circles in an oval, 4.5 to each side and 2.2 up and down, while the left hand stays
            // in place.
            p.Hips(1.1f * Sin(t, 1), 0.6f).Live(t, 1, 0.3f).Lean(1.5f * Sin(t, 1)).Face(0.2f, 0.7f).Turn("head", 3 * Sin(t, 1, -0.1f)).Reach("arm_l", "body", -7, -18)
                .Reach("arm_r", "body", -1 + 4.5f * Sin(t, 1), -27 + 2.2f * Sin(t, 1, 0.25f)).Look("mouth", "smile");
        });
    }

    /// <summary>To the right, or with a minus to the left; so many degrees above the level, with a look there and a nudge each second.</summary>
    static void Point(Pose p, float t, float way, float up)
    {
        // The nudge repeats each second, so a loop that uses Point needs a length in whole
        // seconds.
        float beat = Hop(t, 1);
        // The sign of way picks the pointing arm here and mirrors the sideways numbers and angles
        // below, so it should be 1 or -1; another size would scale the whole pose.
        var (near, elbow, far) = way > 0 ? ("arm_r", "elbow_r", "arm_l") : ("arm_l", "elbow_l", "arm_r");
        // With up = 36 and way = 1 the arm turns to -98 degrees, and to -110 at the top of the
        // nudge, while the elbow opens from -26 to -12. The head angle falls from 4 to about -0.3,
        // and the face shifts from -0.1 to -0.82.
        p.Hips(way * (1 + beat), 0.8f * beat).Live(t, 2).Lean(way * (2 + 2 * beat)).Turn("head", way * (4 - 0.12f * up)).Face(0.8f * way, -0.1f - 0.02f * up)
            .Turn(near, -way * (62 + up + 12 * beat)).Turn(elbow, -way * (26 - 14 * beat)).Reach(far, "body", -13 * way, -17).Look("mouth", "laugh");
    }
}
