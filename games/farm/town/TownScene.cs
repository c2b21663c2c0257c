namespace Lumipa.Farm;

/// <summary>
/// The town. A child drags itself about and taps where it wants to go. One flow begins a visit: the tour of the first one, or the way
/// to the shop for whoever has something to sell, then what opens by itself. Only after that the town can be touched.
/// </summary>
[Scene(Map)]
public sealed class TownScene : FarmScene
{
    const int Shop = TownPlace.Shop, Restaurant = TownPlace.Restaurant, Parcels = TownPlace.Parcels, Gift = 15, FullBarn = 10, Others = 3;
    const float Glide = 0.5f;
    static readonly Vector2 orderPlace = new(-11.35f, 2.17f);
    static readonly Rect town = Rect.Around(Vector2.Zero, new(31.2f, 15.8f));

    readonly MapCamera view = new() { Place = town, IsFree = false };
    readonly AreaButton[] areas = [.. TownPlace.All.Select((_, i) => new AreaButton(i))];
    readonly Puppet host = new("nuva") { Skin = "farmer", Height = 4.6f };
    readonly Tutorial lesson = new();
    readonly Truck truck = new();
    readonly TravelHint travel = new();
    readonly DeliveryAreaButton order = new();
    readonly OrderPointer pointer = new();
    readonly Packing packing = new();
    readonly ShopButton basket = new();
    Greeting greeting = null!;
    AreaButton? left;
    bool isReady;

    protected override string Music => "bgm_contents";
    protected override RewardSounds CoinSounds => new(Spend: "contents_coin_use");
    public override float AloneFor => 12;
    protected override string BackSign => "home";
    protected override int Area => Farm.ComesFrom;

    protected override void Leave() => SceneChange.Home();

    /// <summary>The town can be dragged, and its places answer.</summary>
    public bool IsReady
    {
        get => isReady;
        private set
        {
            isReady = view.IsFree = truck.Interactable = basket.Interactable = value;
            foreach (var area in areas) area.Interactable = value;
        }
    }

    public IReadOnlyList<AreaButton> Areas => areas;

    protected override void Build()
    {
        greeting = new() { Friend = host, IsVeiled = true, DisappearSound = "contents_nuva_disappear" };
        Add(new Node("view") { view });
        Add(new Node("touch") { new TouchSparks() });
        Add(new Node("land") { new Backdrop("farm/town/land") { IsTravelled = true, Order = -1 } });
        foreach (var area in areas)
        {
            Add(new Node(area.Place.Name) { area });
            area.Selected += SelectArea;
        }
        Add(new Node("truck", -10.5f, -2.2f) { truck }.Sized(0.85f));
        Add(new Node("order", orderPlace.X, orderPlace.Y) { order });
        Add(new Node("travel") { new Anchor(Edge.Center), travel });
        Add(new Node("pointer") { new Anchor(Edge.Center), pointer });
        Add(new Node("packing") { new Anchor(Edge.Center), packing });
        order.Tapped += TryOpenDelivery;
        truck.Tapped += () => { if (Farm.saveData.deliveryItem >= 0) TryOpenDelivery(); };
        pointer.Tapped += () => { if (IsReady) view.GlideTo(areas[Parcels].Place.View); };
        Add(new Node("shop sign") { new Anchor(Edge.TopLeft, 2.15f, -0.75f), basket }.Sized(0.62f));
        Add(new Node("greeting") { new Anchor(Edge.Bottom, 0, 0.1f), greeting });
        Add(new Node("lesson") { lesson });
        if (Farm.ComesFrom >= 0 && Farm.ComesFrom < areas.Length)
        {
            left = areas[Farm.ComesFrom];
            Farm.Visited.Remove(left.Index);
            Farm.Visited.Add(left.Index);
        }
        Camera.Position = Farm.saveData.isTutorialClear[0] ? view.Inside((left ?? areas[Shop]).Place.View) : view.Inside(new(town.Right, -2.9f));
    }

