namespace Lumipa.Bakery;

/// <summary>The first stage of every recipe: everything goes into one bowl and is mixed.</summary>
public sealed class Baking : DContentStepBase
{
    public Baking(MixingBowl bowl, params DObjectBase[] tools) : base(tools) => Table = new Node("bowl", -0.2f, -3.2f) { bowl };
}
