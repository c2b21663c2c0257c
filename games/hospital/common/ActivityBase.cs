namespace Lumipa.Hospital;

/// <summary>One part of a scene, with its own place, characters and tools: a child plays it from its beginning to its end.</summary>
public abstract class ActivityBase : Step
{
    protected static HospitalData Data => HospitalData.Instance;
    protected static Visit Visit => Data.Visit;

    /// <summary>There may be an advertisement before it.</summary>
    public virtual bool CanAds => false;

    /// <summary>The key of its music; without one that of the scene goes on.</summary>
    public virtual string Music => "";

    /// <summary>The patient, as it looks in this coat.</summary>
    protected static Puppet Patient(float height) => new($"cast/patients/{Visit.Animal}") { Skin = Visit.Skin, Height = height };

    /// <summary>Whoever is on duty.</summary>
    protected static Puppet Receptionist(float height) => new(Data.Receptionist()) { Skin = "reception", Height = height };

    /// <summary>A patient looks as ill as it is; a guest is in good spirits.</summary>
    protected static void ShowTrouble(Puppet patient)
    {
        if (Visit.IsHotel) { patient.Play("glad", loop: true); return; }
        patient.Slot("ill").Look = Visit.Treatment;
        foreach (var (slot, look) in Signs()) patient.Slot(slot).Look = look;
        if (Visit.activityKind == EActivityKind.Skin) Aids.Leaves(patient);
        patient.Play("ill_" + Visit.Treatment, loop: true);
    }

    /// <summary>What lies on one of the ten places of a dirty coat: on every third also a leaf.</summary>
    internal static string DustAt(int place) => place % 3 == 0 ? "leafy" : "dust";

    /// <summary>What is seen on the coat.</summary>
    static IEnumerable<(string Slot, string Look)> Signs() => Visit.activityKind switch
    {
        EActivityKind.Skin => Enumerable.Range(0, 10).Select(i => ($"spot_{i}", DustAt(i))),
        EActivityKind.Fur => [("shaved", "shaved")],
        EActivityKind.Bone => [("spot_8", "sore")],
        _ => [],
    };
}
