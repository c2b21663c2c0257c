using static Cast.Timing;
namespace Cast;

/// <summary>Running, flying and standing proud, seen from the side.</summary>
sealed class HeroMoves : Moves
{
    public HeroMoves() : base("side")
    {
        Loop("idle", 4, (p, t) =>
        {
            float breath = Sin(t, 2);
            p.Size("body", 1 + 0.012f * breath, 1 + 0.012f * breath).Turn("head", 1.5f * breath).ArmL(4, -30).ArmR(42 + 2 * breath, -88).LegL(-10, 4).LegR(7, 2).Wind(t, 0.25f, 4);
            if (t is > 1.4f and < 1.55f or > 3.1f and < 3.25f) p.Look("eyes", "closed");
        });
        Loop("walk", 1, (p, t) => Run(p, t, 1, 0.5f, 0.3f).Look("mouth", "smile")).Steps(0.25f, 0.75f);
        Loop("run", 0.6f, (p, t) => Run(p, t, 0.6f, 1, 1).Look("mouth", "laugh")).Steps(0.12f, 0.42f);
        Once("jump", 0.9f, (p, t) =>
        {
            float low = Hump(0, 0.2f, t), air = Hump(0.12f, 0.8f, t);
            p.Move("root", 0, -26 * air + 2 * low).Squash("body", 0.08f * low - 0.04f * air).ArmR(-100 * air, -4).Punch(0.3f * air)
                .ArmL(60 * air, -30).LegR(-58 * air, 78 * air).LegL(24 * air, 30 * air).Turn("head", -8 * air);
            p.Size("shadow", 1 - 0.4f * air, 1 - 0.4f * air).Wind(t, 0.7f).Look("mouth", "laugh");
        }).Event("jump", 0.14f, "move_jump").Event("land", 0.8f, "move_land");
        Once("land", 0.5f, (p, t) =>
        {
            float down = Hump(0, 0.4f, t);
            p.Knees(36 * down).Squash("body", 0.06f * down).Turn("body", 10 * down).Turn("head", -8 * down).ArmL(40 * down, -30).ArmR(-30 * down, -30)
                .Wind(t, 0.5f - 0.9f * down).Mood(down > 0.4f ? "closed" : "open", "smile");
        }).Event("land", 0, "move_land");
        Loop("fall", 0.8f, (p, t) =>
        {
            float flail = Sin(t, 0.4f);
            p.Move("root", 0, -14).Turn("body", -8).ArmR(-128 + 24 * flail, -20).ArmL(-118 - 24 * flail, -20).LegR(-30 + 16 * flail, 40)
                .LegL(14 - 16 * flail, 36).Wind(t, 1.3f, 0.8f).Size("shadow", 0.7f, 0.7f).Mood("wide", "oh");
        });
        Loop("fly", 1.2f, (p, t) =>
        {
            float wave = Sin(t, 1.2f);
            p.Move("root", 0, -16 + 2 * wave).Turn("root", 58 + 2 * wave).Turn("head", -52).ArmR(-142, -2).Punch(0.35f).Turn("tail", 1, -58)
                .Turn("tail", 2, -8).ArmL(26, -30).LegL(10 + 4 * wave, 14).LegR(-4 - 4 * wave, 22);
            p.Size("shadow", 0, 0).Wind(t, 0.5f, 1.2f).Look("mouth", "smile");
        });
        Once("crash", 0.8f, (p, t) =>
        {
            float hit = Rise(0, 0.12f, t), reel = Sin(t, 0.2f) * (1 - Rise(0.1f, 0.8f, t));
            p.Turn("body", -24 * hit + 5 * reel).Move("root", -5 * hit, 0).Turn("head", 14 * hit + 8 * reel).ArmL(-72 * hit, 0).ArmR(-46 * hit, 0)
                .LegR(-42 * hit, 12).LegL(-8 * hit, 0).Wind(t, 0.25f).Mood("ouch", "oh");
        }).Event("crash", 0.02f);
        Loop("cheer", 1, (p, t) =>
        {
            float up = Hop(t, 0.5f);
            p.Move("root", 0, -7 * up).Turn("body", -6).ArmR(-98 + 7 * Sin(t, 0.5f), -12).Punch(0.35f).ArmL(25, -80).LegR(-26 * up, 50 * up)
                .Turn("head", -8).Wind(t, 0.3f, 1).Size("shadow", 1 - 0.1f * up, 1).Mood("happy", "laugh");
        });
    }

    /// <summary>Steps of any pace: how far the limbs swing, and how much wind there is.</summary>
    static Pose Run(Pose p, float t, float length, float reach, float wind)
    {
        float turn = t / length * MathF.Tau, up = MathF.Abs(MathF.Sin(turn + 0.3f)), nod = MathF.Sin(2 * turn);
        Step(p, "leg_l", "knee_l", "foot_l", turn, reach);
        Step(p, "leg_r", "knee_r", "foot_r", turn + MathF.PI, reach);
        float arm = MathF.Sin(turn) * reach;
        p.ArmL(58 * arm + 6, -72 * reach - 18 * arm).ArmR(-58 * arm + 6, -72 * reach + 18 * arm);
        p.Move("root", 0, -4.5f * up * reach).Turn("body", 9 * reach + 1.5f * nod).Turn("head", -7 * reach - 2 * nod)
            .Turn("hair", 6 * MathF.Sin(2 * turn + 1)).Size("shadow", 1 - 0.2f * up * reach, 1);
        return p.Wind(t, wind, length);
    }

    static void Step(Pose p, string hip, string knee, string foot, float turn, float reach) =>
        p.Turn(hip, (-46 * MathF.Sin(turn) - 8) * reach).Turn(knee, (14 + 36 * (1 + MathF.Cos(turn + 0.5f))) * reach)
            .Turn(foot, 16 * MathF.Sin(turn + 0.6f) * reach);
}
