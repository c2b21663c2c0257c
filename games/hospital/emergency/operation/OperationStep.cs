namespace Lumipa.Hospital;

/// <summary>What all steps of all operations share.</summary>
public abstract class OperationStep : TreatmentStep
{
    /// <summary>So near the patient's face is worked on.</summary>
    protected const float Near = 1.2f;
    protected static readonly Vector2 Face = new(0, 0.1f);

    protected new OperatingRoom Room => (OperatingRoom)base.Room;

    /// <summary>A close-up through the window of the X-ray fish, who looks in from the corner.</summary>
    protected static CloseUp CloseUp(Picture back)
    {
        var fish = new Puppet(OperatingRoom.Art + "xray_fish") { Height = 3.9f };
        fish.Slot("belly").Look = "clear";
        return Aids.CloseUpOf(back, fish);
    }

    /// <summary>A close-up in front of the room; the patient sleeps in its corner.</summary>
    protected static CloseUp CloseUpOfSleeper()
    {
        var patient = Aids.FaceOf(Visit);
        patient.Rest = "doze";
        return Aids.CloseUpOf(new Picture(OperatingRoom.Art + "room").Soft(0.14f), patient);
    }
}
