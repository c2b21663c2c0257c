namespace Lumipa.Hospital;

/// <summary>A parrot cannot lay its eggs. It is looked into, and the child helps three of them out.</summary>
[Scene("_birth")]
public sealed class BirthScene : TreatmentScene
{
    protected override string Music => "bgm_birth";
    protected override bool CanAds => true;
    protected override IReadOnlyList<ActivityBase> Activities => [new SurgeryLightActivity(), new LayEggActivity()];
}

/// <summary>The parrot sleeps, three eggs are found and come into the world.</summary>
public sealed class LayEggActivity : TreatmentActivity
{
    internal const string Art = "hospital/emergency/birth/";

    protected override TreatmentRoom RoomFor(Puppet patient) => new OperatingRoom(patient);

    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            var mask = new OxygenMask();
            return
            [
                new FallAsleep(mask, ("narr_vet_60_birth", "birth_2_respirator", "birth_2_{0}_relax")), new UltrasoundCare(), new EggRelease(),
                new WakeUp(mask, ("birth_4_mask_disappear", "birth_4_full_particle", "birth_4_{0}_joy", "narr_vet_29_birth")),
            ];
        }
    }

    /// <summary>The eggs' colours: two like their mother's.</summary>
    internal static string ColourOf(int egg)
    {
        string own = HospitalData.Instance.Visit.color.ToString().ToLowerInvariant();
        return egg != 1 ? own : own == "green" ? "blue" : "green";
    }
}
