namespace Lumipa.Bakery;

/// <summary>
/// The shop: customers come, order and wait; the child bakes for them, sells, and decorates. One flow tells what happens,
/// one thing after another, so that nothing can get into the way of something else.
/// </summary>
[Scene(BakeryNames.ShopScene)]
public sealed class BakeryShop : BakeryScene
{
    const float Patience = 15;
    const string FirstVisitKey = "bakery_initfirst", AllItemsKey = "bakery_AllItem", DecorationKey = "key_bakery_customizeFirst";

    readonly RecipeMenu menu = new();
    readonly Showcase showcase = new();
    readonly Sale sale = new();
    readonly UserInput decorateInput = new() { useClick = true };
    readonly Node mascot = new("mascot", 2.5f, 1.2f) { new Box(2.4f, 2.4f) };
    readonly Node decorateButton = new("decorate");
    ShopRoom shop = null!;
    Counter counter = null!;
    ShopTour tour = null!;
    ShopDecorating decorating = null!;

    /// <summary>What the child has asked for while a customer waits.</summary>
    Func<Flow>? wish;
    float waited;
    bool isFree;

    protected override string Music => "bgm_contents";
    protected override string BackSign => "home";

    static ShopRecord Data => BakeryRecord.Shop;
    Puppet Nuva => shop.Nuva;
    Customer Customer => counter.Customer;

    protected override void Build()
    {
        shop = new(showcase, menu, sale);
        decorating = new(shop);
        counter = new(shop, showcase, sale);
        tour = new(shop, decorateButton);
        Add(new Node("shop") { shop });
        Add(new Node("customer") { counter });
        var nuva = new Ticklish("");
        nuva.Tickled += shop.TickleNuva;
        mascot.Add(nuva);
        Add(mascot);
        decorateButton.Add(new Node("button") { decorateInput, new Circle(0.6f), new Sprite("cast/ui/button:paint") { Group = Layers.Interface } });
        decorateButton.Add(new Anchor(Edge.BottomLeft, 1, 1.07f));
        Add(decorateButton);
        Add(new Node("tour") { tour });
        Add(new Node("decorating") { decorating }.Hidden());

        menu.Input.onPress += _ => wish = OpenMenu;
        Customer.Input.onRelease += input => { if (input.IsEnter) wish = OpenMenu; };
        Customer.BalloonInput.onRelease += input => { if (input.IsEnter) wish = OpenMenu; };
        decorateInput.onPress += _ => wish = Decorate;
        sale.Input.onPress += _ => wish = SellAll;
        counter.Wanted += item => { if (isFree) wish = () => counter.Sell(item); else Run(item.Tool.ReturnToPosition()); };
    }

    protected override void OnUpdate()
    {
        SetInteraction(CanTouch);
        if (CanTouch && !IsLed) waited += Clock.Step;
    }

    /// <summary>A customer waits, and nothing else is going on.</summary>
    bool CanTouch => isFree && wish is null && !BakeryRoad.IsBusy;

    /// <summary>A hand shows something else than what the customer wants.</summary>
    bool IsLed => sale.IsGuiding || tour.IsReminding;

    void SetInteraction(bool active)
    {
        foreach (var input in (UserInput[])[menu.Input, Customer.Input, Customer.BalloonInput]) input.Interactable = active;
        mascot.Active = wish is null;
        menu.Beckons = active && !tour.IsReminding;
        Customer.ShowsWay = active && !IsLed && !showcase.Items.Any(item => item.IsWanted);
        decorateInput.Interactable = active || tour.IsTeaching;
        sale.Input.Interactable = active && Sale.IsOpen;
        showcase.SetInteraction(active);
    }

    // ---- the course of events

    protected override async Flow Play()
    {
        shop.Load();
        sale.Init();
        SetInteraction(false);
        if (Saved.Once(FirstVisitKey)) await tour.ShowAround();
        if (ShopDay.Today.IsFromKitchen) await ComeBack();
        else
        {
            Customer.IsEntered = false;     // whoever waited when the child went home has gone
            PutOut();
        }
        while (true) await ServeCustomer();
    }

    void PutOut()
    {
        Data.DropOldest();
        showcase.PutOut();
    }

    /// <summary>From the kitchen, with something new or with empty hands. Whoever has ordered still waits.</summary>
    async Flow ComeBack()
    {
        if (Customer.IsEntered) Customer.GoOnWaiting();
        if (RecipeScene.IsFinished)
        {
            showcase.PutOut();
            await counter.Present();
            return;
        }
        PutOut();
        if (Customer.IsEntered) await counter.Lose();
    }

    /// <summary>One customer, from the greeting until the child or the customer's patience decides what comes next.</summary>
    async Flow ServeCustomer()
    {
        if (BakeryRecord.Gold > 0 && Saved.Once(DecorationKey)) await DecorateFirst();
        if (!Customer.IsEntered) await counter.Welcome();
        if (Data.IsFull && !Sale.IsOpen) await AnnounceSale();
        (waited, isFree) = (0, true);
        using (Run(sale.Guide()))
        using (Run(tour.Remind(() => decorating.CanBuy)))
            await Until(() => wish is not null || waited >= Patience && !showcase.Items.Any(item => item.IsOnItsWay));
        isFree = false;
        var next = wish ?? counter.Lose;
        await next();
        wish = null;
    }

    // ---- the menu

    async Flow OpenMenu()
    {
        Exit.Active = decorateButton.Active = false;
        int recipe = await menu.OpenMenu();
        if (recipe >= 0) await Bake(recipe);
        Exit.Active = decorateButton.Active = true;
    }

    static async Flow Bake(int recipe)
    {
        await Seconds(0.5f);
        FirebaseManager.Instance.ContentsClick(BakeryNames.NameOf(recipe));
        BakeryRoad.GoTo(BakeryNames.SceneOf(recipe)!, ScreenEffectType.LoadingAnimation);
        await Until(() => false);           // the kitchen opens
    }

    protected override void Leave()
    {
        FirebaseManager.Instance.GamePlaytime();
        BakeryRoad.GoTo(BakeryNames.HomeScene, ScreenEffectType.Fade);
    }

    // ---- the sale

    async Flow AnnounceSale()
    {
        Sounds.Play("narr_bakery_43");
        Sounds.Play("contents_sale_on");
        Nuva.Play("sale");
        Effects.Celebrate();
        await sale.ComeOut();
    }

    async Flow SellAll()
    {
        Sounds.Play("contents_nuva_sale");
        Customer.Hide();
        decorateButton.Active = false;
        Sounds.Play("contents_particle_01");
        Nuva.Play("happy");
        Data.SellAll();
        await sale.Rush(showcase.RemoveAll());
        await counter.Praise();
        decorateButton.Active = true;
        Customer.IsEntered = false;
    }

    // ---- decorating

    async Flow DecorateFirst()
    {
        if (Customer.WayHome is { } way) await way;         // it leads past the button
        await tour.TeachDecorating(() => wish is not null);
        wish = null;
        await Decorate();
    }

    async Flow Decorate()
    {
        ShopDay.Today.Sales = 0;
        Customer.Hide();
        decorateButton.PopOut(0.5f);
        await decorating.Play();
        decorateButton.PopIn(1, 0.5f);
        Customer.Show();
        if (!decorating.HasChanged) return;
        Nuva.Play("ending");
        if (BakeryRecord.Decoration.HasAll() && Saved.Once(AllItemsKey))
        {
            Sounds.Play("reward_particle_02");
            Effects.Celebrate();
        }
        await Sounds.Play("narr_bakery_44");
    }
}
