namespace Lumipa.Hospital;

/// <summary>Somewhere inside the patient sits the trouble. The X-ray fish comes, and the child moves it about until its window shows the place.</summary>
public abstract class XrayBase : OperationStep
{
    readonly XraySpot spot = new();

    /// <summary>The patient as it looks from within.</summary>
    protected Puppet Inside { get; private set; } = null!;

    /// <summary>The patient's bone beside which the trouble sits.</summary>
    protected abstract string Bone { get; }

    /// <summary>What the window shows, at first and when all is well.</summary>
    protected abstract void Show(bool isWell);

    protected override void OnCreate() => Patient.Bone(Bone).Add(new Node("spot") { spot, new Circle(0.25f) });

    public override async Flow Play()
    {
        Room.Zoom(1);
        Inside = await Room.Fish.Come(Patient, OperatingRoom.Art + "xray_" + Visit.Animal, spot);
        Show(isWell: false);
        await Room.Fish.UntilFound();
    }

    /// <summary>All is well inside, and the fish leaves.</summary>
    public async Flow ExitXray(string off, string disappears)
    {
        Show(isWell: true);
        Room.Fish.Live("glad");
        await Seconds(0.8f);
        Room.Fish.Run(Room.Fish.Leave(off, disappears));
    }
}

/// <summary>Here the trouble is found.</summary>
public sealed class XraySpot : DabSpot;
