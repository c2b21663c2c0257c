namespace Lumipa.Farm;

/// <summary>A place on the shelves: what lies there can be taken, one after another. Where nothing is left, a shadow tells what belongs there.</summary>
public sealed class ShopItemSlot : Component
{
    const float Size = 0.96f, Small = 0.78f, Coming = 0.3f, Away = 0.4f;
    const int Many = 100;
    /// <summary>Now and then something hops on its plate, so that it is seen.</summary>
    const float Soonest = 5, Latest = 40;
    readonly Node[] behind = new Node[2];
    Node look = null!;
    readonly Label count = new("", 0.3f) { Outline = (0.06f, Paint.Plum) };
    int countUse;
    float hops = Clock.Time + Dice.Between(Soonest, Latest);

    public required int Index { get; init; }

    /// <summary>Lies before everybody, as what is taken does.</summary>
    public required Node Front { get; init; }

    public ShelfTool Item { get; private set; } = null!;

    /// <summary>What is left, without what lies in a basket already.</summary>
    public int GetDisplayCount() => FarmData.Instance.saveData.itemCounts[Index] - countUse;

    protected override void OnCreate()
    {
        var item = FarmItem.All[Index];
        Node.Add(item.ShowMissing(Size).Faded(0.4f));
        for (int i = 0; i < behind.Length; i++)
        {
            behind[i] = item.Show(Small);
            behind[i].Position = new(i == 0 ? -0.17f : 0.17f, 0.1f);
            Node.Add(behind[i]);
        }
        Item = new()
        {
            Index = Index, Hint = node => Item.ShowsWay ? node.PulseTwice() : node.Animate().Wait(0.1f),
            Sound = new() { Select = "shop_1_food_select", Put = "shop_1_food_put", Refused = "shop_1_food_fail" },
        };
        look = item.Show(Size);
        Front.Add(new Node(item.Name, Node.Position.X, Node.Position.Y) { Item, new Box(1.06f, 1.1f), look });
        Node.Add(new Node("price", 0, -0.69f) { new PriceTag { Read = () => (FarmItem.PriceOf(Index), true) } }.Sized(0.66f));
        Front.Add(new Node("count", Node.Position.X + 0.38f, Node.Position.Y + 0.42f) { count });
        RefreshShelf();
        Dress();
    }

    protected override void OnUpdate()
    {
        int left = GetDisplayCount() - (Vector2.Distance(Item.Position, Item.returnPos) > Away ? 1 : 0);
        count.Text = left < 1 ? "" : left < Many ? left.ToString() : "99+";
        if (Clock.Time < hops) return;
        hops = Clock.Time + Dice.Between(Soonest, Latest);
        if (left > 0 && Item.Position == Item.returnPos) look.JumpTo(look.Position, 0.14f, 0.35f, times: 2);
    }

    void RefreshShelf()
    {
        int left = GetDisplayCount();
        Item.Node.Active = left > 0;
        for (int i = 0; i < behind.Length; i++) behind[i].Active = left > i + 1;
    }

    /// <summary>One more has been brought.</summary>
    internal void Add()
    {
        FarmData.Instance.AddItem(Index);
        RefreshShelf();
    }

    /// <summary>It can be taken. Otherwise it is in its place, also if it was in a hand just now.</summary>
    public bool IsOpen
    {
        set
        {
            Item.IsReady = value && GetDisplayCount() > 0;
            if (!value && Item.Position != Item.returnPos) Item.Node.HopBack(Item.returnPos);
        }
    }

    /// <summary>It lies in the basket, and the next one moves up.</summary>
    public void Use(bool isOpen)
    {
        countUse++;
        RefreshShelf();
        Item.Position = Item.returnPos;
        if (!Item.Node.Active) return;
        Item.Node.PopIn(1, Coming);
        Item.IsReady = isOpen;
    }

    /// <summary>The basket is paid for.</summary>
    public void ConfirmBuy()
    {
        countUse = 0;
        Dress();
    }

    /// <summary>Everything here has the colour that the next customer wishes for.</summary>
    void Dress()
    {
        var picture = FarmItem.All[Index].LookOf(FarmData.Instance.saveData.itemCounts[Index]);
        foreach (var thing in behind.Append(look)) thing.Find<Sprite>()!.Picture = picture;
    }
}
