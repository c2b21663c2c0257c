using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>Germs giggle all the time, each in its own way, and are most surprised to be caught.</summary>
sealed class GermMoves : Moves
{
    public GermMoves() : base("germ")
    {
        Loop("idle", 2.4f, (p, t) => Wobble(p, t, 0.8f).Look("eyes", t is > 1.1f and < 1.24f ? "closed" : "open").Look("mouth", t > 1.6f ? "tongue" : "smirk"));
        Loop("laugh", 0.4f, (p, t) => Wobble(p, t, 0.4f).Move("root", 0, -5 * Hop(t, 0.2f)).Both("arm", 25 + 20 * Sin(t, 0.2f)).Look("eyes", "happy").Look("mouth", "grin"));
        Loop("peek", 2, (p, t) => Wobble(p, t, 1).Move("face", 6 * Sin(t, 2), 0).Look("eyes", "open").Look("mouth", "smirk"));
        Loop("sprayed", 0.2f, (p, t) => p.Move("root", 2.5f * Sin(t, 0.1f), 0).Both("ear", 18 * Sin(t, 0.2f)).Both("arm", 60).Look("eyes", "ouch").Look("mouth", "oh"));
    }

    static Pose Wobble(Pose p, float t, float length) =>
        p.Size("body", 1 + 0.05f * Sin(t, length), 1 - 0.05f * Sin(t, length)).Both("ear", 9 * Sin(t, length, 0.2f)).Both("arm", 8 * Sin(t, length));
}
