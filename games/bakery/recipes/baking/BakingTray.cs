namespace Lumipa.Bakery;

/// <summary>Butter, milk, sugar and salt go into the bowl, or only some of them.</summary>
public sealed class BakingTray(MixingBowl bowl, params IReadOnlyList<string> things) : KitStep("_ingredient_add")
{
    public BakingTray(MixingBowl bowl) : this(bowl, "milk", "sugar", "butter", "salt") { }

    protected override string Narration => "narr_bakery_48_baking";
    protected override Step Piece { get; } = new IngredientTray(bowl, "baking", things);
}
