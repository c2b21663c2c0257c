namespace Lumipa.Hospital;

/// <summary>A treatment is a list of steps. They are all laid out when the scene opens, and play one after the other.</summary>
public abstract class TreatmentScene<T> : SingletonMasterScene<T> where T : TreatmentScene<T>
{
    const float HandX = 4.4f, PatientHeight = 4.4f;
    IReadOnlyList<TreatmentStep> steps = [];

    protected abstract string Music { get; }

    /// <summary>What is done, from first to last.</summary>
    protected abstract IReadOnlyList<TreatmentStep> Steps { get; }

    /// <summary>Opened alone, "_eye" is visited by somebody with an ill eye.</summary>
    protected override void Prepare()
    {
        var fitting = VisitBoard.All.Where(v => Name.Equals("_" + v.Treatment, StringComparison.OrdinalIgnoreCase)).ToArray();
        if (fitting.Length > 0 && !fitting.Contains(Visit)) Data.SetCurrentMapData(Dice.Pick(fitting));
    }

    protected override void Build()
    {
        steps = Steps;
        var room = new TreatmentRoom(Patient(PatientHeight));
        room.Patient.Slot("ill").Look = Visit.Treatment;
        Add(new Node("room") { room });
        foreach (var step in steps)
        {
            step.Room = room;
            Add(new Node(step.GetType().Name) { step });
        }
        Add(new Node("hand", HandX) { room.Hand });
        AddBackButton();
    }

    protected override async Flow Play()
    {
        Sounds.Play(Music);
        foreach (var step in steps) await step.Play();
        // Whoever has had the injection here needs no scene of its own for it.
        UISetter.OnMoveToScene(Road.After(steps[^1] is CureActingBundle ? GameData.Cure : Name, Visit));
    }
}
