namespace Lumipa.Bakery;

/// <summary>A thing to do with items from a bar at the right edge, such as cutters or hats. They cost gold, except the first ones.</summary>
/// <param name="click">What the statistics call a choice, followed by its price; nothing if they do not ask.</param>
/// <param name="tellsLast">They want only the last choice, once the child has said yes.</param>
public abstract class ChoiceStep(string session, string click = "", bool tellsLast = false) : KitStep(session)
{
    /// <summary>What there is to choose, and what becomes of it.</summary>
    protected abstract BarStep Bar { get; }
    protected sealed override Step Piece => Bar;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (tellsLast) Bar.Chosen += () => Tell(Bar.Last);
        else Bar.Picked += Tell;
        Bar.Chosen += Decide;
    }

    void Tell(int item)
    {
        if (click == "" || item < 0 || Bar.Goods is not RecipeGoods { Table: var table }) return;
        FirebaseManager.Instance.NoneTimeContentsClick(click + ItemTables.Get(table, item).cost);
    }
}
