/*
 * Builds the clips for being ill, hurt, nervous and relieved. Add makes two clips from one act, a
 * mild loop and a strong one-off. Both lay the shared Poorly pose first, then the picture of the
 * illness, then the act's own gesture, which gets a pain value to tell mild from strong. The
 * general clips further down are written out one by one, some of them on top of Poorly too.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Feeling poorly and getting better. Each illness of the hospital is seen at once: mild while waiting (ill_…), strong when it hurts (sick_…).</summary>
sealed class Illness : Moves
{
    public Illness() : base("front")
    {
        Add("skin", Itch);
        Add("fur", Itch);
        // Mild, the eye changes between closed and sad each second, which fits twice into the
        // four-second loop. Once pain is over 0.5 it stays on "ouch", and the rubbing grows from
        // 0.6 to 1.6.
        Add("eye", (p, t, pain) => p.Reach("arm_l", "eyes", -15, 8 + (0.6f + pain) * Sin(t, 0.4f)).Turn("head", -6)
            .Look("eyes", pain > 0.5f ? "ouch" : t % 2 < 1 ? "closed" : "sad"));
        Add("teeth", (p, t, pain) => p.Reach("arm_r", "mouth", 18, 1 + 0.5f * Sin(t, 0.4f)).Turn("head", 8 + 2 * pain * Sin(t, 0.2f))
            .Look("mouth", pain > 0.5f ? "wail" : "sad"));
        Add("cold", (p, t, pain) =>
        {
            // The sneeze needs pain over 0.5, so the mild loop has none. In the strong clip pain
            // is full from 0.2 to 1.7, which covers the breath drawn in from 0.1 to 0.8 and the
            // burst from 0.9 to 1.3.
            float sneeze = pain > 0.5f ? Hump(0.9f, 1.3f, t) : 0, drawn = pain > 0.5f ? Rise(0.1f, 0.8f, t) * (1 - Rise(0.88f, 0.98f, t)) : 0;
            p.Hands("body", 6, -25).Hips(0.35f * Sin(t, 0.16f), 1 + 2 * sneeze).Move("head", 0, -1.6f * drawn + 3 * sneeze)
                .Face(0, -1.1f * drawn + 1.4f * sneeze)
                .Mood(drawn > 0.3f || sneeze > 0.1f ? "closed" : "sad", drawn > 0.3f ? "oh" : sneeze > 0.1f ? "wail" : "sad");
        });
        Add("ear", (p, t, pain) => p.Turn("head", -9 - 3 * pain * Sin(t, 0.25f)).Turn("ear_l", -14).Reach("arm_l", "mouth", -21, -5 + 0.8f * Sin(t, 0.4f)));
        Add("hot", (p, t, pain) =>
        {
            // The mild fanning period of 0.4 goes ten times into the four-second loop. The faster
            // 0.25 comes in while pain is over 0.5, which happens in the one-off clip.
            float fan = Sin(t, pain > 0.5f ? 0.25f : 0.4f), pant = Hop(t, 0.4f);
            p.Turn("arm_r", -40).Turn("elbow_r", -98 + 16 * fan).Turn("hand_r", 14 * fan).Turn("arm_l", -4).Face(0.1f, -0.3f)
                .Move("head", 0, 0.5f * pant).Mood(pain > 0.5f ? "closed" : "sad", pant > 0.4f ? "wail" : "oh");
        });
        Add("stomach", Belly);
        Add("birth", Belly);
        Add("bone", (p, t, pain) => p.Reach("arm_l", "elbow_r", -2, 1 + 0.5f * Sin(t, 0.4f)).Turn("arm_r", 4 * pain * Sin(t, 0.2f)).Turn("head", 6));

        // The pain of 0.3 here and 0.4 below stays under the 0.6 at which Poorly turns to "ouch"
        // and "wail".
        Loop("sick", 3, (p, t) => Poorly(p, t, 3, 0.3f).Hands("body", 4, -17).Look("mouth", "sad"));
        Loop("sick_2", 3, (p, t) => Poorly(p, t, 3, 0.4f).Hips(1.2f * Sin(t, 3), 1).Turn("head", 7 * Sin(t, 3, 0.1f)).Hands("body", 5, -17).Mood("closed", "oh"));
        Once("pain", 1.4f, (p, t) =>
        {
            // Three courses share the clip: hit is the short jump at the start, shake dies away by
            // second 1, and hold keeps the cramped pose until then and lets go by 1.4.
            float hit = Hump(0, 0.35f, t), hold = 1 - Rise(1, 1.4f, t), shake = Sin(t, 0.14f) * (1 - Rise(0.2f, 1, t));
            p.Hips(0.8f * shake, 1.5f * hold).Live(t, 4, 0, false).Off(4 * hit).Turn("head", 4 * shake).Face(0, -0.4f * hold)
                .Both("ear", 12 * hit - 8 * hold).Brows(1.4f * hold, 16 * hold).Arms(20 * hold, 74 * hold)
                .Mood(t < 1.1f ? "ouch" : "sad", t < 1 ? "wail" : "sad");
        });
        Loop("nervous", 2, (p, t) =>
        {
            float shake = Sin(t, 0.2f);
            p.Hips(0.25f * shake, 0.8f).Live(t, 2, 0.3f).Turn("head", 3 * Sin(t, 2)).Face(0.7f * Sin(t, 2), 0.2f).Both("ear", -9 + shake)
                .Brows(1.6f, 12).Hands("mouth", 4 + 0.3f * shake, 6).Mood("wide", "sad");
        });
        Once("relieved", 2.4f, (p, t) =>
        {
            // The breath is held from 0.5 to 0.7 and let out by 1, while ease starts at 0.8, so
            // the head sinks as the air leaves. The "oh" from 0.7 to 1.4 goes with the breathing
            // out.
            float air = Stay(0, 0.5f, 0.7f, 1, t), ease = Rise(0.8f, 1.3f, t);
            p.Hips(0, 1.2f * Stay(0.8f, 1.2f, 1.6f, 2.2f, t)).Live(t, 4, 0.5f, false).Size("body", 1 + 0.03f * air, 1 + 0.025f * air)
                .Move("head", 0, 1.2f * ease - air).Face(0, -0.5f * air + 0.2f * ease).Turn("head", 4 * ease)
                .Reach("arm_r", "body", 1, -27, Stay(0.2f, 0.6f, 1.8f, 2.4f, t));
            p.Mood(t > 0.4f ? "happy" : "open", t is > 0.7f and < 1.4f ? "oh" : "smile");
        });
        Loop("relieved_2", 3, (p, t) => p.Live(t, 3).Hips(0.7f * Sin(t, 3), 0.4f).Turn("head", 5 + 2 * Sin(t, 3)).Face(0.2f, 0.2f)
            .Reach("arm_l", "body", 2, -24).Mood(t is > 1 and < 2.2f ? "happy" : "open", "smile"));
        // This name does not clash with the illness of the same name, because Add puts ill_ or
        // sick_ in front. The same goes for "hot" below.
        Loop("cold", 1.6f, (p, t) =>
        {
            float shiver = Sin(t, 0.1f);
            // The arms reach for one another, which folds them across the body. The mouth changes
            // every 0.2 seconds, four full rounds in 1.6.
            p.Hips(0.3f * shiver, 1.6f).Live(t, 1.6f, 0.1f, false).Turn("head", 1.2f * shiver).Move("head", 0, 1.6f).Both("ear", -10 + 2 * shiver)
                .Brows(1, 10).Reach("arm_l", "arm_r", -1, 11).Reach("arm_r", "arm_l", 1, 11).Mood("closed", t % 0.4f < 0.2f ? "sad" : "half");
        });
        Loop("hot", 1.6f, (p, t) =>
        {
            float fan = Sin(t, 0.32f), pant = Hop(t, 0.4f);
            p.Hips(0, 1).Live(t, 1.6f, 0.3f, false).Turn("head", 5).Move("head", 0, 0.8f + 0.5f * pant).Both("ear", -12).Turn("arm_r", -44)
                .Turn("elbow_r", -96 + 18 * fan).Turn("hand_r", 12 * fan).Turn("arm_l", -4).Mood("sad", pant > 0.4f ? "wail" : "oh");
        });
        Loop("shake", 0.8f, (p, t) =>
        {
            float wring = Sin(t, 0.16f);
            p.Hips(0.9f * wring, 1.4f).Live(t, 0.8f, 0, false).Turn("body", 3 * wring).Turn("head", -9 * wring).Both("ear", 10)
                .Turn("ear_l", 14 * wring).Turn("ear_r", 14 * wring).Wag(t, 0.2f, 14).Arms(24, 20).Mood("closed", "smile");
        });
    }

    /// <summary>
    /// What sets one illness apart, laid over the Poorly pose. The pain is 0 in the mild loop, and
    /// in the strong clip it rises from 0, holds and falls back to 0, so an act should look right
    /// over that whole range.
    /// </summary>
    delegate void Ill(Pose p, float t, float pain);

    /// <summary>
    /// The illness string serves both as the end of the clip names and as the picture given to
    /// Look, so it has to be a known "ill" look and must not be added twice.
    /// </summary>
    void Add(string illness, Ill act)
    {
        // The act runs last, so an eye or mouth it picks comes after the general one from Poorly.
        // With pain fixed at 0, the terms multiplied by it drop out.
        Loop("ill_" + illness, 4, (p, t) => { Poorly(p, t, 4, 0.3f).Look("ill", illness); act(p, t, 0); });
        // Poorly gets a steady 1 while the act gets a pain that swells within 0.2 seconds and
        // fades from 1.7, so the face hurts from the first frame and the gesture grows into it.
        Once("sick_" + illness, 2, (p, t) => { Poorly(p, t, 2, 1).Look("ill", illness); act(p, t, Stay(0, 0.2f, 1.7f, 2, t)); });
    }

    /// <summary>
    /// Shared sickly stance; it returns the pose so that callers can chain more onto it. The second
    /// hip number goes from 1.08 at pain 0.3 to 1.5 at pain 1. The trembling period is 0.2, so a
    /// loop built on it needs a length that is a multiple of that.
    /// </summary>
    static Pose Poorly(Pose p, float t, float length, float pain) => p.Hips(0.25f * pain * Sin(t, 0.2f), 0.9f + 0.6f * pain).Live(t, length, 0.3f)
        .Move("head", 0, 1.4f).Face(0, 0.5f).Both("ear", -13).Brows(1.2f, 13).Mood(pain > 0.6f ? "ouch" : "sad", pain > 0.6f ? "wail" : "sad");

    static void Itch(Pose p, float t, float pain)
    {
        // The scratching doubles its speed when pain passes 0.5. Both periods fit the two clip
        // lengths that Add uses, 4 and 2.
        float scratch = Sin(t, pain > 0.5f ? 0.2f : 0.4f);
        p.Reach("arm_r", "body", 8 + 1.4f * scratch, -21 + 1.6f * scratch).Reach("arm_l", "body", -9, -14)
            .Turn("body", 1.5f * scratch * (0.4f + pain)).Turn("head", 7);
    }

    /// <summary>
    /// Its hip movement comes on top of the one from Poorly. At pain 0 there is no sideways sway
    /// and no extra head movement, just the slow rubbing once a second.
    /// </summary>
    static void Belly(Pose p, float t, float pain) =>
        p.Hands("body", 3.5f, -15 + 0.6f * Sin(t, 1)).Hips(0.6f * pain * Sin(t, 0.4f), 1 + 1.4f * pain).Move("head", 0, 1.4f * pain);
}
