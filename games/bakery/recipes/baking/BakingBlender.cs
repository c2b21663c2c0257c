namespace Lumipa.Bakery;

/// <summary>The hand mixer turns everything into dough.</summary>
public sealed class BakingBlender(MixingBowl bowl) : DPieceBase("_ingredient_mix")
{
    protected override Step Piece { get; } = new BakingRub
    {
        Looks = ["cast/kitchen/mixer:0", "cast/kitchen/mixer:1"], Spot = bowl.Mix(), Over = bowl.Inside, Bowl = bowl, Tip = new(0, -2.3f), TipSize = 0.8f, Grip = new Box(3, 3) { Offset = new(0, -0.2f) },
        RoomAt = new(0, 2), Room = new(5, 5.4f), Gauge = new DSlider { AppearSound = "baking_gauge_appear" },
        Sound = ToolSounds.Of("baking_blender"), Noise = "baking_blender_dough", Splash = Effects.Splash(Paint.Cream, 0.9f), DoneSound = "baking_particle",
    };
}
