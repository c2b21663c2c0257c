using static Cast.Timing;
namespace Cast;

/// <summary>A rabbit that itches all over, is tickled, and leaps at whatever hangs from a rope.</summary>
sealed class RabbitMoves : Moves
{
    public RabbitMoves() : base(PatientMoves.Named("rabbit"))
    {
        // a hind leg drums against the head, as rabbits do it
        Loop("scratch", 1.6f, (p, t) =>
        {
            float kick = Hop(t, 0.16f);
            p.Live(t, 1.6f, 0, false).Lean(7).Turn("head", 9 + 3 * kick).Face(0.6f, 0.4f).Turn("leg_r", -34 - 10 * kick).Move("leg_r", 3, -13 - 5 * kick).Turn("ear_l", -10 + 6 * kick).Turn("ear_r", 14 + 12 * kick)
                .Arms(28, 20).Brows(0, 9).Mood(t < 1.2f ? "ouch" : "closed", t < 0.8f ? "half" : "sad");
        });
        Once("giggle", 1.1f, (p, t) =>
        {
            float tickled = Stay(0, 0.15f, 0.8f, 1.1f, t), shake = tickled * Sin(t, 0.18f);
            p.Live(t, 4, 0, false).Lean(4 * shake).Turn("head", 6 * shake).Both("ear", 9 * tickled + 7 * shake).Arms(36 * tickled, 50 * tickled).Move("root", 0, -1.6f * tickled * Hop(t, 0.18f)).Mood("happy", "laugh");
        });
        // it holds the rope's toy with both paws, and all the rest hangs
        Loop("hang", 0.8f, (p, t) =>
        {
            float sway = Sin(t, 0.8f);
            p.Live(t, 0.8f, 0, false).Size("body", 0.94f, 1.08f).Turn("head", -7).Face(0, -1.4f).Both("ear", -24 + 8 * sway).Hands("body", 17, -34).Turn("leg_l", 16 + 12 * sway).Turn("leg_r", -16 + 12 * sway)
                .Look("pose_l", "stand").Look("pose_r", "stand").Turn("tail", 8 * sway).Size("shadow", 0, 0).Mood("happy", "laugh");
        });
    }
}
