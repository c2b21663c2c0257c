namespace Lumipa.Hospital;

[Scene(GameData.Cure)]
public sealed class CureMasterScene : TreatmentScene<CureMasterScene>
{
    protected override string Music => "bgm_contents";
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new CureActivity()];
}

/// <summary>The last part of many treatments: an injection and a plaster.</summary>
public sealed class CureActivity : TreatmentActivity
{
    protected override bool IsIll => false;
    protected override IReadOnlyList<TreatmentStep> Steps => [new CureActingBundle()];
}
