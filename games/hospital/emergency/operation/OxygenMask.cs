namespace Lumipa.Hospital;

/// <summary>Hangs from the ceiling on its hose. On muzzle or beak it is tied on, and swells with each breath.</summary>
public sealed class OxygenMask : HospitalTool
{
    const string Loose = OperatingRoom.Art + "mask:loose";
    const float Breath = 2.4f;
    public static readonly Vector2 Above = new(0, 5);

    /// <summary>How it looks on a face.</summary>
    public const string Worn = OperatingRoom.Art + "mask:worn";

    readonly Sprite cup = new(Loose);
    readonly Node body = new("cup"), valve = new("valve", -0.74f, -0.76f);
    readonly Particles mist = new(Effects.Steam(Paint.White.Fade(0.7f), 0.7f)) { IsOpen = false };
    bool isWorn;

    public OxygenMask()
    {
        (Sound, ShowsWay) = (ToolSounds.Of("mask") with { Disappear = "" }, true);          // each operation has its own
        Hose = new("hose") { new Hose(this, valve, Paint.Teal) { End = new(Edge.Top, -2.1f, 0.8f), Sag = 1.4f } };
    }

    /// <summary>Lies in the room, behind whatever comes before the patient.</summary>
    public Node Hose { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        body.Add(cup);
        Node.Add(valve, body, new Node("mist", 0.2f, 0.3f) { mist });
    }

    /// <summary>Its straps are tied, and it goes wherever the patient's head goes.</summary>
    public void PutOn(Puppet patient)
    {
        isWorn = mist.IsOpen = true;
        cup.Picture = Worn;
        Node.MoveInto(patient.Bone("mouth"));
        Node.Wobble();
    }

    /// <summary>Goes back up to where it came from.</summary>
    public async Flow TakeOff(Node into)
    {
        isWorn = mist.IsOpen = false;
        cup.Picture = Loose;
        Node.MoveInto(into);
        Node.TurnTo(0, 0.3f);
        await Leave(Above);
    }

    protected override void OnUpdate() => body.Scale = new(isWorn ? 1 + 0.035f * MathF.Sin(Clock.Time * MathF.Tau / Breath) : 1);
}
