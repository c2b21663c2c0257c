namespace Lumipa.Bakery;

/// <summary>The princess: her skirt is baked in a mould, she steps into it, is dressed and snaps her fingers.</summary>
[Scene(GameData.PrincessScene)]
public sealed class PrincessScene : DContentBase
{
    readonly PrincessCake cake = new();

    protected override CAKE_CONTENT Content => CAKE_CONTENT.PRINCESS;
    protected override string Music => "bgm_princess_01";
    protected override ISlotObject Result => cake;

    protected override void Build()
    {
        var (glass, bowl, mould) = (new EggGlass(), new MixingBowl(), new PrincessMould());
        Add(new Node("cake") { cake }.Hidden());
        AddSteps(
            new Baking(glass, bowl, new BakingEgg(glass), new BakingSeparator(glass, bowl), new BakingFlour(bowl), new BakingTray(bowl), new BakingBlender(bowl)),
            new PrincessKnead(mould) { Table = new Node("mould", -1, -1.75f) { mould } },
            new OvenStep(new OvenPrincess(mould)),
            new PrincessDeco(mould, cake, Kitchen.Mixer));
    }
}
