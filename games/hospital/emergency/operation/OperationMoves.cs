/*
 * Turns a time t into a pose for the X-ray fish, the lamps and the picture of a patient's inside.
 * Each constructor registers its clips by name, and XrayFish and SurgeryLighting play them by
 * these strings, so a clip renamed here must be renamed there too. Most clips take the body's
 * movement from a shared helper, Swim or Hang, and chain looks, pupils or a jump onto it.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>The friend who sees through everybody.</summary>
sealed class XrayFishMoves : Moves
{
    public XrayFishMoves() : base("xray_fish")
    {
        Loop("idle", 6, (p, t) =>
        {
            float look = Stay(1, 1.4f, 3, 3.5f, t);
            Swim(p, t, 3, 1).Move("pupils", -1.1f * look, 0.5f * look).Look("eyes", t is > 4.4f and < 4.55f ? "closed" : "open");
        });
        Loop("swim", 0.8f, (p, t) => Swim(p, t, 0.4f, 1.7f).Move("pupils", -0.8f, 0));
        // squints down into its own window
        Loop("look", 1.6f, (p, t) => Swim(p, t, 0.8f, 1.2f).Move("pupils", 0.25f * Sin(t, 1.6f), 1.5f).Look("mouth", "oh"));
        Loop("found", 0.7f, (p, t) => Swim(p, t, 0.35f, 1.8f).Move("pupils_wide", 0.2f * Sin(t, 0.7f), 1.2f).Look("eyes", "wide").Look("mouth", "laugh")
            .Turn("crest", 5 * Sin(t, 0.35f)));
        Loop("glad", 0.8f, (p, t) => Swim(p, t, 0.4f, 1.8f).Move("root", 0, -2.4f * Hop(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("laugh", 1.2f, (p, t) => Swim(p, t, 0.4f, 1.8f).Move("root", 0, -2 * Hop(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("joy", 1.2f, (p, t) => Swim(p, t, 0.4f, 1.8f).Move("root", 0, -2 * Hop(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("gaze", 1, (p, t) => p.Move("pupils", -1.6f * Sin(t, 1, 0.25f), 1.4f * Sin(t, 1, 0.5f)));
    }

    /// <summary>
    /// The stroke under nearly all the fish's clips: length is its time, and wide scales tail, fins
    /// and crest but not the bones. The bones sway over 2 * length, so a loop has to last twice its
    /// stroke, as 6 with 3 or 0.8 with 0.4, to close without a jerk.
    /// </summary>
    static Pose Swim(Pose p, float t, float length, float wide) =>
        p.Size("tail", 1 + 0.12f * wide * Sin(t, length), 1).Turn("tail", 5 * wide * Sin(t, length)).Turn("fin", 9 * wide * Sin(t, length, 0.2f))
        .Turn("fin_2", -9 * wide * Sin(t, length, 0.2f))
        .Turn("crest", 2.4f * wide * Sin(t, length, 0.1f)).Move("bones", 2.2f * Sin(t, 2 * length), 0.8f * Sin(t, length));
}

/// <summary>Lamps that sleep until somebody needs light.</summary>
sealed class SurgeryLampMoves : Moves
{
    public SurgeryLampMoves() : base("surgery_lamp")
    {
        Loop("idle", 4, (p, t) => Hang(p, t, 4, 0.5f).Look("face", "closed"));
        // The factor 1 - t / 0.9 lets the extra swing die down by the end, when the queued "shine"
        // takes over; it has to change together with the clip's length.
        Once("wake", 0.9f, (p, t) => Hang(p, t, 0.9f, 1).Squash("dome", 0.14f * Hump(0, 0.2f, t) - 0.12f * Hump(0.18f, 0.5f, t))
            .Turn("root", 9 * Sin(t, 0.3f) * (1 - t / 0.9f)).Look("face", t < 0.5f ? "open" : "laugh"));
        Once("laugh", 0.8f, (p, t) => Hang(p, t, 0.8f, 1.5f).Turn("root", 12 * Sin(t, 0.4f) * (1 - t / 0.8f)).Look("face", "happy"));
        Loop("shine", 4, (p, t) => Hang(p, t, 4, 1).Look("face", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("glad", 0.8f, (p, t) => Hang(p, t, 0.8f, 1.5f).Look("face", "happy"));
    }

    static Pose Hang(Pose p, float t, float length, float wide) =>
        p.Turn("root", 2 * wide * Sin(t, length)).Size("dome", 1 + 0.025f * wide * Sin(t, length / 2), 1 - 0.03f * wide * Sin(t, length / 2))
        .Both("arm", 8 * wide * Sin(t, length / 2, -0.2f));
}

/// <summary>What lives inside a patient, over whatever the patient does.</summary>
sealed class XrayMoves : Moves
{
    public XrayMoves() : base(OperatingRoom.Art + "xray_labrador", OperatingRoom.Art + "xray_poodle") =>
        Loop("live", 4.8f, (p, t) =>
        {
            // The loop of 4.8 holds three heartbeats of 1.6 and eight pains of 0.6, so both are
            // complete when it starts again. At t = 3.3, t % 1.6 is 0.1, within the 0.3 in which
            // the heart swells.
            float beat = 0.16f * Hump(0, 0.3f, t % 1.6f), pain = 0.14f * Hop(t, 0.6f);
            p.Size("heart", 1 + beat, 1 + beat).Size("ouch", 1 + pain, 1 + pain).Move("dream", Sin(t, 4.8f), 0.8f * Sin(t, 2.4f)).Turn("dream", 7 * Sin(t, 2.4f, 0.2f));
        });
}
