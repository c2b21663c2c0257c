/*
 * Registers the front-view greetings as named clips while the object is built. A clip is a name, a
 * length in seconds and a lambda that shapes pose p for time t; the lambdas keep no state, so t
 * alone decides the pose. In the loops the periods go a whole number of times into the length,
 * such as 0.5 into 2, so the last frame meets the first. The one-off clips scale their gesture by
 * a weight that is back at zero by the end.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Hello, goodbye, please and thank you.</summary>
sealed class Greetings : Moves
{
    public Greetings() : base("front")
    {
        Loop("wave", 2, (p, t) =>
        {
            float hand = Sin(t, 0.5f);
            p.Hips(-1.4f, 0.9f * Hop(t, 0.5f)).Live(t, 2).Lean(-2 + hand).Face(0.35f, -0.2f).Turn("head", 5 + 2 * Sin(t, 1)).Turn("arm_l", 8).Turn("elbow_l", 14);
            // The elbow swings 26 degrees either way from -30, so from -56 to -4. The hand keeps
            // the same half-second beat but is shifted by -0.12, so the wrist does not move in
            // lockstep with the forearm.
            p.Turn("arm_r", -85 - 3 * hand).Turn("elbow_r", -30 + 26 * hand).Turn("hand_r", 18 * Sin(t, 0.5f, -0.12f)).Look("mouth", "laugh");
        });
        Loop("bye", 2.4f, (p, t) =>
        {
            float hand = Sin(t, 0.6f);
            p.Hips(-0.9f, 0.4f * Hop(t, 0.6f)).Live(t, 2.4f, blink: false).Face(0.2f, 0.1f).Turn("head", -6 + 2.5f * Sin(t, 1.2f)).Mood("happy", "smile");
            p.Turn("arm_r", -88).Turn("elbow_r", -44 + 22 * hand).Turn("hand_r", 20 * Sin(t, 0.6f, -0.1f)).Reach("arm_l", "body", -3, -24);
        });
        Loop("welcome", 2.4f, (p, t) =>
        {
            float open = Hop(t, 2.4f);
            p.Hips(0, 1.4f * Hop(t, 1.2f)).Live(t, 2.4f, blink: false).Face(0, 0.2f).Turn("head", 6 * Sin(t, 2.4f)).Both("ear", 6 * open)
                .Arms(8 + 50 * open, 40 + 34 * open).Both("hand", 16 * open).Mood(t > 1.2f ? "happy" : "open", "laugh");
        });
        Once("beckon", 1.2f, (p, t) =>
        {
            // A call takes 0.4 of the 1.2 seconds, so the hand beckons three times, and hold fades
            // the gesture in and out. At full hold the elbow goes between -106 and -48 degrees.
            float hold = Stay(0, 0.25f, 0.95f, 1.2f, t), call = Hop(t, 0.4f);
            p.Hips(1.2f * hold, 1.4f * call * hold).Live(t, 4, 0.4f, false).Turn("head", 4 * hold).Face(0.3f * hold, 0.4f * call * hold)
                .Turn("arm_r", -48 * hold).Turn("elbow_r", (-106 + 58 * call) * hold).Turn("hand_r", -20 * call * hold).Mood(call > 0.5f ? "happy" : "open", "laugh");
        });
        Once("bow", 1.6f, (p, t) =>
        {
            float down = Stay(0.1f, 0.5f, 0.95f, 1.45f, t);
            p.Live(t, 4, 0.3f, false).Hips(0, 1.2f * down).Size("body", 1 + 0.03f * down, 1 - 0.05f * down).Move("head", 0, 4.5f * down)
                .Face(0, 1.5f * down).Both("ear", -12 * down);
            p.Hands("body", 5, -15, down).Mood(down > 0.3f ? "closed" : "open", "smile");
        });
        Once("thank", 2, (p, t) =>
        {
            // Two nods meet at second 1, the second 0.7 as deep. Both lie within 0.35 to 1.6,
            // while the hands are fully held to the body.
            float hold = Stay(0, 0.35f, 1.6f, 2, t), nod = Hump(0.4f, 1, t) + 0.7f * Hump(1, 1.5f, t);
            p.Live(t, 4, 0.4f, false).Move("head", 0, 2.2f * nod).Face(0, 1.1f * nod).Turn("head", 5 * hold).Both("ear", -6 * nod).Hands("body", 2, -28, hold);
            p.Mood(hold > 0.4f ? "happy" : "open", "smile");
        });
    }
}
