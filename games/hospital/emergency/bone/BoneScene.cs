namespace Lumipa.Hospital;

/// <summary>A dog has broken its leg. It is cooled, looked into, put together again and bandaged.</summary>
[Scene("_bone")]
public sealed class BoneScene : TreatmentScene
{
    protected override string Music => "bgm_bone";
    protected override bool CanAds => true;
    protected override IReadOnlyList<ActivityBase> Activities => [new BoneHeatActivity(), new SurgeryLightActivity(), new SurgeryBoneActivity()];
}

public sealed class BoneHeatActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps => [new LegIcing()];
}

/// <summary>The operation, from the mask to the last band.</summary>
public sealed class SurgeryBoneActivity : TreatmentActivity
{
    protected override TreatmentRoom RoomFor(Puppet patient) => new OperatingRoom(patient);

    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            var mask = new OxygenMask();
            var xray = new BoneXray();
            return
            [
                new FallAsleep(mask, ("narr_vet_60_bone", "bone_3_respirator", "bone_3_{0}_relax")), xray, new BoneMatching(xray), new Bandaging(),
                new WakeUp(mask, ("bone_6_mask_disappear", "bone_6_particle_02", "bone_6_{0}_joy", "narr_vet_29_bone")),
            ];
        }
    }
}
