/*
 * Registers one set of clips for the hen, the cow and the sheep alike, which is why wings, ears
 * and four legs turn up side by side. Each clip starts from Stand, then adds its curves. Loops
 * give Stand their own length; the clips that play once give it 4.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>What happens to the animals of the farm: they are brushed and held, sit on nests and are pestered by flies.</summary>
sealed class FarmMoves : Moves
{
    public FarmMoves() : base("cast/farm/chicken", "cast/farm/cow", "cast/farm/sheep")
    {
        Once("swallow", 1.6f, (p, t) =>
        {
            float back = Stay(0.1f, 0.4f, 0.8f, 1.1f, t);
            p.Stand(t, 4, 0.3f, false).Neck(-9 * back, -3 * back).Turn("head", -10 * back).Both("ear", -10 * back).Mood(back > 0.4f ? "closed" : "happy", back > 0.4f ? "chew" : "smile");
        });
        Loop("enjoy", 2, (p, t) => p.Stand(t, 2, 0.5f, false).Turn("body", 1.2f * Sin(t, 1)).Neck(-5 + 3 * Sin(t, 2), -1).Both("ear", -10 + 4 * Sin(t, 1)).Tail(-4, 5, t).Mood("happy", "smile"));
        Loop("held", 1, (p, t) =>
        {
            float kick = Sin(t, 0.5f);
            // Legs kick in diagonal pairs around a spread stance: at kick 1 the front ones are at
            // 28 and 4, the hind ones at -26 and -2.
            p.Stand(t, 1, 0.3f, false).Turn("root", 3 * Sin(t, 1)).Turn("leg_fl", 16 + 12 * kick).Turn("leg_fr", 16 - 12 * kick).Turn("leg_bl", -14 - 12 * kick).Turn("leg_br", -14 + 12 * kick);
            p.Turn("wing", 26 + 30 * Sin(t, 0.25f)).Both("ear", 12).Tail(4, 6, t).Size("shadow", 0.8f, 0.8f).Mood("wide", "laugh");
        });
        Loop("brood", 4, (p, t) => p.Stand(t, 4, 0.7f).Crouch(0.9f).Turn("wing", -4).Look("mouth", "smile"));
        Once("lay", 2, (p, t) =>
        {
            // Pressing ends at 1.1, exactly when the "egg" event fires, while the rise has already
            // begun at 1.
            float press = Hump(0, 1.1f, t), up = Hump(1, 1.7f, t);
            p.Stand(t, 4, 0.2f, false).Crouch(1 - 0.3f * up).Squash("body", 0.07f * press - 0.05f * up).Turn("body", 0.8f * press * Sin(t, 0.12f)).Turn("wing", 30 * up).Tail(-9 * up).Mood(t < 1 ? "closed" : "happy", t < 1 ? "chew" : "laugh");
        }).Event("egg", 1.1f);
        Loop("pestered", 1.6f, (p, t) =>
        {
            // The fast swing is scaled by a slow arch as long as the loop, so the tossing swells
            // and dies down once per round.
            float toss = Sin(t, 0.4f) * Hop(t, 1.6f);
            p.Stand(t, 1.6f, 0.4f, false).Neck(4 * toss, 1).Turn("head", 8 * toss).Both("ear", 20 * Sin(t, 0.2f)).Tail(-8, 16, t, 0.8f).Mood(t % 0.8f < 0.3f ? "closed" : "sad", "sad");
        });
        Once("zapped", 1.4f, (p, t) =>
        {
            // The shock holds in full until 0.5 and is gone by 0.8; the buzz, scaled by it, fades
            // too.
            float shock = 1 - Rise(0.5f, 0.8f, t), buzz = shock * Sin(t, 0.07f);
            p.Stand(t, 4, 0.2f, false).Turn("body", 2 * buzz).Move("root", 0, -4 * Hump(0, 0.5f, t)).Spread(8 * shock).Neck(-6 * shock, -2 * shock).Both("ear", 22 * shock).Tail(-14 * shock).Mood(shock > 0.5f ? "wide" : "happy", shock > 0.5f ? "oh" : "laugh");
        });
    }
}
