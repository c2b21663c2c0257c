using static Cast.Timing;
namespace Cast;

/// <summary>What a friend seen from the side feels and says.</summary>
sealed class HeroMoods : Moves
{
    public HeroMoods() : base("side")
    {
        Loop("happy", 1, (p, t) =>
        {
            float up = Hop(t, 0.5f);
            p.Move("root", 0, -5 * up).Knees(12 * (1 - up)).Turn("head", 4 * Sin(t, 1)).ArmR(-70 + 14 * Sin(t, 0.5f), -50)
                .ArmL(-50 - 14 * Sin(t, 0.5f), -50).Wind(t, 0.2f, 1).Size("shadow", 1 - 0.1f * up, 1).Mood("happy", "laugh");
        });
        Loop("talk", 2, (p, t) => p.Size("body", 1, 1 + 0.01f * Sin(t, 1)).Turn("head", 3 * Sin(t, 1))
            .ArmR(-26 + 10 * Sin(t, 1), -58 + 16 * Sin(t, 0.5f)).ArmL(4, -30).Wind(t, 0.15f, 2).Speak(t));
        Loop("speak", 2, (p, t) => p.Speak(t));
        Loop("wave", 2, (p, t) => p.Turn("head", -4 + 2 * Sin(t, 1)).ArmR(-98, -36 + 24 * Sin(t, 0.5f)).Punch(0.35f).ArmL(6, -30).Wind(t, 0.15f, 2)
            .Look("mouth", "laugh"));
        Once("surprise", 1.4f, (p, t) =>
        {
            float up = Hump(0, 0.4f, t), back = Rise(0, 0.15f, t);
            p.Move("root", -2 * back, -7 * up).Turn("body", -9 * back).Turn("head", -4 * back).ArmR(-46 * back, -70 * back)
                .ArmL(-36 * back, -70 * back).Wind(t, 0.4f).Mood(t > 0.05f ? "wide" : "open", "oh");
        });
        Loop("sad", 4, (p, t) => p.Turn("body", 7).Turn("head", 11 + 1.5f * Sin(t, 4)).ArmR(-7 + 2 * Sin(t, 4), -8).ArmL(-6, -6).Wind(t, 0, 4).Mood("sad", "sad"));
        Loop("sleep", 4, (p, t) => p.Size("body", 1 + 0.014f * Sin(t, 4), 1 + 0.016f * Sin(t, 4)).Turn("head", 16 + 1.5f * Sin(t, 4)).ArmR(-20, -70)
            .ArmL(-14, -70).Wind(t, 0, 4).Mood("closed", "smile"));
    }
}
