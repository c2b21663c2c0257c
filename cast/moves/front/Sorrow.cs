/*
 * Registers a sad stance, crying and a sad walk. All of them repeat, so their waves fit the clip
 * length; the walk also states its footfalls and the ground it covers.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Sadness and tears; never for long.</summary>
sealed class Sorrow : Moves
{
    public Sorrow() : base("front")
    {
        Loop("sad", 4, (p, t) =>
        {
            // Two sobs, the second 0.6 as strong and starting at 2.9, where the first ends. The
            // rest of the four seconds is still.
            float sob = Hump(2.4f, 2.9f, t) + 0.6f * Hump(2.9f, 3.3f, t);
            p.Hips(-0.5f, 1).Live(t, 4, 0.4f).Turn("head", -6 + 1.5f * Sin(t, 4)).Move("head", 0, 2 - 0.8f * sob).Face(-0.2f, 1.1f)
                .Both("ear", -15 - 3 * sob).Arms(-5 + 3 * sob, 0).Brows(1.2f, 14).Wag(t, 4, 3).Mood("sad", "sad");
        });
        Loop("cry", 1.6f, (p, t) =>
        {
            // rub runs between 0 and 1 and drives the fists in opposite ways: one goes from 15 to
            // 4 while the other goes from 4 to 15. The sobs, four to a loop, shift both alike.
            float sob = Hop(t, 0.4f), rub = 0.5f + 0.5f * Sin(t, 1.6f);
            p.Hips(0, 1.2f + 1.3f * sob).Live(t, 1.6f, 0.2f, false).Move("head", 0, 1.4f - 1.6f * sob).Turn("head", 3 * Sin(t, 1.6f)).Face(0, -0.2f)
                .Both("ear", -12 - 5 * sob).Brows(1.5f, 16);
            p.Reach("arm_l", "eyes", -12.5f, 15 - 11 * rub + 1.2f * sob).Reach("arm_r", "eyes", 12.5f, 4 + 11 * rub + 1.2f * sob).Mood("cry", "wail");      // one eye, then the other: the tears are seen
        });
        Loop("sad_walk", 1, (p, t) =>
        {
            // The stride period equals the clip's one second. The steps noted below at 0.25 and
            // 0.75 are half a stride apart, so a new period needs new step times.
            p.Live(t, 1, 0.3f, false).Stride(t, 1, -7, 2.6f).Move("head", 0, 2.4f + 0.5f * Hop(t, 0.5f)).Turn("head", -6).Face(-0.7f, 1.2f)
                .Both("ear", -15).Arms(-5, 0).Both("arm", 3 * Sin(t, 1)).Brows(1.2f, 14).Mood("sad", "sad");
        }).Steps(0.25f, 0.75f).Covers(0.26f);
    }
}
