/*
 * Registers named clips for the two-legged bodies when it is constructed. Each clip is a function
 * of a pose and the time t: it first works out a few curves, then chains changes weighted by them
 * onto the pose. A loop hands Live its own length and uses periods that fit into it whole, so that
 * its end meets its start.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Round animals on two short legs: they waddle, and their arms are of little use.</summary>
sealed class TwoLegsMoves : Moves
{
    public TwoLegsMoves() : base(DinosaurBodies.TwoLegs)
    {
        Loop("idle", 8, (p, t) =>
        {
            // The two glances never overlap: the first is over at 4.8, the second begins at 5.4
            // and ends before the loop does at 8.
            float away = Stay(2.4f, 3, 4.2f, 4.8f, t), back = Stay(5.4f, 5.9f, 6.9f, 7.4f, t);
            p.Hips(1.2f * (away - back), 0.5f * (away + back)).Live(t, 8).Face(1.1f * away - 1.2f * back, -0.4f * away + 0.2f * back).Turn("head", 5 * away - 6 * back).Both("arm", 5 * Sin(t, 2) + 12 * away).Both("elbow", 10 * Sin(t, 1, 0.1f) * back)
                .Tail(-4 * back, 5 + 5 * back, t, 1);
        });
        Loop("walk", 0.8f, (p, t) =>
        {
            // Left and right are the two halves of one wave, so at most one is above 0, and only
            // one foot is lifted at a time.
            float left = MathF.Max(0, Sin(t, 0.8f)), right = MathF.Max(0, -Sin(t, 0.8f)), up = Hop(t, 0.4f);
            p.Live(t, 0.8f, 0, false).Turn("body", 3 + 5 * (left - right)).Move("body", 1.2f * (left - right), -1.4f * up).Turn("head", -6 * (left - right)).Face(1.5f, 0.1f).Both("arm", 10 * up).Tail(-3, 8, t, 0.8f);
            p.Move("leg_l", 5.5f * Tread(t, 0.8f, 0.5f), -5 * left).Turn("leg_l", 8 * left).Move("leg_r", 5.5f * Tread(t, 0.8f), -5 * right).Turn("leg_r", 8 * right).Look("mouth", "smile");
        }).Steps(0.4f, 0.8f).Covers(0.27f);
        Loop("paddle", 1.2f, (p, t) =>
        {
            float kick = Sin(t, 0.4f);
            p.Live(t, 1.2f, 0, false).Turn("body", 3 * Sin(t, 1.2f)).Turn("head", 6 * Sin(t, 1.2f, 0.2f)).Face(0.5f * Sin(t, 1.2f), 0.9f).Both("arm", 84 + 22 * Sin(t, 0.3f)).Both("elbow", 24).Size("shadow", 0.01f, 0.01f);
            // Both legs swing the same way but lift in turn: at kick 1 the left is at 34 degrees
            // and -1, the right at 14 and 5.
            p.Turn("leg_l", 10 + 24 * kick).Move("leg_l", 0, 2 - 3 * kick).Turn("leg_r", -10 + 24 * kick).Move("leg_r", 0, 2 + 3 * kick).Tail(5, 10, t, 0.6f).Mood(t < 0.7f ? "wide" : "open", "laugh");
        });
        Once("land", 1, (p, t) =>
        {
            // The quick shake need not fit the clip's length, because its envelope brings it back
            // to 0 at the end.
            float down = Hump(0, 0.34f, t), up = Hump(0.32f, 0.6f, t), shake = Stay(0.4f, 0.5f, 0.8f, 1, t) * Sin(t, 0.14f);
            p.Live(t, 4, 0, false).Move("body", 0, 3 * down).Size("body", 1 + 0.12f * down - 0.05f * up, 1 - 0.14f * down + 0.05f * up).Both("arm", 60 * down + 20 * up).Turn("head", 7 * shake).Face(-0.6f * shake, 0.9f * down).Tail(-14 * down)
                .Mood(t < 0.8f ? "closed" : "open", t is > 0.1f and < 0.5f ? "oh" : "smile");
        });
    }
}
