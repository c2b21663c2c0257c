using static Cast.Timing;
namespace Lumipa.Farm;

/// <summary>The hatch watches, puts out its tongue, and has a sweet tooth for empty plates.</summary>
sealed class HatchMoves : Moves
{
    public HatchMoves() : base("farm/restaurant/eating/hatch")
    {
        Loop("idle", 6, (p, t) =>
        {
            float look = Stay(1, 1.5f, 3, 3.5f, t);
            p.Squash("body", 0.008f * Sin(t, 3)).Move("eyes", 1.6f * look, 0.5f * look).Look("eyes", t is > 4.2f and < 4.34f ? "closed" : "open");
        });
        // opens wide and leans forward
        Once("hand_out", 0.9f, (p, t) => p.Squash("body", 0.05f * Hump(0, 0.3f, t) - 0.05f * Hump(0.25f, 0.8f, t)).Look("eyes", "happy"));
        // it has disappeared, and nobody knows where
        Once("tease", 1.3f, (p, t) => p.Squash("body", 0.03f * Hop(t, 0.26f)).Move("eyes", 3 * Sin(t, 1.3f), -2).Look("tongue", "in").Look("jaw", Hop(t, 0.26f) > 0.5f ? "chew" : "shut"));
        Once("swallow", 2.6f, (p, t) =>
        {
            float chew = t < 1.3f ? Hop(t, 0.26f) : 0, gulp = Hump(1.3f, 1.7f, t), burp = Hump(1.9f, 2.2f, t);
            p.Squash("body", 0.035f * chew - 0.05f * gulp + 0.06f * burp).Look("tongue", "in").Look("jaw", t < 1.3f ? chew > 0.5f ? "chew" : "shut" : burp > 0 ? "burp" : "shut")
                .Look("eyes", t < 1.3f ? "happy" : burp > 0 ? "wide" : "closed");
        }).Event("burp", 1.95f);
    }
}
