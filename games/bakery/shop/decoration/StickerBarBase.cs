namespace Lumipa.Bakery;

/// <summary>The bar at the lower edge with everything that one part of the shop can look like.</summary>
public sealed class StickerBarBase : Component
{
    const float Way = 0.5f, Above = 0.98f, HiddenBy = 2.4f;
    ItemBar? bar;

    protected override void OnCreate() => Node.Add(new Anchor(Edge.Bottom, 0, Above));

    /// <summary>Pays for an item of a part and keeps it; false if there is not enough gold.</summary>
    public required Func<int, int, bool> TryBuy { get; init; }

    /// <summary>An item that belongs to the child was tapped.</summary>
    public event Action<int>? OnClick;

    public bool IsShown => bar is not null;

    /// <summary>Coins are on their way; what they buy is put up before anything else happens.</summary>
    public bool IsPaying => bar is { IsPaying: true };

    /// <summary>Shows what can be had.</summary>
    public bool Beckons { set => bar?.Beckons = value; }

    /// <summary>Offers the items of a part, with the present one in the middle.</summary>
    public void Refresh(int category)
    {
        var data = UserControl.UserContentCustomize;
        bool wasShown = IsShown;
        Clear();
        bar = new()
        {
            IsHorizontal = true, IsForTapping = true, Length = Game.Current.View.Width - 0.3f, Copies = 2, Speed = 0.2f, Frame = "cast/ui/bar:violet",
            Goods = new()
            {
                Count = RewardData.ItemCount, Look = item => new Node("sticker") { new Sprite(StickerOf(category, item)) },
                Price = item => data.Confirm(category, item) ? 0 : UserContentCustomize.GetPrice(item), CanPay = UserControl.ConfirmGold, Buy = item => TryBuy(category, item),
            },
            Sound = new() { Appear = wasShown ? "reward_sticker_reset" : "reward_sticker_appear" },
        };
        bar.Tapped += slot => OnClick?.Invoke(slot.Item);
        Node.Add(new Node("bar") { bar, new SortGroup { Order = Shelf.Menu + 1 } });
        if (wasShown) bar.Replace();
        else bar.Run(bar.Come());
        bar.Center(data.GetSelectIndex(category));
    }

    /// <summary>Marks the item that was chosen.</summary>
    public void SetSelected(int index) => bar!.Mark(index);

    public async Flow Hide()
    {
        if (IsShown) await Node.MoveBy(0, -HiddenBy, Way).Ease(InBack);
        else await Seconds(Way);
        Clear();
    }

    void Clear()
    {
        bar?.Node.Destroy();
        bar = null;
        Node.Position = Game.Current.View.At(Edge.Bottom, 0, Above);
    }

    /// <summary>What is too large for a sticker has a small picture of its own.</summary>
    static Picture StickerOf(int category, int item) => category is RewardData.Wall or RewardData.Floor or RewardData.Nuva
        ? $"bakery/shop/sticker:{RewardData.categoryname[category]}_{RewardData.GetItemName(category, item)}" : Shop.GetSprite(category, item);
}
