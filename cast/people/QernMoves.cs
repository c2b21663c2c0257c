using static Cast.Timing;
namespace Cast;

/// <summary>An owl that is delighted turns his head all the way round.</summary>
sealed class QernMoves : Moves
{
    public QernMoves() : base("cast/people/qern") =>
        Once("delight", 2.4f, (p, t) =>
        {
            float turned = Rise(0.35f, 1.75f, t) * MathF.Tau, glad = Stay(1.7f, 1.9f, 2.2f, 2.4f, t);
            p.Live(t, 4, 0.3f, false).Hips(0, 1.2f * glad).Both("ear", 10 * glad).Move("face", 20 * MathF.Sin(turned), 0).Size("face", MathF.Max(0.01f, MathF.Cos(turned)), 1)
                .Mood(turned is > 1 and < 6 ? "wide" : "happy", "smile");
        });
}
