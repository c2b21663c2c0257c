using static Cast.Life;
namespace Cast;

sealed class Basics : Moves
{
    public Basics() : base("front")
    {
        Loop("idle", 4, (p, t) => p.Live(t).Face(0.35f * Sin(t, 4, 0.1f), 0));
        Loop("happy", 1.2f, (p, t) =>
        {
            float up = Hop(t, 0.6f);
            p.Live(t, 1.2f, blink: false).Move("root", 0, -5 * up).Squash("body", 0.05f * (0.4f - up)).Both("arm", 80 + 14 * Sin(t, 0.3f)).Both("elbow", 52);
            p.Both("ear", 16 * up).Turn("tail", 22 * Sin(t, 0.3f)).Turn("head", 5 * Sin(t, 1.2f)).Look("eyes", "happy").Look("mouth", "laugh").Size("shadow", 1 - 0.12f * up, 1);
        });
        Loop("wave", 2, (p, t) => p.Live(t, 2).Face(0.4f, -0.1f).Turn("head", -4).Turn("arm_r", -62).Turn("elbow_r", -66 + 27 * Sin(t, 0.5f)).Turn("hand_r", 12 * Sin(t, 0.5f, -0.12f)).Look("mouth", "laugh"));
    }
}
