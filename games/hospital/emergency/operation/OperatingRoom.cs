namespace Lumipa.Hospital;

/// <summary>
/// Where all operations are done. The patient leans against a shell, nuva stays with it, a monitor shows how its heart beats, two lamps
/// sleep until light is needed, and the X-ray fish looks on from its stand.
/// </summary>
public sealed class OperatingRoom : TreatmentRoom
{
    internal const string Art = "hospital/emergency/operation/";
    const float Dawn = 0.6f, LampAfterLamp = 0.25f;
    static readonly Vector2 besidePatient = new(-2.95f, -2.75f);
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 3.7f };
    readonly SurgeryLighting[] lights = [new(), new()];
    readonly Dusk dusk;

    /// <param name="isLit">The lamps are on already.</param>
    public OperatingRoom(Puppet patient, bool isLit = true) : base(patient)
    {
        (Place, Table) = (Art + "room", null);
        dusk = new() { HasFallen = !isLit };
        foreach (var light in lights) light.IsLit = isLit;
    }

    public HeartMonitor Monitor { get; } = new();
    public XrayFish Fish { get; } = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Turned to the patient, she looks after the fish, or at what the child does.
        var friend = new Companion(nuva) { IsMirrored = true, LooksAt = () => Fish.IsOut ? Fish.Place : null, Laughs = [("laugh", "touch_nuva")],
            Area = new Circle(0.8f) { Offset = new(0, 2.6f) } };
        Furnish(
            new Node("monitor", -5.15f, -0.42f) { Monitor },
            new Node("shell") { new Sprite(Art + "chair#back") },
            new Node("dusk") { dusk },
            new Node("nuva", besidePatient.X, besidePatient.Y) { friend },
            new Node("seat") { new Sprite(Art + "chair#seat") },
            new Node("light", -2.95f, 3.45f) { lights[0] }.Turned(12),
            new Node("light", 2.95f, 3.45f) { lights[1] }.Turned(-12));
        Node.Add(new Node("fish") { Fish });
    }

    /// <summary>Hangs something from the ceiling, before the patient and behind the fish.</summary>
    public void HangUp(Node thing)
    {
        Node.Add(thing);
        thing.Index = Fish.Node.Index;
    }

    /// <summary>nuva says something to the child.</summary>
    public async Flow Say(string line) => await nuva.Say(line);

    /// <summary>A step is done: nuva claps once and looks on.</summary>
    public void Cheer()
    {
        nuva.Play("clap");
        nuva.Queue("idle", loop: true);
    }

    /// <summary>One lamp after the other wakes up, and it is day.</summary>
    public async Flow LightOn(string sound)
    {
        dusk.Lift(Dawn);
        foreach (var light in lights)
        {
            Sounds.Play(sound);
            light.LightOn();
            await Seconds(LampAfterLamp);
        }
    }

    /// <summary>All who are here are glad, and nuva says why.</summary>
    public async Flow Rejoice(string line)
    {
        Fish.Live("glad");
        foreach (var light in lights) light.Live("glad");
        nuva.Play("clap", loop: true);
        await nuva.Speak(Sounds.Play(line));
    }
}

/// <summary>A lamp that hangs asleep from the ceiling until somebody needs light.</summary>
public sealed class SurgeryLighting : Component
{
    const float Size = 0.72f;
    readonly Puppet lamp = new(OperatingRoom.Art + "lamp");
    readonly Node beam = new("beam", 0, -1.1f) { new Sprite(OperatingRoom.Art + "beam") };
    readonly Ticklish tickle;

    public SurgeryLighting() => tickle = new(lamp, "touch_lamp");

    protected override void OnCreate()
    {
        Node.Scale = new(Size);
        Node.Add(beam, new Node("lamp") { lamp, new Circle(1) { Offset = new(0, -0.9f) }, tickle });
    }

    public bool IsLit
    {
        set
        {
            (lamp.Slot("bulb").Look, lamp.Slot("glow").Look, beam.Alpha) = value ? ("on", "on", 1) : ("off", "off", 0);
            Live(tickle.Pastime = value ? "shine" : "idle");
        }
    }

    public void LightOn()
    {
        IsLit = true;
        beam.Alpha = 0;
        beam.FadeTo(1, 0.3f);
        lamp.Play("wake");
        lamp.Queue("shine", loop: true);
    }

    /// <summary>Lives on like this.</summary>
    public void Live(string clip) => lamp.Play(clip, loop: true);
}
