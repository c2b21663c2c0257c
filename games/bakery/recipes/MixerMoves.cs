using static Cast.Timing;
namespace Lumipa.Bakery;

/// <summary>The stand mixer looks on, laughs, and works with its whole body.</summary>
sealed class MixerMoves : Moves
{
    /// <summary>How far its head can be lifted, with the clock.</summary>
    const float Lifted = 34;

    public MixerMoves() : base("mixer")
    {
        Loop("idle", 8, (p, t) => Look(p, t).Turn("whisk", 9 * Sin(t, 1.6f)));
        Once("laugh", 1.4f, (p, t) => p.Squash("body", 0.05f * Hop(t, 0.35f)).Turn("head", -4 * Hop(t, 0.35f)).Turn("whisk", 16 * Sin(t, 0.35f)).Look("eyes", "happy").Look("mouth", "laugh"));
        // its head is up, so that a bowl can come
        Loop("open", 8, (p, t) => Look(p, t).Turn("head", Lifted + Sin(t, 4)).Look("mouth", "oh"));
        // led by the hand that pulls it down
        Once("shut", 1, (p, t) => p.Turn("head", Lifted * (1 - t)).Look("eyes", t > 0.85f ? "closed" : "open").Look("mouth", t > 0.85f ? "smile" : "oh"));
        Loop("mix", 0.6f, (p, t) =>
            p.Move("body", 0.5f * Sin(t, 0.1f), 0).Squash("body", 0.02f * Sin(t, 0.3f)).Size("whisk", 1 + 0.45f * Sin(t, 0.2f), 1).Move("whisk", 4 * Sin(t, 0.3f), 0).Look("eyes", "happy").Look("mouth", "laugh"));
    }

    static Pose Look(Pose p, float t)
    {
        float left = Stay(1, 1.5f, 3, 3.5f, t), right = Stay(4.5f, 5, 6.5f, 7, t);
        return p.Squash("body", 0.006f * Sin(t, 4)).Move("face", 1.6f * (right - left), 0.6f * (left + right)).Look("eyes", t % 4 is > 3.8f and < 3.94f ? "closed" : "open").Look("mouth", "smile");
    }
}
