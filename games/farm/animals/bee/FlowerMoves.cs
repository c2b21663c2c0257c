/*
 * Describes the flower's moves as poses worked out from the time t, under the names that BeeFlower
 * plays. Sleep gives the closed bud that both sleep and stir build on, while grow leads from those
 * sizes to the full ones.
 */
using static Cast.Timing;
namespace Lumipa.Farm;

/// <summary>A bud that sleeps, wakes and opens; then it looks about, and giggles under a bee.</summary>
sealed class FlowerMoves : Moves
{
    const float Bud = 0.42f;

    /// <summary>
    /// In the loops each sine's period divides the loop's length, 4 and 2 into 4 or 0.8 and 0.4
    /// into 0.8, so there is no jerk at the start of a new round.
    /// </summary>
    public FlowerMoves() : base("bee_flower")
    {
        Loop("sleep", 4, (p, t) => Sleep(p).Turn("head", 3 * Sin(t, 4)).Size("head", 1 + 0.03f * Sin(t, 2), 1 + 0.05f * Sin(t, 2)));
        Once("stir", 0.9f, (p, t) => Sleep(p).Turn("head", 16 * Sin(t, 0.45f) * Hump(0, 0.9f, t)).Size("head", 1 + 0.1f * Hump(0, 0.5f, t), 1 + 0.2f * Hump(0, 0.5f, t)));
        Once("grow", 1.3f, (p, t) =>
        {
            // The stem rises first and the petals follow. With up at 0.5 the root's width is 0.42
            // + 0.58 * 0.5 = 0.71.
            float up = Swing(0.25f, 0.8f, t), open = Swing(0.55f, 1.05f, t), duck = Hump(0, 0.35f, t);
            p.Size("root", Bud + (1 - Bud) * up, (Bud + (1 - Bud) * up) * (1 - 0.25f * duck)).Size("petals", 0.3f + 0.7f * open, 0.3f + 0.7f * open).Turn("petals", 90 * (1 - open))
                .Look("bud", t < 0.6f ? "on" : "none").Look("eyes", t < 0.75f ? "closed" : "happy").Both("leaf", 14 * open * Sin(t, 0.4f));
        });
        Loop("idle", 4, (p, t) => p.Look("bud", "none").Turn("stem", Sin(t, 4)).Turn("head", 5 * Sin(t, 4)).Both("leaf", 4 * Sin(t, 2)).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("tickled", 0.8f, (p, t) => p.Look("bud", "none").Turn("head", 4 * Sin(t, 0.4f)).Size("head", 1 + 0.05f * Hop(t, 0.4f), 1 - 0.06f * Hop(t, 0.4f)).Turn("petals", 5 * Sin(t, 0.8f)).Both("leaf", 12 * Sin(t, 0.4f)).Look("eyes", "happy"));
    }

    static Pose Sleep(Pose p) => p.Size("root", Bud, Bud).Size("petals", 0.3f, 0.3f).Look("bud", "on").Look("eyes", "closed");
}
