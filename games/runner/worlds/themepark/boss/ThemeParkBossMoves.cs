using static Cast.Timing;
namespace Lumipa.Runner;

/// <summary>What only the witch does: three ways to point with a finger, and one to vanish.</summary>
sealed class ThemeParkBossMoves : Moves
{
    public ThemeParkBossMoves() : base("runner/worlds/themepark/boss/boss")
    {
        Cast("cast_01", 150, 40);
        Cast("cast_02", 88, 20);
        Cast("cast_03", 30, 70);
        Once("magic", 1, (p, t) =>
        {
            float up = Rise(0, 0.4f, t), turn = Rise(0.4f, 0.8f, t);
            p.Hover(t, 1).Both("arm", 130 * up).Both("elbow", 30 * Sin(t, 0.25f)).Size("root", 1 - 0.7f * turn, 1 + 0.2f * turn).Turn("head", 8 * Sin(t, 0.25f)).Look("eyes", "happy").Look("mouth", "laugh");
        }).Event("cast", 0.8f);
    }

    void Cast(string name, float aim, float other) => Once(name, 0.8f, (p, t) =>
    {
        float back = Rise(0, 0.28f, t) * (1 - Rise(0.34f, 0.42f, t)), thrown = Rise(0.34f, 0.42f, t) * (1 - Rise(0.6f, 0.8f, t));
        p.Hover(t, 0.8f).Turn("body", 8 * back - 10 * thrown).Turn("arm_l", -20 * back + aim * thrown).Turn("elbow_l", 60 * back).Turn("arm_r", -other * (back + thrown)).Turn("head", -6 * back + 8 * thrown).Look("eyes", thrown > 0.2f ? "happy" : "open").Look("mouth", "laugh");
    }).Event("cast", 0.38f);
}
