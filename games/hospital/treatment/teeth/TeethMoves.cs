using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>The lamp, a friend who feels with everybody.</summary>
sealed class ToothLampMoves : Moves
{
    public ToothLampMoves() : base("tooth_lamp")
    {
        Loop("idle", 4, (p, t) => Sway(p, t, 4).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("worry", 2, (p, t) => Sway(p, t, 2).Turn("body", -5).Move("face", -3, 2).Look("eyes", t is > 1.3f and < 1.44f ? "closed" : "sad").Look("mouth", "sad"));
        Loop("sniff", 1.2f, (p, t) => Sway(p, t, 1.2f).Turn("body", 7).Turn("arm_r", -6 + 12 * Sin(t, 0.3f)).Look("eyes", "ouch").Look("mouth", "sad"));
        Loop("brush", 0.4f, (p, t) => Sway(p, t, 0.4f).Turn("arm_r", -105).Move("arm_r", 22 + 5 * Sin(t, 0.2f), 6).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("cheer", 1.2f, (p, t) => p.Move("root", 0, -9 * Hop(t, 0.4f)).Size("body", 1 - 0.06f * Hop(t, 0.4f), 1 + 0.06f * Hop(t, 0.4f))
            .Turn("arm_r", 22 * Sin(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }

    static Pose Sway(Pose p, float t, float length) =>
        p.Turn("root", 3 * Sin(t, length)).Size("body", 1 + 0.012f * Sin(t, length / 2), 1 - 0.012f * Sin(t, length / 2)).Turn("arm_r", 5 * Sin(t, length, 0.2f))
        .Size("glow", 1 + 0.08f * Sin(t, length), 1 + 0.08f * Sin(t, length));
}

/// <summary>Bad breath has a face: cheeky at first, in the end fresh and glad.</summary>
sealed class BreathMoves : Moves
{
    public BreathMoves() : base("breath_face")
    {
        Loop("idle", 4, (p, t) => p.Move("face", 3 * Sin(t, 4), Sin(t, 2)).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open").Look("mouth", t > 2.6f ? "tongue" : "smirk"));
        Loop("sprayed", 0.4f, (p, t) => p.Move("face", 0, Sin(t, 0.2f)).Look("eyes", "ouch").Look("mouth", "puff"));
        Loop("fresh", 0.6f, (p, t) => p.Move("face", 0, -3 * Hop(t, 0.3f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }
}
