namespace Lumipa.Bakery;

/// <summary>Donuts: the mixer kneads the dough, it is piped into moulds, fried and decorated.</summary>
[Scene(BakeryNames.DonutScene)]
public sealed class DonutScene : RecipeScene
{
    readonly DonutCake tray = new();

    protected override BakeryRecipe Recipe => BakeryRecipe.DONUT;
    protected override string Music => "bgm_donut";
    protected override ISlotObject Result => tray;

    protected override void Build()
    {
        var bowl = new MixingBowl { Holds = ["flour", "egg"] };
        var (plate, fryer) = (new DonutPlate(), new DonutFryer());
        Add(new Node("donuts") { tray }.Hidden());
        AddSteps(
            new Baking(bowl, new BakingTray(bowl), new BakingDonutBowl(bowl, Kitchen), new BakingDonutBlender(bowl, Kitchen.Mixer), new BakingDonutBag()),
            new DonutKnead(plate, tray) { Table = new Node("plate", -0.95f, -1.5f) { plate } },
            new DonutOven(plate, tray, fryer) { Table = new Node("fryer", -2.05f, -3.5f) { fryer }.Sized(0.86f) },
            new DonutDeco(tray));
    }
}
