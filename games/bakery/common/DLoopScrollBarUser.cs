namespace Lumipa.Bakery;

/// <summary>A thing to do with items from a bar at the right edge, such as cutters or hats. They cost gold, except the first ones.</summary>
public abstract class DLoopScrollBarUser : DObjectBase
{
    readonly BAKERY_CONTENT table;
    readonly string click;
    readonly CheckBox? check;

    /// <param name="click">What the statistics call a choice.</param>
    /// <param name="isConfirmed">The child chooses as long as it likes and says when it is enough.</param>
    protected DLoopScrollBarUser(BAKERY_CONTENT table, string click, ToolSounds sound, bool isConfirmed = false)
    {
        (this.table, this.click) = (table, click);
        check = isConfirmed ? new CheckBox() : null;
        Bar = new(table, LoopChildIndex)
        {
            Sound = sound with { Select = "common_object_select", Guide = "common_object_guide" },
            Check = check,
        };
        Bar.Chosen += Decide;
    }

    protected override void OnCreate()
    {
        Add(new Node("bar at the edge") { new Anchor(Edge.Right, -1.1f), new Node("bar") { Bar }.Hidden() });       // until it slides in
        if (check is not null) Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -2.9f, 0.85f), new Node("check") { check } });
    }

    protected DLoopVerticalScrollBar Bar { get; }

    /// <summary>What an item looks like, in the bar and in the hand.</summary>
    protected abstract Picture LoopChildIndex(int index);

    protected string NameOf(int item) => BakeryDataContainer.GetInGameContentDataName(table, item);

    /// <summary>Tells the statistics what was chosen.</summary>
    protected void Note(Pick pick) => FirebaseManager.Instance.NoneTimeContentsClick($"{click}_coin{BakeryDataContainer.GetInGameContentData(table, pick.Item).cost}");
}
