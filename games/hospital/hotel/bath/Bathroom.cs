/*
 * Furnishes the room of the bath and brings its whale to life. Bathroom hands out the whale, and
 * whoever holds it sets IsRunning, which changes clip and cheeks; OnUpdate then reads the playing
 * clip to decide about the steam. WhaleMoves describes the clips that are played by name, each as
 * a pose worked out from the time t.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>Where guests are bathed. The whale on the wall is the boiler: he knows when his water runs.</summary>
public sealed class Bathroom : TreatmentRoom
{
    public Bathroom(Puppet patient) : base(patient) => (Place, Table) = (BathStep.Art + "bathroom", BathStep.Art + "basin");

    public BoilerWhale Whale { get; } = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        var whale = new Node("whale", 3.72f, 1.1f) { Whale };
        Furnish(whale);
        whale.Index = 1;            // behind the basin
    }
}

/// <summary>He keeps the water warm, and an eye on everybody.</summary>
public sealed class BoilerWhale : Component
{
    const float Size = 2.11f;
    readonly Puppet whale = new(BathStep.Art + "whale") { Height = Size };
    readonly Particles steam = new(Effects.Steam(Paint.White.Fade(0.7f), 0.8f));

    /// <summary>Somebody takes a shower: he puffs, and his needle climbs.</summary>
    public bool IsRunning
    {
        set
        {
            // Setting the same value again must not start the clip anew. The value begins as
            // false, so a first false changes nothing either.
            if (value == field) return;
            field = value;
            whale.Play(value ? "runs" : "idle", loop: true);
            whale.Slot("cheeks").Look = value ? "warm" : null;
        }
    }

    protected override void OnCreate()
    {
        Node.Add(whale);
        Node.Add(new Node("eyes", 0, 0.2f) { new Gaze(whale) });
        whale.Bone("spout").Add(new Node("steam") { steam });
        Node.Add(new Circle(1.3f));
        Node.Add(new Ticklish(whale, "touch_whale"));
    }

    /// <summary>
    /// The clip decides, not IsRunning: during "runs" steam comes without a break, during any other
    /// clip for the first half second of every four. At 8.3 s the rest is 0.3 and he puffs; at 9.2
    /// s it is 1.2 and he does not.
    /// </summary>
    protected override void OnUpdate() => steam.IsOpen = whale.Clip == "runs" || Clock.Time % 4 < 0.5f;
}

sealed class WhaleMoves : Moves
{
    public WhaleMoves() : base("boiler_whale")
    {
        // The eyes close for 0.14 s in each round of four seconds, which makes a blink.
        Loop("idle", 4, (p, t) => Hang(p, t, 4, 1).Turn("needle", -16 + 6 * Sin(t, 2)).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("runs", 0.6f, (p, t) => Hang(p, t, 0.6f, 1.6f).Squash("body", 0.03f * Sin(t, 0.3f)).Turn("needle", 52 + 9 * Sin(t, 0.2f)).Look("eyes", "happy").Look("mouth", "oh"));
        Once("laugh", 1, (p, t) => Hang(p, t, 0.5f, 2).Turn("needle", 20 * Sin(t, 0.25f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("gaze", 1, (p, t) => p.Move("face", -2 * Sin(t, 1, 0.25f), 1.6f * Sin(t, 1, 0.5f)));
    }

    /// <summary>
    /// The sway shared by three clips; wide scales root and tail together. Idle passes 1 for swings
    /// of 0.7 and 5, "runs" passes 1.6 for 1.12 and 8.
    /// </summary>
    static Pose Hang(Pose p, float t, float length, float wide) => p.Turn("root", 0.7f * wide * Sin(t, length)).Turn("tail", 5 * wide * Sin(t, length, 0.2f));
}
