namespace Lumipa.Hospital;

public enum ERoomObjType { House = 0, Sofa = 1, Toilet = 2 }

/// <summary>A room of the hotel by day, empty at first. What the child puts up in it stays there. The guest looks on through the window, and at last it comes in.</summary>
public sealed class GuestRoom : TreatmentRoom
{
    internal const string Art = "hospital/hotel/room/";
    const float Walks = 1.8f, Outside = 3.8f;
    readonly FurniturePlace[] points;

    /// <param name="style">Whose furniture it is: "dog", "bird" …</param>
    /// <param name="place">Any room with a window at the same place.</param>
    public GuestRoom(Puppet patient, string style, string place = "hospital/common/hotel_room:day") : base(patient)
    {
        (Place, Table, Seat) = (place, null, new(-3.3f, -2.75f));
        points = FurniturePlace.All(style);
    }

    /// <summary>Who cannot wait for the room.</summary>
    public WindowGuest Window { get; } = new();

    /// <summary>Lets the furniture step back behind the guest's play.</summary>
    public Dusk Dusk { get; } = new() { Depth = 0.22f };

    /// <summary>Where the furniture goes, in the order in which it is offered.</summary>
    public IReadOnlyList<FurniturePlace> Points => points;

    /// <summary>How the furniture of this guest is called.</summary>
    public static string StyleOf(EAnimalKind kind) => kind switch
    {
        EAnimalKind.Labrador or EAnimalKind.Poodle => "dog",
        EAnimalKind.Persian or EAnimalKind.Shorthair => "cat",
        EAnimalKind.Parrot => "bird",
        EAnimalKind.Rabbit => "rabbit",
        _ => "lizard",
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        Furnish([new Node("window", -3.34f, 1.28f) { Window }, .. points.Select(p => p.Stand()), new Node("dusk") { Dusk }]);
    }

    /// <summary>The guest waits at the door.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        Patient.Node.Position.X = Camera.Area.X - Outside;
    }

    /// <summary>It comes in, finds everything, and is beside itself with joy.</summary>
    public async Flow Arrive(string steps, string voice, string stars)
    {
        Sounds.Play(steps);
        await Patient.WalkTo(Seat.X, Walks);
        TreatmentStep.Voice(voice);
        Sounds.Play(stars);
        Effects.Play(Effects.Sparkle(size: 2.2f), Patient.Bone("face").WorldPosition);
        points.Select(p => p.Node).Ripple(1.08f);
        Patient.Play("happy", loop: true);
        await Seconds(1.4f);
        Patient.Play("glad", loop: true);
    }
}

/// <summary>The guest at the window: first its ears are seen, then its eyes, which follow everything.</summary>
public sealed class WindowGuest : Component
{
    const float Below = -3.2f, Ears = -2.35f, Eyes = -1.55f, Way = 0.5f;

    /// <summary>The glass, as far as it is seen between the curtains.</summary>
    readonly Mask pane = Mask.Polygon(new(-0.84f, -1.02f), new(-0.84f, 0.2f), new(-0.72f, 0.6f), new(-0.52f, 0.86f), new(-0.28f, 1), new(0, 1.04f), new(0.28f, 1),
        new(0.52f, 0.86f), new(0.72f, 0.6f), new(0.84f, 0.2f), new(0.84f, -1.02f));
    readonly Puppet face = new($"cast/patients/{HospitalData.Instance.Visit.Animal}_face") { Skin = HospitalData.Instance.Visit.Skin, Height = 2.05f };
    readonly Node guest = new Node("guest", 0, Below).Hidden();

    protected override void OnCreate()
    {
        guest.Add(face.ShowIn(pane));
        Node.Add(new Node("pane") { pane });
        Node.Add(guest);
        guest.Add(new Node("eyes", 0, 0.9f) { new Gaze(face) });
    }

    public async Flow Come()
    {
        guest.Active = true;
        await guest.MoveY(Ears, Way).Ease(OutBack);
        await Seconds(0.6f);
        await guest.MoveY(Eyes, 0.4f).Ease(OutBack);
    }

    /// <summary>This is for me!</summary>
    public void BeGlad(string voice)
    {
        TreatmentStep.Voice(voice);
        face.Play("joy", layer: 1);
        guest.Animate().MoveY(Eyes + 0.25f, 0.2f).MoveY(Eyes, 0.2f).Loop(2);
    }

    public async Flow Leave()
    {
        await guest.MoveY(Below, Way).Ease(InBack);
        guest.Active = false;
    }
}

/// <summary>One piece of furniture belongs here, and no other. All stand on the same line along the wall.</summary>
public sealed class FurniturePlace(ERoomObjType objType, string style) : Component
{
    internal const float Size = 0.82f;
    const float Height = -1;

    public Picture Look { get; } = $"{GuestRoom.Art}{objType.ToString().ToLowerInvariant()}:{style}";

    /// <summary>In the order in which they are offered.</summary>
    public static FurniturePlace[] All(string style) => [new(ERoomObjType.Sofa, style), new(ERoomObjType.Toilet, style), new(ERoomObjType.House, style)];

    /// <summary>The place in the room.</summary>
    public Node Stand() => new Node("place", objType switch { ERoomObjType.House => -1.5f, ERoomObjType.Sofa => 0.8f, _ => 3.05f }, Height) { this }.Sized(Size);

    /// <summary>The piece stands there, in this light.</summary>
    public void Show(Color light) => Node.Add(new Node("piece") { new Sprite(Look) { Color = light } });

    /// <summary>The child has brought the piece: it stands, with a bounce.</summary>
    public void PutUp()
    {
        Show(Color.White);
        Node.Wobble(0.07f, 0.1f, 0.5f);
        Effects.Play(Effects.Dust(Paint.Cream, 1.4f), Node.ToWorld(new(0, -1)));
    }
}