    protected override async Flow Play()
    {
        IsReady = false;
        if (Farm.saveData.tutorialField > 1) Farm.saveData.tutorialField = 4;
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Sounds.Play("contents_open_scene");
        if (!Farm.saveData.isTutorialClear[0]) await Tour();
        await OpenFree(Restaurant);
        await OpenFree(Parcels);
        IsReady = true;
        if (Farm.saveData.contentsDeliveryTutorialClear && Farm.SellsFirst && areas[Shop].IsOpen) await ShowShop();
        await ShowOrder();
    }

    /// <summary>Enough coins for the whole town, all goods, and somebody who orders one.</summary>
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => [("cast/ui/coin", () => AddMoney(10_000)), .. base.Helpers.Skip(1), ("farm/common/parcel#closed", RefreshDelivery)];

    void RefreshDelivery()
    {
        if (!IsReady || !Farm.saveData.isOpen[Parcels]) return;
        Farm.SetNewDeliveryItem();
        Run(ShowOrder());
    }

    // ---- beginnings

    /// <summary>Once round the town; Nuva leaves her shop to say hello, and has some coins to begin with.</summary>
    async Flow Tour()
    {
        var (right, low, high) = (view.Inside(new(town.Right, 0)).X, view.Inside(new(0, -2.9f)).Y, view.Inside(new(0, 2.5f)).Y);
        await Seconds(0.5f);
        await Camera.Node.Animate().MoveX(-right, 1.25f).MoveY(high, 0.75f).MoveX(right, 1.25f).MoveY(low, 0.75f).MoveTo(view.Inside(areas[Shop].Place.View), 0.75f);
        await Seconds(0.5f);
        areas[Shop].IsAtHome = false;
        await greeting.Come();
        await Any(Welcome(), Until(() => Pointer.IsDown));          // who cannot wait gets the coins at once
        Farm.ChangeMoney(Gift);
        Farm.saveData.isTutorialClear[0] = true;
        host.Play("give");
        await host.Event("coin");
        await FlyingReward.Earn(5, greeting.Node.WorldPosition + new Vector2(0, 2.2f));
        await greeting.Leave();
        areas[Shop].IsAtHome = true;
    }

    async Flow Welcome()
    {
        await host.Say("narr_farm_02", "wave");
        await host.Say("narr_farm_03");
    }

    /// <summary>A place without a price opens by itself as soon as enough others are open.</summary>
    async Flow OpenFree(int index)
    {
        if (areas[index] is not { IsOpenable: true } area) return;
        await view.GlideTo(area.Place.View, Glide);
        await area.UnlockArea();
        if (index == Parcels) Farm.CallForOrder();
    }

    async Flow ShowShop()
    {
        view.IsFree = false;
        await view.GlideTo(areas[Shop].Place.View, Glide);
        Sounds.Play("narr_farm_08");
        await lesson.Tap(areas[Shop].Node);
        view.IsFree = IsReady;
    }

    // ---- on the way

    void SelectArea(AreaButton area)
    {
        if (!IsReady || view.IsDragged) return;
        if (area.IsOpenable) Run(Unlock(area));
        else if (!area.IsOpen) area.PlayUnlockFail();
        else if (area.Index == Parcels) TryOpenDelivery();
        else Run(OpenArea(area));
    }

    async Flow OpenArea(AreaButton area)
    {
        IsReady = false;
        if (area.Index == Shop) Farm.EnterShop();
        await view.GlideTo(area.Place.View, Glide);
        Sounds.Play("contents_focus");
        Go(area.Place.Scene, from: -1, ScreenEffectType.Focus, "contents_click_" + area.Place.Click, focus: area.Face, joy: area.PlayJoy);
    }

    async Flow Unlock(AreaButton area)
    {
        IsReady = false;
        await view.GlideTo(area.Place.View, Glide);
        await area.UnlockArea();
        await OpenFree(Restaurant);
        await OpenFree(Parcels);
        await view.GlideTo(area.Place.View, Glide);         // back to what the child has paid for
        IsReady = true;
        await ShowOrder();
    }

    // ---- parcels

