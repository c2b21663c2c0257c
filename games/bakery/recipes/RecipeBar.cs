namespace Lumipa.Bakery;

/// <summary>Item bars of the recipes: items of one table, bought with gold, at the right edge of the view.</summary>
static class RecipeBar
{
    public static ItemBar Of(BAKERY_CONTENT table, Func<int, Picture> picture, ToolSounds sound, CheckButton? check = null) => new()
    {
        Sound = sound with { Select = "common_object_select", Guide = "common_object_guide" },
        Check = check,
        Goods = new()
        {
            Count = BakeryDataContainer.GetBakeryInGameContentData(table).Count,
            Look = item => new Node("item") { new Sprite(picture(item)) },
            Price = item => UserControl.UserInGameData.Confirm_Item(table, item) ? 0 : BakeryDataContainer.GetInGameContentData(table, item).cost,
            CanPay = UserControl.ConfirmGold,
            Buy = item => UserControl.UserInGameData.BuyItem(table, item),
        },
    };

    public static Node Place(ItemBar bar) => new("bar at the edge") { new Anchor(Edge.Right, -1.1f), Hidden(new Node("bar") { bar }) };

    static Node Hidden(Node node)
    {
        node.Active = false;
        return node;
    }
}
