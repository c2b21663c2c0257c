namespace Lumipa.Bakery;

/// <summary>The stage of a recipe in which it is baked.</summary>
public sealed class OvenStep(IOvenRoast loader, bool hasTwoRacks = false) : RecipeStage
{
    readonly Oven oven = new(loader) { HasTwoRacks = hasTwoRacks, BakingSeconds = 3 };

    protected override void OnCreate()
    {
        Add(oven);
        if (loader is Component { HasNode: false } tins) oven.Node.Add(new Node("in the oven") { tins });
        oven.Baked += Praise;
    }

    public override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart(RecipeScene.RecipeName + "_dough_heating");
        Sounds.Play("narr_bakery_50_" + RecipeScene.RecipeName.Replace("princess", "prince"));          // her lines are called so
        await oven.Play();
    }
}
