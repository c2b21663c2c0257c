using System.Numerics;
namespace Toybox;

/// <summary>
/// A part of a place that moves quietly by itself. The drawing says how, on a named group: <c>data-life="sway 3 5"</c>. It lies
/// above all still parts of its layer; what covers it there is marked "still" and is drawn after it. One that lies inside another
/// rides on it: eyes that blink in a head that sways.
/// </summary>
/// <param name="name">The part of a drawing it is.</param>
/// <param name="layer">The number of the layer it belongs to.</param>
/// <param name="number">Which of the living parts of its place it is.</param>
/// <param name="life">Its movement and by how much: degrees, pixels, seconds.</param>
/// <param name="pivot">What it turns about, in units.</param>
/// <param name="mount">The one it rides on.</param>
sealed class LivePart(string name, int layer, int number, string life, Vector2 pivot, LivePart? mount)
{
    /// <summary>Neighbours don't move in step.</summary>
    const float Behind = 1.3f;
    const float Unit = 1 / View.PixelsPerUnit, Blink = 0.15f;

    /// <summary>What each movement is told, and how it shifts or turns a part at a moment and how solid it is then.</summary>
    static readonly Dictionary<string, (string[] Needs, Func<float[], float, (Matrix3x2 Place, float Alpha)> At)> moves = new()
    {
        ["still"] = ([], (_, _) => (Matrix3x2.Identity, 1)),
        ["sway"] = (["degrees", "seconds"], (a, t) => (Matrix3x2.CreateRotation(Radians(a[0]) * Wave(t, a[1])), 1)),
        ["turn"] = (["seconds a round"], (a, t) => (Matrix3x2.CreateRotation(-t / a[0] * MathF.Tau), 1)),
        ["rise"] = (["x", "y", "seconds"], (a, t) => Rise(new Vector2(a[0], -a[1]) * Unit, t / a[2] % 1)),
        ["flutter"] = (["degrees", "seconds"], (a, t) => (Matrix3x2.CreateSkew(0, Radians(a[0]) * Wave(t, a[1])) * Matrix3x2.CreateScale(0.95f + 0.05f * Wave(t, a[1] * 0.7f), 1), 1)),
        ["drift"] = (["x", "y", "seconds"], (a, t) => (Matrix3x2.CreateTranslation(new Vector2(a[0], -a[1]) * Unit * Wave(t, a[2])), 1)),
        ["glow"] = (["how solid at least", "seconds"], (a, t) => (Matrix3x2.Identity, (1 + a[0] + (1 - a[0]) * Wave(t, a[1])) / 2)),
        ["blink"] = (["seconds between two"], (a, t) => (Matrix3x2.Identity, t % a[0] < Blink ? 1 : 0)),
        ["fly"] = (["x", "y", "seconds on the way", "seconds until the next time"], (a, t) => Fly(new Vector2(a[0], -a[1]) * Unit, t % (a[2] + a[3]) / a[2], t)),
    };

    readonly string kind = life.Split(' ')[0];
    readonly float[] amounts = [.. life.Split(' ').Skip(1).Select(ArtSheet.Number)];

    /// <summary>Why it cannot move as the drawing asks, or null.</summary>
    string? Fault => !moves.TryGetValue(kind, out var move) ? $"cannot do that. {Nearest.Hint(kind, moves.Keys)}"
        : amounts.Length != move.Needs.Length ? $"needs: {string.Join(", ", move.Needs)}" : null;

    public int Layer => layer;

    /// <summary>Light and smoke can't be touched.</summary>
    public bool IsSolid => kind is not ("glow" or "rise");
    public Picture Picture { get; } = new Picture(name).OnlyLayers(-1, trim: true);

    /// <summary>The same in a skin of its drawing.</summary>
    public LivePart Dressed(string skin) => new($"{name}:{skin}", layer, number, life, pivot, mount);

    /// <summary>Notes what cannot be shown or moved as the drawing asks.</summary>
    public void Report()
    {
        Picture.Report();
        if (Fault is { } fault) Log.Missing("movement", life, $"{name} {fault}");
    }

    /// <summary>How it lies so long after its place was first seen, and how solid it is.</summary>
    public (Matrix3x2 Place, float Alpha) At(float seconds)
    {
        var (place, alpha) = moves[Fault is null ? kind : "still"].At(amounts, seconds + number * Behind);
        place = Matrix3x2.CreateTranslation(-pivot) * place * Matrix3x2.CreateTranslation(pivot);
        return mount?.At(seconds) is { } under ? (place * under.Place, alpha * under.Alpha) : (place, alpha);
    }

    /// <summary>How it lies so long after it was touched: what hangs or grows swings about its pivot, all else is pressed flat for a moment and stands up again.</summary>
    public Matrix3x2 Touched(float seconds)
    {
        const float Lasts = 0.9f, Swing = 9, Press = 0.1f, Period = 0.3f;
        float by = seconds < Lasts ? MathF.Pow(1 - seconds / Lasts, 2) * Wave(seconds, Period) : 0;
        var foot = new Vector2(Picture.Area.Center.X, Picture.Area.Y);
        return kind == "sway" ? Matrix3x2.CreateRotation(Radians(Swing) * by, pivot) : Matrix3x2.CreateScale(1 + Press * by, 1 - Press * by, foot);
    }

    static float Radians(float degrees) => degrees * MathF.PI / 180;
    static float Wave(float t, float seconds) => MathF.Sin(t / seconds * MathF.Tau);

    /// <summary>Smoke, bubbles: grows and fades on its way, again and again.</summary>
    static (Matrix3x2, float) Rise(Vector2 way, float done) => (Matrix3x2.CreateScale(0.6f + 0.7f * done) * Matrix3x2.CreateTranslation(way * done), Math.Min(1, 4 * Math.Min(done, 1 - done)));

    /// <summary>Once along its way with beating wings, then it is gone for a while.</summary>
    static (Matrix3x2, float) Fly(Vector2 way, float done, float t)
    {
        const float Beat = 0.45f, Bob = 0.05f, Fades = 0.12f;
        if (done > 1) return (Matrix3x2.Identity, 0);
        return (Matrix3x2.CreateScale(1, 0.65f + 0.35f * Wave(t, Beat)) * Matrix3x2.CreateTranslation(way * done + new Vector2(0, Bob * Wave(t, 4 * Beat))), Math.Min(1, Math.Min(done, 1 - done) / Fades));
    }
}
