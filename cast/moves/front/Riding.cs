/*
 * Registers the clips for riding in a car: a merry ride, dizziness and ducking. None of them moves
 * the hips or steps; the body is shifted or leaned as a whole, and head, ears, face and hands do
 * the acting.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>In a car: only what looks over its rim is seen.</summary>
sealed class Riding : Moves
{
    public Riding() : base("front")
    {
        Loop("ride", 2.4f, (p, t) =>
        {
            float bump = Hop(t, 0.2f), sway = Sin(t, 1.2f), glee = Stay(1.1f, 1.4f, 1.9f, 2.2f, t);
            p.Live(t, 2.4f, 0.3f).Move("body", 0, 0.5f * bump - 1.2f * glee).Turn("head", 2.5f * sway + 1.2f * Sin(t, 0.4f)).Both("ear", 7 + 5 * Sin(t, 0.2f) + 6 * glee)
                .Hands("body", 11, -20).Brows(1.2f * glee).Look("mouth", glee > 0.4f ? "laugh" : "smile");
        });
        Loop("dizzy", 1.2f, (p, t) =>
        {
            // The second wave is shifted against the first, so head and face go round in an oval
            // instead of to and fro on a line.
            float x = Sin(t, 1.2f), y = Sin(t, 1.2f, 0.25f);
            p.Live(t, 1.2f, 0, false).Lean(5 * x).Turn("head", 9 * x).Move("head", 1.2f * x, 0.8f + 0.8f * y).Face(0.8f * x, 0.6f * y).Both("ear", -8 + 6 * y)
                .Hands("body", 11, -18).Mood("ouch", "oh");
        });
        Loop("duck", 0.8f, (p, t) =>
        {
            float shake = Sin(t, 0.16f);
            // The body is shifted by 9 here, against 1.2 at most in the ride, so nearly all of the
            // figure's movement is this dive.
            p.Live(t, 0.8f, 0, false).Move("body", 0.3f * shake, 9).Turn("head", 3 * shake).Face(0, 0.5f).Both("ear", -14 + 3 * shake).Brows(2, 8).Hands("mouth", 12, -2).Mood("closed", "wail");
        });
    }
}
