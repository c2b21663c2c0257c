namespace Lumipa.Bakery;

/// <summary>A thing to do with items from a bar at the right edge, such as cutters or hats. They cost gold, except the first ones.</summary>
/// <param name="click">What the statistics call a choice; nothing if they do not ask.</param>
public abstract class DLoopScrollBarUser(string session, string click = "") : DPieceBase(session)
{
    /// <summary>What there is to choose, and what becomes of it.</summary>
    protected abstract BarStep Bar { get; }
    protected sealed override Step Piece => Bar;

    protected override void OnCreate()
    {
        base.OnCreate();
        Bar.Picked += Note;
        Bar.Chosen += Decide;
    }

    void Note(int item)
    {
        if (click == "" || Bar.Goods is not DLoopVerticalScrollBar { Content: var content }) return;
        FirebaseManager.Instance.NoneTimeContentsClick($"{click}_coin{BakeryDataContainer.GetInGameContentData(content, item).cost}");
    }
}
