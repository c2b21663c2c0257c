namespace Lumipa.Hospital;

/// <summary>The parrot is home again, and three eggs want to be hatched.</summary>
[Scene(HospitalData.EggBirth)]
public sealed class HatchingScene : TreatmentScene
{
    protected override string Music => "bgm_birth_02";
    protected override IReadOnlyList<ActivityBase> Activities => [new HatchingActivity()];
}

/// <summary>The eggs are seated, sprayed, warmed, and knocked on.</summary>
public sealed class HatchingActivity : TreatmentActivity
{
    internal const string Art = "hospital/emergency/hatching/";
    internal const int Eggs = 3;

    protected override bool IsIll => false;
    protected override TreatmentRoom RoomFor(Puppet patient) => new HatchingRoom(patient);

    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            BirthEgg[] eggs = [.. Enumerable.Range(0, Eggs).Select(i => new BirthEgg(LayEggActivity.ColourOf(i)))];
            return [new EggSeating(eggs), new EggSpraying(eggs), new EggWarming(eggs), new EggHatching(eggs)];
        }
    }
}

/// <summary>Where the little ones are to come out. Their mother sits beside them, nuva stands behind her, and it can be dim and warm.</summary>
public sealed class HatchingRoom : TreatmentRoom
{
    const float MotherSize = 0.72f;
    readonly Companion nuva = new(new("nuva") { Skin = "doctor", Height = 3.6f }) { Laughs = [("laugh", "touch_nuva")] };
    readonly Dusk dusk = new() { Depth = 0.42f };

    public HatchingRoom(Puppet patient) : base(patient) => (Place, Table, Seat) = (HatchingActivity.Art + "room", null, new(-3.75f, -3));

    public EggSeat[] Seats { get; } = [new("red"), new("yellow"), new("violet")];

    protected override void OnCreate()
    {
        base.OnCreate();
        Patient.Node.Scale = new(MotherSize);
        Furnish(new Node("dusk") { dusk }, new Node("nuva", -5.2f, -2.5f) { nuva });
        foreach (var (i, seat) in Seats.Index()) Node.Add(new Node("seat", -1.3f + 2.1f * i, -1.75f) { seat });
    }

    public void GrowDark() => dusk.Fall();

    /// <summary>So much light there is again, from 0 to 1.</summary>
    public void Light(float share) => dusk.Lift(left: 1 - share);

    public async Flow Say(string line) => await nuva.Body.Say(line);

    /// <summary>Mother and doctor look on, or rejoice.</summary>
    public void Feel(bool isGlad)
    {
        Patient.Play(isGlad ? "happy" : "curious", loop: true);
        nuva.Pastime = isGlad ? "clap" : "idle";
    }
}
