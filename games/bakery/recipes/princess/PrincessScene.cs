namespace Lumipa.Bakery;

/// <summary>The princess: her skirt is baked in a mould, she steps into it, is dressed and snaps her fingers.</summary>
[Scene(BakeryNames.PrincessScene)]
public sealed class PrincessScene : RecipeScene
{
    readonly PrincessCake cake = new();

    protected override BakeryRecipe Recipe => BakeryRecipe.PRINCESS;
    protected override string Music => "bgm_princess_01";
    protected override ISlotObject Result => cake;

    protected override void Build()
    {
        var (glass, bowl, mould) = (new EggGlass(), new MixingBowl(), new PrincessMould());
        Add(new Node("cake") { cake }.Hidden());
        AddSteps(
            new Baking(glass, bowl, new BakingEgg(glass), new BakingSeparator(glass, bowl), new BakingFlour(bowl), new BakingTray(bowl), new BakingBlender(bowl)),
            new PrincessKnead(mould) { Table = new Node("mould", -1, -1.75f) { mould } },
            new OvenStep(new OvenPrincess(mould)),
            new PrincessDeco(mould, cake, Kitchen.Mixer));
    }
}
