namespace Lumipa.Hospital;

/// <summary>Cotton rubs the soft wax away, gets dirty, and goes into the box.</summary>
public sealed class EarCottonCare : EarStep
{
    readonly TrashBox trashBox = Aids.Trash();
    readonly EarCotton cotton = new();
    readonly Node dirt = new Node("dirt") { new Sprite("hospital/common/tools/pad_dirt") }.Faded(0);
    readonly List<RubSpot> soft = [];
    Rub rubbing = null!;

    protected override void OnCreate()
    {
        rubbing = new() { Tip = new Circle(0.5f), Spots = soft, WorksWhileStill = true, RunsOn = 0.5f, Noise = "ear_4_swap" };
        rubbing.Progressed += () => dirt.Alpha = Math.Min(1, rubbing.Share);
        Node.Add(new Node("trash", UnderEar) { trashBox });
        Node.Add(new Node("cotton") { cotton, rubbing, new Circle(0.8f), new Sprite("hospital/common/tools/pad"), dirt }.Hidden());
    }

    public override async Flow Play()
    {
        soft.AddRange(Ear.Node.All<EarGel>());
        await supportHand.In(cotton);
        await rubbing.UntilFinished();
        await trashBox.Come();
        await trashBox.ThrowTrash(cotton, "ear_4_swap_throw");
        await trashBox.Leave();
        Ear.Enjoy();
        Aids.Praise("ear_4_particle", new(-2, 0), 2);
        await Seconds(1);
        Room.IsCleared = false;
        await Ear.Leave();
        supportHand.Node.Position.X = TreatmentActivity.HandX;
    }
}

public sealed class EarCotton() : HospitalTool(stays: true);
