namespace Lumipa.Hospital;

/// <summary>Three bites, and the snack is gone.</summary>
public sealed class SnackCare : TreatmentStep
{
    const int Bites = 3;
    const float Eats = 1.1f;
    readonly DabSpot mouth = new() { Times = Bites, Rest = 0 };
    readonly HotelSnack snack = new();
    Dab eating = null!;

    /// <summary>It neither chews nor has had all of it.</summary>
    bool IsHungry => mouth.IsOn && !mouth.IsFinished;

    protected override void OnCreate()
    {
        Patient.Bone("mouth").Add(new Node("bites") { mouth, new Circle(0.4f) });
        mouth.Touched += bite => Run(Eat(bite));
        snack.Taken += () => { if (IsHungry) { Voice("hotel_7_{0}_curious"); Patient.Play("open_mouth", loop: true); } };
        snack.Dropped += () => { if (IsHungry) Patient.Play("glad", loop: true); };
        // Its end is shown to the mouth, so that the face is seen; but whatever touches that is eaten.
        eating = new() { Tip = new Capsule(new(0, -0.9f), new(0, 0.1f), 0.5f) { Offset = new(0, 0.9f) }, Spots = [mouth], WorksWhileStill = true };
        Node.Add(new Node("snack") { snack, eating, new Box(1.6f, 2.3f) }.Hidden());
    }

    public override async Flow Play()
    {
        Patient.Play("glad", loop: true);
        await Seconds(0.5f);
        await supportHand.In(snack);
        await eating.UntilFinished();
        await Seconds(Eats);
        Sounds.Play("hotel_7_particle");
        Voice("hotel_7_{0}_joy");
        Hearts();
        Patient.Play("happy", loop: true);
        await Seconds(2);
    }

    async Flow Eat(int bite)
    {
        Sounds.Play("hotel_7_snack");
        Voice("hotel_7_{0}_eat");
        snack.Bite(bite);
        Effects.Play(Effects.Crumbs(snack.Colour) with { Burst = 8, Duration = 0.3f }, Patient.Bone("mouth").WorldPosition, Shelf.Held + 1);
        if (bite == Bites) Run(snack.Vanish());
        Patient.Play("eat", loop: true);
        mouth.Node.Active = false;          // a full mouth takes nothing
        await Seconds(Eats);
        mouth.Node.Active = true;
        if (!mouth.IsFinished) Patient.Play(snack.IsHeld ? "open_mouth" : "glad", loop: true);
    }
}

/// <summary>Each kind has its own. It points to the guest's mouth, and bites are missing at its end.</summary>
public sealed class HotelSnack : HospitalTool
{
    static readonly (Vector2, float)[] teeth = [(new(-0.36f, 1.1f), 0.36f), (new(0.06f, 1.02f), 0.38f), (new(0.46f, 1.12f), 0.36f), (new(-0.34f, 0.5f), 0.42f),
        (new(0.1f, 0.36f), 0.42f), (new(0.5f, 0.52f), 0.42f), (new(0, 0.85f), 0.5f)];
    readonly Mask[] bites = [Mask.Circles(teeth[..3]), Mask.Circles(teeth)];
    readonly Sprite food = new("hospital/hotel/care/snack:" + Kind);

    public HotelSnack() => Slant = () => Lean;

    static float Lean => HospitalData.Instance.Visit.animalKind switch { EAnimalKind.Parrot => 90, EAnimalKind.Lizard => 0, _ => 45 };

    /// <summary>It leans only in the hand, so that this has to go to another place than it seems.</summary>
    protected override Vector2 FromPoint(Work work) => base.FromPoint(work).Turned(Lean);

    static string Kind => GuestRoom.StyleOf(HospitalData.Instance.Visit.animalKind);

    public Color Colour => Kind switch { "dog" => Paint.Sand, "cat" => Paint.Sky, "rabbit" => Paint.Orange, "bird" => Paint.Yellow, _ => Paint.Red };

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var bite in bites) Node.Add(new Node("bite") { bite });
        Node.Add(new Node("food") { food });
    }

    /// <summary>The first or the second; after the third nothing is left.</summary>
    public void Bite(int number)
    {
        if (number <= bites.Length) food.ShowOutside(bites[number - 1]);
        food.Node.Squash(0.12f);
    }
}
