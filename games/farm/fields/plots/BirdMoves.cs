using static Cast.Timing;
namespace Lumipa.Farm;

/// <summary>The bird pecks at the fruit, and is most surprised when somebody is louder than itself.</summary>
sealed class BirdMoves : Moves
{
    public BirdMoves() : base("orchard_bird")
    {
        Loop("idle", 3, (p, t) => p.Both("wing", 4 * Sin(t, 1.5f)).Both("ear", 5 * Sin(t, 3)).Look("eyes", t is > 1.4f and < 1.54f ? "closed" : "open"));
        Loop("fly", 0.3f, (p, t) => p.Both("wing", 45 + 50 * Sin(t, 0.3f)).Move("root", 0, 4 * Sin(t, 0.3f)).Look("eyes", "happy"));
        Loop("attack", 1.6f, (p, t) =>
        {
            float peck = t < 0.9f ? Hop(t, 0.3f) : 0;
            p.Turn("root", 14 * peck).Move("root", 0, 4 * peck).Size("beak", 1, 1 + 0.4f * Hop(t, 0.3f)).Both("wing", 14 * peck).Look("eyes", t > 0.9f ? "happy" : "open");
        });
        Once("surprise", 0.8f, (p, t) => p.Move("root", 0, -22 * Hump(0, 0.6f, t)).Both("wing", 70 * Hump(0, 0.8f, t)).Both("ear", 25 * Hump(0, 0.8f, t)).Size("beak", 1, 1.6f).Look("eyes", "wide"));
    }
}
