namespace Lumipa.Hospital;

/// <summary>The patient drinks its medicine out of a syringe.</summary>
public sealed class MedicineCare(Visit visit) : Component
{
    const float FromTheSide = -75, BesideFace = 3.7f;
    static readonly Vector2 outOfMouth = new(1.4f, 0.35f);
    readonly CloseUp popup = Aids.CloseUp(HospitalizeActivity.Art + "room", aside: 1.4f);
    readonly SyringeBody body = new(isFull: true, pusher: "drug_1_pusher", noise: "drug_1_pusher") { Tip = "spout" };
    readonly MedicineSyringe syringe = new();
    readonly DropTarget mouth = new() { Reach = 1.2f, TakesAnyPart = true, Spot = new(-0.3f, -0.55f) };      // inside, once it is open
    readonly Puppet face = new($"cast/patients/{visit.Animal}_face") { Skin = visit.Skin };

    public required SupportHand supportHand { get; init; }

    protected override void OnCreate()
    {
        popup.Inside.Add(new Node("face", 0, -2.7f) { face.ShowIn(popup.Mask) }.Sized(0.85f));
        face.Bone("mouth").Add(new Node("mouth") { mouth });
        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("syringe") { syringe, body, new Box(1.4f, 3.6f) { Offset = new(0, 2) } }.Hidden());
    }

    public async Flow Play()
    {
        face.Play("idle", loop: true);
        await popup.Come();
        Sounds.Play("narr_vet_32");
        await supportHand.In(syringe);
        await syringe.UntilLanded();
        Sounds.Play("drug_1_syringe_stick");
        await syringe.Node.TurnTo(FromTheSide, 0.2f);
        await Drink();
        await syringe.Node.Swell();
        foreach (float side in new[] { -BesideFace, BesideFace }) Effects.Play(Effects.Hearts(), new(side, 0));
        await syringe.Node.MoveBy(outOfMouth, 0.2f);
        await syringe.Leave(new(12, 0));
        await popup.Leave();
    }

    /// <summary>It swallows as long as medicine comes, and waits for more.</summary>
    async Flow Drink()
    {
        var plunger = body.Plunger;
        plunger.Enabled = true;
        while (!plunger.IsReached)
        {
            OpenWide();
            await Until(() => plunger.IsMoving || plunger.IsReached);
            await Eat();
        }
        face.Play("happy", loop: true);
    }

    void OpenWide()
    {
        face.Play("open_mouth", loop: true);
        Sounds.Play($"drug_1_{visit.Animal}_curious");
    }

    async Flow Eat()
    {
        Sounds.Play($"drug_1_{visit.Animal}_eat");
        Effects.Play(Effects.Drops(Paint.Pink, 0.6f), mouth.Place);
        await face.Play("eat");
    }
}

/// <summary>Gives medicine that is swallowed.</summary>
public sealed class MedicineSyringe : HospitalTool
{
    public MedicineSyringe() => (Slant, Sound) = (() => -15, new() { Select = "drug_1_syringe_select", Guide = "drug_1_syringe_guide" });
}
