using static Cast.Timing;
namespace Cast;

/// <summary>Bimo is loud and proud: he shows his muscles, roars, and then has to giggle.</summary>
sealed class BimoMoves : Moves
{
    public BimoMoves() : base("cast/people/bimo")
    {
        Loop("idle", Calm.Round, (p, t) => Muscles(Calm.Idle(p, t), 0.8f * Calm.Beam(t)));
        Loop("solo", 2, (p, t) => Roar(p.Live(t, 2, 0, false), t, Stay(0, 0.2f, 0.95f, 1.15f, t), Stay(1.05f, 1.25f, 1.8f, 2, t)));
        Once("fight", 2.7f, (p, t) => Roar(p.Live(t, 4, 0, false), t, Stay(0.05f, 0.3f, 1.55f, 1.8f, t), Stay(1.7f, 1.95f, 2.4f, 2.7f, t)));
        Loop("photo", 4, (p, t) => Muscles(p.Live(t, 4, 0.4f), 1).Hips(1.4f, 0.5f * Hop(t, 1)).Turn("head", 5 * Sin(t, 4)).Face(0, -0.4f).Mood("happy", "laugh"));
    }

    static Pose Muscles(Pose p, float share) => p.Size("body", 1 + 0.05f * share, 1 + 0.03f * share).Arms(74 * share, 150 * share);

    static Pose Roar(Pose p, float t, float roar, float giggle)
    {
        float tremble = Sin(t, 0.1f);
        return Muscles(p.Hips(0.5f * tremble * roar, 1.6f * roar + giggle * (1 + 0.7f * Sin(t, 0.2f))), roar).Move("head", 0, -1.4f * roar).Face(0, -0.9f * roar + 0.4f * giggle).Turn("head", 6 * giggle + 1.5f * tremble * roar)
            .Size("mouth", 1 + 0.6f * roar, 1 + 0.7f * roar).Hands("body", 5, -17 + 0.9f * Sin(t, 0.2f), giggle).Mood(roar > 0.4f ? "open" : "happy", "laugh");
    }
}
