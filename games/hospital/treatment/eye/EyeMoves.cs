using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>One eye, as large as the screen. It looks round, blinks, and smiles with its lids.</summary>
sealed class BigEyeMoves : Moves
{
    public BigEyeMoves() : base("big_eye")
    {
        Loop("idle", 6, (p, t) => Blink(Look(p, 5 * Stay(1, 1.3f, 2.4f, 2.7f, t) - 5 * Stay(3.2f, 3.5f, 4.6f, 4.9f, t), Sin(t, 3)), t - 5.3f));
        Once("blink", 0.5f, (p, t) => Blink(p, t - 0.05f));
        Once("wide", 1.2f, (p, t) => { float wide = Hump(0, 1.2f, t); p.Move("lid_up", 0, -4 * wide).Move("lid_down", 0, 3 * wide).Size("iris", 1 + 0.08f * wide, 1 + 0.08f * wide); });
        // the eye looks in one direction, a whole turn in one second
        Loop("gaze", 1, (p, t) => p.Move("iris", -4 * Sin(t, 1, 0.25f), 3 * Sin(t, 1, 0.5f)));
        Once("wink", 1.6f, (p, t) => { float shut = Hump(0, 0.5f, t) + Hump(0.8f, 1.3f, t); p.Move("lid_up", 0, 40 * shut).Move("lid_down", 0, -14 * shut); });
        Loop("happy", 1.2f, (p, t) => Look(p, 0, -1.5f * Hop(t, 0.6f)).Move("lid_down", 0, -13 - 2 * Hop(t, 0.6f)).Move("lid_up", 0, 5));
        Once("tickle", 0.45f, (p, t) => { float shut = Hump(0, 0.45f, t); p.Move("lid_up", 0, 16 * shut).Move("lid_down", 0, -12 * shut).Move("eye", 0.6f * Sin(t, 0.11f) * shut, 0); });
    }

    static Pose Look(Pose p, float x, float y) => p.Move("iris", x, y);
    static Pose Blink(Pose p, float t) { float shut = Hump(0, 0.35f, t); return p.Move("lid_up", 0, 46 * shut).Move("lid_down", 0, -12 * shut); }
}

/// <summary>The microscope is most curious.</summary>
sealed class MicroscopeMoves : Moves
{
    public MicroscopeMoves() : base("microscope")
    {
        Loop("idle", 4, (p, t) => Sway(p, t, 4).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open").Look("mouth", "smile"));
        Loop("look", 1.6f, (p, t) => Sway(p, t, 1.6f).Look("eyes", "wide").Look("mouth", "oh"));
        Loop("glad", 0.8f, (p, t) => Sway(p, t, 0.8f).Move("root", 0, -2.5f * Hop(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }

    static Pose Sway(Pose p, float t, float length) => p.Size("body", 1 + 0.01f * Sin(t, length / 2), 1 - 0.01f * Sin(t, length / 2)).Turn("lamp", 6 * Sin(t, length));
}
