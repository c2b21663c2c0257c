namespace Lumipa.Bakery;

/// <summary>
/// The shop: customers come, order and wait; the child bakes for them, sells, and decorates. One flow tells what happens,
/// one thing after another, so that nothing can get into the way of something else.
/// </summary>
[Scene(GameData.ContentSelectScene)]
public sealed class ContentSelectScene : DSceneBase
{
    const float Patience = 15;
    const string FirstVisitKey = "bakery_initfirst", AllItemsKey = "bakery_AllItem", DecorationKey = "key_bakery_customizeFirst";

    readonly ContentSelectCustomer customer = new();
    readonly ContentSelectMenu menu = new();
    readonly ContentSelectShowcase showcase = new();
    readonly ContentSelectSale sale = new();
    readonly UserInput customizeInput = new() { useClick = true };
    readonly Node mascot = new("mascot", 2.5f, 1.2f) { new Box(2.4f, 2.4f) };
    readonly Node customizeButton = new("decorate");
    readonly Tutorial lesson = new();
    readonly Halo light = new() { Order = -1, Group = Layers.Interface };
    Shop shop = null!;
    ContentCustomize customize = null!;

    /// <summary>What the child has asked for while a customer waits.</summary>
    Func<Flow>? wish;
    float waited;
    bool isFree;

    /// <summary>The recipe that is being baked, or was last.</summary>
    public static CAKE_CONTENT Current_CakeContent { get => ShopDay.Today.Recipe; set => ShopDay.Today.Recipe = value; }

    protected override string Music => "bgm_contents";

    static UserContentData Data => UserControl.UserContentData;
    Puppet Nuva => shop.Nuva;

    protected override void Build()
    {
        shop = new(showcase, menu, sale);
        customize = new(shop);
        Add(new Node("shop") { shop });
        Add(new Node("customer") { customer });
        var nuva = new Ticklish("contents_particle_01");
        nuva.Tickled += shop.NUVAClick;
        mascot.Add(nuva);
        Add(mascot);
        customizeButton.Add(new Node("button") { customizeInput, new Circle(0.6f), new Sprite("cast/ui/button:paint") { Group = Layers.Interface } });
        customizeButton.Add(new Anchor(Edge.BottomLeft, 1, 1.07f));
        Add(customizeButton);
        Add(new Node("lesson") { lesson });
        Add(new Node("light") { light });
        Add(new Node("decorating") { customize }.Hidden());

        menu.Input.onPress += _ => wish = OpenMenu;
        customer.Input.onRelease += input => { if (input.IsEnter) wish = OpenMenu; };
        customer.BalloonInput.onRelease += input => { if (input.IsEnter) wish = OpenMenu; };
        customizeInput.onPress += _ => wish = OpenReward;
        sale.Input.onPress += _ => wish = SellAll;
        customer.Hands.Got += tool => Offer(tool.Node.Need<ShowcaseItem>());
    }

    protected override string BackSign => "home";

    protected override void OnUpdate()
    {
        SetInteraction(CanTouch);
        if (CanTouch && !sale.IsGuiding) waited += Clock.Step;
    }

    /// <summary>A customer waits, and nothing else is going on.</summary>
    bool CanTouch => isFree && wish is null && !DSceneLoadManager.IsSceneLoading;

    void SetInteraction(bool active)
    {
        foreach (var input in (UserInput[])[menu.Input, customer.Input, customer.BalloonInput]) input.Interactable = active;
        mascot.Active = wish is null;
        menu.Beckons = active;
        customer.ShowsWay = active && !sale.IsGuiding && !showcase.Items.Any(item => item.IsWanted);
        customizeInput.Interactable = active || lesson.IsShown;
        sale.Input.Interactable = active && ContentSelectSale.IsOpen;
        showcase.SetInteraction(active);
    }

    // ---- the course of events

    protected override async Flow Play()
    {
        shop.Load();
        sale.Init();
        SetInteraction(false);
        if (Saved.Once(FirstVisitKey)) await ShowAround();
        if (GameData.FromHomeScene())
        {
            ContentSelectCustomer.IsEntered = false;     // whoever waited when the child went home has gone
            PutOut();
        }
        else await ComeBack();
        while (true) await ServeCustomer();
    }

    void PutOut()
    {
        Data.SlotSortNormal();
        showcase.PutOut();
    }

    /// <summary>From the kitchen, with something new or with empty hands. Whoever has ordered still waits.</summary>
    async Flow ComeBack()
    {
        if (ContentSelectCustomer.IsEntered) customer.GoOnWaiting();
        if (!DContentBase.GameCompleted)
        {
            PutOut();
            if (ContentSelectCustomer.IsEntered) await LoseCustomer();
            return;
        }
        showcase.PutOut();
        var praise = Run(Praise());
        bool isOrdered = Data.ConfirmSell(Data.GetSlotLastIndex());
        await showcase.PresentNewest();
        if (isOrdered) await SellItem(await showcase.HandOver(customer.Hands.Place));
        else await praise;
    }

    /// <summary>One customer, from the greeting until the child or the customer's patience decides what comes next.</summary>
    async Flow ServeCustomer()
    {
        if (UserControl.Gold > 0 && Saved.Once(DecorationKey)) await ShowDecoration();
        if (!ContentSelectCustomer.IsEntered) await WelcomeCustomer();
        if (Data.IsFull && !ContentSelectSale.IsOpen) await AnnounceSale();
        (waited, isFree) = (0, true);
        using (Run(sale.Guide()))
            await Until(() => wish is not null || waited >= Patience && !showcase.Items.Any(item => item.Tool.IsHeld));
        isFree = false;
        var next = wish ?? LoseCustomer;
        await next();
        wish = null;
    }

