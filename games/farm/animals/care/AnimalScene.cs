namespace Lumipa.Farm;

/// <summary>
/// A yard with up to six animals. They stroll about and ask for what they need; when all of them are content, they rejoice and it is harvest time.
/// </summary>
public abstract class AnimalScene : FarmScene
{
    const int Tries = 100, Few = 3;
    /// <summary>How much room a longer walk has to be worth.</summary>
    const float Effort = 0.1f;
    /// <summary>Who has just turned his back on the harvest is not led there again at once, but has time to leave the yard, too.</summary>
    const float Pause = 10;

    /// <summary>Its eyes and its door are drawn for a smaller one.</summary>
    protected const float HouseSize = 1.3f;
    static readonly Vector2 buyPlace = new(1.1f, 1.67f), newPlace = new(-0.5f, -1.5f);

    readonly Node yard = new("yard"), glad = new("glad house");
    readonly List<FarmAnimal> animals = [];
    readonly Tutorial tutorial = new();
    ToolShelf shelf = null!;
    BuyButton buy = null!;
    /// <summary>The child comes from the harvest, and no animal has asked for anything since.</summary>
    bool isBack;
    bool isDone;

    protected abstract AnimalKind Kind { get; }
    protected sealed override int Area => Kind.Area;
    protected abstract Picture Place { get; }

    /// <summary>That of the house.</summary>
    protected abstract Vector2 Door { get; }
    protected abstract FarmAnimal Make();

    /// <summary>One that is still at home.</summary>
    protected virtual Puppet Little() => new("cast/farm/" + Kind.Name) { Height = 1.4f };

    /// <summary>What the next one looks like.</summary>
    protected abstract Picture Icon(int variant);

    /// <summary>Somebody is glad, and the place is glad with him.</summary>
    internal virtual void Cheer() => Laugh();

    /// <summary>The house does, for a moment.</summary>
    void Laugh()
    {
        glad.Active = true;
        glad.Animate().Wait(1.5f).OnDone(() => glad.Active = false);
    }

    public IReadOnlyList<FarmAnimal> Animals => animals;
    public ToolShelf Shelf => shelf;
    internal Vector2 WayOut => Exit.WorldPosition;
    public int Price => Balance.Table.prices[Kind.Prices + Math.Min(animals.Count, AnimalKind.Most - 1)];
    public bool IsBuyable => animals.Count < AnimalKind.Most && Farm.saveData.money >= Price;

    protected override void Prepare() => Farm.saveData.money = 30;

    protected override void Build()
    {
        shelf = new() { Tools = Kind.Tools };
        buy = new()
        {
            Offer = () => animals.Count < AnimalKind.Most ? (Icon(AnimalKind.Variant(animals.Count)), Price) : null,
            CanPay = price => Farm.saveData.money >= price, LockedSound = Kind.Sounds.Locked,
        };
        buy.Bought += TryBuy;
        Add(new Node("place") { new Backdrop(Place.Name) });
        if (Kind.GladHouse is var (eyes, place))
        {
            glad.Position = place;
            glad.Add(new Node("eyes") { new Sprite(eyes) }.Sized(HouseSize));
            var house = new Ticklish("yard_house");
            house.Tickled += Laugh;
            Add(new Node("house", place.X, place.Y) { new Circle(1), house });
        }
        Add(glad.Hidden());
        Add(yard);
        Add(new Node("shelf") { new Anchor(Edge.Right, -1.343f, -0.47f), new Node("rack") { shelf } });
        Add(new Node("buy") { new Anchor(Edge.BottomLeft, buyPlace.X, buyPlace.Y), new Node("button") { buy } });
        var scout = new Scout { Puppet = Little(), Call = Kind.Voice(0, "call"), Button = buy.Node, Ground = Kind.Ground, IsWanted = () => animals.Count == 0 && IsBuyable };
        Add(new Node("scout", Door.X, Door.Y - 0.3f) { scout });
        Add(new Node("tutorial") { tutorial });
    }

    public override float AloneFor => 120;        // they are not always in need, and who only taps needs no hand

    protected override async Flow Play()
    {
        isBack = Farm.ComesFrom == Kind.HarvestNumber;
        if (isBack) FirebaseManager.Instance.ContentsStart("contents_click_" + TownPlace.All[Area].Click);       // that of the harvest is noted already
        var (state, _) = Kind.Record(Farm.saveData);
        for (int slot = 0; slot < AnimalKind.Most && state[slot] >= 0; slot++) Welcome(isNew: false, isBack);
        buy.Node.Active = animals.Count < AnimalKind.Most;
        if (!Farm.saveData.isTutorialClear[1] && IsBuyable) Run(tutorial.Tap(buy.Node));
        else if (!HasGreeted && animals.Count > 0) Greet();
        if (isBack && state.Contains(AnimalKind.Content)) await Seconds(Pause);
        await UntilAllContent();
        await Rejoice();
        Go(Kind.Harvest, from: -1, click: $"contents_click_{Kind.Harvest.Split('_')[^1]}");
    }

