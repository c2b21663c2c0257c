using System.Diagnostics.CodeAnalysis;
namespace Lumipa.Bakery;

/// <summary>A bar with the items of one content. Those that the child does not have yet cost gold.</summary>
public sealed class DLoopVerticalScrollBar : ItemBar
{
    /// <param name="look">What an item looks like.</param>
    [SetsRequiredMembers]
    public DLoopVerticalScrollBar(BAKERY_CONTENT content, Func<int, Picture> look) => Goods = new()
    {
        Count = BakeryDataContainer.GetBakeryInGameContentData(content).Count,
        Look = item => new Node("item") { new Sprite(look(item)) },
        Price = item => UserControl.UserInGameData.Confirm_Item(content, item) ? 0 : BakeryDataContainer.GetInGameContentData(content, item).cost,
        CanPay = UserControl.ConfirmGold,
        Buy = item => UserControl.UserInGameData.BuyItem(content, item),
    };
}
