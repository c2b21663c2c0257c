using System.Diagnostics.CodeAnalysis;
namespace Lumipa.Bakery;

/// <summary>The items of one content, as a bar offers them. Those that the child does not have yet cost gold.</summary>
public sealed record DLoopVerticalScrollBar : BarGoods
{
    /// <param name="look">What an item of this name looks like.</param>
    [SetsRequiredMembers]
    public DLoopVerticalScrollBar(BAKERY_CONTENT content, Func<string, Picture> look)
    {
        Content = content;
        Count = BakeryDataContainer.GetBakeryInGameContentData(content).Count;
        Look = item => new Node("item") { new Sprite(look(BakeryDataContainer.GetInGameContentDataName(content, item))) };
        Price = item => UserControl.UserInGameData.Confirm_Item(content, item) ? 0 : BakeryDataContainer.GetInGameContentData(content, item).cost;
        CanPay = UserControl.ConfirmGold;
        Buy = item => UserControl.UserInGameData.BuyItem(content, item);
    }

    /// <summary>Its items are the skins of one drawing, or begin with its name.</summary>
    [SetsRequiredMembers]
    public DLoopVerticalScrollBar(BAKERY_CONTENT content, string drawing) : this(content, name => drawing + ":" + name) { }

    public BAKERY_CONTENT Content { get; }
}
