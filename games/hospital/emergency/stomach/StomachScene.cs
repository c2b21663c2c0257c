namespace Lumipa.Hospital;

/// <summary>A dog has swallowed all sorts of things. It is listened to, looked into, and its stomach and gut are cleaned from within; then it wakes up.</summary>
[Scene("_stomach")]
public sealed class StomachScene : TreatmentScene
{
    protected override string Music => "bgm_stomach_01";
    protected override bool CanAds => true;
    protected override IReadOnlyList<ActivityBase> Activities =>
        [new StomachCheckActivity(), new SurgeryLightActivity(), new StomachActivity(), new StomachCureActivity(), new IntestineActivity()];

    /// <summary>The operating room comes again, for the awakening.</summary>
    protected override IEnumerable<int> Order => [0, 1, 2, 3, 4, 2];
}

public sealed class StomachCheckActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps => [new TummyCare()];
}

/// <summary>The dog falls asleep and the X-ray fish finds what it has swallowed. Played again, all is well inside, and it wakes up.</summary>
public sealed class StomachActivity : TreatmentActivity
{
    readonly FallAsleep asleep;
    readonly StomachXray xray = new();
    readonly WakeUp awake;
    bool isFound;

    public StomachActivity()
    {
        var mask = new OxygenMask();
        asleep = new(mask, ("narr_vet_60_stomach", "stomach_3_respirator", "stomach_3_{0}_relax"));
        awake = new(mask, ("stomach_5_mask_disappear", "stomach_5_particle_02", "stomach_5_{0}_joy", "narr_vet_29_stomach")) { Burps = "stomach_5_burp" };
    }

    public override string Music => "bgm_stomach_01";
    protected override TreatmentRoom RoomFor(Puppet patient) => new OperatingRoom(patient);
    protected override IReadOnlyList<TreatmentStep> Steps => [asleep, xray, awake];

    public override async Flow Play()
    {
        if (isFound)
        {
            await xray.ExitXray();
            await awake.Play();
            return;
        }
        await asleep.Play();
        await xray.Play();
        isFound = true;
    }
}

/// <summary>What has the dog swallowed?</summary>
public sealed class StomachXray : XrayBase
{
    protected override string Bone => "pad";
    protected override void Show(bool isWell) => Inside.Slot("tummy").Look = isWell ? "clean" : "full";

    public override async Flow Play()
    {
        Sounds.Play("stomach_3_xray_appear");
        await base.Play();
        Aids.Praise("stomach_3_xray_stick", Room.Fish.Place, 1.7f);
        await Seconds(1.8f);
    }

    public async Flow ExitXray()
    {
        await Seconds(0.3f);
        Aids.Praise("stomach_5_particle_01", Room.Fish.Place, 1.7f);
        await ExitXray("stomach_5_xray_off", "stomach_5_xray_disappear");
        await Seconds(0.6f);        // the fish swims away from the face before the mask is taken off
    }
}
