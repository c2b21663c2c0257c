namespace Lumipa.Hospital;

/// <summary>The last part of many treatments: an injection and a plaster.</summary>
[Scene(GameData.Cure)]
public sealed class CureMasterScene : TreatmentScene<CureMasterScene>
{
    protected override string Music => "bgm_contents";
    protected override IReadOnlyList<TreatmentStep> Steps => [new CureActingBundle()];
}
