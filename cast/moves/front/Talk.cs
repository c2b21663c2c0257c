/*
 * Registers speaking, three ways of talking with gestures, and singing. The speaking and talking
 * clips call Speak with the time and set no mouth of their own, while the song picks its mouth
 * shapes by a fixed beat. As loops, they can run on for however long they are needed.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Speaking and singing, for as long as a voice is heard.</summary>
sealed class Talk : Moves
{
    public Talk() : base("front")
    {
        Loop("speak", 2, (p, t) => p.Speak(t));
        Loop("talk", 2, (p, t) =>
        {
            p.Hips(1.1f * Sin(t, 2), 0.5f * Hop(t, 0.5f)).Live(t, 2).Face(0.5f * Sin(t, 2), 0.3f * Sin(t, 0.5f)).Move("head", 0, 0.7f * Sin(t, 0.5f))
                .Turn("head", 4 * Sin(t, 2, 0.2f));
            float right = 0.5f + 0.5f * Sin(t, 2, -0.1f), beat = Sin(t, 0.5f);        // one hand tells, then the other
            // As right goes from 0 to 1, the right elbow bends from -38 to about -116 and the left
            // one opens from about 116 to 38, so one hand is raised while the other rests.
            p.Turn("arm_r", -8 - 14 * right).Turn("elbow_r", -38 - (78 + 12 * beat) * right).Turn("arm_l", 22 - 14 * right).Turn("elbow_l", 38 + (78 + 12 * beat) * (1 - right))
                .Both("hand", 10 * Sin(t, 0.5f, -0.12f)).Brows(0.7f * Hop(t, 1)).Speak(t);
        });
        Loop("talk_2", 3, (p, t) =>
        {
            // The telling hand is raised from 0.6 to 2.2 and sinks before the loop ends, while the
            // small beat runs on through all six half seconds.
            float tell = Stay(0.2f, 0.6f, 2.2f, 2.7f, t), beat = Sin(t, 0.5f);
            p.Hips(0.8f, 0).Live(t, 3).Face(0.45f * tell, 0.15f * beat).Turn("head", 4 * tell + beat).Turn("arm_r", -26 - 24 * tell)
                .Turn("elbow_r", -58 - 26 * tell + 9 * beat).Turn("hand_r", 8 * beat);
            p.Reach("arm_l", "body", -12.5f, -17).Brows(1.2f * tell).Speak(t);
        });
        Loop("talk_3", 2, (p, t) =>
        {
            float open = Hop(t, 1);
            p.Hips(0, 1.2f * Hop(t, 0.5f)).Live(t, 2, blink: false).Face(0.3f * Sin(t, 1), -0.2f * open).Turn("head", 4 * Sin(t, 1)).Both("ear", 9 * open);
            // The eyes are set after Speak, so this choice is the later one: happy for the last
            // 0.3 of each second.
            p.Arms(18 + 22 * open, 84 + 14 * Sin(t, 0.5f)).Brows(1.5f * open).Speak(t).Look("eyes", t % 1 > 0.7f ? "happy" : "open");
        });
        Loop("sing", 4, (p, t) =>
        {
            float sway = Sin(t, 2);
            p.Hips(1.8f * sway, 0.5f * Hop(t, 1)).Live(t, 4, blink: false).Lean(3 * sway).Turn("head", 5 * sway).Face(0.3f * sway, -0.6f)
                .Reach("arm_l", "body", -2, -27);
            // The mouth takes a new shape each quarter second and repeats after one second. At t =
            // 0.3, t * 4 is 1.2, cut to 1, which gives "laugh"; at t = 1 the remainder is 0 again,
            // which gives "oh".
            p.Turn("arm_r", -28 - 12 * Sin(t, 4)).Turn("elbow_r", -66 + 12 * sway)
                .Mood(t % 2 < 1.2f ? "happy" : "open", ((int)(t * 4) % 4) switch { 0 => "oh", 1 => "laugh", 2 => "oh", _ => "half" });
        });
    }
}
