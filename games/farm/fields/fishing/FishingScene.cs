namespace Lumipa.Farm;

/// <summary>The pond: a tap on the water throws the float, a fish bites, and the child winds it in.</summary>
[Scene(Pond)]
public sealed class FishingScene : FarmScene
{
    internal const string Pond = "Haymoor_game070_fishing", Art = "farm/fields/fishing/";
    const int LastRod = 2;
    /// <summary>After so many in one visit the hand leads on; whoever likes fishes on.</summary>
    const int Plenty = 3, MostLeaps = 5;
    const float ButtonWay = 2.6f, NextLook = 1, FrogSize = 0.8f;
    static readonly Vector2 lessonPlace = new(0, 1.6f);

    readonly FishingFloat fishingFloat = new();
    readonly FishingReel reel = new();
    readonly FishCaught caught = new();
    readonly Tutorial tutorial = new();
    readonly FishingWater[] waters = [.. Enumerable.Range(0, FishingWater.Count).Select(i => new FishingWater(i))];
    readonly FishShoal shoal;
    readonly Node spot = new("spot");
    readonly FishBucket bucket = new();
    readonly Greeting greeting = new() { Friend = new("nuva") { Skin = "farmer", Height = 4 }, IsVeiled = true, AppearSound = "fish_1_nuva_appear", DisappearSound = "fish_1_nuva_disappear" };
    readonly Sprite frog = new(Art + "frog:calm") { Order = Shelf.Scene + 11 };
    readonly Node mark = new Node("mark") { new Sprite(Art + "mark") { Order = Shelf.Scene + 12 } }.Hidden();
    Flow? idle;
    FishingBrunk brunk = null!;
    BuyButton buy = null!;
    IdleHint hint = null!;
    Vector2? touched;
    bool isIdle;
    int lost, catches;

    public FishingScene() => shoal = new() { Waters = waters };

    protected override string Music => "bgm_fish";
    protected override RewardSounds CoinSounds => base.CoinSounds with { Get = "fish_1_coin_get_02" };
    public override float AloneFor => 45;        // fish take their time
    protected override int Area => TownPlace.Pond;
    protected override bool HasAdvert => false;

    public IReadOnlyList<FishShadow> Fish => shoal.Fish;
    public Crank Crank => reel.Crank;

    /// <summary>What comes out next, for whoever wants to see it; once.</summary>
    public int? NextCatch { get; set; }

    /// <summary>Also what is wanted next on the hook.</summary>
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => [.. base.Helpers, .. Enumerable.Range(0, Catches.Chest + 1).Select(kind => (Catches.Picture(kind, "calm"), (Action)(() => NextCatch = kind)))];

