using static Cast.Timing;
namespace Cast;

/// <summary>A sheep without its wool: cold, and then very proud.</summary>
sealed class SheepMoves : Moves
{
    public SheepMoves() : base("cast/farm/sheep")
    {
        Loop("shiver", 1.2f, (p, t) =>
        {
            float shake = Sin(t, 0.1f);
            p.Stand(t, 1.2f, 0.2f, false).Move("body", 0.8f * shake, 0.8f).Neck(8 + shake, 0).Turn("head", 1.5f * shake).Both("ear", -16 + 4 * shake).Tail(8, 8, t, 0.1f)
                .Turn("leg_fl", 7).Turn("leg_fr", 3 + shake).Turn("leg_bl", -3 - shake).Turn("leg_br", -7).Mood(t < 0.9f ? "wide" : "closed", "chew");
        });
        Loop("proud", 3.2f, (p, t) =>
        {
            float pose = Stay(0.2f, 0.7f, 2.4f, 2.9f, t), kick = pose * Sin(t, 0.8f);
            p.Stand(t, 3.2f, 0.3f, false).Turn("body", -4 * pose).Neck(-12 * pose, 0).Turn("head", -6 * pose).Turn("leg_fr", -34 * pose - 5 * kick).Move("leg_fr", 0, -2 * pose)
                .Both("ear", 8 * pose).Tail(-10 * pose, 12 * pose, t, 0.4f).Mood(pose > 0.3f ? "happy" : "open", "smile");
        });
    }
}
