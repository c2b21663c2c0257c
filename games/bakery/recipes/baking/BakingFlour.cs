namespace Lumipa.Bakery;

/// <summary>Flour is sifted into the bowl, where a hill grows.</summary>
public sealed class BakingFlour(MixingBowl bowl) : DPieceBase("_flour_sifting")
{
    static readonly Emitter falling = new()
    {
        Pictures = [new("cast/things/fx/puff")], Rate = 90, Life = (0.5f, 0.6f), Spread = new(2.2f, 0.1f), Angle = (268, 272), Speed = (2, 2.8f), Pull = new(0, -3), Size = (0.22f, 0.5f), Growth = (0.7f, 1, 0.8f), FadeFrom = 0.7f,
    };
    readonly RubSpot sifting = bowl.Work();

    protected override string Narration => "narr_bakery_47_baking";
    protected override Step Piece => piece ??= Sieve();
    BakingRub? piece;

    BakingRub Sieve() => new()
    {
        Looks = ["cast/kitchen/sieve:full", "cast/kitchen/sieve:half", "cast/kitchen/sieve:empty"], LooksFollowWork = true, Spot = sifting, Over = bowl.Inside,
        Tip = new(0, -2.2f), TipSize = 1, Grip = new Box(3.6f, 1.8f), Room = new(6.4f, 2.8f), RoomAt = new(0.4f, 2.3f), Aside = new(0, 6), IsShaken = true, Gauge = new DSlider { AppearSound = "baking_gauge_appear" },
        Sound = new() { Appear = "baking_sieve_appear", Select = "baking_flour_sieve_select", Put = "baking_sieve_put", Disappear = "baking_flour_sieve_disappear" },
        Noise = "baking_sieve_flour", Splash = falling, SplashAt = new(0, -0.7f),
    };

    public override async Flow Play()
    {
        var hill = bowl.Put("flour", 0);
        hill.Scale = Vector2.Zero;
        sifting.Progressed += share => hill.Scale = new(0.35f + 0.65f * share, share);
        await base.Play();
    }
}