    bool IsLesson => Farm.saveData.tutorialFishing == 1;

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop(Art + "pond") { FrontFrom = "pads_layer", FrontOrder = Shelf.Scene + 10 } });
        Add(new Node("fish") { shoal });
        Add(new Node("touch") { new TouchSparks() });
        foreach (var water in waters) { Add(new Node("water") { water }); water.Touched += place => touched = place; }
        Add(mark);
        Add(new Node("float") { fishingFloat }.Hidden());
        fishingFloat.Node.Add(new SortGroup { Order = Shelf.Scene + 18 });
        brunk = new() { Float = fishingFloat };
        Add(new Node("bucket", -2.1f, -2.95f) { bucket });
        Add(new Node("frog", 5.28f, 1.04f) { frog });
        Add(new Node("brunk", 0.1f, -2.75f) { brunk });
        Add(new Node("ducks", 0, 2.64f) { new DuckFamily { Float = fishingFloat, Brunk = brunk } });
        spot.Add(hint = new()
        {
            Every = 4, First = 2, Show = () => { Effects.Play(Effects.Ring(Paint.White), spot.Position, 1); return spot.PulseTwice(); },
            TapsAt = Vector2.Zero, Sound = "bee_2_bees_guide", Enabled = false,
        });
        Add(spot);
        buy = new() { Offer = Offer, CanPay = price => Farm.saveData.money >= price, LockedSound = "cow_1_button_unlock" };
        buy.Bought += TryBuy;
        Add(new Node("buy") { new Anchor(Edge.BottomLeft, 1.1f, 1.67f), new Node("button") { buy } });
        Add(new Node("reel") { new Anchor(Edge.BottomRight, -1.7f, 1.75f), reel });
        Add(new Node("caught") { caught });
        Add(new Node("tutorial") { tutorial });
        Add(new Node("greeting") { new Anchor(Edge.Bottom, 3.6f, 0.1f), greeting });
    }

    /// <summary>Opened alone, something swims here.</summary>
    protected override void Prepare() => (Farm.saveData.fishingRod, Farm.saveData.tutorialFishing, Farm.saveData.money) = (0, 2, 30);

    protected override async Flow Play()
    {
        buy.Node.Active = Farm.saveData.fishingRod < LastRod;
        if (Farm.saveData.fishingRod < 0) await GetFirstRod();
        if (IsLesson) await CatchFirstFish();
        else shoal.Return();
        while (true)
        {
            if (Fish.Count == 0) await WelcomeShoal();
            await CatchFish(await UntilTouched());
        }
    }

    // ---- the rods

    /// <summary>What the next rod costs.</summary>
    public int GetRodPrice() => Farm.saveData.fishingRod is >= 0 and < LastRod and var rod ? Balance.Table.prices[Balance.RodPrices + rod + 1] : 0;

    public bool IsBuyable() => Farm.saveData.fishingRod < LastRod && Farm.saveData.money >= GetRodPrice();

    (Picture, int)? Offer() => Farm.saveData.fishingRod < LastRod ? ($"{Art}rod:{Catches.Rods[Farm.saveData.fishingRod + 1]}", GetRodPrice()) : null;

    public void TryBuy()
    {
        if (!IsBuyable()) return;
        int price = GetRodPrice();
        Sounds.Play("fish_1_button_select");
        FirebaseManager.Instance.CoinLoss("fishing", price);
        Farm.ChangeMoney(-price);
        Farm.saveData.fishingRod++;
        Farm.saveData.tutorialFishing = Math.Max(1, Farm.saveData.tutorialFishing);
        buy.ShowPaid(price);
        brunk.SetRod(isBuying: true);
        if (Farm.saveData.fishingRod == LastRod) Run(buy.Leave());
    }

    void HideButton()
    {
        if (!buy.Node.Active) return;
        Sounds.Play("fish_1_button_disappear");
        buy.Node.MoveX(-ButtonWay, 1).Ease(InBack);
    }

    void ShowButton() => buy.Node.MoveX(0, 1).Ease(OutBack);

    // ---- the first visit

    async Flow GetFirstRod()
    {
        await greeting.Say("narr_farm_23", "narr_farm_24");
        while (Farm.saveData.fishingRod < 0) await tutorial.Tap(buy.Node);
    }

    /// <summary>One fish comes to one place, waits there, is light, and never escapes.</summary>
    async Flow CatchFirstFish()
    {
        HideButton();
        var first = await shoal.SendFirst(lessonPlace);
        while (IsLesson)
        {
            Sounds.Play("narr_farm_25");
            using (tutorial.Run(tutorial.Tap(first.Node))) await CatchFish(await UntilTouched(), first.Position);
        }
    }

    // ---- catch a fish

    async Flow WelcomeShoal()
    {
        shoal.SwimIn();
        await Seconds(2.5f);
        await All(brunk.PlaySurprise(), Seconds(1.5f));
    }

    /// <summary>What kind comes out.</summary>
    public int DrawCatch()
    {
        int kind = NextCatch ?? Catches.Draw(Farm.saveData.fishingRod, Farm.saveData.fishBefore);
        NextCatch = null;
        return kind;
    }

    /// <summary>Where the child wants the float. Until then a hand taps beside a fish that rests, or on a better rod that can be paid.</summary>
    async Flow<Vector2> UntilTouched()
    {
        touched = null;
        foreach (var water in waters) water.IsReady = true;
        isIdle = !IsLesson;
        await Until(() => touched is not null);
        isIdle = false;
        foreach (var water in waters) water.IsReady = false;
        return touched!.Value;
    }

    protected override void OnUpdate()
    {
        buy.Hint.Enabled = isIdle && IsBuyable();
        hint.Enabled = isIdle && !IsBuyable() && catches < Plenty;
        PointsOut = isIdle && !IsBuyable() && catches >= Plenty;
        if (hint.Enabled && shoal.Aim is { } aim) spot.Position = waters.Any(w => w.Area.Contains(aim.Position)) ? aim.Position : waters[1].Area.Center;
    }

    async Flow CatchFish(Vector2 place, Vector2? near = null)
    {
        idle?.Stop();
        if (near is null) HideButton();
        mark.Position = near ?? place;
        mark.PopIn(1, 0.3f);
        await brunk.ThrowFloat(mark.Position);
        mark.PopAway(0.2f);
        if (Vector2.Distance(mark.Position, frog.Node.Position) < FrogSize) Run(Croak());
        if (await UntilBite() is not { } fish) { await brunk.PullOut(); Miss(); return; }
        await fish.CatchFish(fishingFloat);
        bool isLanded = await Wind(fish);
        shoal.Remove(fish);
        lost = isLanded ? 0 : lost + 1;
        if (isLanded) await Land(fish);
        else
        {
            fish.Run(fish.RunAway());
            await All(reel.HideReel(), brunk.PullOut());
            Miss();
        }
    }

    /// <summary>Looks every second whether a fish is near enough. A touch on the water pulls the float back; whoever waits long is visited by a curious one.</summary>
    async Flow<FishShadow?> UntilBite()
    {
        bool wasDown = true;
        for (float waited = 0, next = 0; ; waited += Clock.Step)
        {
            bool isTouch = Pointer.IsDown && !wasDown && InputManager.Instance.Touched is null;
            wasDown = Pointer.IsDown;
            if (waited >= next || isTouch)
            {
                if (fishingFloat.CheckShadow(Fish) is { } fish) return fish;
                if (isTouch) return null;
                next += NextLook;
                if (next % FishingRules.Curiosity == 0) Fish.MinBy(s => Vector2.Distance(s.Position, fishingFloat.Position))?.Visit(fishingFloat.Position);
            }
            await NextFrame;
        }
    }

    /// <summary>The crank alone says how near the fish is.</summary>
    async Flow<bool> Wind(FishShadow fish)
    {
        brunk.Hold();
        Sounds.Play("bgm_fish_action");
        var patience = new FishPatience { IsEndless = IsLesson || lost >= FishingRules.Mercy };
        await All(fishingFloat.SetCatch(brunk.Tip), reel.ShowReel());
        if (IsLesson) Sounds.Play("narr_farm_26");
        using var lesson = IsLesson ? tutorial.Run(tutorial.Turn(Crank.Node, fishingFloat.Node)) : null;
        float wound = 0, turned = 0, needed = 360 * fish.Count;
        for (float held = 0; wound <= needed && !patience.IsOver; held += Clock.Step)
        {
            await NextFrame;
            patience.Pass(Clock.Step);
            if (Crank.Turned > turned) { patience.Turned(); Camera.Shake(0.02f, 0.3f); }
            wound += (Crank.Turned - turned) * (1 + MathF.Floor(held / FishingRules.Tires));
            turned = Crank.Turned;
            fishingFloat.SetDistance(Math.Min(1, wound / needed));
            fish.Fights = !patience.IsResting;
            brunk.Wind(wound / needed, fish.Fights);
            Sounds.Loop("fish_1_bite_02", true);
        }
        Sounds.Loop("fish_1_bite_02", false);
        Crank.IsReady = false;
        return wound > needed;
    }

    /// <summary>It is kept at once; what is shown then is only joy.</summary>
    async Flow Land(FishShadow fish)
    {
        int kind = DrawCatch(), coins = Balance.Table.incomes[Balance.TreasureIncome];
        var farm = Farm.saveData;
        farm.fishBefore = kind;
        farm.tutorialFishing = 2;
        farm.fishCount = Math.Max(0, farm.fishCount - 1);
        farm.countItemGet++;
        if (kind != Catches.Chest) Farm.AddItem(FarmItem.Fish + kind);
        else { Farm.ChangeMoney(coins); FirebaseManager.Instance.CoinGain("fishing_shop", coins); }

        fish.Node.Destroy();
        Sounds.Play("bgm_fish");
        Run(reel.HideReel());
        await brunk.PullOut(Catches.Picture(kind, "wow"));
        Farm.AreaItemGet(6);
        brunk.Cheer();
        Run(Croak());
        await caught.Show(kind, bucket);
        brunk.PlayIdle();
        ShowButton();
        if (++catches >= Plenty) Run(shoal.Leap(Math.Min(catches - Plenty + 1, MostLeaps)));
    }

    /// <summary>The frog is glad with them, and is startled by a float on its head.</summary>
    async Flow Croak()
    {
        Sounds.Play("fish_1_frog");
        frog.Picture = Art + "frog:joy";
        await frog.Node.JumpTo(frog.Node.Position, 0.35f, 1.2f, times: 3);
        frog.Picture = Art + "frog:calm";
    }

    void Miss()
    {
        Sounds.Play("bgm_fish");
        ShowButton();
        idle = brunk.Run(brunk.LookRound());
    }
}
