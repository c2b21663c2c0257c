using static Cast.Timing;
namespace Shell;

/// <summary>The maker's logo: the light flies in, and the letters hop as it passes.</summary>
sealed class LogoMoves : Moves
{
    static readonly string[] letters = ["l", "u", "m", "i", "p", "a"];

    static float AppearsAt(int letter) => 0.25f + letter * 0.16f;

    public LogoMoves() : base("logo")
    {
        var intro = Once("intro", 2.6f, (p, t) =>
        {
            for (int i = 0; i < letters.Length; i++)
            {
                float start = AppearsAt(i), up = Swing(start, start + 0.35f, t);
                p.Size(letters[i], up, up).Move(letters[i], 0, -9 * Hump(start + 0.3f, start + 0.65f, t));
            }
            float flight = Rise(0.1f, 1.6f, t);
            p.Move("light", -110 * (1 - flight), -30 * MathF.Sin(flight * MathF.PI) * (1 - flight)).Flutter(t).Turn("light", 360 * Rise(1.6f, 2.2f, t)).Look("eyes", t > 1.6f ? "happy" : "open");
        }).Sound("logo_fly", 0.1f).Sound("logo_done", 1.6f);
        for (int i = 0; i < letters.Length; i++) intro.Sound($"logo_letter_{i + 1:00}", AppearsAt(i));
        Once("cheer", 1.3f, (p, t) =>
        {
            for (int i = 0; i < letters.Length; i++)
            {
                float start = i * 0.1f, up = Hump(start + 0.1f, start + 0.55f, t);
                p.Squash(letters[i], 0.12f * (Hump(start, start + 0.2f, t) - 0.8f * up + Hump(start + 0.5f, start + 0.75f, t))).Move(letters[i], 0, -14 * up);
            }
            p.Move("light", 0, -16 * Hump(0.2f, 1.2f, t)).Turn("light", 360 * Rise(0.3f, 1.1f, t)).Flutter(t);
        });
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
