namespace Lumipa.Hospital;

/// <summary>The leg is mended and wants to be trained: the dog runs on a treadmill, as fast as the child taps.</summary>
[Scene(GameData.Run)]
public sealed class RunMasterScene : TreatmentScene<RunMasterScene>
{
    protected override string Music => "bgm_rehabilitation";
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new RunActivity()];
}
