namespace Lumipa.Bakery;

/// <summary>The child decorates the shop: choose a part, then tap what it shall look like. New things are paid with gold.</summary>
public sealed class ContentCustomize(Shop shop) : Component
{
    const float IconDelay = 0.15f, Way = 0.5f;
    const int Nothing = -1;
    const string FirstPartKey = "key_bakery_customizeSecond";

    readonly Node icons = new("icons");
    readonly UserInput[] parts = new UserInput[6];
    StickerBarBase stickers = null!;
    Node closeButton = null!;
    IdleHint choose = null!, finish = null!;
    bool isOpen, isClosing;

    protected override void OnCreate()
    {
        for (int i = 0; i < parts.Length; i++)
        {
            int part = i;
            parts[i] = new() { useClick = true };
            parts[i].onPress += _ => SelectCategory(part);
            icons.Add(new Node(RewardData.categoryname[i]) { parts[i], new Circle(0.6f), new Sprite("bakery/shop/part:" + RewardData.categoryname[i]) { Order = Shelf.Menu } });
        }
        shop.Touched += SelectCategory;
        stickers = new() { TryBuy = TryBuy };
        stickers.OnClick += SelectItem;
        closeButton = Buttons.Round("yes", Edge.BottomRight, -1, 1, () => isClosing = true);
        parts[RewardData.Nuva].Node.Add(choose = new IdleHint { First = 1, TapsAt = Vector2.Zero, Enabled = false });
        closeButton.Add(finish = new IdleHint { TapsAt = Vector2.Zero, Enabled = false });
        Node.Add(icons, new Node("stickers") { stickers }, closeButton);
    }

    /// <summary>The part that is being changed, -1 while none is chosen.</summary>
    public int CategoryIndex { get; private set; } = Nothing;

    /// <summary>Something was bought or put on.</summary>
    public bool IsChangeCustomize { get; private set; }

    /// <summary>Lets the child decorate; over when it has finished.</summary>
    public async Flow OpenReward()
    {
        FirebaseManager.Instance.ContentsClick("stickerbook");
        Sounds.Play("reward_button_select");
        (CategoryIndex, isClosing, IsChangeCustomize) = (Nothing, false, false);
        Node.Active = shop.IsTouchable = true;
        try
        {
            await ShowIcons();
            await Until(() => isClosing && !stickers.IsPaying);
            await CloseReward();
        }
        finally { FirebaseManager.Instance.ContentsPlaytimeEnd(); }
        Node.Active = false;
    }

    async Flow ShowIcons()
    {
        (closeButton.Position, closeButton.Scale) = (Game.Current.View.At(Edge.BottomRight, -1, 1), Vector2.Zero);
        for (int i = 0; i < parts.Length; i++)
        {
            var icon = parts[i].Node;
            icon.Scale = Vector2.Zero;
            icon.Animate().Wait(i * IconDelay).ScaleTo(1, Way).Ease(OutBack);
        }
        await Seconds(parts.Length * IconDelay + Way);
        isOpen = true;
        if (CategoryIndex == Nothing && CanBuy && !Saved.Has(FirstPartKey))       // without coins all would be refused
        {
            await Until(() => CategoryIndex != Nothing);
            Saved.Set(FirstPartKey, 1);
        }
        Sounds.Play("reward_x_appear");
        closeButton.PopIn(1, Way);
    }

    async Flow CloseReward()
    {
        isOpen = false;
        Sounds.Play("reward_x_select");
        Sounds.Play("reward_x_disappear");
        shop.IsTouchable = false;
        shop.Light(Nothing);
        for (int i = 0; i < parts.Length; i++) parts[i].Node.Animate().Wait((parts.Length - 1 - i) * IconDelay).ScaleTo(0, Way).Ease(InBack);
        closeButton.ScaleTo(0, Way).Ease(InBack);
        await stickers.Hide();
        shop.ZoomOutReward();
        await Seconds((parts.Length - 1) * IconDelay);
    }

    /// <summary>The cheapest thing can be paid.</summary>
    static bool CanBuy => UserControl.ConfirmGold(UserContentCustomize.GetPrice(0));

    /// <summary>The signs hover beside their parts, wherever the shop moves. One thing after another is shown: a part, something new, the way out.</summary>
    protected override void OnUpdate()
    {
        bool isDone = IsChangeCustomize || !CanBuy;
        choose.Enabled = isOpen && !isDone && CategoryIndex == Nothing;
        stickers.Beckons = !isDone;
        finish.Enabled = isOpen && isDone && !isClosing;
        for (int i = 0; i < parts.Length; i++) parts[i].Node.WorldPosition = shop.SignOf(i) + new Vector2(0, 0.06f * MathF.Sin(Clock.Time * 3 + i));
    }

    public void SelectCategory(int category)
    {
        if (category == CategoryIndex || isClosing || stickers.IsPaying) return;
        Sounds.Play("reward_pictogram_select");
        CategoryIndex = category;
        shop.Light(category);
        if (category == RewardData.Nuva) shop.NUVAClick();
        for (int i = 0; i < parts.Length; i++) parts[i].Node.ScaleTo(i == category ? 0 : 1, Way).Ease(i == category ? InBack : OutBack);
        if (!stickers.IsShown) shop.ZoomInReward();
        stickers.Refresh(category);
        closeButton.MoveY(Game.Current.View.At(Edge.Bottom, 0, 2.75f).Y, Way).Ease(OutBack);
    }

    bool TryBuy(int part, int item)
    {
        if (!UserControl.UserContentCustomize.ADDItem(part, item)) return false;
        Sounds.Play("reward_nuva_joy");
        Effects.Play(Effects.Burst(), AbsoluteUI.GoldPosition, group: Layers.Interface);
        shop.Nuva.Play("joy");
        return true;
    }

    void SelectItem(int item)
    {
        Sounds.Play("reward_sticker_select");
        IsChangeCustomize |= item != UserControl.UserContentCustomize.GetSelectIndex(CategoryIndex);
        stickers.SetSelected(item);
        UserControl.UserContentCustomize.SelectItem(CategoryIndex, item);
        shop.ChangeItem(CategoryIndex, item, effect: true);
    }
}
