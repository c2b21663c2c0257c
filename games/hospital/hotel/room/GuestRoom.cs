namespace Lumipa.Hospital;

public enum ERoomObjType { House = 0, Sofa = 1, Toilet = 2 }

/// <summary>A room of the hotel by day, empty at first. What the child puts up in it stays there; the guest peeps in at each piece, and at last it comes in.</summary>
public sealed class GuestRoom : TreatmentRoom
{
    internal const string Art = "hospital/hotel/room/";
    const float Walks = 1.8f, Peeps = 0.35f, Leans = -16, Outside = 1.9f, Inside = -0.55f;
    readonly RoomSettingTargetPoint[] points;

    /// <param name="style">Whose furniture it is: "dog", "bird" …</param>
    public GuestRoom(Puppet patient, string style) : base(patient)
    {
        (Place, Table, Seat) = ("hospital/common/hotel_room:day", null, new(-3.5f, -2.75f));
        points = RoomSettingTargetPoint.All(style);
    }

    /// <summary>Where the furniture goes, in the order in which it is offered.</summary>
    public IReadOnlyList<RoomSettingTargetPoint> Points => points;

    /// <summary>How the furniture of this guest is called.</summary>
    public static string StyleOf(EAnimalKind kind) => kind switch
    {
        EAnimalKind.Labrador or EAnimalKind.Poodle => "dog",
        EAnimalKind.Persian or EAnimalKind.Shorthair => "cat",
        EAnimalKind.Parrot => "bird",
        EAnimalKind.Rabbit => "rabbit",
        _ => "lizard",
    };

    static float Edge => Camera.Area.X;

    protected override void OnCreate()
    {
        base.OnCreate();
        Furnish([.. points.Select(p => p.Stand())]);
    }

    /// <summary>The guest waits at the door.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        Patient.Node.Position.X = Edge - 2 * Outside;
    }

    /// <summary>It cannot wait: its head comes in at the edge and vanishes again.</summary>
    public async Flow Peep(string voice)
    {
        var guest = Patient.Node;
        Patient.Play("curious", loop: true);
        guest.Position.X = Edge - Outside;
        guest.Turn = Leans;
        await guest.MoveX(Edge + Inside, Peeps).Ease(OutBack);
        TreatmentStep.Voice(voice);
        await Seconds(0.9f);
        await guest.MoveX(Edge - Outside, Peeps).Ease(InBack);
        guest.Turn = 0;
    }

    /// <summary>It comes in, finds everything, and is beside itself with joy.</summary>
    public async Flow Arrive(string voice, string stars)
    {
        await Patient.WalkTo(Seat.X, Walks);
        TreatmentStep.Voice(voice);
        Sounds.Play(stars);
        Effects.Play(Effects.Sparkle(size: 2.2f), Patient.Bone("face").WorldPosition);
        points.Select(p => p.Node).Ripple(1.08f);
        Patient.Play("happy", loop: true);
        await Seconds(1.8f);
        Patient.Play("glad", loop: true);
    }
}

/// <summary>One piece of furniture belongs here, and no other. All stand on the same line along the wall.</summary>
public sealed class RoomSettingTargetPoint(ERoomObjType objType, string style) : Component
{
    internal const float Size = 0.82f;
    const float Height = -1;

    public Picture Look { get; } = $"{GuestRoom.Art}{objType.ToString().ToLowerInvariant()}:{style}";

    /// <summary>In the order in which they are offered.</summary>
    public static RoomSettingTargetPoint[] All(string style) => [new(ERoomObjType.Sofa, style), new(ERoomObjType.Toilet, style), new(ERoomObjType.House, style)];

    /// <summary>The place in the room.</summary>
    public Node Stand() => new Node("place", objType switch { ERoomObjType.House => -1.7f, ERoomObjType.Sofa => 0.6f, _ => 2.9f }, Height) { this }.Sized(Size);

    /// <summary>The piece stands there, in this light.</summary>
    public void Show(Color light) => Node.Add(new Node("piece") { new Sprite(Look) { Color = light } });

    /// <summary>The child has brought the piece: it stands, with a bounce.</summary>
    public void SetObjectToPoint()
    {
        Show(Color.White);
        Node.Wobble(0.07f, 0.1f, 0.5f);
        Effects.Play(Effects.Dust(Paint.Cream, 1.4f), Node.ToWorld(new(0, -1)));
    }
}
