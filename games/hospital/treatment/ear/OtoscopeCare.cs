namespace Lumipa.Hospital;

/// <summary>Something still giggles in there. The otoscope is put into the ear.</summary>
public sealed class OtoscopeCare : EarStep
{
    readonly Otoscope otoscope = new();
    readonly GuideLine guideLine;

    public OtoscopeCare() => guideLine = new(otoscope, Art + "otoscope");

    protected override void OnCreate()
    {
        Patient.Bone("ear_l").Add(new Node("guide line", -0.1f, -0.6f) { guideLine });
        Node.Add(new Node("otoscope") { otoscope, new Box(1.6f, 1.8f) { Offset = new(-0.75f, -0.6f) }, new Sprite(Art + "otoscope") }.Hidden());
    }

    public override async Flow Play()
    {
        Voice("ear_5_{0}_surprise");
        Patient.Play("ill_ear", loop: true);
        await Seconds(0.6f);
        Patient.Play("breathe", loop: true);
        Sounds.Play("narr_vet_58");
        await guideLine.Fill(supportHand);
        Sounds.Play("ear_5_otoscope_stick");
        Patient.Mood("wide", "oh");
        Effects.Play(Effects.Ring(Paint.Teal, 0.8f), guideLine.Node.WorldPosition);
        await Seconds(0.8f);
        Room.Zoom(2.6f, guideLine.Node.WorldPosition, 0.7f);
        await Seconds(0.4f);
    }
}

public sealed class Otoscope : HospitalTool
{
    public Otoscope() => Sound = Sound with { Guide = "ear_5_otoscope_guide" };
}

/// <summary>How well it hears again!</summary>
public sealed class EarJoy : EarStep
{
    public override async Flow Play()
    {
        Patient.Mood();
        Patient.Slot("ill").Look = "none";
        Patient.Play("joy", loop: true);
        Voice("ear_7_{0}_joy");
        Aids.Praise("ear_7_particle_01", Patient.Bone("ear_l").WorldPosition);
        await Seconds(1);
        Aids.Praise("ear_7_particle_02", Patient.Bone("ear_r").WorldPosition);
        await Seconds(1);
    }
}
