using static Cast.Timing;
namespace Lumipa.Farm;

/// <summary>Grasshoppers munch and hop, and cry in the net.</summary>
sealed class GrasshopperMoves : Moves
{
    public GrasshopperMoves() : base("grasshopper")
    {
        Loop("idle", 2.4f, (p, t) =>
        {
            float hop = t > 1.8f ? Hop(t - 1.8f, 0.6f) : 0;
            p.Move("root", 0, -18 * hop).Both("leg", -25 * hop).Both("ear", 10 * Sin(t, 0.8f)).Squash("root", 0.05f * Sin(t, 0.3f) * (1 - hop)).Look("face", t > 1.8f ? "happy" : t % 0.3f < 0.15f ? "glad" : "laugh");
        });
        Loop("cry", 0.6f, (p, t) => p.Turn("root", 8 * Sin(t, 0.3f)).Both("ear", -25 + 10 * Sin(t, 0.3f)).Both("leg", 12 * Sin(t, 0.3f)).Look("face", "sad"));
    }
}

/// <summary>The scarecrow swings in the wind, and dances on its pole when something grows.</summary>
sealed class ScarecrowMoves : Moves
{
    public ScarecrowMoves() : base("scarecrow")
    {
        Loop("idle", 6, (p, t) => p.Turn("root", 2.5f * Sin(t, 3)).Look("face", t is > 2 and < 2.14f or > 4.6f and < 4.74f ? "closed" : "open"));
        Once("glad", 1.8f, (p, t) =>
        {
            float fun = Hump(0, 1.8f, t);
            p.Move("root", 0, -7 * Hop(t, 0.45f) * fun).Turn("root", 11 * Sin(t, 0.9f) * fun).Look("face", "happy");
        });
    }
}
