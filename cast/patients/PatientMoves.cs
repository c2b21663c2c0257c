using static Cast.Timing;
namespace Cast;

/// <summary>What only patients do: keep their paws off the belly, and lie down, chin on the paws.</summary>
sealed class PatientMoves : Moves
{
    const float Flat = 0.56f, Wide = 1.16f;

    public PatientMoves() : base(Named("persian", "shorthair", "labrador", "poodle", "parrot", "rabbit", "lizard", "persian_belly", "shorthair_belly"))
    {
        Loop("belly", 4, (p, t) => p.Live(t).Arms(64 + 3 * Sin(t, 4), 34 + 4 * Sin(t, 4, 0.2f)).Turn("leg_l", -5 + 2 * Sin(t, 2)).Turn("leg_r", 5 + 2 * Sin(t, 2, 0.5f)));
        Loop("lie", 4, (p, t) => Lie(p, t).Face(0.5f * Sin(t, 4), 0.3f).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        // its nose in a bowl before it; now and then it looks up with full cheeks
        Loop("dine", 4, (p, t) =>
        {
            float up = Stay(2.6f, 2.8f, 3.6f, 3.8f, t), bite = (1 - up) * Hop(t, 0.4f), chew = Hop(t, 0.2f);
            Lie(p, t).Move("head", 0, 3.4f * bite - 2 * up).Turn("head", 4 * Sin(t, 0.8f) * (1 - up)).Face(0, 1.1f - 1.1f * up).Both("ear", 5 * bite).Wag(t, 0.4f, 12).Mood("happy", up > 0.5f ? chew > 0.5f ? "chew" : "smile" : "laugh");
        });
        // tongue out, head aside: not that!
        Once("yuck", 1.6f, (p, t) =>
        {
            float back = Stay(0, 0.2f, 1.2f, 1.6f, t), shake = back * Sin(t, 0.3f);
            p.Live(t, 4, 0, false).Lean(-5 * back).Turn("head", -6 * back + 5 * shake).Face(-1.2f * back + 0.8f * shake, -0.4f * back).Both("ear", -8 * back + 10 * shake).Brows(-1 * back, 12 * back).Arms(58 * back, 46 * back)
                .Mood(t < 1.3f ? "ouch" : "open", t < 1.3f ? "wail" : "smile");
        });
        Loop("lie_asleep", 4, (p, t) => Lie(p, t).Mood("closed", t < 2 ? "oh" : "smile"));
    }

    internal static string[] Named(params string[] animals) => [.. animals.Select(a => "cast/patients/" + a)];

    /// <summary>The body sinks; head and paws keep their size, and the hind legs stand to its sides. A bow would lie on the nose.</summary>
    static Pose Lie(Pose p, float t)
    {
        float air = Sin(t, 4), flat = Flat + 0.012f * air;
        p.Size("body", Wide, flat).Size("head", 1 / Wide, 1 / flat).Move("head", 0, 27).Turn("head", 3 + air).Face(0, 0.5f).Both("ear", -6).Turn("tail", 20).Look("collar", "none");
        Paws(p, "_l", 1, flat);
        return Paws(p, "_r", -1, flat);
    }

    static Pose Paws(Pose p, string side, int inwards, float flat) =>
        p.Size("leg" + side, 1 / Wide, 1 / flat).Move("leg" + side, -8 * inwards, 0).Look("pose" + side, "stand").Move("arm" + side, 4.5f * inwards, 19).Size("arm" + side, 1 / Wide, 1.5f * flat);
}
