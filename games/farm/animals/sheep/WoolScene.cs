namespace Lumipa.Farm;

/// <summary>What becomes of the wool, at the barber's and at the spinning wheel. Only the yarn is kept.</summary>
public abstract class WoolScene : HarvestScene
{
    protected sealed override AnimalKind Kind => SheepScene.Flock;
    protected sealed override string CoinSound => "bee_coin_get";
}
