using static Cast.Timing;
namespace Cast;

/// <summary>Heavy animals on four columns, who turn their faces to the child.</summary>
sealed class FourLegsMoves : Moves
{
    public FourLegsMoves() : base(DinosaurBodies.FourLegs)
    {
        Loop("idle", 8, (p, t) =>
        {
            float away = Stay(2.4f, 3, 4.2f, 4.8f, t), back = Stay(5.6f, 6.2f, 7, 7.6f, t), swish = Hump(5.4f, 6.8f, t);
            p.Stand(t, 8).Neck(-5 * away + 3 * back, -2 * away + back).Turn("head", 6 * away - 7 * back).Face(0.9f * away - 1.2f * back, -0.4f * away + 0.3f * back).Tail(-3 * swish, 10 * swish, t, 0.7f);
        });
        Loop("walk", 0.96f, (p, t) =>
        {
            float step = Sin(t, 0.48f);
            p.Stand(t, 0.96f, 0.3f, false).Trot(t, 0.96f, 21, 3.2f).Move("body", 0, -1.3f * Hop(t, 0.48f)).Turn("body", 1.4f * step).Turn("head", -5 * Sin(t, 0.48f, -0.12f)).Face(0.9f, 0.1f * step).Neck(2 + 3 * Sin(t, 0.48f, -0.1f), 1.4f * Sin(t, 0.48f, -0.2f))
                .Tail(-2, 7, t, 0.96f).Look("mouth", "smile");
        }).Steps(0.24f, 0.72f).Covers(0.38f);
        // Nothing under its feet: all four paddle.
        Loop("paddle", 1.2f, (p, t) =>
        {
            p.Stand(t, 1.2f, 0, false).Turn("body", 3 * Sin(t, 1.2f)).Neck(-4 + 4 * Sin(t, 0.6f), -2).Turn("head", 8 * Sin(t, 1.2f, 0.2f)).Face(0.5f * Sin(t, 1.2f), 0.9f).Tail(5, 9, t, 0.6f).Size("shadow", 0.01f, 0.01f);
            Paddle(p, t, 0.4f, 28);
            p.Mood(t < 0.7f ? "wide" : "open", "laugh");
        });
        // Too heavy to struggle: it hangs like a sack and wonders.
        Loop("hang", 2.4f, (p, t) =>
        {
            float sway = Sin(t, 2.4f);
            p.Stand(t, 2.4f, 0, false).Turn("body", 2 * sway).Neck(46 + 4 * sway, 19 + 3 * Sin(t, 2.4f, -0.15f)).Turn("head", -74).Face(0.3f, 0.8f).Tail(16, 3, t, 1.2f).Size("shadow", 0.01f, 0.01f);
            Paddle(p, t, 2.4f, 5);
            p.Mood(t is > 1 and < 1.2f ? "closed" : "open", "oh");
        });
        Once("land", 1, (p, t) =>
        {
            float down = Hump(0, 0.34f, t), up = Hump(0.32f, 0.6f, t), shake = Stay(0.4f, 0.5f, 0.8f, 1, t) * Sin(t, 0.14f);
            p.Stand(t, 4, 0, false).Crouch(0.62f * down).Size("body", 1 + 0.09f * down - 0.04f * up, 1 - 0.08f * down + 0.05f * up).Neck(14 * down - 4 * up, 6 * down - 3 * up).Turn("head", 10 * shake).Face(-0.6f * shake, 0.8f * down).Tail(-12 * down, 0)
                .Mood(t < 0.8f ? "closed" : "open", t is > 0.1f and < 0.5f ? "oh" : "smile");
        });
    }

    static void Paddle(Pose p, float t, float period, float wide)
    {
        p.Turn("leg_fl", -8 + wide * Sin(t, period)).Turn("leg_fr", -8 + wide * Sin(t, period, 0.5f)).Turn("leg_bl", 8 + wide * Sin(t, period, 0.25f)).Turn("leg_br", 8 + wide * Sin(t, period, 0.75f));
    }
}
