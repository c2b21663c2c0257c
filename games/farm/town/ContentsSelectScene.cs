namespace Lumipa.Farm;

/// <summary>
/// The town. A child drags itself about and taps where it wants to go. One flow begins a visit: the tour of the first one, or the way
/// to the shop for whoever has something to sell, then what opens by itself. Only after that the town can be touched.
/// </summary>
[Scene(Map)]
public sealed class ContentsSelectScene : FarmScene
{
    const int Shop = 0, Restaurant = 3, Parcels = 5, Gift = 15;
    const float Glide = 0.5f;
    static readonly Rect town = Rect.Around(Vector2.Zero, new(31.2f, 15.8f));

    readonly MapCamera view = new() { Place = town, IsFree = false };
    readonly AreaButton[] areas = [.. TownPlace.All.Select((_, i) => new AreaButton(i))];
    readonly Puppet host = new("nuva") { Skin = "farmer", Height = 4.6f };
    readonly Tutorial lesson = new();
    readonly Truck truck = new();
    readonly TravelHint travel = new();
    Greeting greeting = null!;
    AreaButton? left;
    bool isReady, wasDown;

    protected override string Music => "bgm_contents";
    protected override string BackSign => "home";
    protected override int Area => Farm.SCENE_FROM;

    protected override void Leave() => new SceneChange { Scene = Home, Covered = FirebaseManager.Instance.ContentsPlaytime }.Start();

    /// <summary>The town can be dragged, and its places answer.</summary>
    public bool IsReady
    {
        get => isReady;
        private set
        {
            isReady = view.IsFree = truck.Interactable = value;
            foreach (var area in areas) area.Interactable = value;
        }
    }

    public IReadOnlyList<AreaButton> Areas => areas;

    protected override void Build()
    {
        greeting = new() { Friend = host, IsVeiled = true, DisappearSound = "contents_nuva_disappear" };
        Add(new Node("view") { view });
        Add(new Node("land") { new Backdrop("farm/town/land") { IsTravelled = true, Order = -1 } });
        foreach (var area in areas)
        {
            Add(new Node(area.Place.Name) { area });
            area.Selected += SelectArea;
        }
        Add(new Node("truck", -10.5f, -2.2f) { truck }.Sized(0.85f));
        Add(new Node("travel") { new Anchor(Edge.Center), travel });
        if (Scenes.Has(BtnShopIcon.Shop)) Add(new Node("shop sign") { new Anchor(Edge.TopLeft, 2.15f, -0.75f), new BtnShopIcon() }.Sized(0.62f));
        Add(new Node("greeting") { new Anchor(Edge.Bottom, 0, 0.1f), greeting });
        Add(new Node("lesson") { lesson });
        if (Farm.SCENE_FROM >= 0 && Farm.SCENE_FROM < areas.Length) left = areas[Farm.SCENE_FROM];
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
        if (Farm.SellsFirst && areas[Shop] is { IsOpen: true, IsWaiting: true }) await ShowShop();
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
        DataMNG.SaveData();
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
        else if (!area.IsWaiting) area.NotYet();
        else Run(OpenArea(area));
    }

    async Flow OpenArea(AreaButton area)
    {
        IsReady = false;
        if (area.Index == Shop) Farm.EnterShop();
        await view.GlideTo(area.Place.View, Glide);
        Sounds.Play("contents_focus");
        Go(area.Place.Scene, from: -1, ScreenEffectType.Focus, "contents_click_" + area.Place.Click, area.Face, area.PlayJoy);
    }

    async Flow Unlock(AreaButton area)
    {
        IsReady = false;
        await view.GlideTo(area.Place.View, Glide);
        await area.UnlockArea();
        await OpenFree(Restaurant);
        await OpenFree(Parcels);
        IsReady = true;
    }

    // ---- whoever does nothing

    /// <summary>The nearest place where something can be done, rather not the one just left.</summary>
    AreaButton? Next => areas.Where(a => a.IsWaiting).MinBy(a => (a == left, Vector2.Distance(a.Place.View, Camera.Position)));

    protected override void OnUpdate()
    {
        var next = IsReady && !lesson.IsShown ? Next : null;
        bool isSeen = next is not null && Camera.Area.Grow(-1).Contains(next.Place.View);
        foreach (var area in areas) area.Hint.Enabled = area == next && isSeen;
        travel.Goal = isSeen ? null : next?.Place.View;
        if (Pointer.IsDown && !wasDown) Effects.Play(Effects.Sparkle(size: 0.35f) with { Burst = 4 }, Pointer.Position);
        wasDown = Pointer.IsDown;
    }

    protected override void Prepare() => (Farm.saveData.isTutorialClear[0], Farm.saveData.money) = (true, Math.Max(30, Farm.saveData.money));
}
