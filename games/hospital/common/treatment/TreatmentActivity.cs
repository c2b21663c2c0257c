namespace Lumipa.Hospital;

/// <summary>A treatment is a list of steps in one room. They are all laid out when it begins, and play one after the other.</summary>
public abstract class TreatmentActivity : ActivityBase
{
    const float PatientHeight = 4.4f;

    /// <summary>Where the hand comes up that brings the tools.</summary>
    internal const float HandX = 4.4f;

    IReadOnlyList<TreatmentStep> steps = [];

    /// <summary>What is done, from first to last.</summary>
    protected abstract IReadOnlyList<TreatmentStep> Steps { get; }

    /// <summary>Where it is done, and on whom: also a single large eye can be the patient.</summary>
    protected virtual TreatmentRoom RoomFor(Puppet patient) => new(patient);

    protected override void OnCreate()
    {
        steps = Steps;
        var room = RoomFor(Node.Parent!.Find<TreatmentRoom>()?.Patient ?? NewPatient());
        Add(new Node("room") { room });
        foreach (var step in steps)
        {
            step.Room = room;
            Add(new Node(step.GetType().Name) { step });
        }
        Add(new Node("hand", HandX) { room.supportHand });
    }

    /// <summary>What it has is seen on it, until it is healed.</summary>
    protected virtual bool IsIll => true;

    /// <summary>It stays for the whole scene: what has healed, and what was put on it, goes from one activity to the next.</summary>
    Puppet NewPatient()
    {
        var patient = Patient(PatientHeight);
        if (IsIll) patient.Slot("ill").Look = Visit.Treatment;
        return patient;
    }

    public override async Flow Play()
    {
        foreach (var step in steps) await step.Play();
    }
}
