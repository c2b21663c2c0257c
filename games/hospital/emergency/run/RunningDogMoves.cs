/*
 * Builds three looping side-view runs for both dogs out of timing curves: jog_1 is a trot, while
 * jog_2 and jog_3 share Gallop with ever shorter loops and wider swings.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>Dogs on a treadmill, seen from the side: a trot, a gallop, and flat out with flying ears.</summary>
sealed class RunningDogMoves : Moves
{
    public RunningDogMoves() : base(RunActivity.Art + "labrador_side", RunActivity.Art + "poodle_side")
    {
        Loop("jog_1", 0.8f, (p, t) => p.Stand(t, 0.8f, 0.3f, false).Trot(t, 0.8f, 24, 4).Move("body", 0, -1.6f * Hop(t, 0.4f)).Turn("body", 1.4f * Sin(t, 0.4f))
            .Both("ear", 5 + 7 * Hop(t, 0.4f)).Tail(-4, 12, t, 0.4f).Look("mouth", "smile"))
            .Event("footstep", 0.2f).Event("footstep", 0.6f);
        // The length given to Gallop must equal the loop's own, or the pose would jump at the
        // seam. The footsteps lie half a loop apart, at 0.1 and 0.4 of 0.6 seconds.
        Loop("jog_2", 0.6f, (p, t) => Gallop(p, t, 0.6f, 28, 5, 16).Look("mouth", "laugh")).Event("footstep", 0.1f).Event("footstep", 0.4f);
        Loop("jog_3", 0.44f, (p, t) => Gallop(p, t, 0.44f, 36, 7, 46).Turn("body", 3).Look("eyes", "happy").Look("mouth", "laugh")).Event("footstep", 0.08f).Event("footstep", 0.3f);
    }

    static Pose Gallop(Pose p, float t, float length, float wide, float high, float ears)
    {
        float reach = Sin(t, length), air = Hop(t, length, 0.2f);
        return p.Stand(t, length, 0.3f, false).Move("root", 0, -high * air).Turn("body", -3.5f * reach).Spread(wide * reach).Neck(4 + 3 * Sin(t, length, -0.15f), 1, 0.5f)
            .Both("ear", ears + 12 * reach).Tail(-8, 9, t, length).Size("shadow", 1 - 0.1f * air, 1);
    }
}