    // ---- animals come

    /// <param name="isNew">It was bought just now.</param>
    /// <param name="isBack">It comes from the harvest and needs nothing yet.</param>
    void Welcome(bool isNew, bool isBack)
    {
        var animal = Make();
        (animal.Yard, animal.Kind, animal.Slot) = (this, Kind, animals.Count);
        animals.Add(animal);
        var place = isNew ? newPlace : FreePlace(animal);
        yard.Add(new Node($"{Kind.Name} {animal.Slot}", place.X, place.Y) { animal });
        animal.Appear(isNew, isNew || isBack);
        if (isNew) foreach (var other in animals) if (other != animal && Vector2.Distance(other.Position, place) < Kind.Apart) other.MakeRoom();
    }

    public void TryBuy()
    {
        if (isDone || !IsBuyable) return;
        Farm.saveData.isTutorialClear[1] = true;
        int price = Price, slot = animals.Count;
        FirebaseManager.Instance.CoinLoss(Kind.Name, price);
        Farm.ChangeMoney(-price);
        var (state, work) = Kind.Record(Farm.saveData);
        FarmRecord.Begin(state, work, slot);
        buy.ShowPaid(price);
        Welcome(isNew: true, isBack: false);
        if (animals.Count == AnimalKind.Most) { Sounds.Play("chicken_1_button_disappear"); Run(buy.Leave()); }
        if (animals.Count == 1) Greet();
    }

    void Greet()
    {
        HasGreeted = true;
        Sounds.Play(Kind.Greeting);
    }

    // ---- where they go

    /// <summary>Free of the button, the tools and the house.</summary>
    internal bool IsInYard(Vector2 p)
    {
        var (edge, walk) = (ResolutionManager.GameRealSize, Kind.Walk);
        return p.Y <= walk.Top && p.Y >= Kind.Ground && p.X >= walk.Left - edge.X && p.X <= edge.X - walk.Right && Vector2.Distance(p, buyPlace - edge) >= Kind.Apart;
    }

    /// <summary>Far from where the others go: among few any such place will do, among many it is the emptiest one that is not too far, so that they seldom cross.</summary>
    /// <param name="from">Where it stands now.</param>
    internal Vector2 FreePlace(FarmAnimal who, Vector2? from = null)
    {
        var edge = ResolutionManager.GameRealSize;
        bool areMany = Kind.Owned(Farm.saveData).Count() > Few;
        var (best, most) = (newPlace, float.MinValue);
        for (int i = 0; i < Tries && (areMany || most < Kind.Apart); i++)
        {
            var place = new Vector2(Dice.Between(-edge.X, edge.X), Dice.Between(-edge.Y, edge.Y));
            if (!IsInYard(place)) continue;
            float room = animals.Where(a => a != who).Select(a => Room(a.Goal - place)).DefaultIfEmpty(Kind.Apart).Min();
            if (areMany) room -= Effort * Vector2.Distance(from ?? place, place);
            if (room > most) (best, most) = (place, room);
        }
        return best;
    }

    /// <summary>They are longer than they are high.</summary>
    static float Room(Vector2 way) => new Vector2(0.7f * way.X, way.Y).Length();

    // ---- what they need

    protected override void OnUpdate()
    {
        if (Kind.HasAmbiance) Sounds.Loop(Kind.Sound("ambiance"), animals.Count > 0);
        var needy = shelf.Serve(isDone ? [] : animals.Select(a => a.Bubble));
        buy.Hint.Enabled = IsBuyable && needy is null && !isDone && !tutorial.IsShown;
        isBack &= !isDone && animals.All(a => a.Bubble.Need is null);
        PointsOut = isBack && !IsBuyable;           // to the shop with it
    }

    bool AreAllContent => animals.Count > 0 && animals.All(a => a.IsContent);

    async Flow UntilAllContent()
    {
        do
        {
            await Until(() => AreAllContent);
            await Seconds(0.1f);
        }
        while (!AreAllContent);      // a new one has come meanwhile
    }

    /// <summary>All have what they need: tools and button make room for their joy.</summary>
    protected virtual async Flow Rejoice()
    {
        isDone = true;
        foreach (string key in Kind.Sounds.AllContent) Sounds.Play(key);
        InputManager.Instance.InputRelease();
        shelf.IsOpen = false;
        shelf.Node.SlideOut(new(4, 0));
        buy.Node.SlideOut(new(-4, 0));
        foreach (var animal in animals) animal.Rejoice();
        Cheer();
        if (!HasGreeted) Sounds.Play(Kind.Farewell);
        HasGreeted = true;
        Effects.Celebrate();
        await Seconds(2);
    }
}
