/*
 * Registers dances, clapping, showing off, a sneeze, blowing out candles and posing for photos.
 * Each lambda first turns t into a few weights, then multiplies them into the pose, so that phases
 * can cross-fade. Dances keep to beats of half a second or a fraction of it. Sounds come from
 * events whose times are written beside the clip and must agree with the weights inside it.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Dancing, candles, clothes and a photo. A dance takes a step each half second. Some friends have a "solo", a "fight" and a "photo" of their own.</summary>
sealed class Party : Moves
{
    public Party() : base("front")
    {
        Loop("dance", 2, (p, t) =>
        {
            float side = Sin(t, 1), up = Hop(t, 0.5f);
            p.Stride(t, 1, 0.01f, 4.5f).Live(t, 2, 0, false).Lean(6 * side).Turn("head", -4 * side).Both("ear", 10 * side).Wag(t, 1, 12)
                .Turn("arm_l", 55 + 34 * side).Turn("arm_r", -55 + 34 * side).Both("elbow", 58).Off(1.2f * up)
                .Mood(t % 1 < 0.5f ? "happy" : "open", "laugh");
        });
        // a step to the left, one to the right, and clap, clap, clap
        Loop("dance_clap", 2, (p, t) =>
        {
            // The step one way fills the first half second and the step back the next. The
            // clapping weight is full from 0.98 to 1.62, which takes in the three claps at 1, 1.25
            // and 1.5, a quarter second apart like the period of open.
            float way = Hump(0.5f, 1, t) - Hump(0, 0.5f, t), clap = Rise(0.68f, 0.98f, t) * (1 - Rise(1.62f, 1.95f, t)), open = Hop(t, 0.25f), up = Hop(t, 0.5f);
            p.Hips(3.2f * way, 1.8f * (1 - up)).Live(t, 2, 0, false).Lean(7 * way).Turn("head", 5 * way).Face(0.6f * way, 0).Both("ear", 8 * up).Wag(t, 1, 10);
            p.Turn("arm_l", 40 + 26 * way).Turn("arm_r", -40 + 26 * way).Both("elbow", 62).Hands("body", 1.2f + 9 * open, -28 - 2 * open, clap).Mood(clap > 0.5f ? "happy" : "open", "laugh");
        }).Event("clap", 1, "move_clap").Event("clap", 1.25f, "move_clap").Event("clap", 1.5f, "move_clap");
        Loop("dance_up", 1, (p, t) =>
        {
            // Two hops and one sway in the second. The squash is 0.024 on the ground and -0.036 at
            // the top.
            float up = Hop(t, 0.5f), side = Sin(t, 1);
            p.Live(t, 1, 0, false).Off(6 * up).Squash("body", 0.06f * (0.4f - up)).Both("leg", 7 * up).Both("ear", 16 * up).Wag(t, 0.5f, 10).Lean(5 * side).Turn("head", -3 * side)
                .Arms(98, 26).Turn("arm_l", 12 * side).Turn("arm_r", 12 * side).Mood("happy", "laugh");
        });
        Loop("clap_along", 1, (p, t) =>
        {
            float open = Hop(t, 0.5f);
            p.Hips(1.6f * Sin(t, 1), 1.4f * (1 - open)).Live(t, 1, 0.3f, false).Turn("head", 4 * Sin(t, 1)).Both("ear", 5 * open).Hands("body", 1.2f + 11 * open, -26 - 3 * open).Mood("open", "laugh");
        }).Event("clap", 0, "move_clap").Event("clap", 0.5f, "move_clap");
        Loop("solo", 2, (p, t) =>
        {
            // A twirling jump in the first second, then a held show pose. The larger of up and
            // show drives the arms, so while one weight gives way to the other they never go
            // beyond 76. The twirl is done at 0.95, before the landing at 0.98.
            float up = Hump(0, 1, t), show = Stay(0.9f, 1.1f, 1.7f, 2, t);
            p.Hips(0, 2.4f * Hump(0.92f, 1.25f, t)).Live(t, 2, 0, false).Off(9 * up).Both("leg", 9 * up).Both("ear", 14 * up).Arms(76 * Math.Max(up, show), 44 * show).Turn("head", 6 * show)
                .Twirl(Rise(0.05f, 0.95f, t)).Mood("happy", "laugh");
        }).Event("jump", 0.02f, "move_jump").Event("land", 0.98f, "move_land");
        // once round, as something new is put on or shown
        Once("whirl", 0.6f, (p, t) =>
        {
            // The turn is complete at 0.56, just before the landing sound at 0.58 and the end of
            // the hop at 0.6, so the figure faces front again when it touches down.
            float up = Hump(0, 0.6f, t);
            p.Live(t, 2, 0, false).Off(5 * up).Both("leg", 6 * up).Both("ear", 16 * up).Arms(54 * up, 20 * up).Twirl(Rise(0, 0.56f, t)).Mood("happy", "laugh");
        }).Event("land", 0.58f, "move_land");
        // me, me! On tiptoe, an arm in the air, a glance at the other one, a small push forward
        Once("fight", 2.7f, (p, t) =>
        {
            // The weight up frames the whole clip and scales both hopping and waving. The factor 1
            // - glance stops the hops during the sideways look, and the push begins at 1.7, as
            // that look ends.
            float up = Stay(0.05f, 0.45f, 2.25f, 2.7f, t), glance = Stay(1.1f, 1.28f, 1.55f, 1.72f, t), push = Hump(1.7f, 2.3f, t), hop = up * Hop(t, 0.3f) * (1 - glance), wave = up * Sin(t, 0.3f);
            p.Hips(2.6f * push - 1.2f * glance, 0).Live(t, 4, 0, false).Off(3.4f * hop).Lean(6 * push).Turn("head", 4 * wave * (1 - glance)).Face(0.9f * glance, -0.5f * up * (1 - glance)).Both("ear", 10 * hop);
            // During the glance the eyes stay open and the mouth is "half". Otherwise the eyes
            // change every 0.3 seconds, happy first, and the mouth laughs.
            p.Turn("arm_r", -96 * up - 7 * wave).Turn("elbow_r", -26 * up + 16 * wave).Turn("hand_r", 14 * wave).Turn("arm_l", 14 * up).Mood(glance > 0.5f || t % 0.6f > 0.3f ? "open" : "happy", glance > 0.5f ? "half" : "laugh");
        });
        // lies over any other movement: a bang close by
        Once("startle", 0.6f, (p, t) => p.Both("ear", 18 * Hump(0, 0.4f, t)).Brows(2.4f * Hump(0, 0.4f, t)).Mood(t < 0.3f ? "wide" : "happy", t < 0.25f ? "oh" : "laugh"));
        // something tickles: a long breath, and then all of it at once
        Once("sneeze", 1.7f, (p, t) =>
        {
            // The breath is held until 0.62 and gone by 0.72, while the burst starts at 0.66. This
            // short overlap makes the head whip from -11 to +15 degrees with no rest between.
            float draw = Stay(0.05f, 0.55f, 0.62f, 0.72f, t), blow = Hump(0.66f, 1.2f, t);
            // The mood asks for draw before blow, so the mouth keeps its "oh" until the breath is
            // nearly gone and then turns to "wail". When both have faded it smiles, and from
            // second 1 the eyes are happy.
            p.Hips(0, 2 * blow).Live(t, 2, 0, false).Lean(8 * blow - 4 * draw).Turn("head", 15 * blow - 11 * draw).Both("ear", 26 * blow - 12 * draw).Off(2.4f * Hump(0.66f, 0.95f, t)).Both("arm", 26 * blow + 10 * draw).Both("elbow", 50 * draw)
                .Mood(draw > 0.25f || blow > 0.08f ? "closed" : t > 1 ? "happy" : "open", draw > 0.25f ? "oh" : blow > 0.08f ? "wail" : "smile");
        });
        Loop("marvel", 4, (p, t) =>
            p.Hips(0.7f * Sin(t, 4), 0.3f).Live(t, 4, 0.5f).Turn("head", 3.5f * Sin(t, 4, 0.2f)).Brows(1).Hands("body", 1.6f, -26 - 0.5f * Sin(t, 2)).Look("mouth", t < 1.3f ? "oh" : "smile"));
        Loop("photo", 4, (p, t) =>
            p.Hips(1.6f, 0.4f * Hop(t, 2)).Live(t, 4, 0.5f).Lean(4).Turn("head", 7 + 1.5f * Sin(t, 4)).Turn("arm_r", -92).Turn("elbow_r", -34 + 8 * Sin(t, 1)).Reach("arm_l", "body", -14, -17).Mood(t < 3 ? "happy" : "open", "laugh"));
        Loop("photo_2", 4, (p, t) =>
            p.Hips(-1.4f, 0.4f * Hop(t, 2)).Live(t, 4, 0.5f).Lean(-3).Turn("head", -7 + 1.5f * Sin(t, 4)).Both("ear", 8 * Hop(t, 2)).Arms(88 + 3 * Sin(t, 2), 22).Mood(t is > 1 and < 1.15f ? "closed" : "open", "laugh"));
        Once("blow", 2, (p, t) =>
        {
            // Breathing in lasts until 1 and blowing starts at 0.8; the sound at 0.9 lies in that
            // change-over. The larger of the two weights holds the hands in place, so they do not
            // drop between the phases and are not pushed beyond full strength, as a sum might do.
            float air = Stay(0, 0.7f, 0.8f, 1, t), blow = Stay(0.8f, 0.95f, 1.6f, 1.9f, t);
            p.Hips(0, 1.2f * blow).Live(t, 4, 0, false).Size("body", 1 + 0.05f * air, 1 + 0.03f * air - 0.02f * blow)
                .Move("head", 0, -1.6f * air + 2.4f * blow).Face(0, -0.8f * air + 0.9f * blow).Both("ear", 8 * air - 10 * blow)
                .Hands("body", 9, -21 + 2 * air, Math.Max(air, blow));
            // Blowing is tested first for the eyes, so they close even while some breath is left.
            // The mouth is "oh" through both phases.
            p.Mood(blow > 0.3f ? "closed" : air > 0.5f ? "wide" : "open", air > 0.2f || blow > 0.2f ? "oh" : "smile");
        }).Event("blow", 0.9f, "move_blow");
        Once("pose", 2, (p, t) =>
        {
            // The pose is struck by 0.5 and let go from 1.7, so the photo event at 0.9 catches it
            // while it is held.
            float strike = Gesture(0.02f, 0.5f, t), hold = strike * (1 - Rise(1.7f, 2, t));
            p.Hips(2 * hold, 0.8f * Hump(0, 0.2f, t)).Live(t, 4, 0.3f, false).Lean(4 * hold).Turn("head", 8 * hold).Both("ear", 8 * hold)
                .Turn("arm_r", -58 * hold).Turn("elbow_r", -72 * hold).Reach("arm_l", "body", -14, -17, hold)
                .Mood(t > 0.25f ? "happy" : "open", "laugh");
        }).Event("photo", 0.9f, "move_photo");
        Loop("try_on", 4, (p, t) =>
        {
            // A look at one side, a look at the other, then joy. The first two overlap from 1.4 to
            // 1.8, so way goes from 1 to -1 in one sweep with no stop in the middle. glad ends at
            // 4, the loop's length, and leaves the arms at rest for the next round.
            float right = Stay(0.1f, 0.6f, 1.3f, 1.8f, t), left = Stay(1.4f, 1.9f, 2.6f, 3.1f, t), glad = Stay(2.8f, 3.2f, 3.6f, 4, t), way = right - left;
            p.Hips(2 * way, 0.6f + 1.4f * Hump(3, 3.6f, t)).Live(t, 4, 0.4f, false).Lean(4 * way).Turn("head", 7 * way).Face(way, 0.7f * (right + left) - 0.3f * glad);
            p.Turn("arm_r", -58 * right - 30 * glad).Turn("elbow_r", -14 * right - 96 * glad).Turn("arm_l", 58 * left + 30 * glad).Turn("elbow_l", 14 * left + 96 * glad)
                .Mood(glad > 0.3f ? "happy" : "open", "laugh");
        });
    }
}
