/*
 * Lets the child choose a syrup, which is poured into the bowl and colours the dough. The pick is
 * stored in the cake's record, and the later steps read the taste from there.
 */
namespace Lumipa.Bakery;

/// <summary>One bottle gives the whole sheet its taste and its colour.</summary>
public sealed class BakingSyrup(MixingBowl bowl, RollCake cake) : ChoiceStep("_flavor_select", "roll_syrup_coin")
{
    protected override string Narration => "narr_bakery_49_roll";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.ROLL_BAKING_SYRUP, name => new Picture("cast/kitchen/bottle").With("taste", Flavours.Of(name))), Sound = ToolSounds.OfBar("roll_1") with { Disappear = "" },
        Places = () => [new BarPlace(bowl.Inside, new Box(4.4f, 3.4f)) { Snaps = false }], Fill = pick => Pour(pick, bowl, cake),
    };

    /// <summary>
    /// Static, because the initializer of Bar cannot reach instance methods.
    /// </summary>
    static async Flow Pour(Pick pick, MixingBowl bowl, RollCake cake)
    {
        // Must come first: cake.Taste is worked out from sheetIndex, and the lines below read it.
        cake.Data.sheetIndex = pick.Item;
        bowl.Dough = cake.Taste;
        Node? syrup = null;
        var pouring = new Pouring { Lip = new(0, 1.1f), Tilt = 140, Height = 1.3f, Color = Color.FromHex(cake.Taste), Sound = "roll_1_syrup" };
        pick.Thing.Add(pouring);
        // The puddle is made at the first report of the pour and grows from 0.3 to full size, so
        // it is 0.65 at half.
        await pouring.Into(bowl.Node, bowl.Inside.WorldPosition, share => (syrup ??= bowl.Put("syrup", 0, cake.Taste)).Scale = new(0.3f + 0.7f * share));
        Sounds.Play("roll_1_syrup_disappear");
        await pick.Thing.SlideOut(new(-12, 0));
        pick.Thing.Destroy();
    }
}
