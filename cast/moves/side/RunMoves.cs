using static Cast.Timing;
namespace Cast;

/// <summary>What a hero does while the ground runs below: the figure stays where it is, whoever plays it moves it up and down.</summary>
sealed class RunMoves : Moves
{
    public RunMoves() : base("side")
    {
        // The fist first: up!
        Loop("up", 0.8f, (p, t) => p.Turn("body", -4).Turn("head", -8 + 2 * Sin(t, 0.4f)).ArmR(-104, -4).Punch(0.45f).ArmL(52, -34).LegR(-74, 96).LegL(22 + 5 * Sin(t, 0.4f), 34)
            .Turn("foot_l", 24).Wind(t, 0.9f, 0.8f).Size("shadow", 0, 0).Look("mouth", "laugh"));
        // Knees drawn up, arms back like wings, eyes on the landing.
        Loop("down", 0.8f, (p, t) =>
        {
            float flap = Sin(t, 0.2f);
            p.Turn("body", 6).Turn("head", 8).ArmR(66 + 12 * flap, -8).ArmL(78 - 12 * flap, -8).LegR(-52, 78).LegL(-26, 70).Wind(t, 1.2f, 0.8f).Size("shadow", 0, 0).Look("mouth", "smile");
        });
        // On tiptoe, and hardly able to wait.
        Loop("ready", 0.8f, (p, t) =>
        {
            float up = Hop(t, 0.4f);
            p.Move("root", 0, -2.2f * up).Turn("body", 12).Turn("head", -8).ArmR(-56 + 8 * up, -84).ArmL(40 - 8 * up, -80).LegR(-24, 30 + 8 * up).LegL(18, 22 + 8 * up).Turn("foot_l", 14)
                .Wind(t, 0.3f, 0.8f).Look("mouth", "smile");
        });
        Loop("ride", 0.6f, (p, t) =>
        {
            float shake = Sin(t, 0.15f);
            p.Move("root", -7, -15 + 0.5f * shake).Turn("body", 16).Turn("head", -14 + shake).ArmR(-66, -18).Punch(0.2f).ArmL(-62, -16).LegR(-66, 62).LegL(-50, 58).Turn("foot_r", 6)
                .Wind(t, 1.25f, 0.6f).Size("shadow", 1.5f, 1).Look("mouth", "laugh");
        });
        // The legs run on, though there is nothing below them any more.
        Loop("hang", 0.3f, (p, t) =>
        {
            float turn = t / 0.3f * MathF.Tau;
            p.LegR(-60 * MathF.Sin(turn) - 8, 50 + 30 * MathF.Cos(turn)).LegL(60 * MathF.Sin(turn) - 8, 50 - 30 * MathF.Cos(turn)).ArmR(-92 + 12 * Sin(t, 0.15f), -6).Punch(0.35f).ArmL(88 + 12 * Sin(t, 0.15f), -6)
                .Turn("head", 10).Wind(t, 0, 0.3f).Size("shadow", 0, 0).Mood("wide", "oh");
        });
        // Sits down dizzy, and waves all the same.
        Loop("ko", 2, (p, t) => p.Move("root", 0, 12).Turn("body", -8 + 2 * Sin(t, 2)).Turn("head", 8 * Sin(t, 1)).ArmR(-98, -30 + 26 * Sin(t, 0.5f)).Punch(0.4f).ArmL(14, -20).LegR(-78, 14)
            .LegL(-64, 10).Wind(t, 0, 2).Size("shadow", 0, 0).Mood("ouch", "smile"));
    }
}
