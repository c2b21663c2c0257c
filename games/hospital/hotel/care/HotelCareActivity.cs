namespace Lumipa.Hospital;

/// <summary>Good night: something to nibble in bed, and a hand that strokes until the eyes fall shut.</summary>
public sealed class HotelCareActivity : TreatmentActivity
{
    public override string Music => "bgm_hotel_night";
    protected override TreatmentRoom RoomFor(Puppet patient) => new HotelRoom(patient);
    protected override IReadOnlyList<TreatmentStep> Steps => [new SnackCare(), new SleepCare()];
}

/// <summary>The guest's room in the evening, with the furniture that the child has put up. When it sleeps, night falls and the stars come out.</summary>
public sealed class HotelRoom : TreatmentRoom
{
    const float Falls = 1.6f, Apart = 0.16f;
    static readonly (float X, float Y, float Size)[] places =
        [(-2.9f, 1.2f, 0.75f), (-2, 2.2f, 0.55f), (-0.7f, 2.75f, 0.8f), (0.9f, 2.5f, 0.6f), (-3.9f, 2.6f, 0.5f), (-4.6f, 0.9f, 0.6f), (-3.4f, -0.2f, 0.5f),
        (2, 0.1f, 0.5f), (4.9f, -0.4f, 0.6f)];
    static readonly Color lamplight = Color.FromHex("#DDB6CE");
    readonly Node night = new Node("night") { new Backdrop("hospital/common/hotel_room:night") }.Faded(0).Hidden();
    readonly Dusk dusk = new() { Depth = 0.16f };

    public HotelRoom(Puppet patient) : base(patient) => (Place, Table) = ("hospital/common/hotel_room:evening", "hospital/hotel/care/bed");

    protected override IEnumerable<Node> BehindTable
    {
        get
        {
            yield return night;
            foreach (var piece in FurniturePlace.All(GuestRoom.StyleOf(HospitalData.Instance.Visit.animalKind)))
            {
                yield return piece.Stand();
                piece.Show(lamplight);
            }
            yield return new Node("dusk") { dusk };
        }
    }

    public async Flow NightFalls()
    {
        night.Active = true;
        dusk.Fall(Falls);
        await night.FadeTo(1, Falls);
        foreach (var (x, y, size) in places)
        {
            Sounds.Play("hotel_8_star");
            var star = new Node("star", x, y) { new Sprite("cast/ui/star:gold") };
            Node.Add(star);
            star.PopIn(size, 0.5f).OnDone(() => star.Breathe(size * 1.12f, Dice.Between(0.8f, 1.4f)));
            Effects.Play(Effects.Sparkle(size: 0.5f), star.WorldPosition);
            await Seconds(Apart);
        }
    }
}
