using static Cast.Timing;
namespace Cast;

/// <summary>Patients in foam, water and wind: they enjoy it with the whole body.</summary>
sealed class PatientBath : Moves
{
    const float Wring = 0.17f;

    public PatientBath() : base(PatientMoves.Named("persian", "shorthair", "labrador", "poodle", "parrot", "rabbit", "lizard"))
    {
        // leans against a hand in one direction, a whole round in one second: lies over any other movement
        Loop("nuzzle", 1, (p, t) =>
        {
            float x = -Sin(t, 1, 0.25f), y = Sin(t, 1, 0.5f);
            p.Turn("body", 4.6f * x).Move("head", 2.8f * x, 1.6f * y).Turn("head", 10 * x).Face(x, 0.9f * y);
        });
        // stroked to sleep: the breath grows deep, and the lids grow heavy
        Loop("stroked", 3, (p, t) => p.Live(t, 3, 0.4f, false).Size("body", 1 + 0.012f * Sin(t, 3), 1 + 0.03f * Sin(t, 3)).Both("ear", -9 + 3 * Sin(t, 1.5f)).Both("arm", 8 + 3 * Sin(t, 3)).Wag(t, 3, 8)
            .Mood(t < 2.2f ? "happy" : "closed", "smile"));
        Loop("showered", 1.2f, (p, t) =>
        {
            float sway = Sin(t, 1.2f), up = Hop(t, 0.6f);
            p.Hips(1.4f * sway, 0.9f * (1 - up)).Live(t, 1.2f, 0, false).Lean(3 * sway).Turn("head", 5 * sway).Face(0.5f * sway, -1.2f).Both("ear", -8 + 4 * up).Wag(t, 0.3f, 8)
                .Arms(66 + 10 * Sin(t, 0.3f), 40).Mood("happy", "laugh");
        });
        // all its fur hangs down, and it looks at who has done that
        Loop("drenched", 3, (p, t) => p.Live(t, 3, 0.3f).Size("body", 0.93f, 0.98f).Move("head", 0, 1.4f).Turn("head", 2 * Sin(t, 3)).Face(0.2f * Sin(t, 3), 0.3f).Both("ear", -14).Brows(1.2f, 7)
            .Arms(24 + 2 * Sin(t, 1.5f), -8).Turn("tail", 14).Look("mouth", t < 1.6f ? "half" : "oh"));
        // begins at the nose and runs down to the tail, as every wet animal does it
        Once("shake_off", 2.7f, (p, t) =>
        {
            float low = Hump(0, 0.5f, t), head = Whip(t, 0.36f, 1.75f, 0), body = Whip(t, 0.48f, 1.95f, -0.14f), tail = Whip(t, 0.6f, 2.15f, -0.3f), fresh = Hump(2.1f, 2.55f, t);
            p.Hips(0, 6 * low).Live(t, 4, 0, false).Off(5 * fresh).Turn("body", 8 * body).Move("body", 1.3f * body, 0).Squash("body", 0.05f * MathF.Abs(body)).Move("head", 0, 2.4f * low).Turn("head", 15 * head)
                .Face(2.1f * head, 0.7f * low).Turn("ear_l", 30 * head).Turn("ear_r", 30 * head).Turn("tail", 30 * tail).Turn("leg_l", 5 * body).Turn("leg_r", 5 * body)
                .Arms(20 + 26 * MathF.Abs(body) + 50 * fresh, 20).Mood(t is > 0.2f and < 2 ? "closed" : "happy", t < 0.36f ? "smile" : "laugh");
        }).Event("spray", 0.46f).Event("spray", 0.64f).Event("spray", 0.84f).Event("spray", 1.04f).Event("spray", 1.24f).Event("spray", 1.46f);
        Once("fluff_up", 1.6f, (p, t) =>
        {
            float round = Swing(0.1f, 0.4f, t) * (1 - Rise(1.1f, 1.6f, t));
            p.Live(t, 4, 0, false).Size("body", 1 + 0.26f * round, 1 + 0.07f * round).Size("head", 1 - 0.06f * round, 1 + 0.06f * round).Both("ear", 12 * round).Arms(46 * round, 30 * round).Brows(2 * round)
                .Mood(t < 0.7f ? "wide" : "happy", t < 0.7f ? "oh" : "laugh");
        });
    }

    /// <summary>To and fro, at its strongest in the middle.</summary>
    static float Whip(float t, float from, float to, float phase) => MathF.Sqrt(Hump(from, to, t)) * Sin(t, Wring, phase);

    /// <summary>Warm wind from one side, with a minus from the left: the face turns into it, and all that is loose streams away.</summary>
    internal static Pose Wind(Pose p, float t, float from, float ears)
    {
        float gust = 0.5f + 0.5f * Sin(t, 1.2f), flap = Sin(t, 0.15f);
        return p.Hips(-0.8f * from, 0.5f).Live(t, 1.2f, 0, false).Turn("body", 2.4f * from + 0.3f * flap).Squash("body", 0.01f * flap).Turn("head", 5 * from + 1.2f * flap).Face(0.9f * from, -0.5f - 0.3f * gust)
            .Turn("ear_l", from * Ear(ears, from > 0, gust, flap)).Turn("ear_r", from * Ear(ears, from < 0, gust, flap)).Turn("crest", -from * (22 + 8 * gust + 6 * flap))
            .Turn("tail", -from * (8 + 4 * gust) + 3 * flap).Size("mouth", 1.12f + 0.12f * flap, 1.06f).Arms(34 + 8 * gust, 26).Mood("happy", gust > 0.35f ? "laugh" : "smile");
    }

