/*
 * Registers the hen's clips, most of them built on a shared base pose. Step carries "walk" and
 * "run", Bow the pecking, and Nap both "sleep" and "wake". The helpers apply the base and return
 * the pose, and the clip then adds its own movement. Jerk shapes the sudden glances of "idle".
 */
using static Cast.Timing;
namespace Cast;

/// <summary>A hen looks about in jerks, thrusts her head at each step, pecks, and flaps when she is glad.</summary>
sealed class ChickenMoves : Moves
{
    public ChickenMoves() : base("cast/farm/chicken")
    {
        Loop("idle", 6, (p, t) =>
        {
            // Up ends at 2.4 just as aside begins, so within 0.1 one fades into the other and the
            // head goes straight across.
            float up = Jerk(1, 2.4f, t), aside = Jerk(2.4f, 3.3f, t), down = Jerk(4.2f, 5, t);
            p.Stand(t, 6, 0.5f).Neck(-7 * up + 9 * down, 0).Turn("head", 14 * aside - 6 * up).Move("face", -2 * aside, -0.6f * up + down)
                .Turn("wing", 12 * Hump(3.4f, 3.7f, t) + 9 * Hump(3.7f, 4, t)).Tail(-5 * up, 3, t, 2);
        });
        Loop("walk", 0.9f, (p, t) => Step(p, t, 0.9f, 22, 3.4f).Look("mouth", "smile")).Steps(0.22f, 0.67f).Covers(0.32f);
        Loop("run", 0.44f, (p, t) => Step(p, t, 0.44f, 36, 5).Turn("body", 7).Turn("wing", 34 + 20 * Sin(t, 0.22f)).Move("root", 0, -2.4f * Hop(t, 0.22f)).Look("mouth", "laugh"))
            .Steps(0.11f, 0.33f);
        Loop("eat", 2.4f, (p, t) =>
        {
            // Three pecks, 0.36 apart and 0.22 long, never overlap, so their sum stays that of a
            // single one. They fall while she is bowed, and the "mouth" events sit near their
            // middles.
            float down = Stay(0, 0.35f, 1.6f, 1.95f, t), peck = Hump(0.4f, 0.62f, t) + Hump(0.76f, 0.98f, t) + Hump(1.12f, 1.34f, t), gulp = Hump(1.95f, 2.35f, t);
            Bow(p, t, 2.4f, down).Turn("body", 5 * peck).Neck(13 * peck - 9 * gulp, 0).Turn("head", 6 * peck).Tail(-7 * peck, 0)
                .Mood(gulp > 0.2f ? "happy" : "open", peck > 0.3f || gulp > 0.4f ? "half" : "smile");
        }).Event("mouth", 0.5f).Event("mouth", 0.86f).Event("mouth", 1.22f);
        // Nap breathes over a fixed length of 4, which this loop must match.
        Loop("sleep", 4, (p, t) => Nap(p, t, 1, Sin(t, 4)).Mood("closed", "smile"));
        Once("wake", 1.8f, (p, t) =>
        {
            // Asleep falls from 1 to 0 between 0.2 and 0.7 and stays there, as the clip ends
            // before 2. It thus starts in the pose of "sleep".
            float asleep = 1 - Stay(0.2f, 0.7f, 2, 3, t), shake = Hump(0.7f, 1.4f, t);
            Nap(p, t, asleep, 0).Turn("body", 2 * shake * Sin(t, 0.14f)).Turn("wing", (30 + 14 * Sin(t, 0.14f)) * shake).Tail(-8 * shake).Mood(t < 0.9f ? "closed" : "open", shake > 0.4f ? "half" : "smile");
        });
    }

    /// <summary>The body glides; the head stays behind and is thrust forward, twice in two steps.</summary>
    static Pose Step(Pose p, float t, float length, float wide, float high)
    {
        // Within runs from 0 to 1 in each half of the stride. The head shoots forward in the first
        // 0.3, then drifts back evenly: with length 0.9 and t = 0.225, within is 0.5 and thrust
        // about 0.71.
        float half = length / 2, within = t % half / half, thrust = within < 0.3f ? Rise(0, 0.3f, within) : 1 - (within - 0.3f) / 0.7f;
        return p.Stand(t, length, 0.2f, false).Trot(t, length, wide, high).Turn("body", 2 * Sin(t, half)).Move("head", 5 * thrust - 2.5f, -0.6f * thrust).Neck(9 * thrust - 4, 0).Tail(0, 4, t, half);
    }

    /// <summary>Puffed up on the ground, the beak in her feathers.</summary>
    static Pose Nap(Pose p, float t, float share, float air) => p.Stand(t, 4, 0.3f, false).Crouch(share).Size("body", 1 + (0.04f + 0.012f * air) * share, 1 + 0.025f * air * share)
        .Neck((46 - 2 * air) * share, 0).Turn("head", -22 * share).Tail(6 * share);

    /// <summary>
    /// The head turns back against the neck, so the two angles must be changed together.
    /// </summary>
    static Pose Bow(Pose p, float t, float length, float share) => p.Stand(t, length, 0.2f, false).Turn("body", 8 * share).Neck(104 * share, 0).Turn("head", -82 * share);

    /// <summary>Birds move their heads in no time, and then hold them still.</summary>
    static float Jerk(float from, float to, float t) => Rise(from, from + 0.1f, t) * (1 - Rise(to, to + 0.1f, t));
}
