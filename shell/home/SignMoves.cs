using static Cast.Timing;
namespace Shell;

/// <summary>The round signs of the home screen: a friend looks out of each and lives.</summary>
sealed class SignMoves : Moves
{
    static readonly string[] sounds = ["half", "laugh", "oh", "half", "smile", "laugh"];

    public SignMoves() : base("sign")
    {
        Loop("idle", 8, (p, t) =>
        {
            // A look to one side, then to the other.
            float aside = Stay(2.6f, 3, 4, 4.4f, t) - Stay(5.4f, 5.8f, 6.8f, 7.2f, t);
            Live(p, t, 8).Move("face", 3 * aside, 0).Turn("head", 5 * aside).Turn("front", 3 * Sin(t, 2, 0.2f));
            if (t is > 1.9f and < 2.04f or > 4.9f and < 5.04f or > 7.4f and < 7.54f) Eyes(p, "closed");
        });
        Once("touch", 0.9f, (p, t) =>
        {
            float up = Hump(0.1f, 0.6f, t);
            p.Squash("root", 0.07f * (Hump(0, 0.2f, t) - 0.7f * up + Hump(0.55f, 0.85f, t)));
            p.Move("friend", 0, -9 * up).Turn("friend", 8 * Sin(t, 0.45f) * up).Turn("front", -14 * up).Move("front", 0, -6 * up).Both("ear", 14 * up).Size("crest", 0, 0);
            Eyes(p, "happy").Look("mouth", "laugh");
        });
        Once("giggle", 1.6f, (p, t) =>
        {
            float fun = Hump(0, 1.6f, t);
            Live(p, t, 1.6f).Turn("friend", 5 * Sin(t, 0.4f) * fun).Move("friend", 0, -3 * Hop(t, 0.4f) * fun).Turn("front", 12 * Sin(t, 0.4f, 0.3f) * fun).Both("ear", 8 * fun);
            Eyes(p, "happy").Look("mouth", "laugh");
        });
        Loop("speak", 1.2f, (p, t) => Live(p, t, 1.2f).Turn("head", 4 * Sin(t, 1.2f)).Move("friend", 0, -2 * Hop(t, 0.6f)).Turn("front", 6 * Sin(t, 0.6f)).Look("mouth", sounds[(int)(t * 9) % sounds.Length]));
    }

    /// <summary>Breathes and moves its ears; a crest is under the hat.</summary>
    static Pose Live(Pose p, float t, float length) =>
        p.Size("crest", 0, 0).Move("friend", 0, 0.7f * Sin(t, Fit(length, 2))).Turn("friend", 1.6f * Sin(t, Fit(length, 4))).Both("ear", 3 * Sin(t, Fit(length, 2), -0.15f));

    /// <summary>Who wears a mask looks through its eyes.</summary>
    static Pose Eyes(Pose p, string look) => p.Look("eyes", look).Look("mask_eyes", look);
}
