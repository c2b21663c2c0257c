namespace Lumipa.Bakery;

/// <summary>The first stage of every recipe: everything goes into one bowl and is mixed.</summary>
public sealed class Baking : RecipeStage
{
    static Node BowlPlace(MixingBowl bowl) => new("bowl", -0.2f, -3.2f) { bowl };

    public Baking(MixingBowl bowl, params RecipeStep[] tools) : base(tools) => Table = BowlPlace(bowl);

    /// <summary>The eggs are parted first; only then comes the bowl.</summary>
    public Baking(EggGlass glass, MixingBowl bowl, params RecipeStep[] tools) : base(tools) => Table = new Node("table") { BowlPlace(bowl).Hidden(), new Node("glass", -0.4f, -3.25f) { glass } };
}
