using static Cast.Timing;
namespace Lumipa.Birthday;

/// <summary>The gramophone turns its record, nods with the beat and holds its breath when it gets quiet.</summary>
sealed class GramophoneMoves : Moves
{
    public GramophoneMoves() : base("gramophone")
    {
        Loop("idle", 4, (p, t) => Play(p, t, 0.4f).Look("mood", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("dance", 2, (p, t) => Play(p.Move("root", 0, -1.4f * Hop(t, 0.5f)).Turn("root", 2.5f * Sin(t, 1)), t, 1.5f).Look("mood", t % 1 < 0.5f ? "happy" : "laugh"));
        Loop("hush", 4, (p, t) => p.Turn("horn", 9 + Sin(t, 4)).Look("mood", "glad"));
        Once("giggle", 1, (p, t) => Play(p.Turn("body", 1.5f * Sin(t, 0.2f) * Hump(0, 1, t)), t, 2).Look("mood", "happy"));
    }

    /// <summary>The bell opens with each beat.</summary>
    static Pose Play(Pose p, float t, float loud)
    {
        float beat = Hop(t, 0.5f);
        return p.Turn("horn", 3 * loud * Sin(t, 1)).Squash("horn", 0.03f * loud * beat).Squash("body", 0.012f * loud * (1 - beat)).Move("disc", 0.2f * Sin(t, 0.5f), 0).Turn("crank", 6 * Sin(t, 1));
    }
}
