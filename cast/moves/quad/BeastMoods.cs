using static Cast.Timing;
namespace Cast;

/// <summary>What an animal feels and says.</summary>
sealed class BeastMoods : Moves
{
    public BeastMoods() : base("quad")
    {
        Loop("happy", 1.2f, (p, t) =>
        {
            float up = Hop(t, 0.6f);
            p.Stand(t, 1.2f, 0.6f, false).Move("root", 0, -4.5f * up).Squash("body", 0.03f * (0.4f - up)).Turn("leg_fl", -16 * up)
                .Turn("leg_fr", -16 * up).Turn("leg_bl", 14 * up).Turn("leg_br", 14 * up);
            p.Neck(-3 + 5 * Sin(t, 1.2f), -3 + 5 * Sin(t, 1.2f, -0.16f)).Tail(-4, 11, t, 0.6f).Both("ear", 12 * up).Turn("wing", -30 * up)
                .Size("shadow", 1 - 0.1f * up, 1).Mood("happy", "laugh");
        });
        Once("joy", 1.4f, (p, t) =>
        {
            float low = Hump(0, 0.3f, t), rear = Stay(0.2f, 0.5f, 0.9f, 1.2f, t), kick = rear * Sin(t, 0.3f);
            p.Stand(t, 4, 0.2f, false).Move("body", 0, 2 * low).Turn("root", -15 * rear).Move("root", 0, -9 * rear)
                .Turn("leg_fl", -34 * rear - 14 * kick).Turn("leg_fr", -34 * rear + 14 * kick).Turn("leg_bl", 15 * rear).Turn("leg_br", 15 * rear);
            p.Neck(6 * rear, 1, 0.3f).Tail(-8 * rear, 8 * rear, t, 0.4f).Turn("wing", -45 * rear + 20 * kick).Both("ear", 10 * rear).Mood("happy", "laugh");
        }).Event("jump", 0.24f, "move_jump");
        Loop("talk", 2, (p, t) => p.Stand(t, 2).Neck(2 + 3 * Sin(t, 1), 0.5f).Turn("head", 4 * Sin(t, 0.5f)).Both("ear", 6 * Sin(t, 1)).Speak(t));
        Loop("speak", 2, (p, t) => p.Speak(t));
        Once("roar", 1.5f, (p, t) =>
        {
            float draw = Hump(0, 0.5f, t), roar = Rise(0.35f, 0.55f, t) * (1 - Rise(1.2f, 1.5f, t)), shake = 1.2f * roar * Sin(t, 0.1f);
            p.Stand(t, 4, 0.2f, false).Neck(-7 * draw + 7 * roar + shake, -7 * draw + 7 * roar + shake).Turn("head", 12 * draw - 26 * roar)
                .Turn("jaw", 16 * roar).Turn("body", -2.5f * draw + 2 * roar).Both("ear", -14 * roar).Tail(-9 * roar)
                .Mood(roar > 0.1f ? "closed" : "open", roar > 0.1f ? "wail" : "smile");
        }).Event("roar", 0.4f);
        Once("surprise", 1.4f, (p, t) =>
        {
            float up = Hump(0, 0.4f, t), open = Rise(0, 0.14f, t);
            p.Stand(t, 4, 0.2f, false).Move("root", 0, -5 * up).Spread(14 * up).Neck(-9 * open, -3 * open, 0.6f).Both("ear", 18 * open)
                .Tail(-9 * open).Turn("wing", -34 * open).Mood(t > 0.05f ? "wide" : "open", "oh");
        }).Event("jump", 0.05f, "move_jump");
        Loop("curious", 3, (p, t) =>
        {
            float look = Stay(0.2f, 0.8f, 2.2f, 2.8f, t);
            p.Stand(t, 3).Neck(10 * look, 3 * look, 0.5f).Turn("head", 9 * look).Both("ear", 13 * look).Tail(-4 * look, 3, t, 1)
                .Look("mouth", look > 0.5f ? "oh" : "smile");
        });
        Loop("sad", 4, (p, t) => p.Stand(t, 4, 0.4f).Neck(24, 10).Turn("head", -22).Both("ear", -16).Tail(9).Mood("sad", "sad"));
        Loop("cry", 1.6f, (p, t) => p.Stand(t, 1.6f, 0.2f, false).Neck(10 - 4 * Hop(t, 0.4f), 3).Turn("head", -12).Both("ear", -16).Tail(9).Mood("cry", "wail"));
        Loop("angry", 1.6f, (p, t) =>
        {
            float stamp = Hump(0, 0.35f, t) + Hump(0.5f, 0.85f, t);
            p.Stand(t, 1.6f, 0.2f, false).Neck(20 + 3 * stamp, 5).Turn("head", -16).Turn("leg_fr", -22 * stamp).Move("leg_fr", 0, -3 * stamp)
                .Both("ear", -18).Tail(-6, 10, t, 0.4f).Brows(-1, -12).Mood("angry", "sad");
        }).Steps(0.35f, 0.85f);
        Loop("yes", 1.2f, (p, t) => p.Stand(t, 1.2f, 0.3f, false).Neck(9 * Hop(t, 0.6f), 2 * Hop(t, 0.6f)).Both("ear", 6).Mood("happy", "laugh"));
        Loop("no", 1.2f, (p, t) => p.Stand(t, 1.2f, 0.3f, false).Turn("head", 9 * Sin(t, 0.6f)).Move("face", 1.5f * Sin(t, 0.6f, 0.1f), 0)
            .Both("ear", 10 * Sin(t, 0.6f, -0.1f)).Mood("closed", "sad"));
        Loop("sick", 3, (p, t) => p.Stand(t, 3, 0.4f, false).Neck(20 + 2 * Sin(t, 1.5f), 7).Turn("head", -16).Both("ear", -18).Tail(10)
            .Move("body", 0, 0.6f * Hop(t, 1.5f)).Mood("sad", t % 1.5f < 0.6f ? "oh" : "sad"));
        Loop("shake", 0.8f, (p, t) =>
        {
            float wring = Sin(t, 0.16f);
            p.Stand(t, 0.8f, 0, false).Turn("body", 2.2f * wring).Neck(6 * wring, 2 * wring).Both("ear", 16 * wring).Tail(0, 14, t, 0.16f)
                .Turn("wing", 16 * wring).Mood("closed", "smile");
        });
        Loop("relieved", 3, (p, t) => p.Stand(t, 3, 0.6f, false).Neck(5 * Hop(t, 3), 1).Turn("head", -4).Both("ear", -6).Tail(-3, 6, t, 1)
            .Mood("happy", t is > 0.8f and < 1.6f ? "oh" : "smile"));
    }
}
