namespace Lumipa.Hospital;

[Scene(GameData.Opening)]
public sealed class OpeningMasterScene : SingletonMasterScene<OpeningMasterScene>
{
    protected override void Prepare() => PrepareFor(v => !v.IsHotel);

    protected override IReadOnlyList<ActivityBase> activitySceneList => [new OpeningActivity()];
}
