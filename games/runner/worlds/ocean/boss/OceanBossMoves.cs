/*
 * Builds the clips that only the kraken has, which its attacks play by name. Squirting and landing
 * run once, waving and wiggling are loops. In the loops a single swing, side, drives many joints,
 * so they sway together and come back to their start.
 */
using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>What only the kraken does.</summary>
sealed class OceanBossMoves : Moves
{
    public OceanBossMoves() : base("runner/worlds/ocean/boss/boss")
    {
        // Both cheeks full, and out with it.
        Once("ink", 0.45f, (p, t) =>
        {
            // The cheeks empty from 0.2 to 0.28 s while the head jerks forward, and the ink event
            // at 0.22 s falls between.
            float full = Rise(0, 0.16f, t) * (1 - Rise(0.2f, 0.28f, t)), spits = Hump(0.2f, 0.45f, t);
            p.Hover(t, 0.45f).Size("head", 1 + 0.1f * full, 1 - 0.04f * full).Move("head", -3 * spits, 0).Turn("head", 6 * spits).Both("arm", 50 * full).Look("eyes", "happy").Look("mouth", full > 0.4f ? "chew" : "oh");
        }).Event("ink", 0.22f);
        Loop("wave", 0.8f, (p, t) =>
        {
            float side = Sin(t, 0.8f);
            p.Hover(t, 0.8f).Turn("body", 8 * side).Turn("arm_l", 110 + 40 * side).Turn("arm_r", -110 + 40 * side).Both("elbow", 20 * side).Turn("head", -10 * side).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Once("press", 0.5f, (p, t) =>
        {
            // At its flattest it is 1.3 times as wide and 0.66 times as tall, and is itself again
            // after 0.5 s.
            float flat = Hump(0, 0.5f, t);
            p.Size("root", 1 + 0.3f * flat, 1 - 0.34f * flat).Move("root", 0, 12 * flat).Both("arm", 90 * flat).Both("leg", 60 * flat).Look("eyes", "closed").Look("mouth", "laugh");
        });
        Loop("wiggle", 0.4f, (p, t) =>
        {
            float side = Sin(t, 0.4f);
            p.Turn("leg_l", 50 + 30 * side).Turn("leg_r", -50 + 30 * side).Turn("arm_l", 96 + 24 * side).Turn("arm_r", -96 + 24 * side).Both("elbow", 30 * side).Turn("tail_a1", 20 * side).Turn("tail_b1", 20 * side).Turn("head", 8 * side)
                .Look("eyes", "happy").Look("mouth", "laugh");
        });
    }
}
