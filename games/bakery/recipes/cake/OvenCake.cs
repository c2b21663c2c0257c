namespace Lumipa.Bakery;

/// <summary>Four tins go into the oven, two on each rack.</summary>
public sealed class OvenCake(CakeTin[] tins) : OvenTins(tins, "cake_9_dough")
{
    public override void Roast() { foreach (var (i, tin) in tins.Index()) tin.Bake(i); }
}
