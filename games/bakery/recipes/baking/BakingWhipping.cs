namespace Lumipa.Bakery;

/// <summary>The whisk stirs everything in the bowl to a dough.</summary>
public sealed class BakingWhipping(MixingBowl bowl) : KitStep("_ingredient_mix")
{
    protected override Step Piece { get; } = new BakingRub
    {
        Looks = ["cast/kitchen/whisk"], Spot = bowl.Mix(), Over = bowl.Inside, Bowl = bowl, Gauge = new KitchenGauge { AppearSound = "cookie_2_gauge_appear" },
        Sound = ToolSounds.Of("cookie_2_whisk"), Noise = "cookie_2_whisk", DoneSound = "cookie_2_particle",
    };
}
