/*
 * Plays the pill hero's clips and defines the poses for him and for the stomach. PillHero wraps
 * one puppet: Do plays a clip and falls back to idle, while Live loops a clip but leaves a running
 * punch alone, so it can be called on each update. The two Moves classes pose the figures as
 * functions of time; in them a negative y lifts, unlike in node positions, where the pill falls
 * from 6 to -2.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>A pill with a cape.</summary>
public sealed class PillHero : Component
{
    readonly Puppet pill = new(StomachCureActivity.Art + "pill") { Height = 1.9f };

    public float Size { init => pill.Height = value; }

    protected override void OnCreate() => Node.Add(pill);

    public Playing Do(string clip)
    {
        var playing = pill.Play(clip);
        // Queued behind the clip, so a punch gives way to idle by itself and Live is heeded again.
        // The caller gets the Playing of the clip and can await that without waiting for idle.
        pill.Queue("idle", loop: true);
        return playing;
    }

    /// <summary>Lives on like this, but finishes a punch first.</summary>
    public void Live(string clip) { if (pill.Clip != "punch") pill.Play(clip, loop: true); }
}

sealed class PillMoves : Moves
{
    public PillMoves() : base("pill_hero")
    {
        Loop("idle", 2, (p, t) => Cape(p, t, 2, 1).Move("body", 0, -1.5f * Hop(t, 1)).Both("arm", 6 * Sin(t, 2)).Look("eyes", t is > 1.2f and < 1.34f ? "closed" : "open"));
        Loop("swim", 0.6f, (p, t) => Cape(p, t, 0.3f, 3).Turn("body", 4 * Sin(t, 0.6f)).Turn("arm_l", 34 + 50 * Hop(t, 0.6f))
            .Turn("arm_r", -34 - 50 * Hop(t, 0.6f, 0.5f)).Turn("leg_l", 18 * Sin(t, 0.3f)).Turn("leg_r", -18 * Sin(t, 0.3f)).Look("mouth", "laugh"));
        // The negative height turns the cape upside down, as air rushing up from below would.
        Loop("fall", 0.5f, (p, t) => Cape(p, t, 0.25f, 4).Size("cape", 1, -0.7f).Both("arm", 150 + 8 * Sin(t, 0.25f)).Look("mouth", "oh"));
        Once("punch", 0.5f, (p, t) =>
        {
            // One hump drives the whole blow from 0.04 to 0.4 seconds, so the arm is back before
            // the clip ends at 0.5.
            float hit = Hump(0.04f, 0.4f, t);
            Cape(p, t, 0.25f, 3).Turn("body", -14 * hit).Size("body", 1 + 0.12f * hit, 1 - 0.06f * hit).Turn("arm_r", -96 * hit)
                .Size("arm_r", 1 + 0.7f * hit, 1 + 0.7f * hit).Turn("arm_l", 30 * hit).Look("eyes", "happy").Look("mouth", "laugh");
        });
        Once("pose", 1.6f, (p, t) =>
        {
            // He crouches first and then stands proud; the two overlap from 0.3 to 0.35, so that
            // he does not stop between them. Back at zero at 1.6, proud leaves no jump into idle.
            float low = Hump(0, 0.35f, t), proud = Stay(0.3f, 0.5f, 1.4f, 1.6f, t);
            Cape(p, t, 0.8f, 1 + 2 * proud).Squash("body", 0.25f * low).Move("body", 0, 6 * low - 3 * proud).Turn("arm_r", -150 * proud).Turn("arm_l", 40 * proud)
                .Look("eyes", proud > 0.4f ? "happy" : "open").Look("mouth", proud > 0.4f ? "laugh" : "smile");
        });
        Loop("cheer", 0.8f, (p, t) => Cape(p, t, 0.4f, 2).Move("root", 0, -6 * Hop(t, 0.4f)).Both("arm", 130 + 14 * Sin(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }

    static Pose Cape(Pose p, float t, float length, float wide) => p.Turn("cape", 3 * wide * Sin(t, length)).Size("cape", 1 + 0.03f * wide * Sin(t, length, 0.2f), 1);
}

/// <summary>The stomach has feelings, too.</summary>
sealed class TummyMoves : Moves
{
    public TummyMoves() : base("tummy")
    {
        Loop("idle", 4, (p, t) => Slosh(p, t, 4, 1));
        Loop("unwell", 4, (p, t) => Slosh(p, t, 4, 1.4f).Both("brow", -9).Look("eyes", t is > 1.9f and < 2.1f ? "closed" : "sad").Look("mouth", "sad"));
        // A width of 0 switches the sloshing off, so the jerk alone moves the head.
        Once("hiccup", 0.9f, (p, t) => Slosh(p, t, 0.9f, 0).Move("head", 0, -9 * Hump(0.05f, 0.4f, t)).Squash("head", -0.12f * Hump(0.05f, 0.4f, t))
            .Look("eyes", "wide").Look("mouth", "oh"));
        Once("relief", 1.2f, (p, t) => Slosh(p, t, 1.2f, 1).Squash("head", 0.08f * Hump(0, 0.6f, t)).Look("eyes", "happy").Look("mouth", "smile"));
        Loop("happy", 1.2f, (p, t) => Slosh(p, t, 1.2f, 1).Move("head", 0, -4 * Hop(t, 0.6f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("laugh", 1.2f, (p, t) => Slosh(p, t, 1.2f, 2).Move("head", 0, -4 * Hop(t, 0.3f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("gaze", 1, (p, t) => p.Move("face", -3 * Sin(t, 1, 0.25f), 2.4f * Sin(t, 1, 0.5f)));
    }

    static Pose Slosh(Pose p, float t, float length, float wide) =>
        p.Turn("head", 1.6f * wide * Sin(t, length)).Size("head", 1 + 0.02f * wide * Sin(t, length / 2), 1 - 0.02f * wide * Sin(t, length / 2));
}
