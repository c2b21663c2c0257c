namespace Lumipa.Hospital;

/// <summary>Both eyes are stuck. A soft pad wipes them open, one after the other, and goes into the box.</summary>
public sealed class PadCare : EyeStep
{
    const float SecondsAnEye = 2;
    readonly TrashBox trashBox = Aids.Trash();
    readonly EyeCleanPad pad = new();
    readonly List<FadingSpot> stuck = [];
    readonly Node dirt = new Node("dirt") { new Sprite("hospital/common/tools/pad_dirt") }.Faded(0);
    Rub wiping = null!;

    protected override void OnCreate()
    {
        for (int side = 0; side < 2; side++)
        {
            var discharge = new FadingSpot(Art + "discharge") { Seconds = SecondsAnEye };
            var place = OnEye(side, "discharge");
            place.Scale = new(0.75f);
            place.Add(discharge);
            string peeping = side == 0 ? "left_open" : "right_open";
            discharge.Finished += () => OpenEye(peeping);
            stuck.Add(discharge);
        }
        wiping = new() { Spots = stuck, Noise = "eye_1_swap" };
        wiping.Progressed += () => dirt.Alpha = Math.Min(1, wiping.Share);
        Node.Add(new Node("trash", -4) { trashBox });
        Node.Add(new Node("pad") { pad, wiping, new Circle(0.8f), new Sprite("hospital/common/tools/pad"), dirt }.Hidden());
    }

    /// <summary>One eye peeps out at once, how nice it is to see again.</summary>
    void OpenEye(string peeping)
    {
        Sounds.Play("eye_1_swap_particle");
        if (stuck.All(s => s.IsFinished)) Patient.Mood("happy", "smile");
        else Patient.Mood(peeping, "laugh");
        Patient.Node.Squash(0.04f);
    }

    public override async Flow Play()
    {
        Patient.Play("breathe", loop: true);
        Patient.Mood("closed", "sad");
        Voice("eye_1_{0}_sad");
        await Seconds(0.5f);
        Room.Zoom(Near, Eyes);
        Sounds.Play("narr_vet_23");
        await supportHand.In(pad);
        await wiping.UntilFinished();
        await trashBox.Come();
        await trashBox.ThrowTrash(pad, "eye_1_swap_throw");
        await trashBox.Leave();
        Patient.Mood("wide", "smile");
    }
}

public sealed class EyeCleanPad() : HospitalTool(stays: true);
