namespace Lumipa.Farm;

/// <summary>What becomes of the wool. Only its end is kept: whoever leaves before finds the sheep content, and they lead back to the barber.</summary>
public abstract class WoolScene : FarmScene
{
    protected sealed override string Music => "bgm_sheep_02";
    protected sealed override int Area => 9;
    protected sealed override void Leave() => Go(SheepScene.Yard, SheepScene.Number);

    protected sealed override void Prepare()
    {
        for (int slot = 0; slot < 4; slot++) Farm.saveData.sheepState[slot] = AnimalKind.Content;
    }
}
