namespace Lumipa.Hospital;

/// <summary>The child furnishes the guest's room, and fills its bowl.</summary>
public sealed class HotelFoodActivity : TreatmentActivity
{
    public override string Music => "bgm_hotel_02";
    protected override bool IsIll => false;
    protected override TreatmentRoom RoomFor(Puppet patient) => new GuestRoom(patient, GuestRoom.StyleOf(Visit.animalKind));
    protected override IReadOnlyList<TreatmentStep> Steps => [new RoomSettingBar("narr_vet_43_hotel", ("hotel_1_diro_appear", "hotel_1_diro_disappear", "hotel_1_{0}_curious")), new DinnerCare()];
}

/// <summary>The guest walks in and thanks. Then its food is poured into the bowl, and it eats with its whole face.</summary>
public sealed class DinnerCare : TreatmentStep
{
    const float Near = 1.12f;
    static readonly Vector2 middle = new(-0.55f, -0.28f);
    readonly FoodBowl bowl;
    readonly HotelFood food;
    readonly GuideLine place;

    public DinnerCare()
    {
        string style = GuestRoom.StyleOf(Visit.animalKind);
        bowl = new(style);
        food = new(bowl, style);
        place = new(food, bowl.Look) { Snaps = false };
    }

    protected override void OnCreate()
    {
        Room.Node.Add(new Node("bowl", Room.Seat.X, Room.Seat.Y - 0.15f) { bowl, place, new Box(2.2f, 1.2f) }.Hidden());
        Node.Add(new Node("food") { food }.Hidden());
    }

    public override async Flow Play()
    {
        await ((GuestRoom)Room).Arrive("hotel_1_{0}_joy", "hotel_1_particle");
        await Room.Zoom(Near, middle, 1);
        Run(bowl.Come());
        Sounds.Play("narr_vet_45");
        await place.Fill(supportHand);
        Sounds.Play("hotel_2_feed_stick");
        await food.Pour();
        Run(food.Leave(Away));
        Voice("hotel_2_{0}_feed");
        await bowl.BeEaten(Patient);
        Run(bowl.Leave());
        Sounds.Play("hotel_2_particle");
        Voice("hotel_2_{0}_joy");
        Effects.Play(Effects.Hearts(), Patient.Bone("face").WorldPosition + new Vector2(0, 1.2f));
        Patient.Play("happy", loop: true);
        await Seconds(2);
    }
}
