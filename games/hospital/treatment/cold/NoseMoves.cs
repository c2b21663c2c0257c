using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>A dog's nose up close: it breathes, sniffs, and complains when somebody pulls at it.</summary>
sealed class NoseMoves : Moves
{
    public NoseMoves() : base("dog_nose")
    {
        Loop("idle", 3, (p, t) => Breathe(p, t, 1.5f).Look("eyes", t is > 1.4f and < 1.54f ? "closed" : "sad").Look("mouth", "smile"));
        Once("sniff", 0.8f, (p, t) => Breathe(p, t, 0.4f).Move("nose", 0, -5 * Hop(t, 0.4f)).Look("eyes", "wide").Look("mouth", "smile"));
        Loop("open", 0.6f, (p, t) => p.Move("nose", 2 * Sin(t, 0.15f), -4 + 2 * Sin(t, 0.3f)).Both("nostril", 0).Look("eyes", "ouch").Look("mouth", "open"));
        Loop("glad", 0.6f, (p, t) => Breathe(p, t, 0.6f).Move("root", 0, -6 * Hop(t, 0.3f)).Look("eyes", "happy").Look("mouth", "open"));
    }

    static Pose Breathe(Pose p, float t, float length) =>
        p.Size("nostril_l", 1 + 0.06f * Sin(t, length), 1 + 0.1f * Sin(t, length)).Size("nostril_r", 1 + 0.06f * Sin(t, length), 1 + 0.1f * Sin(t, length))
        .Size("nose", 1 + 0.015f * Sin(t, length), 1 - 0.01f * Sin(t, length));
}
