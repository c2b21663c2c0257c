using static Cast.Timing;
namespace Cast;

/// <summary>What a dinosaur does from its first bite to its crown.</summary>
sealed class GrowingMoves : Moves
{
    public GrowingMoves() : base(DinosaurBodies.All)
    {
        // Laid over whatever else it does: the mouth is wide open and follows the food, once round from the left over the top.
        Loop("open", 1, (p, t) =>
        {
            float x = -Sin(t, 1, 0.25f), y = -Sin(t, 1);
            p.Move("head", 1.6f * x, 1.2f * y).Turn("head", (p.Has("leg_fl") ? 5 : 9) * x).Neck(5 * x, 2 * x).Face(1.3f * x, 1.1f * y).Size("mouth", 1.25f, 1.25f).Both("arm", 44).Mood(y < -0.4f ? "happy" : "open", "wail");
        });
        // The tummy rumbles, a paw rubs it, and a look asks for help.
        Once("hungry", 2.4f, (p, t) =>
        {
            float ask = Stay(0, 0.4f, 1.9f, 2.4f, t), rumble = Hump(0.2f, 1.1f, t) * Sin(t, 0.12f), rub = Sin(t, 0.8f);
            p.Hips(0, ask).Live(t, 4, 0, false).Size("body", 1 + 0.035f * rumble, 1 - 0.03f * rumble).Turn("head", 6 * ask).Neck(7 * ask, 3 * ask).Face(-0.4f * ask, 0.9f * ask)
                .Reach("arm_r", "body", 4 + 3 * rub, -14, ask).Tail(-6 * ask, 2, t, 0.8f).Mood(t is > 1.2f and < 1.4f ? "closed" : ask > 0.3f ? "sad" : "open", ask > 0.3f ? t % 1.2f < 0.7f ? "sad" : "oh" : "smile");
        });
        // One bite: both cheeks are full; it swallows, and is glad of it.
        Once("gulp", 1.3f, (p, t) =>
        {
            float chew = t < 0.8f ? Hop(t, 0.2f) : 0, swallow = Hump(0.8f, 1.1f, t), glad = Rise(1, 1.15f, t);
            p.Live(t, 4, 0, false).Size("head", 1 + 0.07f * (1 - Rise(0.75f, 0.9f, t)) + 0.02f * chew, 1 - 0.03f * chew).Move("head", 0, 1.4f * chew - 1.5f * swallow).Neck(-4 * swallow, 4 * swallow).Size("body", 1 + 0.09f * swallow, 1 + 0.02f * swallow)
                .Face(0.3f * Sin(t, 0.8f), 0.4f * chew - 0.6f * swallow).Both("arm", 20 * glad + 10 * chew).Tail(-6 * glad, 8, t, 0.4f).Mood(t < 0.9f ? "happy" : "closed", t > 1 ? "laugh" : chew > 0.5f ? "chew" : "smile");
        }).Event("swallow", 0.85f);
        // Swells up like a balloon, sinks back, wonders, and swells again.
        Once("change", 2.7f, (p, t) =>
        {
            float one = Stay(0.1f, 0.6f, 0.8f, 1.05f, t), two = Rise(1.5f, 2.7f, t), air = 0.5f * one + two, buzz = air * Sin(t, 0.07f), wonder = Stay(1, 1.15f, 1.4f, 1.55f, t);
            p.Live(t, 4, 0, false).Size("body", 1 + 0.42f * air + 0.02f * buzz, 1 + 0.24f * air).Move("root", 0, -5 * two).Turn("root", 1.5f * buzz).Size("head", 1 + 0.1f * air, 1 + 0.1f * air).Move("head", 0, 2 * air - wonder).Face(0.9f * wonder, 0.8f * wonder - 0.5f * air)
                .Both("arm", 70 * air + 4 * buzz).Both("leg", 8 * air).Tail(-14 * air, 6 * air, t, 0.14f).Size("shadow", 1 + 0.3f * air, 1).Mood(wonder > 0.3f ? "wide" : air > 0.2f ? "closed" : "open", wonder > 0.3f ? "oh" : air > 0.2f ? "half" : "smile");
        });
        // Look at me: from the left, from the right, from all sides.
        Loop("upgrade", 3.2f, (p, t) =>
        {
            float left = Stay(0, 0.3f, 0.8f, 1.05f, t), right = Stay(1, 1.3f, 1.8f, 2.05f, t), spin = Rise(2.15f, 2.85f, t), air = Hump(2.1f, 2.9f, t);
            p.Live(t, 3.2f, 0, false).Twirl(spin).Move("root", 0, -9 * air).Size("shadow", 1 - 0.2f * air, 1 - 0.2f * air).Turn("body", 4 * (right - left)).Turn("head", 7 * (right - left)).Neck(-4 * (left + right), -2 * (left + right)).Face(1.2f * (right - left), -0.6f * (left + right))
                .Both("arm", 50 * (left + right) + 60 * air).Both("elbow", 60 * (left + right)).Tail(-8 * (left + right + air), 6, t, 0.8f).Mood(left + right > 0.4f ? "happy" : "open", "laugh");
        }).Event("voice", 0.2f);
    }
}
