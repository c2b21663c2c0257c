using static Cast.Timing;
namespace Cast;

/// <summary>The words in which movements of upright friends are written. Sizes are hundredths of their height, right is the right of the picture.</summary>
static class Body
{
    /// <summary>What lies under everything: breath, soft ears, a wagging tail, an idle trunk and a blink. Nothing ever stands quite still.</summary>
    public static Pose Live(this Pose p, float t, float length = 4, float calm = 1, bool blink = true)
    {
        float one = Fit(length, 1), two = Fit(length, 2), four = Fit(length, 4), breath = Sin(t, two);
        p.Size("body", 1 + 0.010f * breath, 1 + 0.014f * breath).Turn("head", 1.2f * Sin(t, four) * calm).Move("head", 0, -0.25f * breath);
        p.Both("ear", 2.5f * Sin(t, two, -0.15f)).Both("arm", 2 * breath).Wag(t, one, 6 * calm);
        for (int link = 2; link <= 4; link++) p.Turn("trunk", link, 3 * Sin(t, four, -0.12f * link));
        if (blink && t % 4 is > 1.9f and < 2.04f) p.Look("eyes", "closed");
        return p;
    }

    /// <summary>The tail swings, its tip behind its root.</summary>
    public static Pose Wag(this Pose p, float t, float period, float by)
    {
        for (int link = 1; link <= 4; link++) p.Turn("tail", link, by * (link == 1 ? 1 : 0.7f) * Sin(t, period, -0.1f * link));
        return p;
    }

    /// <summary>Looks to the right and down, or with a minus left and up: the face slides over the head and grows narrower.</summary>
    public static Pose Face(this Pose p, float x, float y) =>
        p.Move("face", 2.9f * x, 2.2f * y).Size("face", 1 - 0.1f * MathF.Abs(x), 1).Move("ear_l", -0.8f * x, -0.8f * y).Move("ear_r", -0.8f * x, -0.8f * y).Move("hat", 0.6f * x, 0.4f * y);

    /// <summary>Shifts the weight or bends the knees; the feet stay where they are.</summary>
    public static Pose Hips(this Pose p, float x, float y)
    {
        if (!p.Has("foot_l")) return p.Squash("body", 0.011f * y).Turn("body", 0.5f * x);
        return p.Move("body", x, y).Move("leg_l", x, y).Move("leg_r", x, y).Plant("leg_l").Plant("leg_r");
    }

    /// <summary>Steps: each foot goes back along the ground and comes forward through the air, both near one line. A minus walks to the left.</summary>
    public static Pose Stride(this Pose p, float t, float length, float wide, float high)
    {
        float up = Hop(t, length / 2, 0.25f);
        if (!p.Has("foot_l"))
            return p.Move("root", 0, -1.2f * up).Move("leg_l", 0, -high * MathF.Max(0, Sin(t, length))).Move("leg_r", 0, -high * MathF.Max(0, -Sin(t, length)));
        float sway = 0.7f * Sin(t, length, 0.5f), low = 0.3f + (0.6f + 0.04f * wide * wide) * (1 - up);
        p.Move("body", sway, low).Move("leg_l", sway, low).Move("leg_r", sway, low);
        float line = Math.Min(2.4f, 0.36f * MathF.Abs(wide));
        return p.Plant("leg_l", line + wide * Tread(t, length, 0.5f), -high * MathF.Max(0, Sin(t, length))).Plant("leg_r", wide * Tread(t, length) - line, -high * MathF.Max(0, -Sin(t, length)));
    }

    /// <summary>Lifts the whole friend off the ground; the shadow grows smaller.</summary>
    public static Pose Off(this Pose p, float height) => p.Move("root", 0, -height).Size("shadow", 1 - 0.014f * height, 1 - 0.014f * height);

    /// <summary>Leans to the right; the head stays upright.</summary>
    public static Pose Lean(this Pose p, float degrees) => p.Turn("body", degrees).Turn("head", -0.6f * degrees);

    /// <summary>Both hands come to a bone, each on its own side of it.</summary>
    public static Pose Hands(this Pose p, string to, float apart, float y, float share = 1) =>
        p.Reach("arm_l", to, -apart, y, share).Reach("arm_r", to, apart, y, share);

    /// <summary>The right hand comes towards us, and with that a little larger.</summary>
    public static Pose Offer(this Pose p, float share, float lift = 0) =>
        p.Reach("arm_r", "body", 25, -31 - lift, share).Size("hand_r", 1 + 0.25f * share, 1 + 0.25f * share);

    /// <summary>Arms stretched outwards and up, as far as the elbows bend further.</summary>
    public static Pose Arms(this Pose p, float up, float bend) => p.Both("arm", up).Both("elbow", bend);

    /// <summary>Shows a face: eyes and mouth.</summary>
    public static Pose Mood(this Pose p, string eyes, string mouth) => p.Look("eyes", eyes).Look("mouth", mouth);

    /// <summary>Brows up for surprise and worry; turned inwards for worry, outwards for anger.</summary>
    public static Pose Brows(this Pose p, float up, float worry = 0) => p.Move("brow_l", 0, -up).Move("brow_r", 0, -up).Both("brow", -worry);

    static readonly string[] sounds = ["half", "laugh", "oh", "half", "smile", "laugh", "half", "oh", "half"];

    /// <summary>Lips that speak, nine sounds a second.</summary>
    public static Pose Speak(this Pose p, float t) => p.Look("mouth", sounds[(int)(t * 9) % sounds.Length]);
}
