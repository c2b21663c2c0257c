using static Cast.Timing;
namespace Shell;

/// <summary>The maker's logo: the light flies in, and the letters hop as it passes.</summary>
sealed class LogoMoves : Moves
{
    static readonly string[] letters = ["l", "u", "m", "i", "p", "a"];

    public LogoMoves() : base("logo")
    {
        Once("intro", 2.6f, (p, t) =>
        {
            for (int i = 0; i < letters.Length; i++)
            {
                float start = 0.25f + i * 0.16f, up = Swing(start, start + 0.35f, t);
                p.Size(letters[i], up, up).Move(letters[i], 0, -9 * Hump(start + 0.3f, start + 0.65f, t));
            }
            float flight = Rise(0.1f, 1.6f, t);
            p.Move("light", -110 * (1 - flight), -30 * MathF.Sin(flight * MathF.PI) * (1 - flight)).Flutter(t);
        }).Sound("logo_fly", 0.1f).Sound("logo_done", 1.5f);
        Loop("idle", 4, (p, t) =>
        {
            for (int i = 0; i < letters.Length; i++) p.Move(letters[i], 0, -1.2f * Sin(t, 4, -0.1f * i));
            p.Move("light", 0, -2 * Sin(t, 2)).Flutter(t);
        });
    }
}

static class LogoWords
{
    /// <summary>Wings that beat, a light that glows.</summary>
    public static Pose Flutter(this Pose p, float t) =>
        p.Both("wing", 18 * Sin(t, 0.2f)).Size("glow", 1 + 0.1f * Sin(t, 1), 1 + 0.1f * Sin(t, 1));
}
