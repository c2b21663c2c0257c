namespace Lumipa.Hospital;

/// <summary>After an operation the patient rests on the ward: it gets a new drip, fresh air and its medicine.</summary>
public sealed class HospitalizeActivity : ActivityBase
{
    internal const string Art = "hospital/visit/ward/";
    /// <summary>How much is seen of a tube that nothing flows through.</summary>
    internal const float DryTube = 0.4f;
    const float Way = 0.5f, BedZoom = 1.2f, DripZoom = 0.75f;
    static readonly Vector2 bedPlace = new(0.2f, -1.9f), dripPlace = new(-4.7f, 0);

    readonly Greeting diro = new() { Friend = new("diro") { Skin = "doctor", Height = 3.6f }, IsThere = true, DisappearSound = "ward_diro_disappear" };
    readonly Node mark = new Node("exclamation") { new Sprite("cast/things/exclamation") }.Hidden();
    readonly Drip drip = new();
    readonly OxygenMachine oxygen = new();
    readonly OxygenFilling freshAir = new();
    readonly SupportHand supportHand = Aids.Hand();
    WardBed bed = null!;
    DripCare newBag = null!;
    MedicineCare medicine = null!;

    protected override void OnCreate()
    {
        bed = new(Visit) { Drip = drip };
        newBag = new() { supportHand = supportHand };
        medicine = new(Visit) { supportHand = supportHand };
        Add(new Backdrop(Art + "room"));
        Add(new Node("drip", -2.7f, -0.4f) { drip });
        Add(new Node("bed", 0.9f, -1.6f) { bed });
        Add(new Node("oxygen", 5.4f, -2.45f) { oxygen }.Sized(0.42f));
        Add(new Node("diro", -5.05f, -3.2f) { diro });
        Add(mark);
        Add(new Node("new bag") { newBag });
        Add(new Node("fresh air") { freshAir });
        Add(new Node("medicine") { medicine });
        Add(new Node("hand", 4.4f) { supportHand });
    }

    public override async Flow Play()
    {
        await diro.Friend.Say("narr_vet_30");
        await All(diro.Leave(), ComeCloser());

        await PointAt(drip.Outlet.WorldPosition + new Vector2(1, 0.9f));
        await newBag.Play();
        await All(EnjoyDrip(), PointAt(oxygen.Node.WorldPosition + new Vector2(0, 1.4f)));
        await freshAir.Play();
        await All(EnjoyAir(), PointAt(bed.Face.WorldPosition + new Vector2(1.5f, 1)));
        await medicine.Play();
        await EnjoyMedicine();
    }

    async Flow ComeCloser()
    {
        drip.Node.MoveTo(dripPlace, Way);
        drip.Node.ScaleTo(DripZoom, Way);
        bed.Node.MoveTo(bedPlace, Way);
        await bed.Node.ScaleTo(BedZoom, Way);
    }

    /// <summary>Shows where something has to be done next.</summary>
    async Flow PointAt(Vector2 place)
    {
        mark.Position = place;
        mark.Active = true;
        Sounds.Play("ward_1_guide");
        await mark.PopIn(0.75f, Way);
        await Seconds(0.3f);
        After(0.5f, () => mark.Active = false);         // behind what opens now
    }

    async Flow EnjoyDrip()
    {
        drip.IsFresh = bed.IsDripFresh = true;
        Aids.Praise("ward_2_particle", drip.Outlet.WorldPosition);
        Sounds.Play($"ward_2_{Visit.Animal}_joy");
        await bed.Play("joy");
        bed.Play("idle", loop: true);
    }

    async Flow EnjoyAir()
    {
        while (!oxygen.IsFull) oxygen.AddBar();
        Aids.Praise("oxygen_1_particle", oxygen.Node.WorldPosition);
        Sounds.Play("oxygen_1_oxygen_add_02");
        Sounds.Play($"oxygen_1_{Visit.Animal}_relax");
        Effects.Play(Effects.Steam(Paint.White) with { Angle = (150, 162), Speed = (3.5f, 4.5f), Rate = 20, Duration = 1.5f }, oxygen.Node.WorldPosition + new Vector2(-0.8f, 0.6f));
        bed.Play("breathe", loop: true);
        await Seconds(2);
        bed.Play("glad", loop: true);
    }

    async Flow EnjoyMedicine()
    {
        Aids.Praise("drug_1_particle", Vector2.Zero);
        Sounds.Play($"drug_1_{Visit.Animal}_joy");
        bed.Play("happy", loop: true);
        await Seconds(2);
    }
}