    // ---- customers

    async Flow WelcomeCustomer()
    {
        bool isFirst = GameData.FromHomeScene() && !hasGreeted;
        hasGreeted = true;
        Nuva.Play(isFirst ? "hello_01" : "hello_02");
        Sounds.Play(isFirst ? "narr_bakery_02" : "narr_bakery_05");
        await customer.ComeIn(Data.GetCustomerIndex(), Data.GetCustomerContentIndex());
    }
    bool hasGreeted;

    async Flow LoseCustomer()
    {
        await customer.HideWish();
        Sounds.Play("contents_nuva_disappointed");
        Nuva.Play("sorry");
        await customer.GoDisappointed();
    }

    async Flow ThankCustomer()
    {
        Run(ContentSelectCoin.EarnFromCustomer(customer.Hands.Place));
        await customer.GoGlad(() =>
        {
            Nuva.Play("bye");
            Sounds.Play("narr_bakery_39");
        });
    }

    /// <summary>An item was carried to the customer, who takes it only if it is what was ordered.</summary>
    void Offer(ShowcaseItem item)
    {
        if (Data.ConfirmSell(item.SlotData.CakeContent)) wish = () => SellItem(item);
        else
        {
            customer.Refuse();
            Run(item.Refuse());
        }
    }

    async Flow SellItem(ShowcaseItem item)
    {
        Data.SellItem(item.SlotData);
        showcase.Remove(item);
        customer.Receive(item);
        if (ContentSelectSale.IsOpen) sale.SaleOut();
        await ThankCustomer();
    }

    // ---- the mascot

    async Flow Praise()
    {
        ShowHearts();
        await All(Nuva.Play("food"), Sounds.Play("narr_bakery_38"));
    }

    void ShowHearts() => Effects.Play(Effects.Hearts(), Nuva.Node.WorldPosition + new Vector2(0, 4));

    /// <summary>Shows a new child where the gold is and where the shop is decorated.</summary>
    async Flow ShowAround()
    {
        await Seconds(0.5f);
        Sounds.Play("contents_guide_particle_01");
        await PointAt(AbsoluteUI.GoldPosition, "tutorial_01", "narr_bakery_03");
        Sounds.Play("contents_guide_particle_02");
        await PointAt(customizeButton.WorldPosition, "tutorial_02", "narr_bakery_04");
    }

    async Flow PointAt(Vector2 place, string clip, string line)
    {
        light.Come(place, 0.55f);
        ShowHearts();
        using (Run(Ring(place))) await All(Nuva.Play(clip), Sounds.Play(line));
        await light.Leave();
    }

    static async Flow Ring(Vector2 place)
    {
        while (true)
        {
            Effects.Play(Effects.Ring(Paint.Orange), place, group: Layers.Interface);
            await Seconds(0.7f);
        }
    }

    // ---- the menu

    async Flow OpenMenu()
    {
        Exit.Active = customizeButton.Active = false;
        int recipe = await menu.OpenMenu();
        if (recipe < 0)
        {
            Exit.Active = customizeButton.Active = true;
            return;
        }
        await GameStart(recipe);
    }

    static async Flow GameStart(int recipe)
    {
        await Seconds(0.5f);
        FirebaseManager.Instance.ContentsClick(GameData.NameOf(recipe));
        DSceneLoadManager.SceneLoadAsync(GameData.GetSceneNameToIndex(recipe)!, ScreenEffectType.LoadingAnimation);
        await Until(() => false);           // the kitchen opens
    }

    protected override void Leave()
    {
        FirebaseManager.Instance.GamePlaytime();
        DSceneLoadManager.SceneLoadAsync(GameData.HomeScene, ScreenEffectType.Fade);
    }

    // ---- the sale

    async Flow AnnounceSale()
    {
        Sounds.Play("narr_bakery_43");
        Sounds.Play("contents_sale_on");
        Nuva.Play("sale");
        Effects.Celebrate();
        await sale.SaleOpen();
    }

    async Flow SellAll()
    {
        Sounds.Play("contents_nuva_sale");
        customer.Hide();
        customizeButton.Active = false;
        Nuva.Play("happy");
        Data.SellAllItem();
        await sale.Rush(showcase.RemoveAll());
        await Praise();
        customizeButton.Active = true;
        ContentSelectCustomer.IsEntered = false;
    }

    // ---- decorating

    /// <summary>The first time there is gold, only the decoration button can be touched.</summary>
    async Flow ShowDecoration()
    {
        Sounds.Play("narr_bakery_04");
        using (Run(lesson.Tap(customizeButton)))
        using (customizeButton.Breathe(1.15f, 0.5f))
            await Until(() => wish is not null);
        wish = null;
        await OpenReward();
    }

    async Flow OpenReward()
    {
        customer.Hide();
        customizeButton.PopOut(0.5f);
        await customize.OpenReward();
        await CloseReward();
    }

    async Flow CloseReward()
    {
        customizeButton.PopIn(1, 0.5f);
        customer.Show();
        if (!customize.IsChangeCustomize) return;
        Nuva.Play("ending");
        if (UserControl.UserContentCustomize.HaveAllItem() && Saved.Once(AllItemsKey))
        {
            Sounds.Play("reward_particle_02");
            Effects.Celebrate();
        }
        await Sounds.Play("narr_bakery_44");
    }
}