    /// <summary>The far one flies, the near one is pressed against the head.</summary>
    static float Ear(float ears, bool isFar, float gust, float flap) => isFar ? ears + 10 * gust + 6 * flap : 0.3f * ears + 3 * flap;
}

/// <summary>Scratched at the right place, a dog's hind leg scratches along. Its ears hang.</summary>
sealed class DogBath : Moves
{
    public DogBath() : base(PatientMoves.Named("labrador", "poodle"))
    {
        Loop("scrubbed", 0.96f, (p, t) =>
        {
            float kick = Hop(t, 0.16f);
            p.Live(t, 0.96f, 0, false).Move("root", 0, -0.7f * kick).Turn("leg_r", -14 - 24 * kick).Move("leg_r", 2, -2 - 5.5f * kick).Turn("arm_l", 44 + 4 * kick).Turn("elbow_l", 52).Turn("arm_r", -26 - 5 * kick).Turn("elbow_r", -20)
                .Both("ear", 6 + 7 * kick).Wag(t, 0.24f, 18).Mood("happy", "laugh");
        });
        Loop("wind_from_right", 1.2f, (p, t) => PatientBath.Wind(p, t, 1, 52));
        Loop("wind_from_left", 1.2f, (p, t) => PatientBath.Wind(p, t, -1, 52));
    }
}

/// <summary>A cat purrs and treads with its paws.</summary>
sealed class CatBath : Moves
{
    public CatBath() : base(PatientMoves.Named("persian", "shorthair"))
    {
        Loop("scrubbed", 1.6f, (p, t) =>
        {
            float tread = Sin(t, 0.8f);
            p.Live(t, 1.6f, 0, false).Move("root", 0.16f * Sin(t, 0.08f), 0).Move("arm_l", 0, -6.5f * MathF.Max(0, tread)).Move("arm_r", 0, -6.5f * MathF.Max(0, -tread)).Both("arm", 14)
                .Turn("leg_l", 9 * tread).Turn("leg_r", 9 * tread).Both("ear", -8 + 4 * MathF.Abs(tread)).Wag(t, 1.6f, 16).Mood("happy", t < 0.8f ? "smile" : "laugh");
        });
        Loop("wind_from_right", 1.2f, (p, t) => PatientBath.Wind(p, t, 1, -26));
        Loop("wind_from_left", 1.2f, (p, t) => PatientBath.Wind(p, t, -1, -26));
    }
}

/// <summary>A rabbit drums with both feet.</summary>
sealed class RabbitBath : Moves
{
    public RabbitBath() : base(PatientMoves.Named("rabbit"))
    {
        Loop("scrubbed", 0.8f, (p, t) =>
        {
            float drum = Sin(t, 0.2f);
            p.Live(t, 0.8f, 0, false).Move("leg_l", 0, -6 * MathF.Max(0, drum)).Move("leg_r", 0, -6 * MathF.Max(0, -drum)).Turn("ear_l", 13 * Sin(t, 0.4f)).Turn("ear_r", 13 * Sin(t, 0.4f, 0.3f))
                .Arms(54 + 12 * drum, 60).Mood("happy", "laugh");
        });
        Loop("wind_from_right", 1.2f, (p, t) => PatientBath.Wind(p, t, 1, -44));
        Loop("wind_from_left", 1.2f, (p, t) => PatientBath.Wind(p, t, -1, -44));
    }
}

/// <summary>A bird bathes with its wings.</summary>
sealed class ParrotBath : Moves
{
    public ParrotBath() : base(PatientMoves.Named("parrot"))
    {
        Loop("scrubbed", 0.96f, (p, t) =>
        {
            float beat = Sin(t, 0.16f);
            p.Live(t, 0.96f, 0, false).Arms(50 + 34 * beat, 10 + 10 * beat).Move("root", 0, -1.2f * Hop(t, 0.16f)).Turn("crest", 7 * Sin(t, 0.32f)).Turn("tail", 10 * Sin(t, 0.24f)).Mood("happy", "laugh");
        });
        Loop("wind_from_right", 1.2f, (p, t) => PatientBath.Wind(p, t, 1, 0));
        Loop("wind_from_left", 1.2f, (p, t) => PatientBath.Wind(p, t, -1, 0));
    }
}

/// <summary>A lizard opens its frill, and its tail curls up.</summary>
sealed class LizardBath : Moves
{
    public LizardBath() : base(PatientMoves.Named("lizard"))
    {
        Loop("scrubbed", 1.2f, (p, t) =>
        {
            float open = Hop(t, 0.6f);
            p.Live(t, 1.2f, 0, false).Size("ear_l", 1 + 0.3f * open, 1 + 0.3f * open).Size("ear_r", 1 + 0.3f * open, 1 + 0.3f * open).Wag(t, 0.6f, 18).Arms(60 + 18 * Sin(t, 0.3f), 50)
                .Both("leg", 10 * Sin(t, 0.3f)).Mood("happy", "laugh");
        });
        Loop("wind_from_right", 1.2f, (p, t) => PatientBath.Wind(p, t, 1, -16));
        Loop("wind_from_left", 1.2f, (p, t) => PatientBath.Wind(p, t, -1, -16));
    }
}
