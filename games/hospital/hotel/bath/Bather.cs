namespace Lumipa.Hospital;

/// <summary>
/// A guest in its bath. Foam finds its places on every body, wherever that moves; and as long as it is rubbed there, the guest leans
/// against the hand and is beside itself with joy.
/// </summary>
public sealed class Bather : Component
{
    const float DrawnHeight = 620, FoamSize = 0.2f, OnHead = 0.17f, Lasts = 0.7f, Echo = 0.15f;

    /// <summary>A bone, and how far from it in the drawing. Whoever is smaller takes the first of them. A hand that follows them goes once round the guest.</summary>
    static readonly (string Bone, float X, float Y)[] places =
    [
        ("tail", 62, -34), ("leg_r", 26, -24), ("body", 62, -122), ("elbow_r", 6, 2), ("head", 168, -70), ("head", 96, -250), ("head", 0, -288),
        ("head", -96, -250), ("head", -168, -70),
        ("elbow_l", -6, 2), ("leg_l", -26, -24), ("body", -62, -122), ("body", 0, -56), ("body", 0, -188), ("head", 0, 30),
        ("head", -78, 0), ("body", -98, -66), ("hand_l", 0, 10), ("arm_l", 0, 6), ("head", -158, -166), ("head", 158, -166), ("arm_r", 0, 6), ("hand_r", 0, 10),
    ];

    static readonly string[] drops = ["spot_2", "spot_3", "spot_4", "spot_5", "spot_7", "spot_8"], fur = ["spot_0", "spot_1", "spot_9"];

    readonly List<Suds> foams = [];
    readonly Particles froth = new(Effects.Bubbles(size: 0.9f) with { Rate = 26, StaysBehind = true }) { IsOpen = false };
    readonly Node hand = new("hand");
    Puppet guest = null!;
    Vector2 last;
    float quiet = Echo, joy;
    bool wasDown;

    static Visit Visit => HospitalData.Instance.Visit;

    /// <summary>How many of the places this kind has, and how large the foam is there.</summary>
    static (int Places, float Size) FoamOn(EAnimalKind kind) => kind switch
    {
        EAnimalKind.Labrador => (23, 1.2f),
        EAnimalKind.Poodle => (16, 1.3f),
        EAnimalKind.Persian => (16, 1.25f),
        EAnimalKind.Shorthair => (15, 1.25f),
        _ => (15, 1),
    };

    public IReadOnlyList<Suds> Foams => foams;

    /// <summary>Whose bath it is; by itself the guest of this visit.</summary>
    public EAnimalKind Kind { get; init; } = Visit.animalKind;

    /// <summary>The foam can be played with.</summary>
    public bool IsSoapy { get; set; }

    protected override void OnCreate()
    {
        guest = Node.Need<Puppet>();
        Node.Add(new SortGroup());
        var (count, size) = FoamOn(Kind);
        float unit = guest.Height!.Value / DrawnHeight;
        foreach (var (bone, x, y) in places.Take(count))
        {
            var foam = new Suds();
            foams.Add(foam);
            guest.Bone(bone).Add(new Node("foam", x * unit, -y * unit) { foam }.Sized(size * guest.Height.Value * (bone == "head" ? OnHead : FoamSize)));
        }
        hand.Add(froth);
        Node.Add(hand);
        guest.Bone("face").Add(new Node("nuzzles") { new Gaze(guest) { Movement = "nuzzle", Layer = 1, At = () => joy > 0 ? last : null } });
    }

    protected override void OnUpdate()
    {
        var finger = Pointer.Position;
        var way = Pointer.IsDown && wasDown ? finger - last : Vector2.Zero;
        bool isFelt = false;
        if (IsSoapy && Pointer.IsDown) foreach (var foam in foams) isFelt |= foam.Push(finger, way);
        if (Pointer.IsDown || joy <= 0) last = finger;
        wasDown = Pointer.IsDown;
        quiet = isFelt && way != Vector2.Zero ? 0 : quiet + Clock.Step;
        Sounds.Loop("hotel_3_showerball_bubble", quiet < Echo);
        froth.IsOpen = quiet < Echo;
        hand.WorldPosition = last;
        Feel(isFelt);
    }

    void Feel(bool isFelt)
    {
        if (isFelt && joy <= 0)
        {
            TreatmentStep.Voice("hotel_3_{0}_relax");
            guest.Play("scrubbed", loop: true);
        }
        bool wasGlad = joy > 0;
        joy = isFelt ? Lasts : joy - Clock.Step;
        if (wasGlad && joy <= 0 && IsSoapy) guest.Play("glad", loop: true);
    }

    protected override void OnDisable() => Sounds.Loop("hotel_3_showerball_bubble", false);

    /// <summary>Wet fur hangs down, and drops sit on it; they go one after the other as it dries. Who has no fur has only drops.</summary>
    public void Wet(float share)
    {
        foreach (var (i, spot) in drops.Index()) guest.Slot(spot).Look = i < MathF.Ceiling(share * drops.Length) ? "drop" : "none";
        foreach (var (i, spot) in fur.Index()) guest.Slot(spot).Look = Kind != EAnimalKind.Lizard && i < MathF.Ceiling(share * fur.Length) ? "wet" : "none";
    }
}
