namespace Lumipa.Farm;

/// <summary>The farm's kitchen: a child picks one of twelve dishes and sees on the tray what goes into it. When all of it is there, Nokk cooks, and a guest waits at the table.</summary>
[Scene(Kitchen)]
public sealed class RestaurantScene : FarmScene
{
    internal const string Kitchen = "Haymoor_game090_Restaurant", Table = "Haymoor_game091_eating", Art = "farm/restaurant/";
    const int Columns = 3, Stirs = 4;
    const float Nearer = 1.25f;
    static readonly string[] greetings = ["joy", "smile", "hi"];
    static readonly Vector2 pot = new(1.9f, -0.6f), view = new(1.9f, -0.4f);

    readonly RestaurantMenuItem[] menus = [.. Dish.All.Select((_, i) => new RestaurantMenuItem { Index = i })];
    readonly TrayIngredient[] tray = [new(), new(), new(), new()];
    readonly Node board = new("menu", -3.45f, 0.22f) { new SortGroup { Order = Shelf.Menu }, new Sprite(Art + "board") };
    readonly Node worktop = new("worktop", 2.05f, -2.35f) { new SortGroup { Order = Shelf.Near }, new Sprite(Art + "worktop") };
    readonly Node cloud = new("cloud", pot.X, pot.Y) { new Sprite(Art + "cloud") { Order = Shelf.Near + 2 } };
    readonly Node finger = new("finger") { new HandsGuideTouch { startDelay = 0 } };
    readonly CookButton make = new();
    readonly Halo halo = new();
    readonly Puppet nokk = new("nokk") { Height = 3.9f };
    readonly Greeting greeting = new() { Friend = new("nuva") { Skin = "farmer", Height = 4.6f }, IsVeiled = true };
    readonly Tutorial lesson = new();
    IdleHint choosing = null!, leaving = null!;
    Flow? teaching;
    int menuIndex = -1;
    bool isTeaching, isOpen;

    protected override string Music => "bgm_restaurant_01";
    public override float AloneFor => 20;
    protected override int Area => TownPlace.Restaurant;

    /// <summary>Every ingredient of this dish is on the farm.</summary>
    public static bool IsMakable(int menuId) => menuId >= 0 && menuId < Dish.All.Count && Dish.All[menuId].IsMakable(Farm.saveData.itemCounts);

    /// <summary>The first dish that can be cooked, if there is one.</summary>
    int? Makable => menus.FirstOrDefault(m => IsMakable(m.Index))?.Index;

