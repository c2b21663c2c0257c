namespace Lumipa.Bakery;

/// <summary>The tart: cold dough is pressed into a frame, baked, filled, and browned by a small dragon.</summary>
[Scene(BakeryNames.TarteScene)]
public sealed class TarteScene : RecipeScene
{
    readonly TarteCake tart = new();

    protected override BakeryRecipe Recipe => BakeryRecipe.TARTE;
    protected override string Music => "bgm_tarte";
    protected override ISlotObject Result => tart;

    protected override void Build()
    {
        var (bowl, freezer, dough, dragon) = (new MixingBowl(), new TarteFreezer(), new RolledDough(), new TarteDragon());
        AddSteps(
            new Baking(bowl, new BakingTarteButter(bowl), new BakingTray(bowl, "butter:cut", "salt", "sugar"), new BakingEgg(bowl), new BakingBlender(bowl), new BakingFlour(bowl), new BakingTarteSpoon(bowl), new BakingTarteWrap(bowl)),
            new RecipeStage(new TarteIcebox(bowl, freezer, Kitchen.Mixer)) { Table = new Node("freezer", -1.15f, -3.5f) { freezer } },
            new RecipeStage(new TarteKneadPin(dough), new TarteKneadFrame(dough, tart), new TarteKneadPress(tart)) { IsLarge = true, Table = new Node("board", -0.7f, -1) { dough, new Node("tart") { tart } } },
            new OvenStep(new OvenTarte(tart)),
            new TarteDeco(tart, dragon));
        Kitchen.Node.Add(new Node("dragon", 4.9f, 0) { dragon });
    }
}
