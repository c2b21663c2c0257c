namespace Lumipa.Bakery;

/// <summary>The child decorates the shop: choose a part, then tap what it shall look like. New things are paid with gold.</summary>
public sealed class ContentCustomize : Piece
{
    const float IconDelay = 0.15f, Way = 0.5f, BarAt = 0.98f, BarHiddenBy = 2.4f;
    const int Order = 180, Nothing = -1;
    const string SecondGuideKey = "key_bakery_customizeSecond";

    readonly Shop shop;
    readonly Node icons = new("icons"), barPlace = new("bar at the edge") { new Anchor(Edge.Bottom, 0, BarAt) }, hand = new("hand") { new HandsGuideTouch() };
    readonly Node closeButton;
    readonly UserInput[] parts = new UserInput[6];
    ItemBar? bar;
    int category = Nothing;
    bool isClosing;

    public ContentCustomize(Shop shop)
    {
        this.shop = shop;
        for (int i = 0; i < parts.Length; i++)
        {
            int part = i;
            parts[i] = new() { useClick = true };
            parts[i].onPress += _ => SelectCategory(part);
            icons.Add(new Node(RewardData.categoryname[i]) { parts[i], new Circle(0.6f), new Sprite("bakery/hub/part:" + RewardData.categoryname[i]) { Order = Order } });
        }
        shop.Touched += SelectCategory;
        closeButton = Buttons.Round("yes", Edge.BottomRight, -1, 1, () => isClosing = true);
        foreach (var node in (Node[])[icons, barPlace, closeButton, hand]) Add(node);
        Node.Active = false;
    }

    /// <summary>Something was bought or put on.</summary>
    public bool IsChangeCustomize { get; private set; }

    /// <summary>Coins are on their way; what they buy is put up before anything else happens.</summary>
    bool IsPaying => bar is { IsPaying: true };

    /// <summary>Over when the child has finished decorating.</summary>
    public async Flow Play()
    {
        FirebaseManager.Instance.ContentsClick("stickerbook");
        Sounds.Play("reward_button_select");
        (category, isClosing, IsChangeCustomize) = (Nothing, false, false);
        Node.Active = shop.IsTouchable = true;
        try
        {
            await Show();
            await Until(() => isClosing && !IsPaying);
            await Hide();
        }
        finally { FirebaseManager.Instance.ContentsPlaytimeEnd(); }
        Node.Active = false;
    }

    async Flow Show()
    {
        hand.Active = false;
        (closeButton.Position, closeButton.Scale) = (Game.Current.View.At(Edge.BottomRight, -1, 1), Vector2.Zero);
        for (int i = 0; i < parts.Length; i++)
        {
            var icon = parts[i].Node;
            icon.Scale = Vector2.Zero;
            icon.Animate().Wait(i * IconDelay).ScaleTo(1, Way).Ease(OutBack);
        }
        await Seconds(parts.Length * IconDelay + Way);
        if (!Saved.Has(SecondGuideKey))
        {
            Saved.Set(SecondGuideKey, 1);
            hand.Active = category == Nothing;
            await Until(() => category != Nothing);
        }
        Sounds.Play("reward_x_appear");
        closeButton.PopIn(1, Way);
    }

    async Flow Hide()
    {
        Sounds.Play("reward_x_select");
        Sounds.Play("reward_x_disappear");
        hand.Active = shop.IsTouchable = false;
        shop.Light(Nothing);
        foreach (var part in parts) part.Node.ScaleTo(0, Way).Ease(InBack);
        closeButton.ScaleTo(0, Way).Ease(InBack);
        if (bar is not null) await barPlace.MoveBy(0, -BarHiddenBy, Way).Ease(InBack);
        else await Seconds(Way);
        RemoveBar();
        shop.ZoomOut();
    }

    /// <summary>The signs hover over their parts, wherever the shop moves.</summary>
    protected override void OnUpdate()
    {
        for (int i = 0; i < parts.Length; i++) parts[i].Node.WorldPosition = shop.Middle(i) + new Vector2(0, 0.06f * MathF.Sin(Clock.Time * 3 + i));
        hand.WorldPosition = parts[RewardData.Nuva].Node.WorldPosition;
    }

    public void SelectCategory(int chosen)
    {
        hand.Active = false;
        if (chosen == category || isClosing || IsPaying) return;
        Sounds.Play("reward_pictogram_select");
        bool isFirst = category == Nothing;
        category = chosen;
        shop.Light(chosen);
        if (chosen == RewardData.Nuva) shop.Nuva.Play("happy");
        for (int i = 0; i < parts.Length; i++) parts[i].Node.ScaleTo(i == chosen ? 0 : 1, Way).Ease(i == chosen ? InBack : OutBack);
        RemoveBar();
        ShowBar(isFirst);
    }

    void ShowBar(bool isFirst)
    {
        var data = UserControl.UserContentCustomize;
        int part = category;
        bar = new()
        {
            IsHorizontal = true, IsForTapping = true, Length = Game.Current.View.Width - 0.3f, Copies = 2, Speed = 0.2f, Frame = "cast/ui/bar:violet",
            Goods = new()
            {
                Count = RewardData.ItemCount, Look = item => new Node("item") { new Sprite(StickerOf(part, item)) },
                Price = item => data.Confirm(part, item) ? 0 : UserContentCustomize.GetPrice(item), CanPay = UserControl.ConfirmGold, Buy = item => Buy(part, item),
            },
            Sound = new() { Appear = isFirst ? "reward_sticker_appear" : "reward_sticker_reset" },
        };
        bar.Tapped += slot => SelectItem(slot.Item);
        barPlace.Add(new Node("bar") { bar, new SortGroup { Order = Order + 10 } });
        bar.Run(bar.Show());
        bar.Center(data.GetSelectIndex(part));
        if (isFirst) shop.ZoomIn();
        closeButton.MoveY(Game.Current.View.At(Edge.Bottom, 0, 2.75f).Y, Way).Ease(OutBack);
    }

    bool Buy(int part, int item)
    {
        if (!UserControl.UserContentCustomize.ADDItem(part, item)) return false;
        Sounds.Play("reward_nuva_joy");
        shop.Nuva.Play("joy");
        return true;
    }

    void RemoveBar()
    {
        bar?.Node.Destroy();
        bar = null;
        barPlace.Position = Game.Current.View.At(Edge.Bottom, 0, BarAt);
    }

    static Picture StickerOf(int category, int item)
    {
        string part = RewardData.categoryname[category], name = RewardData.GetItemName(category, item);
        return category is RewardData.Wall or RewardData.Floor or RewardData.Nuva ? $"bakery/hub/sticker:{part}_{name}" : $"bakery/hub/{part}:{name}";
    }

    void SelectItem(int item)
    {
        Sounds.Play("reward_sticker_select");
        IsChangeCustomize |= item != UserControl.UserContentCustomize.GetSelectIndex(category);
        bar!.Mark(item);
        UserControl.UserContentCustomize.SelectItem(category, item);
        shop.ChangeItem(category, item, effect: true);
    }
}
