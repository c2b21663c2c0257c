namespace Lumipa.Hospital;

/// <summary>The mask goes up again, the patient stretches and finds that all is well, and everybody is glad.</summary>
/// <param name="sounds">The keys of this operation: the mask leaves, stars, the patient's voice, and nuva's praise.</param>
public sealed class WakeUp(OxygenMask mask, (string Leaves, string Stars, string Voice, string Praise) sounds) : OperationStep
{
    const float Joy = 3;

    /// <summary>Something small has to come out while nuva praises, and is heard like this.</summary>
    public string Burps { get; init; } = "";

    public override async Flow Play()
    {
        await Room.Zoom(Near, Face);
        Sounds.Play(sounds.Leaves);
        Run(mask.TakeOff(Node));
        Room.Monitor.IsCalm = false;
        Patient.Slot("ill").Look = null;
        await Patient.Play("wake");
        Room.Zoom(1);
        Patient.Play("happy", loop: true);
        Voice(sounds.Voice);
        Sounds.Play(sounds.Stars);
        Effects.Celebrate();
        await All(Room.Rejoice(sounds.Praise), Burps == "" ? Seconds(Joy) : Burp());
    }

    /// <summary>A bubble, at which everybody laughs.</summary>
    async Flow Burp()
    {
        await Seconds(1);
        var bubble = new Node("bubble") { new Sprite("cast/things/fx/bubble") { Order = Shelf.Held } };
        Patient.Play("surprise");
        await Seconds(0.35f);
        Sounds.Play(Burps);
        Node.Add(bubble);
        bubble.WorldPosition = Patient.Bone("mouth").WorldPosition;
        bubble.PopIn(2.4f, 0.5f);
        await bubble.MoveBy(0.5f, 2.1f, 1.3f).Ease(OutQuad);
        Effects.Play(Effects.Splash(Paint.Sky, 1.2f) with { Duration = 0.1f, Angle = (0, 360) }, bubble.WorldPosition);
        bubble.Destroy();
        Patient.Play("happy", loop: true);
        await Seconds(0.6f);
    }
}