    /// <summary>Somebody orders as soon as enough has been gathered. A farm that has not learned it yet is shown how a parcel is sent.</summary>
    async Flow ShowOrder()
    {
        bool isLesson = !Farm.saveData.contentsDeliveryTutorialClear && areas[Parcels].IsOpen;
        if (isLesson) Farm.CallForOrder();
        Farm.CheckDelivery();
        if (Farm.saveData.deliveryItem < 0 || !areas[Parcels].IsOpen) return;
        await Seconds(1.5f);
        if (!IsReady) return;                               // the child is on its way already
        if (Farm.IsOrderNews && Farm.IsDeliverable)
        {
            Sounds.Play("narr_farm_40");                // says what can be done now
            Farm.IsOrderNews = false;
        }
        Sounds.Play("contents_deliver_box");
        pointer.Show(orderPlace);
        await order.Show();
        if (!isLesson || !IsReady) return;
        await view.GlideTo(areas[Parcels].Place.View, Glide);
        await lesson.Tap(order.Node);
    }

    void TryOpenDelivery()
    {
        if (!IsReady || view.IsDragged) return;
        if (Farm.IsDeliverable) Run(OpenDelivery());
        else if (Farm.saveData.deliveryItem < 0) areas[Parcels].Greet();
        else order.Refuse();
    }

    /// <summary>The parcel is packed, and the truck drives off with it. Nothing is taken from the barn until it has arrived.</summary>
    async Flow OpenDelivery()
    {
        IsReady = false;
        Farm.saveData.contentsDeliveryTutorialClear = true;
        Sounds.Play("bgm_delivery");
        Sounds.Play("contents_deliver");
        pointer.Hide();
        Run(order.HideBubble());
        Run(truck.Come());
        await view.GlideTo(areas[Parcels].Place.View, Glide);
        await Seconds(0.5f);
        await packing.Pack(Farm.saveData.deliveryItem, Farm.DeliveryFriend, basket.Node.WorldPosition, () => truck.LoadingPlace);
        areas[Parcels].IsAtHome = false;            // he drives
        view.Follows = truck.Node;
        await truck.Leave();
        Go(DeliveryScene.Drive, from: -1, ScreenEffectType.LoadingProgress, "contents_click_delivery");
    }

    // ---- whoever does nothing

    /// <summary>
    /// A parcel that can be brought, else a place that can be opened, else the shop or the restaurant for a full barn, or a place that gives
    /// what is ordered, else where the child has not been for longest; of those the one that gives what the barn has least of, so that each
    /// day begins elsewhere. Whoever has won nothing yet begins with the hens.
    /// </summary>
    internal AreaButton? Next => areas.Where(a => a.IsWaiting).MinBy(a =>
        (a.Index != Parcels, !a.IsOpenable, !IsCalling(a), !IsFirst(a), Farm.Visited.IndexOf(a.Index), Stock(a), Vector2.Distance(a.Place.View, Camera.Position)));

    /// <summary>Other places have their turn, too, before it calls again.</summary>
    static bool IsCalling(AreaButton area) => !Farm.Visited.TakeLast(Others).Contains(area.Index)
        && (area.Place.Gives.Count == 0 ? Farm.saveData.itemCounts.Sum() >= FullBarn : area.Place.Gives.Contains(Farm.saveData.deliveryItem));

    /// <summary>How much there is of each thing that comes from there; nothing comes from the shop and the restaurant, where it all goes.</summary>
    static double Stock(AreaButton area) => area.Place.Gives.Select(item => Farm.saveData.itemCounts[item]).DefaultIfEmpty().Average();

    static bool IsFirst(AreaButton area) => area.Index == TownPlace.Hens && !Farm.saveData.isAreItemGet.Contains(true);

    protected override void OnUpdate()
    {
        var next = IsReady && !lesson.IsShown ? Next : null;
        bool isSeen = next is not null && Camera.Area.Grow(-1).Contains(next.Place.Middle);
        foreach (var area in areas) area.Hint.Enabled = area == next && isSeen;
        bool isPointedAt = pointer.IsShown && next?.Index == Parcels;
        travel.Goal = isSeen || isPointedAt ? null : next?.Place.View;
    }

    protected override void Prepare() => (Farm.saveData.isTutorialClear[0], Farm.saveData.money) = (true, Math.Max(30, Farm.saveData.money));
}
