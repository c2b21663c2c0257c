using static Cast.Timing;
namespace Lumipa.Bakery;

/// <summary>What only the princess does: she snaps her fingers, and the magic is done.</summary>
sealed class PrincessMoves : Moves
{
    public PrincessMoves() : base("bakery/recipes/princess/doll")
    {
        Once("pop", 1.3f, (p, t) =>
        {
            float down = Hump(0, 0.4f, t), up = Stay(0.25f, 0.55f, 1, 1.3f, t), snap = Hump(0.6f, 0.85f, t);
            p.Squash("body", 0.03f * down - 0.03f * snap).Turn("head", 7 * up).Move("face", 1.2f * up, -1.2f * up).Turn("arm_l", 8 * up).Turn("arm_r", -88 * up + 10 * down).Turn("elbow_r", -34 * up - 16 * snap)
                .Turn("hand_r", 24 * snap).Look("eyes", t > 0.6f ? "happy" : "open").Look("mouth", t > 0.6f ? "laugh" : "smile");
        }).Event("snap", 0.68f, "move_clap");
    }
}
