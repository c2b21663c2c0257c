namespace Lumipa.Hospital;

/// <summary>One step of a treatment, with its own tools and its own close-up.</summary>
public abstract class TreatmentStep : Step
{
    /// <summary>Where a tool goes that is not needed any more.</summary>
    protected static readonly Vector2 Away = new(12, 2);

    /// <summary>The scene's own, there from the beginning.</summary>
    public TreatmentRoom Room { get; internal set; } = null!;

    protected SupportHand supportHand => Room.supportHand;
    protected Puppet Patient => Room.Patient;
    protected static Visit Visit => HospitalData.Instance.Visit;

    /// <summary>The patient in the voice of its kind: "eye_1_{0}_sad".</summary>
    internal static void Voice(string key) => Sounds.Play(string.Format(key, Visit.Animal));

    /// <summary>They rise over its head.</summary>
    protected void Hearts() => Effects.Play(Effects.Hearts(), Patient.Bone("face").WorldPosition + new Vector2(0, 1.3f));

    /// <summary>A step is done, and the patient is glad for a moment.</summary>
    protected async Flow Cheer(string sound, string clip = "joy")
    {
        Aids.Praise(sound, Patient.Bone("face").WorldPosition, 2.2f);      // around the head
        await Patient.Play(clip);
        Patient.Play("breathe", loop: true);
    }
}
