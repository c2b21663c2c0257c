namespace Lumipa.Bakery;

/// <summary>A thing to do with items from a bar at the right edge, such as cutters or hats. They cost gold, except the first ones.</summary>
public abstract class DLoopScrollBarUser : DObjectBase
{
    readonly BAKERY_CONTENT table;
    readonly string click;

    /// <param name="click">What the statistics call a choice.</param>
    /// <param name="isConfirmed">The child chooses as long as it likes and says when it is enough.</param>
    protected DLoopScrollBarUser(BAKERY_CONTENT table, string click, ToolSounds sound, bool isConfirmed = false)
    {
        (this.table, this.click) = (table, click);
        var check = isConfirmed ? new CheckBox() : null;
        Bar = new()
        {
            Sound = sound with { Select = "common_object_select", Guide = "common_object_guide" },
            Check = check,
            Goods = new()
            {
                Count = BakeryDataContainer.GetBakeryInGameContentData(table).Count,
                Look = item => new Node("item") { new Sprite(LoopChildIndex(item)) },
                Price = item => UserControl.UserInGameData.Confirm_Item(table, item) ? 0 : CostOf(item),
                CanPay = UserControl.ConfirmGold,
                Buy = item => UserControl.UserInGameData.BuyItem(table, item),
            },
        };
        var place = new Node("bar") { Bar };
        place.Active = false;                       // until it slides in
        Add(new Node("bar at the edge") { new Anchor(Edge.Right, -1.1f), place });
        if (check is not null) Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -2.9f, 0.85f), new Node("check") { check } });
    }

    protected ItemBar Bar { get; }

    /// <summary>What an item looks like, in the bar and in the hand.</summary>
    protected abstract Picture LoopChildIndex(int index);

    protected string NameOf(int item) => BakeryDataContainer.GetInGameContentDataName(table, item);
    int CostOf(int item) => BakeryDataContainer.GetInGameContentData(table, item).cost;

    /// <summary>Tells the statistics what was chosen.</summary>
    protected void Note(Pick pick) => FirebaseManager.Instance.NoneTimeContentsClick($"{click}_coin{CostOf(pick.Item)}");
}
