using static Cast.Timing;
namespace Lumipa.Farm;

/// <summary>The face of the honey machine: it looks out for bees, swallows, and presses until it is out of breath.</summary>
sealed class MachineMoves : Moves
{
    public MachineMoves() : base("honey_machine")
    {
        Loop("idle", 4, (p, t) => p.Move("face", 0.8f * Sin(t, 4), 0).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open").Look("mouth", "smile"));
        Loop("watch", 1.6f, (p, t) => p.Move("face", 1.2f * Sin(t, 1.6f), -1.8f).Look("eyes", "wide").Look("mouth", Hop(t, 0.8f) > 0.5f ? "laugh" : "oh"));
        Once("gulp", 0.7f, (p, t) => p.Move("face", 0, 1.6f * Hump(0, 0.4f, t)).Look("eyes", "happy").Look("mouth", t < 0.4f ? "chew" : "laugh"));
        Once("giggle", 1, (p, t) => p.Move("face", 1.2f * Sin(t, 0.2f) * Hump(0, 1, t), -0.8f * Hop(t, 0.25f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("press", 0.4f, (p, t) => p.Move("face", 0.6f * Sin(t, 0.1f), 1).Squash("mouth", 0.1f * Sin(t, 0.2f)).Look("eyes", "ouch").Look("mouth", "half"));
        Loop("glad", 1.2f, (p, t) => p.Move("face", 1.4f * Sin(t, 1.2f), -1.2f * Hop(t, 0.6f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }
}
