using static Cast.Timing;
namespace Cast;

/// <summary>Tovu does everything as it should be done. Only his feet do not always know it.</summary>
sealed class TovuMoves : Moves
{
    public TovuMoves() : base("cast/people/tovu")
    {
        Loop("idle", Calm.Round, (p, t) => Calm.Idle(p, t).Turn("root", 2 * Sin(t, 2)).Both("arm", 24 * Calm.Beam(t) * Hop(t, 0.25f)));
        // marches, slips, rows with his flippers, and bows as if it had been meant
        Loop("solo", 2, (p, t) =>
        {
            float march = 1 - Rise(0.8f, 0.95f, t), slip = Stay(0.85f, 1, 1.3f, 1.5f, t), bow = Hump(1.5f, 2, t);
            Row(p.Live(t, 2, 0, false).Off(2 * march * Hop(t, 0.25f) + 5 * Hump(0.85f, 1.2f, t)).Turn("root", 5 * march * Sin(t, 0.5f)), t, slip).Move("head", 0, 2.4f * bow).Face(0, 1.1f * bow).Both("arm", 16 * march + 26 * bow)
                .Mood(slip > 0.4f ? "wide" : bow > 0.2f ? "happy" : "open", slip > 0.4f ? "oh" : "laugh");
        });
        // a flipper in the air as in school, higher and higher, until he stands on one toe
        Once("fight", 2.7f, (p, t) =>
        {
            float up = Stay(0.05f, 0.35f, 1.35f, 1.55f, t) + Stay(2, 2.2f, 2.45f, 2.7f, t), stretch = Rise(0.3f, 1.3f, t) * (1 - Rise(1.3f, 1.45f, t)), slip = Stay(1.3f, 1.5f, 1.8f, 2.05f, t);
            Row(p.Live(t, 4, 0, false).Off(5 * stretch).Size("body", 1 - 0.03f * stretch, 1 + 0.05f * stretch), t, slip).Turn("arm_r", -99 * up).Face(0.3f * up, -0.6f * up)
                .Mood(slip > 0.4f ? "wide" : "open", slip > 0.4f ? "oh" : "laugh");
        });
        Loop("photo", 4, (p, t) => p.Live(t, 4, 0.3f).Size("body", 0.98f, 1.02f).Turn("arm_r", -98 + 2 * Sin(t, 4)).Turn("arm_l", 6).Face(0, -0.5f).Turn("head", 2 * Sin(t, 4)).Mood("happy", "smile"));
    }

    static Pose Row(Pose p, float t, float share) => p.Turn("root", 13 * share * Sin(t, 0.4f)).Turn("arm_l", share * (80 + 34 * Sin(t, 0.2f))).Turn("arm_r", -share * (80 + 34 * Sin(t, 0.2f, 0.5f)));
}
