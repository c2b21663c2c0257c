/*
 * Poses the space boss with its tools, from a time t in seconds. SpaceBoss plays the clips by
 * name: draw and the two shots lead into aim, while spray, energy and ultimate loop until another
 * clip is played. The tool hangs on the left hand, so the angles of arm_l decide where it points.
 */
using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>What only the tinkerer does. Each of its tools is stronger than it is.</summary>
sealed class SpaceBossMoves : Moves
{
    public SpaceBossMoves() : base("runner/worlds/space/boss/boss")
    {
        // The extra swing is over by 0.4, which leaves the arm at 66, where aim takes over.
        Once("draw", 0.6f, (p, t) =>
        {
            float up = Rise(0.1f, 0.4f, t);
            p.Hover(t, 0.6f).Turn("arm_l", 120 * Hump(0, 0.4f, t) + 66 * up).Turn("elbow_l", 20).Turn("arm_r", -20).Turn("head", -6 * up).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Loop("aim", 1, (p, t) => p.Hover(t, 1).Turn("arm_l", 66 + 4 * Sin(t, 0.5f)).Turn("elbow_l", 16).Turn("arm_r", -14).Turn("head", 3 * Sin(t, 1)).Look("eyes", "right_open").Look("mouth", "chew"));
        Kick("fire_side", 66);
        Kick("fire_up", 150);
        Loop("spray", 0.2f, (p, t) => p.Turn("body", -4 + 3 * Sin(t, 0.2f)).Turn("arm_l", 60 + 6 * Sin(t, 0.1f)).Turn("elbow_l", 20).Turn("arm_r", -60).Both("leg", 10).Turn("head", 4 * Sin(t, 0.1f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("energy", 0.3f, (p, t) => p.Hover(t, 0.3f).Move("root", Sin(t, 0.1f), 0).Turn("arm_l", 74 + 4 * Sin(t, 0.1f)).Turn("arm_r", -74).Turn("head", 3 * Sin(t, 0.15f)).Look("eyes", "wide").Look("mouth", "half"));
        Loop("ultimate", 0.3f, (p, t) => p.Turn("body", 10 + 3 * Sin(t, 0.1f)).Both("arm", 96 + 8 * Sin(t, 0.1f)).Both("leg", 40).Turn("head", -10).Look("eyes", "ouch").Look("mouth", "wail"));
    }

    void Kick(string name, float aim) => Once(name, 0.6f, (p, t) =>
    {
        // Jolts within 0.06 seconds, holds until 0.2 and is gone by 0.6. At its height the arm
        // goes from 66 to 90, or from 150 to 174.
        float kick = Rise(0, 0.06f, t) * (1 - Rise(0.2f, 0.6f, t));
        p.Hover(t, 0.6f).Move("root", 5 * kick, 0).Turn("body", 12 * kick).Turn("arm_l", aim + 24 * kick).Turn("elbow_l", 16).Turn("arm_r", -40 * kick).Turn("head", 8 * kick).Look("eyes", kick > 0.3f ? "ouch" : "happy").Look("mouth", "laugh");
    });
}
