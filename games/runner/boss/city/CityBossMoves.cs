/*
 * Describes a robot's movements as functions from a time to a pose. The constructor registers them
 * by name with Loop or Once, and others play them by that name, as the skills do with "thunder".
 * The functions work from t alone and keep no state; Hover gives many of them their floating legs,
 * Flames and Brows the boots and the face. Minus is up in y, and a loop closes without a jerk
 * because the periods in it fit its length a whole number of times.
 */
using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>How the city's robot moves: always pleased with itself, and always surprised that it does not work.</summary>
sealed class CityBossMoves : Moves
{
    public CityBossMoves() : base("city_boss")
    {
        Loop("idle", 2.4f, (p, t) =>
        {
            Hover(p, t, 2.4f).Turn("body", 2 * Sin(t, 2.4f)).Both("arm", 6 * Sin(t, 1.2f)).Both("elbow", 8 * Sin(t, 1.2f, -0.15f)).Turn("head", 2 * Sin(t, 2.4f, 0.2f));
            p.Move("brow_l", 0, t > 1.5f ? -1.6f : 0);
            if (t is > 0.9f and < 1.04f) p.Look("eyes", "closed");              // otherwise as its skin feels
        });
        Loop("move", 0.5f, (p, t) =>
        {
            // The legs swing against each other. The knees swing by 14 around 14, so they run from
            // 0 to 28 and never bend below zero.
            float step = Sin(t, 0.5f);
            p.Move("root", 0, -2 * Hop(t, 0.25f)).Turn("leg_l", 42 * step).Turn("knee_l", 14 + 14 * step).Turn("leg_r", -42 * step).Turn("knee_r", 14 - 14 * step).Turn("arm_l", 34 * step).Turn("arm_r", 34 * step).Turn("body", -4)
                .Turn("head", 3 * Sin(t, 0.25f)).Flames(t).Look("mouth", "laugh");
        });
        Loop("joy", 1.2f, (p, t) =>
        {
            // One sway of 1.2 seconds holds four hops of 0.3. The sway has the same sign in both
            // legs and the hop the opposite one, so they swing together but part with every hop.
            float side = Sin(t, 1.2f), up = Hop(t, 0.3f);
            p.Move("root", 4 * side, -3.5f * up).Turn("body", 9 * side).Turn("head", -12 * side).Both("arm", 112 + 12 * Sin(t, 0.3f)).Both("elbow", -10 + 26 * Sin(t, 0.6f)).Turn("leg_l", 16 * side + 10 * up).Turn("leg_r", 16 * side - 10 * up)
                .Flames(t).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Loop("laugh", 0.6f, (p, t) => p.Move("root", 0, -1.6f * Hop(t, 0.15f)).Turn("body", 3 + Sin(t, 0.15f)).Turn("head", 5 + 3 * Sin(t, 0.3f)).Both("arm", -6).Both("elbow", -34 + 4 * Sin(t, 0.15f)).Both("leg", 8).Flames(t)
            .Look("eyes", "happy").Look("mouth", "laugh"));
        // Far back, the tongue between the teeth, and off it goes.
        Once("bomb", 0.9f, (p, t) =>
        {
            // Two weights from 0 to 1 that hand over between 0.36 and 0.46: the left arm is at 150
            // while back is full and at 74 once thrown is. The throw event at 0.4 lies within this
            // swing and has to move along with it.
            float back = Rise(0, 0.3f, t) * (1 - Rise(0.36f, 0.46f, t)), thrown = Rise(0.36f, 0.46f, t) * (1 - Rise(0.65f, 0.9f, t));
            Hover(p, t, 0.9f).Turn("body", 12 * back - 14 * thrown).Turn("arm_l", 150 * back + 74 * thrown).Turn("elbow_l", 30 * back + 10 * thrown).Turn("arm_r", -20 * back + 34 * thrown).Turn("head", -6 * back + 8 * thrown)
                .Look("eyes", back > 0.2f ? "right_open" : "open").Look("mouth", back > 0.2f ? "chew" : "laugh");
        }).Event("throw", 0.4f);
        Loop("ready", 0.8f, (p, t) =>
        {
            // Sine for the arm and cosine for the elbow are a quarter turn apart, so the fist goes
            // round instead of to and fro.
            float turn = t / 0.8f * MathF.Tau;
            Hover(p, t, 0.8f).Turn("body", 8).Turn("arm_l", 70 + 16 * MathF.Sin(turn)).Turn("elbow_l", 14 + 16 * MathF.Cos(turn)).Turn("arm_r", -24).Turn("head", -4).Move("brow_l", 0, 1.4f).Move("brow_r", 0, -1.4f)
                .Look("eyes", "open").Look("mouth", "chew");
        });
        // The spring dangles where the fist was. It looks after it with great interest.
        Loop("wait", 0.8f, (p, t) => Hover(p, t, 0.8f).Turn("body", -5).Turn("arm_l", 66 + 4 * Sin(t, 0.4f)).Turn("elbow_l", 16 + 12 * Sin(t, 0.2f)).Turn("arm_r", 6).Turn("head", 3 * Sin(t, 0.8f)).Brows(1.5f)
            .Look("eyes", "wide").Look("mouth", "half"));
        Once("link", 1.1f, (p, t) =>
        {
            // The blow is there within 0.08 seconds, holds until 0.3 and is gone at 0.9, while the
            // reeling dies away until 1.1. Both are zero at the end, so nothing is left leaning.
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
        // Over whatever it does: that tickled. And: missed again.
        Once("red", 0.35f, (p, t) => p.Look("eyes", "ouch").Look("mouth", "oh"));
        Once("giggle", 0.7f, (p, t) => p.Look("eyes", "happy").Look("mouth", "laugh"));
        Once("pout", 0.9f, (p, t) => p.Brows(0, 14 * Hump(0, 0.9f, t)).Look("eyes", "sad").Look("mouth", "sad"));
        // Its eyes follow whoever flies there: lowest at the beginning, highest at the end.
        Once("look", 1, (p, t) => p.Move("gaze", -1.6f, 1.6f - 3.2f * t));
        // One more sweet: thrown up, caught, swallowed. It drops into the belly.
        Once("gulp", 1.5f, (p, t) =>
        {
            // Throw, lean and swallow overlap, and the events hang on the same times: the mouth
            // goes from laugh to chew at 0.66, just when catch is sent, and gulp at 1.02 falls
            // into the swallowing from 0.85 to 1.1. Shift them together.
            float up = Hump(0, 0.5f, t), back = Rise(0.2f, 0.4f, t) * (1 - Rise(0.95f, 1.15f, t)), gulp = Hump(0.85f, 1.1f, t);
            Hover(p, t, 1.5f).Turn("arm_l", 50 + 90 * up).Turn("elbow_l", 60 * (1 - back)).Turn("arm_r", 10 * back).Turn("head", 13 * back).Move("head", 0, 2 * gulp).Size("head", 1 + 0.06f * gulp, 1 - 0.08f * gulp)
                .Look("eyes", t < 0.7f ? "wide" : "happy").Look("mouth", t < 0.66f ? "laugh" : t < 1.05f ? "chew" : "smile");
        }).Event("throw", 0.22f).Event("catch", 0.66f).Event("gulp", 1.02f);
        // The belly grows, and all else has to make room.
        Once("swell", 1.1f, (p, t) =>
        {
            // This stays at 1 for the last 0.1 seconds, so the movement ends swollen and not at
            // rest: the arms have gone from 50 to 84, the legs from 14 to 40.
            float full = Rise(0, 1, t);
            p.Move("root", 0.8f * Sin(t, 0.09f) * full, 0).Move("head", 0, -10 * full).Both("arm", 50 + 34 * full).Both("elbow", 20 * Sin(t, 0.18f)).Both("leg", 14 + 26 * full).Move("face", 0, 3).Brows(3, 12).Flames(t)
                .Look("eyes", "wide").Look("mouth", t > 0.7f ? "wail" : "oh");
        });
        Once("angry", 1.8f, (p, t) =>
        {
            // It is blown up until 0.9 and let out from 0.95, when the steam event is sent. The
            // factor 1 - off brings the body's width from 1.1 back to 1, while the arms go on from
            // 40 to 110.
            float full = Rise(0, 0.9f, t), off = Rise(0.95f, 1.1f, t);
            p.Move("root", 1.2f * Sin(t, 0.1f) * full, -4 * full).Size("body", 1 + 0.1f * full * (1 - off), 1 + 0.06f * full * (1 - off)).Size("head", 1 + 0.12f * full * (1 - off), 1 + 0.05f * full * (1 - off)).Both("arm", 40 * full + 70 * off)
                .Both("elbow", 20 - 40 * off).Both("leg", 14 * full).Flames(t).Brows(-1, -22 * full).Look("eyes", off > 0 ? "closed" : "angry").Look("mouth", off > 0 ? "wail" : "sad");
        }).Event("steam", 0.95f);
        // The light shows who makes it think.
        Once("thunder", 0.9f, (p, t) =>
        {
            float shake = Sin(t, 0.1f);
            // The inside shows from 0.32 on, after both flashes of a round in ThunderSkill, which
            // come at 0 and 0.14.
            string inside = t > 0.32f ? "on" : "none";
            p.Move("root", 1.4f * shake, 0).Both("arm", 92 + 10 * shake).Both("elbow", -24 * shake).Both("leg", 36 + 8 * shake).Turn("head", 3 * shake).Brows(3).Flames(t).Turn("wheel", -400 * t).Look("eyes", "wide").Look("mouth", "wail")
                .Look("inside", inside).Look("spokes", inside).Look("mouse", inside);
        });
        // Something is not right with this belly.
        Loop("full", 0.6f, (p, t) =>
            p.Move("root", 0.7f * Sin(t, 0.1f), 0).Both("arm", 58 + 10 * Sin(t, 0.3f)).Both("elbow", 20 + 20 * Sin(t, 0.15f)).Both("leg", 14 + 8 * Sin(t, 0.15f)).Turn("head", 3 * Sin(t, 0.2f)).Move("face", 0, 3).Brows(2.5f, 12).Flames(t)
                .Look("eyes", "wide").Look("mouth", "oh"));
        Loop("hit", 0.8f, (p, t) => p.Turn("root", 8 * Sin(t, 0.8f)).Both("arm", 30 + 20 * Sin(t, 0.4f)).Turn("head", 16 * Sin(t, 0.4f)).Both("leg", 10 * Sin(t, 0.4f)).Look("eyes", "ouch").Look("mouth", "oh"));
        // A good loser waves.
        Loop("die", 0.8f, (p, t) => p.Turn("body", 4 * Sin(t, 0.8f)).Turn("arm_l", 124 + 16 * Sin(t, 0.4f)).Turn("elbow_l", 14 * Sin(t, 0.4f, -0.1f)).Turn("arm_r", -8).Turn("head", 6 * Sin(t, 0.8f)).Both("leg", 6 * Sin(t, 0.4f)).Size("flame_l", 0.4f, 0.3f)
            .Size("flame_r", 0.4f, 0.3f).Look("eyes", "happy").Look("mouth", "smile"));
        Loop("win", 0.8f, (p, t) =>
        {
            float up = Hop(t, 0.4f);
            p.Move("root", 0, -8 * up).Both("arm", 130 - 50 * up).Both("elbow", 20 * up).Both("leg", 34 * up).Turn("head", 10 * Sin(t, 0.8f)).Flames(t).Look("eyes", "happy").Look("mouth", "laugh");
        });
    }

    /// <summary>
    /// Takes care of root, legs, knees and flames, so the movements built on it set other parts
    /// only. The length is the period of the swing and has to fit the loop it is used in; the small
    /// shifts keep the legs from moving in step.
    /// </summary>
    static Pose Hover(Pose p, float t, float length) =>
        p.Move("root", 0, 1.5f * Sin(t, length)).Turn("leg_l", 6 * Sin(t, length, 0.1f)).Turn("knee_l", 8 * Sin(t, length)).Turn("leg_r", -6 * Sin(t, length, 0.2f)).Turn("knee_r", -8 * Sin(t, length, 0.1f)).Flames(t);
}

/// <summary>
/// Both return the pose, so they can stand anywhere in a chain of calls. The flames flicker against
/// each other between 0.6 and 1 with a period of 0.1 seconds, so a loop that uses them needs a
/// length in whole tenths.
/// </summary>
static class CityBossWords
{
    /// <summary>What keeps it in the air flickers under its boots.</summary>
    public static Pose Flames(this Pose p, float t) =>
        p.Size("flame_l", 1, 0.8f + 0.2f * Sin(t, 0.1f)).Size("flame_r", 1, 0.8f - 0.2f * Sin(t, 0.1f));

    /// <summary>Brows up for surprise; turned inwards for anger with a minus, outwards for worry.</summary>
    public static Pose Brows(this Pose p, float up, float worry = 0) => p.Move("brow_l", 0, -up).Move("brow_r", 0, -up).Turn("brow_l", -worry).Turn("brow_r", worry);
}
