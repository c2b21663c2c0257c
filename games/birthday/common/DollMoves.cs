using static Cast.Timing;
namespace Lumipa.Birthday;

/// <summary>How full the doll is: from 0, flat cloth, to 6, as round as a ball. Each ball of cotton fills another part, the head first, the tummy last. After that its seam closes, until 7. It sleeps as long as it is made.</summary>
sealed class DollMoves : Moves
{
    const float Flat = 0.7f;
    static readonly string[] parts = ["head", "arm_l", "arm_r", "leg_l", "leg_r", "trunk"];

    public DollMoves() : base("birthday/common/doll")
    {
        Loop("fill", 8, (p, t) =>
        {
            for (int i = 0; i < parts.Length; i++)
            {
                float full = Math.Clamp(t - i, 0, 1), width = Flat + (1 - Flat) * OutBack(full);
                p.Size(parts[i], width, i is 0 or 5 ? 0.94f + 0.06f * full : 1);
            }
            p.Size("tummy", 1 - Math.Clamp(t - parts.Length, 0, 1), 1).Look("eyes", "closed").Look("mouth", "smile");
        });
        Loop("asleep", 8, (p, t) => p.Size("body", 1 - 0.01f * Sin(t, 4), 1 + 0.02f * Sin(t, 4)).Turn("head", 4 * Sin(t, 8)).Both("ear", 5 * Hop(t, 2)).Look("eyes", "closed").Look("mouth", "smile"));
    }

    static float OutBack(float t) => t >= 1 ? 1 : Eases.OutBack(t);
}
