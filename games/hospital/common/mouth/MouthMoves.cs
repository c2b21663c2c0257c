using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>An open mouth, as large as the screen: it breathes, and shows what it feels. Its inside and its face play the same clip.</summary>
sealed class MouthMoves : Moves
{
    public MouthMoves() : base("mouth")
    {
        Loop("idle", 4, (p, t) => Breathe(p, t, 4).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("nervous", 2, (p, t) => Breathe(p, t, 1).Move("face", 0.25f * Sin(t, 0.2f), 0).Move("jaw", 0.25f * Sin(t, 0.2f), -1).Look("eyes", "sad"));
        Loop("enjoy", 2, (p, t) => Breathe(p, t, 2).Turn("tongue", 3 * Sin(t, 2)).Look("eyes", "happy"));
        Loop("pant", 0.6f, (p, t) => p.Move("jaw", 0, -1.4f * Hop(t, 0.6f)).Move("tongue", 0, 1.6f * Hop(t, 0.6f)).Size("throat", 1, 1 - 0.05f * Hop(t, 0.6f))
            .Turn("uvula", 6 * Sin(t, 0.6f)).Look("eyes", "open"));
        Loop("laugh", 0.8f, (p, t) => p.Move("jaw", 0, -3.2f * Hop(t, 0.4f)).Move("face", 0, -0.8f * Hop(t, 0.4f)).Move("tongue", 0, -1.2f * Hop(t, 0.4f, 0.2f))
            .Turn("uvula", 13 * Sin(t, 0.4f)).Both("whisker", 5 * Hop(t, 0.4f)).Look("eyes", "happy"));
        // answers to a touch, over whatever it does
        Once("tickle", 0.5f, (p, t) => p.Move("jaw", 0, -2.2f * Hump(0, 0.3f, t)).Move("face", 0, -0.9f * Hump(0, 0.35f, t))
            .Both("whisker", 7 * Sin(t, 0.16f) * (1 - Rise(0.1f, 0.5f, t))).Turn("uvula", 12 * Sin(t, 0.25f) * (1 - Rise(0, 0.5f, t))).Look("eyes", "happy"));
        // the eyes look in one direction, a whole turn in one second
        Loop("gaze", 1, (p, t) => p.Move("eyes", -1.5f * Sin(t, 1, 0.25f), 1 * Sin(t, 1, 0.5f)));
        // somebody has touched the drop that hangs in the throat
        Once("bounce", 0.9f, (p, t) => p.Turn("uvula", 34 * Sin(t, 0.3f) * (1 - Rise(0, 0.9f, t))).Size("uvula", 1, 1 + 0.25f * Hump(0, 0.3f, t)).Look("eyes", "wide"));
    }

    static Pose Breathe(Pose p, float t, float length)
    {
        float air = Sin(t, length);
        return p.Move("jaw", 0, -0.55f - 0.55f * air).Move("tongue", 0, -0.7f * Sin(t, length, -0.1f)).Size("tongue", 1 + 0.012f * air, 1 + 0.03f * air)
            .Size("throat", 1 + 0.02f * air, 1 + 0.03f * air)
            .Turn("uvula", 5 * Sin(t, length / 2)).Move("face", 0, 0.15f * air).Both("whisker", 1.5f * Sin(t, length / 2, 0.2f));
    }
}

/// <summary>A patient whose mouth is seen from near draws its own head back.</summary>
sealed class BehindMouthMoves : Moves
{
    public BehindMouthMoves() : base("cast/patients/persian", "cast/patients/shorthair", "cast/patients/labrador", "cast/patients/poodle") =>
        Loop("draw_back", 1, (p, _) => p.Size("head", 0.7f, 0.7f));
}
