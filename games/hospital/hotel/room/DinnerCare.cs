namespace Lumipa.Hospital;

/// <summary>What a dinner sounds like.</summary>
public sealed record DinnerSounds
{
    public string Arrives { get; init; } = "";
    public required string Thanks { get; init; }
    public required string Welcome { get; init; }
    public string Line { get; init; } = "";
    public string Sticks { get; init; } = "";
    public required string Pours { get; init; }
    public required string Eats { get; init; }
    public required string Full { get; init; }
    public required string Stars { get; init; }
}

/// <summary>The guest walks in and thanks. Then something good is poured into its bowl, and it eats with its whole face.</summary>
/// <param name="style">Whose bowl it is.</param>
/// <param name="bag">What it is poured from.</param>
public sealed class DinnerCare(string style, Picture bag, DinnerSounds sounds) : TreatmentStep
{
    const float Near = 1.08f;
    static readonly Vector2 middle = new(-0.5f, -0.36f);
    readonly FoodBowl bowl = new(style);
    HotelFood food = null!;
    GuideLine place = null!;

    protected override void OnCreate()
    {
        food = new(bowl, bag, sounds.Pours);
        place = new(food, bowl.Look) { Snaps = false };
        Room.Node.Add(new Node("bowl", Room.Seat.X, Room.Seat.Y - 0.15f) { bowl, place, new Box(2.2f, 1.2f) }.Hidden());
        Node.Add(new Node("food") { food }.Hidden());
    }

    public override async Flow Play()
    {
        await ((GuestRoom)Room).Arrive(sounds.Arrives, sounds.Thanks, sounds.Welcome);
        Room.Zoom(Near, middle, 1);
        Run(bowl.Come());
        Sounds.Play(sounds.Line);
        await place.Fill(supportHand);
        Sounds.Play(sounds.Sticks);
        await food.Pour();
        Run(food.Leave(Away));
        Voice(sounds.Eats);
        await bowl.BeEaten(Patient);
        Run(bowl.Leave());
        Sounds.Play(sounds.Stars);
        Voice(sounds.Full);
        Hearts();
        Patient.Play("happy", loop: true);
        await Seconds(1.2f);
    }
}
