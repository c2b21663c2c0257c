/*
 * Builds the clips that the city robot adds to its base moves, each a function from the time t to
 * a pose. The constructor registers them by name with their length in seconds: Once plays through,
 * Loop repeats. Within a clip, weights such as back, thrown or hit come and go, and joint angles
 * are these weights times degrees. Events mark moments that a caller can wait for, so they have to
 * move along with the weights.
 */
using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>What only the city's robot does.</summary>
sealed class CityBossMoves : Moves
{
    public CityBossMoves() : base("runner/worlds/city/boss/boss")
    {
        // Far back, the tongue between the teeth, and off it goes.
        Once("bomb", 0.9f, (p, t) =>
        {
            // back holds from 0.3 to 0.36 s, then gives way to thrown through the same Rise, so
            // the arm goes from 150 to 74 degrees without a jump. The throw event at 0.4 s lies
            // inside that swing.
            float back = Rise(0, 0.3f, t) * (1 - Rise(0.36f, 0.46f, t)), thrown = Rise(0.36f, 0.46f, t) * (1 - Rise(0.65f, 0.9f, t));
            p.Hover(t, 0.9f).Turn("body", 12 * back - 14 * thrown).Turn("arm_l", 150 * back + 74 * thrown).Turn("elbow_l", 30 * back + 10 * thrown).Turn("arm_r", -20 * back + 34 * thrown).Turn("head", -6 * back + 8 * thrown)
                .Look("eyes", back > 0.2f ? "right_open" : "open").Look("mouth", back > 0.2f ? "chew" : "laugh");
        }).Event("throw", 0.4f);
        Loop("ready", 0.8f, (p, t) =>
        {
            // One full turn in 0.8 s, the length of the loop, so the end meets the beginning. Sine
            // on the arm and cosine on the elbow make the fist circle.
            float turn = t / 0.8f * MathF.Tau;
            p.Hover(t, 0.8f).Turn("body", 8).Turn("arm_l", 70 + 16 * MathF.Sin(turn)).Turn("elbow_l", 14 + 16 * MathF.Cos(turn)).Turn("arm_r", -24).Turn("head", -4).Move("brow_l", 0, 1.4f).Move("brow_r", 0, -1.4f)
                .Look("eyes", "open").Look("mouth", "chew");
        });
        // The spring dangles where the fist was. It looks after it with great interest.
        Loop("wait", 0.8f, (p, t) => p.Hover(t, 0.8f).Turn("body", -5).Turn("arm_l", 66 + 4 * Sin(t, 0.4f)).Turn("elbow_l", 16 + 12 * Sin(t, 0.2f)).Turn("arm_r", 6).Turn("head", 3 * Sin(t, 0.8f)).Brows(1.5f)
            .Look("eyes", "wide").Look("mouth", "half"));
        Once("link", 1.1f, (p, t) =>
        {
            // The blow is full after 0.08 s; the reeling outlasts it and has faded by 1.1 s, where
            // the clip ends.
            float hit = Rise(0, 0.08f, t) * (1 - Rise(0.3f, 0.9f, t)), reel = Sin(t, 0.22f) * (1 - Rise(0.2f, 1.1f, t));
            p.Move("root", 5 * hit, 0).Turn("body", 20 * hit + 4 * reel).Turn("head", 10 * hit + 12 * reel).Turn("arm_l", 64 * hit).Turn("arm_r", -60 * hit).Turn("leg_l", 40 * hit).Turn("leg_r", 30 * hit).Flames(t)
                .Look("eyes", t < 0.8f ? "ouch" : "closed").Look("mouth", t < 0.8f ? "oh" : "smile");
        });
        // With both fists ahead, and legs that cannot keep up.
        Loop("side", 0.3f, (p, t) =>
        {
            float step = Sin(t, 0.3f);
            p.Turn("root", -16).Turn("arm_l", 76 + 3 * step).Turn("elbow_l", 12).Turn("arm_r", 118).Turn("elbow_r", 20).Turn("head", 12 + 2 * step).Turn("leg_l", -34 + 44 * step).Turn("leg_r", -34 - 44 * step).Turn("knee_l", -30).Turn("knee_r", -30)
                .Size("flame_l", 1.3f, 2).Size("flame_r", 1.3f, 2).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Loop("up", 0.3f, (p, t) => p.Both("arm", 146 + 4 * Sin(t, 0.3f)).Both("elbow", -12).Both("leg", 6 + 5 * Sin(t, 0.3f)).Size("flame_l", 1.3f, 2).Size("flame_r", 1.3f, 2).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("pout", 0.9f, (p, t) => p.Brows(0, 14 * Hump(0, 0.9f, t)).Look("eyes", "sad").Look("mouth", "sad"));
        // One more sweet: thrown up, caught, swallowed. It drops into the belly.
        Once("gulp", 1.5f, (p, t) =>
        {
            // The mouth follows the events: it starts to chew at 0.66 s with the catch, and smiles
            // at 1.05 s, just after the gulp at 1.02 s. Change them together.
            float up = Hump(0, 0.5f, t), back = Rise(0.2f, 0.4f, t) * (1 - Rise(0.95f, 1.15f, t)), gulp = Hump(0.85f, 1.1f, t);
            p.Hover(t, 1.5f).Turn("arm_l", 50 + 90 * up).Turn("elbow_l", 60 * (1 - back)).Turn("arm_r", 10 * back).Turn("head", 13 * back).Move("head", 0, 2 * gulp).Size("head", 1 + 0.06f * gulp, 1 - 0.08f * gulp)
                .Look("eyes", t < 0.7f ? "wide" : "happy").Look("mouth", t < 0.66f ? "laugh" : t < 1.05f ? "chew" : "smile");
        }).Event("throw", 0.22f).Event("catch", 0.66f).Event("gulp", 1.02f);
    }
}
