using static Lumipa.Hospital.EActivityKind;
namespace Lumipa.Hospital;

/// <summary>The room in which a patient sits on the table, and the hand that brings the tools. It can be looked at more closely.</summary>
public class TreatmentRoom(Puppet patient) : Component
{
    const float TableTop = -2.2f, ZoomSeconds = 0.5f, Bobs = 0.9f;
    /// <summary>On the counter, where in most rooms the friend sits who lives there.</summary>
    static readonly Vector2 friend = new(-3.05f, 0.45f);

    public Puppet Patient => patient;

    public string Place { get; init; } = PlaceFor(HospitalData.Instance.Visit);

    /// <summary>The room for what the patient has: each has a friend of its own, who helps there.</summary>
    public static string PlaceFor(Visit visit) => visit.activityKind is Skin or Cold or Hot or Ear or Eye
        ? $"hospital/treatment/{visit.Treatment}/room" : "hospital/common/treatment/treatment_room";

    /// <summary>What the patient sits on, unless the place has a seat of its own.</summary>
    public string? Table { get; init; } = "hospital/common/treatment/table";

    /// <summary>Where the patient's feet are.</summary>
    public Vector2 Seat { get; init; } = new(0, TableTop);

    /// <summary>Stands in front of everything that the steps bring.</summary>
    public SupportHand supportHand { get; } = Aids.Hand();

    readonly Node place = new("place"), table = new("table", 0, TableTop - 1.2f);
    Backdrop backdrop = null!;
    float bobbed;

    /// <summary>What stands between the wall and the table.</summary>
    protected virtual IEnumerable<Node> BehindTable => [];

    /// <summary>What stands in the room behind the patient.</summary>
    protected void Furnish(params ReadOnlySpan<Node> things) => place.Add(things);

    /// <summary>Something fills the whole screen: room and patient need not be drawn behind it.</summary>
    public bool IsCovered { set => place.Active = Patient.Node.Active = !value; }

    /// <summary>Something large stands where table and patient were.</summary>
    public bool IsCleared { set => table.Active = Patient.Node.Active = !value; }

    protected override void OnCreate()
    {
        place.Add(backdrop = new(Place));
        foreach (var thing in BehindTable) place.Add(thing);
        if (Table is not null) table.Add(new Sprite(Table));
        place.Add(table);
        Node.Add(place);
        if (patient.HasNode) return;
        Node.Add(new Node("patient", Seat.X, Seat.Y) { patient });
        if (patient.Has("laugh")) Aids.Tickle(patient, HospitalData.Instance.Visit.Animal).Pastime = "happy";
    }

    /// <summary>The patient comes over from the room before, and sits down in front of the table and behind all tools.</summary>
    protected override void OnEnable()
    {
        if (patient.Node.Parent == Node) return;
        patient.Node.MoveInto(Node, Seat);
        patient.Node.Index = 1;
    }

    /// <summary>As long as the patient is beside itself with joy, the friend bobs along.</summary>
    protected override void OnUpdate()
    {
        if (Patient.Clip is not ("joy" or "happy" or "laugh") || Clock.Time - bobbed < Bobs) return;
        bobbed = Clock.Time;
        backdrop.Touch(Node.ToWorld(friend));
    }

    /// <summary>Comes nearer, until a point of it lies in the middle of the screen.</summary>
    public Tween Zoom(float size, Vector2 at = default, float seconds = ZoomSeconds)
    {
        Node.MoveTo(-at * size, seconds).Ease(InOutQuad);
        return Node.ScaleTo(size, seconds).Ease(InOutQuad);
    }
}