    /// <summary>Opened alone, there is something of everything.</summary>
    protected override void Prepare()
    {
        if (Farm.HasGoods) return;
        for (int i = 0; i < FarmItem.All.Count; i++) Farm.saveData.itemCounts[i] = 2;
    }

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("farm/restaurant/kitchen") });
        Add(new Node("light") { halo });
        var cook = new UserInput { useClick = true };
        cook.onPress += _ => PlayNokk(Dice.Pick(greetings));
        Add(new Node("nokk", 0.45f, -2.7f) { nokk, new Box(1.9f, 3) { Offset = new(0, 2.2f) }, cook });
        Add(worktop);
        foreach (var (i, slot) in tray.Index()) worktop.Add(new Node("ingredient", -2.19f + 1.46f * i, -0.05f) { slot });
        foreach (var (i, menu) in menus.Index()) board.Add(new Node(Dish.All[i].Name, 1.36f * (i % Columns) - 1.365f, 1.384f - 1.2f * (i / Columns)) { menu });
        board.Add(finger);
        board.Add(choosing = new() { Show = ShowMenu, Guide = finger, Sound = "restaurant_1_menu_guide", Enabled = false });
        Add(board);
        Add(new Node("make", 2.35f) { make });
        Add(cloud.Hidden());
        Add(new Node("greeting") { new Anchor(Edge.Bottom, 3.6f, 0.1f), greeting });
        Add(new Node("lesson") { lesson });
    }

    protected override async Flow Play()
    {
        Exit.Add(leaving = new() { TapsAt = Vector2.Zero, Enabled = false });
        foreach (var menu in menus) menu.Selected += SelectMenu;
        make.Pressed += () => Run(MakeFood());
        PlayNokk(Dice.Pick(greetings));
        Sounds.Play("restaurant_1_menu_appear");
        await board.SlideIn(Outside);
        foreach (var menu in menus) if (IsMakable(menu.Index)) menu.ShowStar();
        IsOpen = true;
        teaching = Run(Teach());
    }

    void PlayNokk(string what)
    {
        Sounds.Play("restaurant_1_nokk_" + what);
        nokk.Play(what);
    }

    /// <summary>The menu's way beyond the left edge.</summary>
    Vector2 Outside => new(Camera.Area.X - board.Position.X - 2.5f, 0);

    // ---- choosing

    bool IsOpen
    {
        set
        {
            isOpen = value;
            foreach (var menu in menus) menu.IsActive = value;
            Guide();
        }
    }

    /// <summary>Whoever does nothing is shown the menu; where nothing can be cooked, the way to the farm.</summary>
    void Guide()
    {
        bool canHelp = isOpen && !isTeaching && !IsMakable(menuIndex);
        choosing.Enabled = canHelp && Makable is not null;
        leaving.Enabled = canHelp && Makable is null;
    }

    Tween ShowMenu()
    {
        finger.Position = menus[Makable ?? 0].Node.Position;
        menus.Select(m => m.Node).Ripple(1.1f);
        return board.Animate().Wait(1.6f);
    }

    void SelectMenu(int index)
    {
        menuIndex = index;
        foreach (var menu in menus) menu.IsSelected = menu.Index == index;
        var needs = Dish.All[index].Ingredients;
        for (int i = 0; i < tray.Length; i++) tray[i].SetIngredient(needs[i], Farm.saveData.itemCounts[needs[i]] > needs.Take(i).Count(n => n == needs[i]));
        Guide();
        if (isTeaching) return;
        PlayNokk(IsMakable(index) ? "yes" : "no");
        if (IsMakable(index)) Run(make.Show());
        else make.Hide();
    }

    // ---- the first visits

    /// <summary>Nuva says hello; then a child that has never cooked is led to its first dish, or learns why there is none yet.</summary>
    async Flow Teach()
    {
        var data = Farm.saveData;
        isTeaching = true;
        Guide();
        if (!data.tutorialRestaurantNuva)
        {
            await greeting.Say("narr_farm_35");
            data.tutorialRestaurantNuva = true;
        }
        bool canCook = Makable is not null;
        if (!(canCook ? data.tutorialRestaurantIngredient : data.tutorialRestaurantIngredientNot))
        {
            await lesson.Tap(menus[Makable ?? 0].Node);
            if (canCook) await ShowCooking();
            else await ShowMissing();
        }
        isTeaching = false;
        Guide();
    }

    async Flow ShowCooking()
    {
        using (Run(lesson.Light(worktop))) await Sounds.Play("narr_farm_38");
        using (Run(lesson.Light(make.Node))) await make.Show();             // nobody chooses another dish meanwhile
        await lesson.Tap(make.Node);
    }

    async Flow ShowMissing()
    {
        Farm.saveData.tutorialRestaurantIngredientNot = true;
        using (Run(lesson.Light(worktop)))
        {
            await Sounds.Play("narr_farm_36");
            await Seconds(0.5f);
            await Sounds.Play("narr_farm_37");
        }
    }

    // ---- cooking

    /// <summary>Nothing is used up yet: that happens when the guest pays.</summary>
    async Flow MakeFood()
    {
        Farm.Cooked = menuIndex;
        Farm.saveData.tutorialRestaurantIngredient = true;
        teaching?.Stop();
        IsOpen = false;
        make.Hide();
        await board.SlideOut(Outside);
        Camera.Node.MoveTo(view, 1);
        await Camera.Node.ScaleTo(1 / Nearer, 1);
        nokk.Play("cook", loop: true);
        cloud.PopIn(0.9f, 0.6f);
        foreach (var slot in tray)
        {
            Run(slot.StartCooking(pot));
            await Seconds(0.3f);
        }
        for (int i = 0; i < Stirs; i++)
        {
            Sounds.Play("restaurant_1_cook");
            cloud.PunchTurn(i % 2 == 0 ? 9 : -9, 0.45f, 2);
            Effects.Play(Effects.Sparkle(Dice.Pick(Paint.Yellow, Paint.Pink), 0.6f), pot + Dice.Inside(1.6f), Shelf.Near + 3);
            await Seconds(0.45f);
        }
        await MakeFoodDone();
        Go(Table, from: Area, goesOn: true);
    }

    async Flow MakeFoodDone()
    {
        cloud.Active = false;
        Effects.Play(Effects.Puff(size: 1.6f), pot);
        Effects.Play(Effects.Burst(Paint.Yellow, 1.4f), pot);
        Sounds.Play("restaurant_1_nokk_done");
        nokk.Play("done", loop: true);
        var dish = new Node("dish", pot.X + 0.4f, pot.Y - 0.3f) { new Sprite(Dish.All[menuIndex].Look) { Order = Shelf.Near + 3 } };
        Add(dish);
        dish.PopIn(1, 1);
        halo.Come(dish.Position, 1.2f);
        await Seconds(1);
        await Sounds.Play("narr_farm_39");
        await Seconds(0.5f);
    }
}
