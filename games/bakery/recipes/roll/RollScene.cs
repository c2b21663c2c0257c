namespace Lumipa.Bakery;

/// <summary>The roll: a coloured sheet is baked, printed, cut free, turned over, covered, rolled up and sliced.</summary>
[Scene(BakeryNames.RollScene)]
public sealed class RollScene : RecipeScene
{
    readonly RollCake cake = new();

    protected override BakeryRecipe Recipe => BakeryRecipe.ROLL;
    protected override string Music => "bgm_roll_01";
    protected override ISlotObject Result => cake;

    protected override void Build()
    {
        var bowl = new MixingBowl { Holds = ["flour", "egg", "butter"] };
        var pan = new RollPan();
        Add(new Node("RollCake") { cake }.Hidden());
        Add(new Node("pan") { pan }.Hidden());
        AddSteps(
            new Baking(bowl, new BakingSyrup(bowl, cake), new BakingBlender(bowl), new BakingRollBowl(bowl, pan, cake)),
            new OvenStep(new OvenRoll(pan)),
            new RollDeco(pan, cake));
    }
}
