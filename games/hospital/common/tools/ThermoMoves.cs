/*
 * Poses a thermometer's face in four loops; every period fits evenly into its loop, such as 0.2
 * into 0.8 seconds, so no pose jumps where the loop starts again.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>The large thermometer feels what it measures.</summary>
sealed class ThermoMoves : Moves
{
    public ThermoMoves() : base("thermo_gauge")
    {
        // The eyes close from 1.9 to 2.04, a blink of 0.14 seconds.
        Loop("idle", 4, (p, t) => p.Move("face", 2 * Sin(t, 4), 0).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open").Look("mouth", "smile"));
        Loop("hot", 0.8f, (p, t) => p.Move("face", 1.5f * Sin(t, 0.2f), 0).Look("eyes", "ouch").Look("mouth", "oh"));
        Loop("relieved", 2, (p, t) => p.Move("face", 0, 1.5f * Sin(t, 2)).Look("eyes", "closed").Look("mouth", "smile"));
        Loop("glad", 0.6f, (p, t) => p.Move("face", 0, -4 * Hop(t, 0.3f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }
}
