namespace Lumipa.Hospital;

/// <summary>A boat rides on the patient's heartbeat. The calmer the heart, the calmer the sea.</summary>
public sealed class HeartMonitor : Component
{
    const float Awake = 1.25f, Asleep = 0.62f, Settles = 0.012f, Half = 0.74f, Boat = 0.4f, Bow = 0.13f;
    readonly Vector2[] sea = new Vector2[36];
    readonly Line wave = new(0.075f, Paint.Lime);
    readonly Node boat = new Node("boat") { new Sprite(OperatingRoom.Art + "boat") }, heart = new Node("heart", 0.52f, 0.3f) { new Sprite("cast/ui/heart:red") }.Sized(0.32f);
    float pace = Awake, beat;

    /// <summary>The patient sleeps, and its heart beats half as fast.</summary>
    public bool IsCalm { get; set; }

    protected override void OnCreate()
    {
        Node.Add(new Sprite(OperatingRoom.Art + "monitor"));
        Node.Add(new Node("screen", 0, 1.05f) { new Node("wave") { wave }, boat, heart });
    }

    protected override void OnUpdate()
    {
        pace += ((IsCalm ? Asleep : Awake) - pace) * Settles;
        float before = beat;
        beat += pace * Clock.Step;
        if ((int)beat > (int)before) Beat();
        for (int i = 0; i < sea.Length; i++) sea[i] = SeaAt(Half * (2f * i / (sea.Length - 1) - 1));
        wave.Points = sea;
        var (bow, stern) = (SeaAt(Bow - Boat), SeaAt(-Bow - Boat));
        boat.Position = (bow + stern) / 2;
        boat.Turn = (bow - stern).Angle();
    }

    void Beat()
    {
        Sounds.Play("operation_heart");
        heart.ScaleTo(0.42f, 0.1f).ScaleTo(0.32f, 0.25f);
    }

    /// <summary>One wave for each beat runs to the left; it is higher and steeper when the heart is quick.</summary>
    Vector2 SeaAt(float x)
    {
        float turn = beat + 0.9f * x, far = turn - MathF.Floor(turn) - 0.5f, lively = (pace - Asleep) / (Awake - Asleep);
        return new(x, -0.28f + (0.25f + 0.17f * lively) * MathF.Exp(-far * far * (22 + 40 * lively)));
    }
}
