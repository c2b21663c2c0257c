using static Cast.Timing;
namespace Cast;

/// <summary>Hunger, a mouthful and a full belly.</summary>
sealed class Food : Moves
{
    public Food() : base("front")
    {
        Loop("hungry", 3, (p, t) =>
        {
            float rub = Sin(t, 1);
            p.Hips(0.4f * rub, 0.8f).Live(t, 3, 0.5f).Turn("head", 5).Face(0.2f, 0.9f).Both("ear", -8).Brows(1.4f, 10)
                .Reach("arm_r", "body", 2 + 3 * rub, -16 + 1.5f * Sin(t, 1, 0.25f)).Reach("arm_l", "body", -8, -16)
                .Mood(t is > 1.6f and < 2.6f ? "closed" : "open", t % 1.5f < 0.8f ? "oh" : "sad");
        });
        Loop("open_mouth", 1.6f, (p, t) =>
        {
            float wish = Hop(t, 0.8f);
            p.Hips(0, 1.2f * wish).Live(t, 1.6f, 0.4f, false).Move("head", 0, 0.8f - 1.4f * wish).Size("head", 1.03f + 0.03f * wish, 1.03f + 0.03f * wish).Face(0, -0.6f)
                .Both("ear", 6 * wish).Brows(1.5f).Size("mouth", 1.3f + 0.12f * wish, 1.3f + 0.2f * wish).Hands("body", 5, -25 - wish).Mood("happy", "laugh");
        }).Event("mouth", 0.1f);
        Loop("eat", 1.8f, (p, t) =>
        {
            float up = Stay(0, 0.45f, 0.7f, 1.05f, t), chew = t > 0.75f ? Hop(t, 0.26f) : 0;
            p.Hips(0, 0.5f * chew).Live(t, 1.8f, 0.3f, false).Face(0, 0.3f + 0.4f * chew).Move("head", 0, 1.1f * chew).Squash("head", 0.016f * chew).Turn("head", -3 * up)
                .Both("ear", 3 * chew).Reach("arm_r", "body", 4, -21).Reach("arm_r", "mouth", 3, 3.5f, up).Turn("arm_l", 8);
            p.Mood(t > 0.6f ? "happy" : "open", t is > 0.25f and < 0.72f ? "laugh" : t < 0.25f ? "smile" : chew > 0.5f ? "chew" : "smile");
        }).Event("mouth", 0.62f);
        Loop("chew", 1.56f, (p, t) =>
        {
            float bite = Hop(t, 0.26f);
            p.Live(t, 1.56f, 0.3f, false).Move("head", 0, 1.1f * bite).Squash("head", 0.018f * bite).Face(0.4f * Sin(t, 1.56f), 0.4f * bite).Turn("head", 3.5f * Sin(t, 1.56f))
                .Both("ear", 3 * bite).Hands("body", 4, -22).Mood(t % 1.56f < 1 ? "happy" : "open", bite > 0.45f ? "chew" : "smile");
        });
        Loop("cook", 1.2f, (p, t) =>
        {
            float stir = Sin(t, 0.6f), toss = Hop(t, 1.2f);
            p.Hips(1.6f * stir, 0.8f + 0.8f * toss).Live(t, 1.2f, 0.2f, false).Lean(3 * stir).Turn("head", -4 * stir).Face(0.5f * stir, 0.5f).Both("ear", 7 * toss).Brows(1.2f * toss)
                .Reach("arm_l", "body", -8 - toss, -22 - 6 * toss).Reach("arm_r", "body", 7 + 5 * stir, -25 + 3 * Sin(t, 0.6f, 0.25f)).Mood(toss > 0.7f ? "happy" : "open", toss > 0.5f ? "laugh" : "smile");
        });
        // looks up at what it would like, and asks for it
        Loop("want", 2.4f, (p, t) =>
        {
            float ask = Hop(t, 0.6f), look = Stay(0, 0.4f, 1.9f, 2.4f, t);
            p.Hips(1.2f * look, 0.7f * ask).Live(t, 2.4f, blink: false).Turn("head", 5 * look).Face(0.3f * look, -0.9f * look).Both("ear", 6 * look + 3 * ask).Brows(1.5f * look)
                .Hands("body", 2, -27 - ask).Mood(t > 1.9f ? "happy" : "open", ask > 0.6f ? "laugh" : "smile");
        });
        Loop("drink", 2, (p, t) =>
        {
            float gulp = Hop(t, 0.5f);
            p.Live(t, 2, 0.2f, false).Move("head", 0, -0.8f).Face(0, -0.9f + 0.15f * gulp).Turn("head", -4).Size("body", 1 + 0.01f * gulp, 1)
                .Hands("mouth", 23, 12).Mood("closed", gulp > 0.5f ? "oh" : "half");
        }).Event("mouth", 0.25f);
        Loop("yum", 2, (p, t) =>
        {
            float rub = Sin(t, 1);
            p.Hips(0.8f * rub, 0.4f * Hop(t, 1)).Live(t, 2, 0.6f, false).Turn("head", 6 * Sin(t, 2)).Both("ear", 5 * Hop(t, 1))
                .Reach("arm_r", "mouth", 11, 1).Reach("arm_l", "body", -2 + 3 * rub, -16).Mood("happy", t < 1 ? "smile" : "laugh");
        });
        Loop("full", 3, (p, t) =>
        {
            float pat = Hop(t, 0.5f);
            p.Hips(0, 0.9f).Live(t, 3, 0.4f, false).Size("body", 1.06f + 0.012f * Sin(t, 3), 1).Face(0, -0.6f).Turn("head", 3 * Sin(t, 3))
                .Hands("body", 5.5f, -15 - 1.6f * pat).Mood("happy", t is > 1.8f and < 2.4f ? "oh" : "smile");
        });
    }
}
