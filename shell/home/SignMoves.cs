using static Cast.Timing;
namespace Shell;

/// <summary>The round signs of the home screen: small living pictures.</summary>
sealed class SignMoves : Moves
{
    public SignMoves() : base("sign")
    {
        Loop("idle", 4, (p, t) => p.Move("friend", 0, 0.7f * Sin(t, 2)).Turn("friend", 1.6f * Sin(t, 4)).Turn("front", 3 * Sin(t, 2, 0.2f)));
        Once("touch", 0.9f, (p, t) =>
        {
            float up = Hump(0.1f, 0.6f, t);
            p.Squash("root", 0.07f * (Hump(0, 0.2f, t) - 0.7f * up + Hump(0.55f, 0.85f, t)));
            p.Move("friend", 0, -9 * up).Turn("friend", 8 * Sin(t, 0.45f) * up).Turn("front", -20 * up).Move("front", 0, -6 * up);
        });
    }
}
