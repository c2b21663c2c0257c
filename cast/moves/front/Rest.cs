/*
 * Registers the clips for growing tired, sleeping and waking. Some are made to follow one another:
 * doze_off ends in the leaning pose that doze keeps up, and wake begins close to the pose of
 * sleep. The leaning pose comes from Recline, which takes how far the figure has sunk back and
 * where its breath is. Numbers shared by two such clips must be changed in both, or the figure
 * jumps at the join.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Tired, asleep and awake again.</summary>
sealed class Rest : Moves
{
    public Rest() : base("front")
    {
        Loop("sleepy", 4, (p, t) =>
        {
            // The head sinks slowly from 0.4 to 1.7 and jerks up again within 0.2 seconds. The
            // eyes close during the nod and once more after 3.4.
            float nod = Rise(0.4f, 1.7f, t) * (1 - Rise(1.8f, 2, t)), sway = Sin(t, 4);
            p.Hips(0.8f * sway, 0.8f).Live(t, 4, 0.3f, false).Turn("head", 4 + 3 * sway + 6 * nod).Move("head", 0, 1 + 2 * nod)
                .Face(0.2f, 0.5f + 0.9f * nod).Both("ear", -8 - 6 * nod).Mood(nod > 0.3f || t > 3.4f ? "closed" : "sad", "smile");
        });
        Once("yawn", 2.4f, (p, t) =>
        {
            float wide = Rise(0.1f, 0.9f, t) * (1 - Rise(1.5f, 2.3f, t));
            p.Live(t, 4, 0.3f, false).Size("body", 1, 1 + 0.03f * wide).Move("head", 0, -1.2f * wide).Face(0, -0.9f * wide).Turn("head", 5 * wide)
                .Both("ear", -10 * wide).Reach("arm_r", "mouth", 3.5f, 3, wide).Turn("arm_l", 70 * wide).Turn("elbow_l", 64 * wide)
                .Mood(wide > 0.3f ? "closed" : "sad", wide > 0.3f ? "oh" : "smile");
        });
        Loop("sleep", 4, (p, t) =>
        {
            // One breath in four seconds moves body, head and hands together, and the mouth opens
            // for the half of it in which air is above 0.
            float air = Sin(t, 4);
            p.Hips(0, 1.4f).Size("body", 1 + 0.016f * air, 1 + 0.02f * air).Turn("head", 11 + 1.5f * air).Move("head", 1, 2.2f - 0.5f * air)
                .Face(0.4f, 1.2f).Both("ear", -11).Wag(t, 4, 2).Hands("body", 2.5f, -16 - 0.4f * air).Mood("closed", air > 0 ? "oh" : "smile");
        });
        // leaning back, hands at the sides: the lids grow heavy, fly open once more, and fall
        Once("doze_off", 3.2f, (p, t) =>
        {
            // The nod builds up over 0.8 seconds and is gone in 0.16. The start begins at the same
            // 1.5, so the waking jolt takes over just where the nod breaks off.
            float nod = Rise(0.7f, 1.5f, t) * (1 - Rise(1.5f, 1.66f, t)), start = Hump(1.5f, 1.9f, t);
            // Recline gets 0 until 2.1 and 1 from 3 on. At 3.2 the breath has made one full round
            // and is back at 0, the eyes are closed and the mouth smiles, which is just how doze
            // begins.
            Recline(p, Rise(2.1f, 3, t), Sin(t, 3.2f)).Move("head", 0, 2.4f * nod - 1.6f * start).Face(0, 1.2f * nod - 0.6f * start).Both("ear", 12 * start - 6 * nod).Brows(1.8f * start)
                .Mood(t < 0.6f ? "open" : t < 0.9f ? "left_open" : t < 1.5f ? "closed" : t < 2 ? "wide" : t < 2.3f ? "right_open" : "closed", t is > 0.2f and < 0.9f ? "oh" : "smile");
        });
        Loop("doze", 4.8f, (p, t) => Recline(p, 1, Sin(t, 4.8f)).Mood("closed", t is > 0.4f and < 2.2f ? "oh" : "smile"));
        Once("wake", 2.2f, (p, t) =>
        {
            // At t = 0 asleep is 1, which gives the head its 11 degrees and the ears their -11 as
            // in sleep. It fades until 0.6 while the stretch sets in at 0.4. The tremble is scaled
            // by the stretch, so the arms shake only while they are stretched.
            float asleep = 1 - Rise(0.2f, 0.6f, t), stretch = Rise(0.4f, 1.1f, t) * (1 - Rise(1.5f, 2.1f, t)), tremble = stretch * Sin(t, 0.14f);
            p.Hips(0, 1.4f * asleep - 0.4f * stretch).Live(t, 4, 0.2f, false).Size("body", 1, 1 + 0.035f * stretch)
                .Turn("head", 11 * asleep - 4 * stretch).Move("head", 0, 2.2f * asleep - 1.2f * stretch).Face(0, 1.2f * asleep - 0.6f * stretch)
                .Both("ear", -11 * asleep + 10 * stretch);
            p.Hands("body", 2.5f, -16, asleep).Both("arm", 104 * stretch + tremble).Both("elbow", 44 * stretch)
                .Mood(t < 1.5f ? "closed" : "open", t is > 0.5f and < 1.4f ? "oh" : "smile");
        });
    }

    /// <summary>
    /// Goes from upright (share 0) to fully leaning back (share 1). At 0 the breathing still shows
    /// in body and ears, while the rest of the pose vanishes. It returns the pose so that callers
    /// can add the nod or the face.
    /// </summary>
    static Pose Recline(Pose p, float share, float air) => p.Size("body", 1 + 0.02f * air, 1 + 0.024f * air).Hips(0, 0.6f * share).Turn("head", (7 + 1.2f * air) * share)
        .Move("head", 0.8f * share, (1 - 0.6f * air) * share).Face(0.3f * share, 0.5f * share).Both("ear", 1.5f * air - 5 * share).Both("arm", (9 + 2 * air) * share).Turn("tail", 6 * share);
}
