using static Cast.Timing;
namespace Cast;

/// <summary>A hero in the air, who stays where he is: whoever plays him moves, leans and turns him.</summary>
sealed class FlightMoves : Moves
{
    /// <summary>Where the fist is held that fires.</summary>
    const float Aim = -110, Stretched = 0.6f;

    public FlightMoves() : base("side")
    {
        Loop("hover", 1.6f, (p, t) =>
        {
            float breath = Sin(t, 1.6f);
            Air(p, t, 1.6f, 26 + 2 * breath).Move("root", 0, 1.2f * breath).ArmR(Aim, -2).Punch(Stretched).ArmL(34, -58).LegL(16 + 6 * breath, 22).LegR(-30 - 6 * breath, 66).Look("mouth", "smile");
            if (t is > 0.9f and < 1.04f) p.Look("eyes", "closed");
        });
        // Over whatever else is played: the fist kicks back and comes again.
        Once("shoot", 0.24f, (p, t) =>
        {
            float kick = Rise(0, 0.04f, t) * (1 - Rise(0.06f, 0.24f, t));
            p.ArmR(Aim - 12 * kick, -2 + 34 * kick).Punch(Stretched * (1 - kick));
        });
        Once("bump", 0.7f, (p, t) =>
        {
            float hit = Rise(0, 0.08f, t), reel = Sin(t, 0.18f) * (1 - Rise(0.1f, 0.7f, t));
            Air(p, t, 0.7f, -14 * hit + 8 * reel).ArmR(-60 - 30 * reel, -10).ArmL(-40 + 30 * reel, -10).LegR(-56 * hit, 12).LegL(-30 * hit, 8).Turn("head", 10 * reel).Mood("ouch", "oh");
        });
        // Both fists up, and all the strength there is.
        Once("skill_on", 0.8f, (p, t) => Gather(p, t, 0.8f, Swing(0.15f, 0.6f, t)));
        Loop("skill_loop", 0.4f, (p, t) => Gather(p, t, 0.4f, 1));
        Once("finally", 0.9f, (p, t) =>
        {
            float back = Rise(0, 0.25f, t) * (1 - Rise(0.3f, 0.42f, t)), thrown = Rise(0.3f, 0.42f, t);
            Air(p, t, 0.9f, -22 * back + 40 * thrown).ArmR(-94 - 8 * back + 6 * thrown, -6).Punch(0.5f).ArmL(-128 - 30 * back + 20 * thrown, -6).LegR(-30 + 40 * thrown, 50).LegL(10 + 14 * thrown, 30).Turn("head", -30 * thrown).Look("mouth", "laugh");
        }).Event("throw", 0.38f);
        // A somersault for joy.
        Once("loop", 0.8f, (p, t) => Air(p, t, 0.8f, -360 * Rise(0, 0.8f, t)).ArmR(-150, -20).Punch(0.3f).ArmL(-130, -20).LegR(-70, 100).LegL(-50, 100).Mood("happy", "laugh"));
        Loop("proud", 1.2f, (p, t) =>
        {
            float up = Hop(t, 0.6f);
            Air(p, t, 1.2f, 4 + 3 * Sin(t, 1.2f)).Move("root", 0, -3 * up).ArmR(-88 + 8 * Sin(t, 0.6f), -10).Punch(0.5f).ArmL(28, -88).LegL(14, 26).LegR(-34, 70).Turn("head", -6).Mood("happy", "laugh");
        });
    }

    static Pose Air(Pose p, float t, float length, float lean) =>
        p.Turn("root", lean).Turn("head", -0.8f * Math.Clamp(lean, -40, 60)).Turn("tail", 1, -34).Wind(t, 0.75f, length).Size("shadow", 0, 0);

    static Pose Gather(Pose p, float t, float length, float up) => Air(p, t, length, -14 * up).Move("root", 0.5f * Sin(t, 0.08f) * up, 0)
        .ArmR(-40 - 54 * up, -6).Punch(0.5f * up).ArmL(-30 - 98 * up, -6).Size("arm_l", 1, 1 + 0.6f * up).Size("hand_l", 1, 1 / (1 + 0.6f * up)).LegR(-34, 72).LegL(12, 28).Turn("head", -10 * up).Mood(up > 0.5f ? "happy" : "open", "laugh");
}
