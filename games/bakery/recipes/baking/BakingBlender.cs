namespace Lumipa.Bakery;

/// <summary>The hand mixer turns everything into dough.</summary>
public sealed class BakingBlender(MixingBowl bowl) : KitStep("_ingredient_mix")
{
    protected override Step Piece { get; } = new HandMixer(bowl)
    {
        Gauge = new KitchenGauge { AppearSound = "baking_gauge_appear" }, Sound = ToolSounds.Of("baking_blender"), Noise = "baking_blender_dough", DoneSound = "baking_particle",
    };
}
