/*
 * Registers feeding clips for cows and sheep. "eat" and "drink" work out how far the front is
 * lowered, let Down set that pose, and add tugs or gulps on top.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>Cows and sheep have short necks: the whole front goes down to grass and water.</summary>
sealed class GrazingMoves : Moves
{
    public GrazingMoves() : base("cast/farm/cow", "cast/farm/sheep")
    {
        Loop("eat", 3.2f, (p, t) =>
        {
            // Both tugs lie inside the time the head is fully down, 0.6 to 1.7, and each "mouth"
            // event falls where a tug starts.
            float down = Stay(0, 0.6f, 1.7f, 2.3f, t), bite = Hop(t, 0.4f), pull = Hump(0.7f, 1.1f, t) + Hump(1.2f, 1.6f, t);
            Down(p, t, 3.2f, down).Move("neck1", 0, -2.4f * pull).Turn("head", -5 * pull).Move("mouth", 0.7f * Sin(t, 0.8f), 0).Both("ear", 5 * bite)
                .Mood(down > 0.6f || t > 2.3f ? "happy" : "open", bite > 0.5f ? "half" : "smile");
        }).Event("mouth", 0.7f).Event("mouth", 1.2f);
        Loop("drink", 2.8f, (p, t) =>
        {
            float down = Stay(0, 0.5f, 1.6f, 2, t), gulp = Hump(2, 2.7f, t);
            Down(p, t, 2.8f, down).Turn("head", -14 * gulp).Move("neck1", 0, -2 * gulp).Mood(down > 0.7f || gulp > 0.3f ? "happy" : "open", down > 0.7f && t % 0.4f < 0.2f ? "half" : "smile");
        }).Event("mouth", 0.6f);
        // Laid over whatever else it does: from down to up.
        Once("look", 1, (p, t) => p.Turn("head", 46 - 100 * t).Move("face", 0.8f, 2.4f - 5 * t));
    }

    /// <summary>
    /// A share of 0 leaves the animal standing, 1 lowers it fully. The tail swings four times per
    /// length, so it fits any loop.
    /// </summary>
    static Pose Down(Pose p, float t, float length, float share) =>
        p.Stand(t, length, 0.3f, false).Turn("body", 3 * share).Move("neck1", 3 * share, 13 * share).Turn("neck1", 100 * share).Turn("head", -50 * share).Tail(0, 5, t, length / 4);
}
