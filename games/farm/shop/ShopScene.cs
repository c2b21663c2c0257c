namespace Lumipa.Farm;

/// <summary>The farm's shop: customers come one by one and wish for what lies on the shelves. Without goods the wind blows through, and Nuva dozes off.</summary>
[Scene(Shop)]
public sealed class ShopScene : FarmScene
{
    internal const string Shop = "Haymoor_game080_shop", Art = "farm/shop/";
    const int Columns = 6, Leaves = 16;
    /// <summary>After so many customers the hand leads on as soon as nobody waits: what is left can be cooked or sent. Whoever likes sells on.</summary>
    const int Plenty = 4;
    const float Pause = 3;
    const float Floor = -2.63f;
    readonly Puppet nuva = new("nuva") { Skin = "farmer", Height = 2.7f };
    readonly List<ShopItemSlot> slots = [];
    bool isOpen;
    Flow? farewell;

    protected override string Music => "bgm_shop";
    public override float AloneFor => 40;
    protected override int Area => TownPlace.Shop;

    /// <summary>Who is in the shop.</summary>
    public ShopCustomer? Customer { get; private set; }
    public IReadOnlyList<ShopItemSlot> Slots => slots;

    /// <summary>Opened alone, there is something to sell.</summary>
    protected override void Prepare()
    {
        if (Farm.HasGoods) return;
        for (int i = 0; i < FarmItem.All.Count; i++) Farm.saveData.itemCounts[i] = i * 5 % 4;
    }

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop(Art + "shop") { FrontFrom = "counter_layer", FrontOrder = Shelf.Scene + 10 } });
        Add(new Node("nuva", -1.95f, -2.8f) { new SortGroup { Order = Shelf.Scene + 5 }, nuva, new Box(1.4f, 2) { Offset = new(0, 1.7f) }, new Ticklish(nuva, "shop_1_nuva_joy") });
        var shelves = new Node("shelves");
        var front = new Node("goods") { new SortGroup { Order = Shelf.Menu } };
        Add(shelves);
        Add(front);
        for (int i = 0; i < FarmItem.All.Count; i++)
        {
            var slot = new ShopItemSlot { Index = i, Front = front };
            slots.Add(slot);
            shelves.Add(new Node("slot", 1.1f * (i % Columns), 1.46f - 1.75f * (i / Columns)) { slot });
        }
    }

    /// <summary>One more of anything on the shelves.</summary>
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => [.. base.Helpers, .. slots.Select(slot => (FarmItem.All[slot.Index].LookOf(1), (Action)slot.Add))];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var slot in slots) slot.Item.Taken += () => Customer?.SetOpen();
    }

    protected override async Flow Play()
    {
        if (!HasGreeted && Farm.HasGoods)
        {
            HasGreeted = true;
            await nuva.Say("narr_farm_29", "talk");
        }
        for (int served = 1; Wish.From(Farm.saveData.itemCounts) is { } wish; served++)
        {
            await Serve(wish);
            if (served < Plenty) continue;
            PointsOut = true;
            await Seconds(Pause);
        }
        await WaitForGoods();
    }

    // ---- a customer

    async Flow Serve(Wish wish)
    {
        int brought = 0;
        var customer = Customer = new() { List = wish, Look = Customers.Next(ref Farm.saveData.shopCustomer, Customers.Buy) };
        customer.Got += item =>
        {
            brought++;
            slots[item.Index].Use(isOpen && !wish.IsDone);
            ShowNext(wish);
            Sounds.Play("shop_1_nuva_joy");
            nuva.Play("yes");
        };
        customer.Refused += () => { Sounds.Play("shop_1_nuva_refuse"); nuva.Play("no"); };
        customer.Tapped += item => slots[item].Item.Call();
        Add(new Node("customer", 0, Floor) { customer });
        var greeting = Run(Greet());
        await customer.Come();
        await Until(() => greeting.IsEnded || Pointer.IsDown);          // who cannot wait sees the wish at once
        PointsOut = false;
        await customer.SayHello();
        SetSlotAble(true);
        ShowNext(wish);
        await Until(() => brought == wish.Items.Count);
        SetSlotAble(false);
        var purse = await customer.Pay();
        int coins = MakeMoney(wish);
        Sounds.Play("shop_1_particle");
        Effects.Play(Effects.Burst(Paint.Yellow, 1), purse, Shelf.Near + 1);
        Run(ShowEarned(coins, purse));
        farewell = Run(nuva.Say("shop_1_goodbye", "wave"));
        Customer = null;
        await customer.Dance();
        Run(customer.MoveOut());                                         // the next one meets him at the door
    }

    /// <summary>Whoever comes in is greeted as soon as the last one has been thanked.</summary>
    async Flow Greet()
    {
        if (farewell is not null) await farewell;
        await nuva.Say("shop_1_hello", "talk_2");
    }

    void SetSlotAble(bool isAble)
    {
        isOpen = isAble;
        foreach (var slot in slots) slot.IsOpen = isAble;
    }

    /// <summary>A hand leads from the next thing that is missing to the basket.</summary>
    void ShowNext(Wish wish)
    {
        foreach (var slot in slots) slot.Item.ShowsWay = !wish.IsDone && slot.Index == wish.Items[wish.Next];
    }

    /// <summary>The sale is kept before a coin flies.</summary>
    int MakeMoney(Wish wish)
    {
        foreach (var sales in wish.Items.GroupBy(item => FarmItem.All[item].Sale)) FirebaseManager.Instance.CoinGain(sales.Key, sales.Sum(FarmItem.PriceOf));
        int sum = wish.Items.Sum(FarmItem.PriceOf);
        Farm.ChangeMoney(sum);
        foreach (int item in wish.Items) Farm.saveData.itemCounts[item]--;
        foreach (var slot in slots) slot.ConfirmBuy();
        Farm.saveData.countItemGet++;
        return sum;
    }

    // ---- nothing to sell

    async Flow WaitForGoods()
    {
        await Seconds(1);
        Sounds.Play("shop_1_empty");
        await Blow();
        await nuva.Say("narr_farm_28", "talk_3");
        Exit.Add(new IdleHint { First = 1, Every = 6, TapsAt = Vector2.Zero });      // on to the farm
        while (true)
        {
            await Seconds(4);
            Sounds.Play("shop_1_nuva_sleep");
            await nuva.Play("yawn");
            nuva.Play("sleep", loop: true);
            await Any(Seconds(5), Until(() => Pointer.IsDown));
            await nuva.Play("wake");
        }
    }

    async Flow Blow()
    {
        nuva.Play("cold");
        for (int i = 0; i < Leaves; i++)
        {
            var leaf = new Node("leaf", -7.5f, Dice.Between(-2.5f, 2)) { new Sprite(Art + "leaf") { Order = Shelf.Near + 2 } };
            Add(leaf);
            float time = Dice.Between(1.6f, 2.6f);
            leaf.TurnBy(Dice.Between(-900, 900), time);
            leaf.JumpTo(new(7.5f, Dice.Between(-3, 2.5f)), Dice.Between(0.4f, 1.6f), time).OnDone(leaf.Destroy);
            await Seconds(0.14f);
        }
        await Seconds(0.8f);
    }
}
