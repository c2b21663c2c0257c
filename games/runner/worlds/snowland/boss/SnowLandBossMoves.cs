/*
 * Defines the snow monster's clips as functions that pose the figure for a time t in seconds.
 * SnowLandBoss plays them by name, so a new name must be changed there, too. The loops end in the
 * pose they began with.
 */
using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>What only the snow monster does.</summary>
sealed class SnowLandBossMoves : Moves
{
    public SnowLandBossMoves() : base("runner/worlds/snowland/boss/boss")
    {
        // It takes a breath, and another one on top.
        Loop("energy", 1, (p, t) =>
        {
            // The breath is let go between 0.9 and 1, so the loop starts again from zero without a
            // jump.
            float full = Rise(0, 0.8f, t) * (1 - Rise(0.9f, 1, t));
            p.Hover(t, 1).Size("body", 1 + 0.08f * full, 1 + 0.05f * full).Both("arm", 60 + 50 * full).Both("elbow", 20).Turn("head", -8 * full).Look("eyes", "happy").Look("mouth", "chew");
        });
        Loop("shot", 0.3f, (p, t) => p.Hover(t, 0.3f).Turn("body", -8 + Sin(t, 0.1f)).Turn("head", 10 + 2 * Sin(t, 0.15f)).Both("arm", 50 + 8 * Sin(t, 0.3f)).Look("eyes", "closed").Look("mouth", "oh"));
        // Curled up, over and over.
        Loop("roll_01", 0.5f, (p, t) => p.Turn("root", -720 * t).Both("arm", 20).Both("elbow", -90).Both("leg", 70).Turn("knee_l", 60).Turn("knee_r", -60).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("blizzard", 0.4f, (p, t) => p.Turn("body", 5 * Sin(t, 0.4f)).Turn("arm_l", 70 + 60 * Sin(t, 0.4f)).Turn("arm_r", -70 + 60 * Sin(t, 0.4f)).Turn("head", 8 * Sin(t, 0.2f)).Both("leg", 20).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("slam", 0.7f, (p, t) =>
        {
            // The lift ends between 0.4 and 0.5 and the squash starts at 0.42, so the event at
            // 0.48 falls on the landing. Shift one without the other and the boss strikes off the
            // beat.
            float up = Rise(0, 0.35f, t) * (1 - Rise(0.4f, 0.5f, t)), down = Hump(0.42f, 0.7f, t);
            p.Move("root", 0, -8 * up + 5 * down).Size("root", 1 + 0.1f * down, 1 - 0.12f * down).Both("arm", 150 * up + 20 * down).Both("elbow", 10).Turn("head", -6 * up + 8 * down).Look("eyes", down > 0.3f ? "closed" : "happy").Look("mouth", "laugh");
        }).Event("slam", 0.48f);
    }
}
