namespace Lumipa.Bakery;

/// <summary>The cake: eggs are parted, everything is mixed, four tins get a taste each and are baked.</summary>
[Scene(BakeryNames.CakeScene)]
public sealed class CakeScene : RecipeScene
{
    readonly Cake cake = new();

    protected override BakeryRecipe Recipe => BakeryRecipe.CAKE;
    protected override string Music => "bgm_cake_01";
    protected override ISlotObject Result => cake;

    protected override void Build()
    {
        var (glass, bowl) = (new EggGlass(), new MixingBowl());
        CakeTin[] tins = [.. Enumerable.Range(0, CakeTin.Count).Select(_ => new CakeTin())];
        Add(new Node("cake") { cake }.Hidden());
        AddSteps(
            new Baking(glass, bowl, new BakingEgg(glass), new BakingSeparator(glass, bowl), new BakingFlour(bowl), new BakingTray(bowl), new BakingBlender(bowl)),
            new CakeKnead(tins),
            new OvenStep(new OvenCake(tins), hasTwoRacks: true),
            new CakeDeco(tins, cake, Kitchen.Mixer));
    }
}
