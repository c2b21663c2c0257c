namespace Lumipa.Bakery;

/// <summary>Flour is sifted into the bowl.</summary>
public sealed class BakingFlour(MixingBowl bowl) : KitStep("_flour_sifting")
{
    protected override string Narration => "narr_bakery_47_baking";

    protected override Step Piece { get; } = new Sieve(bowl)
    {
        Gauge = new KitchenGauge { AppearSound = "baking_gauge_appear" }, Noise = "baking_sieve_flour",
        Sound = new() { Appear = "baking_sieve_appear", Select = "baking_flour_sieve_select", Put = "baking_sieve_put", Disappear = "baking_flour_sieve_disappear" },
    };
}
