/*
 * Builds the bed with its patient and a tube that leads to the drip. The constructor dresses the
 * puppet for the visit, and OnCreate puts all together, for which Drip must already be set. Later
 * the tube changes through IsDripFresh and the patient's clip through Play.
 */
namespace Lumipa.Hospital;

/// <summary>The patient sits in its bed, on a drip: tired from the operation, and glad that it is over.</summary>
public sealed class WardBed : Component
{
    const float PatientHeight = 3.3f, TubeWidth = 0.07f;
    static readonly Vector2 seat = new(-0.3f, -0.45f);
    readonly Node needle = new("needle", -0.17f, 0.03f), tube = new("tube");
    readonly Puppet patient;

    public WardBed(Visit visit)
    {
        patient = new($"cast/patients/{visit.Animal}") { Skin = visit.Skin, Height = PatientHeight };
        patient.Slot("drip").Look = "on";
        if (visit.activityKind == EActivityKind.Bone) patient.Slot("bandage_r").Look = "bandage";
    }

    /// <summary>Where its tube comes from.</summary>
    public required Drip Drip { get; init; }

    public Node Face => patient.Bone("face");

    protected override void OnCreate()
    {
        Node.Add(new Node("back") { new Sprite(HospitalizeActivity.Art + "bed_back") });
        Node.Add(new Node("patient", seat.X, seat.Y) { patient });
        Aids.Tickle(patient, HospitalData.Instance.Visit.Animal);
        // The needle hangs on a bone of the patient, so the end of the cable goes along when the
        // puppet moves.
        patient.Bone("drip").Add(needle);
        tube.Add(new Cable(TubeWidth, Paint.Teal, Drip.Outlet, needle));
        Node.Add(tube);
        Node.Add(new Node("front") { new Sprite(HospitalizeActivity.Art + "bed_front") });
        IsDripFresh = false;
        Play("relieved_2", loop: true);
    }

    public bool IsDripFresh
    {
        // Only the alpha changes: the cable stays in place while the drip is dry.
        set => tube.Alpha = value ? 1 : HospitalizeActivity.DryTube;
    }

    public Wait Play(string clip, bool loop = false) => patient.Play(clip, loop);
}
