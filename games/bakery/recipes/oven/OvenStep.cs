namespace Lumipa.Bakery;

/// <summary>The stage of a recipe in which it is baked.</summary>
public sealed class OvenStep(IOvenRoast loader) : DContentStepBase
{
    readonly Oven oven = new(loader);

    protected override void OnCreate()
    {
        Add(oven);
        oven.Baked += Praise;
    }

    public override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart(DContentBase.ContentName + "_dough_heating");
        Sounds.Play("narr_bakery_50_" + DContentBase.ContentName);
        await oven.Play();
    }
}
