/*
 * Plays the scratching and its murmur until the child has brought the collar to the outline at the
 * rabbit's neck. The tool then vanishes and the puppet's own "cone" slot shows the collar, so that
 * it moves with the rabbit from there on.
 */
namespace Lumipa.Hospital;

/// <summary>The rabbit scratches and scratches, until it wears a collar.</summary>
public sealed class CollarCare : TreatmentStep
{
    readonly HospitalTool collar = new();
    readonly GuideLine neck;

    /// <summary>
    /// Made here because a field initializer cannot refer to collar, another instance field.
    /// </summary>
    public CollarCare() => neck = new(collar, FurScene.Art + "collar#rim");

    protected override void OnCreate()
    {
        Patient.Slot("shaved").Look = "shaved";
        Patient.Bone("face").Add(new Node("neck", 0, -0.75f) { neck }.Sized(1.1f));
        Node.Add(new Node("collar") { collar, new Box(2.6f, 1.9f), new Sprite(FurScene.Art + "collar") }.Sized(0.8f).Hidden());
    }

    public override async Flow Play()
    {
        Patient.Play("scratch", loop: true);
        // Leaving the block ends the murmur, so it lasts just until the collar sits.
        using (Run(Aids.Murmur("fur_1_rabbit_scratch")))
        {
            await Seconds(1);
            Sounds.Play("narr_vet_42");
            await neck.Fill(supportHand);
        }
        collar.Node.Active = false;
        Patient.Slot("cone").Look = "cone";
        Sounds.Play("fur_1_collar_stick");
        Sounds.Play("fur_1_rabbit_sick");
        Effects.Play(Effects.Ring(Paint.Sky, 2), Patient.Bone("face").WorldPosition);
        await Patient.Play("surprise");
        Patient.Play("nervous", loop: true);
        await Seconds(0.6f);
    }
}
