namespace Lumipa.Hospital;

/// <summary>The room in which a patient sits on the table, and the hand that brings the tools. It can be looked at more closely.</summary>
public sealed class TreatmentRoom(Puppet patient) : Component
{
    const float TableTop = -2.2f, ZoomSeconds = 0.5f;

    public Puppet Patient => patient;

    /// <summary>Stands in front of everything that the steps bring.</summary>
    public SupportHand supportHand { get; } = Aids.Hand();

    protected override void OnCreate()
    {
        Node.Add(new Backdrop("hospital/common/treatment_room"));
        Node.Add(new Node("table", 0, TableTop - 1.2f) { new Sprite("hospital/common/table") });
        Node.Add(new Node("patient", 0, TableTop) { patient });
    }

    public Tween Zoom(float size) => Node.ScaleTo(size, ZoomSeconds);
}
