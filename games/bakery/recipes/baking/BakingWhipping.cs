namespace Lumipa.Bakery;

/// <summary>The whisk stirs everything in the bowl to a dough.</summary>
public sealed class BakingWhipping(MixingBowl bowl) : BakingRub(bowl, "cookie_2", "whisk", works: -1.5f, Effects.Splash(Paint.Cream, 0.8f));
