/*
 * Builds the clips that only the desert bird has, for its attacks to play by name. Throwing and
 * scratching run once; hunting, gazing and the two ways of charging are loops, whose swings fit a
 * whole number of times into their length so that they close.
 */
using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>What only the giant bird does, always with one eye on its own tail.</summary>
sealed class DesertBossMoves : Moves
{
    public DesertBossMoves() : base("runner/worlds/desert/boss/boss")
    {
        Once("feather", 0.6f, (p, t) =>
        {
            // The wing swings forward from 0.26 to 0.34 s, and the feather leaves at 0.32 s, near
            // the end of the swing. By 0.6 s both weights are back at zero.
            float back = Rise(0, 0.22f, t) * (1 - Rise(0.26f, 0.34f, t)), thrown = Rise(0.26f, 0.34f, t) * (1 - Rise(0.45f, 0.6f, t));
            p.Hover(t, 0.6f).Turn("arm_l", 130 * back + 50 * thrown).Turn("elbow_l", 30 * back).Turn("arm_r", -30).Turn("body", 8 * back - 8 * thrown).Turn("head", -8 * back).Look("eyes", "closed").Look("mouth", "smile");
        }).Event("throw", 0.32f);
        Loop("hunting", 0.5f, (p, t) => p.Both("arm", 90 + 36 * Sin(t, 0.5f)).Both("elbow", 20 * Sin(t, 0.5f, -0.1f)).Move("root", 0, 3 * Sin(t, 0.5f)).Turn("head", 5 * Sin(t, 0.5f)).Move("gaze", 0, 2).Look("eyes", "open").Look("mouth", "half"));
        // The head trembles three times per loop, since 0.3 / 0.1 is 3.
        Loop("eyesbeam", 0.3f, (p, t) => p.Both("arm", 96 + 20 * Sin(t, 0.3f)).Move("face", 0, 3).Size("eyes", 1.15f, 1.15f).Turn("head", Sin(t, 0.1f)).Look("eyes", "wide").Look("mouth", "laugh"));
        Once("scratch", 0.9f, (p, t) =>
        {
            float kick = Hop(t, 0.3f);
            p.Hover(t, 0.9f).Turn("leg_l", 50 * kick).Turn("knee_l", 20 * kick).Turn("body", 6).Both("arm", 40 + 20 * kick).Turn("head", -6 + 8 * kick).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Loop("dive", 0.3f, (p, t) => p.Both("arm", 24 + 12 * Sin(t, 0.3f)).Both("elbow", -10).Both("leg", 8 * Sin(t, 0.3f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("side", 0.3f, (p, t) => p.Turn("root", -14).Both("arm", 100 + 40 * Sin(t, 0.3f)).Both("leg", 40).Turn("head", 12).Look("eyes", "happy").Look("mouth", "laugh"));
    }
}
