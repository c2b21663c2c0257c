using static Cast.Timing;
namespace Cast;

/// <summary>It hovers over its shadow; its arms are its wings.</summary>
sealed class PteraMoves : Moves
{
    public PteraMoves() : base(DinosaurBodies.Wings)
    {
        Loop("idle", 4, (p, t) => Hover(p, t, 4, 0.8f, 20).Face(0.7f * Sin(t, 4), 0.2f * Sin(t, 2)).Turn("head", 4 * Sin(t, 4)));
        Loop("walk", 1.2f, (p, t) => Hover(p, t, 1.2f, 0.6f, 24).Turn("root", 9).Turn("head", -5).Face(1, 0.1f).Look("mouth", "smile"));
        // It could fly, but not with a hand around its tummy.
        Loop("paddle", 1.2f, (p, t) => Hover(p, t, 1.2f, 0.15f, 34).Turn("body", 4 * Sin(t, 1.2f)).Both("leg", 14 * Hop(t, 0.2f)).Face(0.5f * Sin(t, 1.2f), 0.8f).Size("shadow", 0.01f, 0.01f).Mood(t < 0.7f ? "wide" : "open", "laugh"));
        Once("land", 1, (p, t) =>
        {
            float down = Hump(0, 0.4f, t), up = Hump(0.38f, 0.8f, t);
            Hover(p, t, 1, 0.5f, 20).Move("root", 0, 6 * down - 3 * up).Squash("body", 0.08f * down - 0.04f * up).Both("arm", 30 * down).Mood(t < 0.5f ? "closed" : "open", "smile");
        });
        // Loops the loop, and is proud of it.
        Once("loop", 2, (p, t) =>
        {
            float round = Rise(0.2f, 1.3f, t), low = Hump(0, 0.3f, t), air = Hump(0.2f, 1.3f, t);
            Hover(p, t, 2, 0.25f, 26).Turn("body", -360 * round).Move("root", 8 * MathF.Sin(round * MathF.Tau), 3 * low - 26 * air).Size("shadow", 1 - 0.4f * air, 1 - 0.4f * air).Mood(t > 0.3f ? "happy" : "open", "laugh");
        }).Event("voice", 0.3f).Event("whirl", 0.6f);
    }

    /// <summary>Beats its wings in this rhythm; the body rises with each stroke.</summary>
    static Pose Hover(Pose p, float t, float length, float beat, float wide)
    {
        float flap = Sin(t, Fit(length, beat));
        return p.Live(t, length, 0.3f).Both("arm", 8 + wide * flap).Move("body", 0, 1.4f * Sin(t, Fit(length, beat), -0.3f)).Both("leg", 5 * Sin(t, Fit(length, beat), -0.2f)).Size("shadow", 1 + 0.04f * flap, 1);
    }
}
