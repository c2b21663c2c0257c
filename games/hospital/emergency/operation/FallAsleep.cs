namespace Lumipa.Hospital;

/// <summary>A mask comes down from above. The child puts it on the patient, whose lids grow heavy, and its heart beats slower.</summary>
/// <param name="sounds">The keys of this operation: its line, the breath, and the patient's voice.</param>
public sealed class FallAsleep(OxygenMask mask, (string Line, string Breath, string Voice) sounds) : OperationStep
{
    const float Heavy = 1.6f;
    readonly GuideLine muzzle = new(mask, OxygenMask.Worn);

    /// <summary>A beak is smaller than a muzzle.</summary>
    static float MaskSize => Visit.animalKind == EAnimalKind.Parrot ? 0.58f : 0.76f;

    protected override void OnCreate()
    {
        Patient.Bone("mouth").Add(new Node("muzzle", 0, -0.16f) { muzzle }.Sized(MaskSize / Near));
        Room.HangUp(mask.Hose);
        Node.Add(new Node("mask", -2.55f, 1.5f) { mask, new Circle(1) }.Sized(MaskSize).Hidden());
    }

    public override async Flow Play()
    {
        Patient.Play("glad", loop: true);
        Room.Zoom(Near, Face, 0);
        await Seconds(0.6f);
        Sounds.Play(sounds.Line);
        await muzzle.Fill(mask.Come(OxygenMask.Above));
        mask.PutOn(Patient);
        Sounds.Play(sounds.Breath);
        Effects.Play(Effects.Ring(Paint.Teal, 0.9f), mask.Node.WorldPosition);
        await Seconds(0.4f);
        Room.Monitor.IsCalm = true;
        Voice(sounds.Voice);
        Patient.Play("doze_off");
        Patient.Queue("doze", loop: true);
        await Seconds(Heavy);           // its lids are; meanwhile whatever comes next is on its way
    }
}
