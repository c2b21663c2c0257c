namespace Lumipa.Farm;

/// <summary>The child drives a parcel to a friend's house: the truck goes where a finger is held. Only at the door is it handed over.</summary>
[Scene(Drive)]
public sealed class DeliveryScene : FarmScene
{
    internal const string Drive = "Haymoor_game100_delivery", Door = "Haymoor_game101_cutscene";
    const float Cheering = 4;
    static readonly Vector2 start = new(-11.56f, -3.86f), comesFrom = new(-16, -3.86f);

    readonly DeliveryCar car = new();
    readonly MapCamera view = new() { Place = Rect.Around(Vector2.Zero, new(28, 12.9f)), IsFree = false };
    readonly UserInput finger = new() { useClick = true, Interactable = false };
    readonly Tutorial lesson = new();
    readonly Node hand = new("hand") { new HandsGuideHold() }, spot = new("spot");
    DeliveryRoad road = null!;
    DeliveryGoal goal = null!;
    IdleHint hint = null!;
    bool isThere;

    protected override string Music => "bgm_delivery_01";
    public override float AloneFor => 20;
    protected override int Area => TownPlace.Parcels;

    public DeliveryCar Car => car;

    protected override void Build()
    {
        road = new(Farm.saveData.deliverCase);
        goal = new(Farm.DeliveryFriend);
        Add(new Node("view") { view });
        Add(new Node("land") { new Backdrop("farm/delivery/land:" + Farm.DeliveryFriend) { IsTravelled = true, Order = -1 } });
        foreach (var (place, isHorizontal) in road.Obstacles) Add(new Node("obstacle", place.X, place.Y) { new DeliveryObstacle { IsHorizontal = isHorizontal } });
        foreach (var place in road.All('o')) Add(new Node("bump", place.X, place.Y) { new Molehill() });
        foreach (var place in road.All('~')) Add(new Node("puddle", place.X, place.Y) { new Puddle() });
        foreach (var place in road.All('h')) Add(new Node("hen", place.X, place.Y) { new Roadside("chicken", Dice.Pick("white", "yellow", "red"), 0.95f) { Car = car } });
        foreach (var place in road.All('s')) Add(new Node("sheep", place.X, place.Y) { new Roadside("sheep", "baby", 1.15f) { Car = car } });
        Add(new Node("house", road.Goal.X, road.Goal.Y - 0.5f) { goal });
        Add(new Node("car", comesFrom.X, comesFrom.Y) { car });
        Add(new Node("finger") { new Anchor(Edge.Center), new Box(30, 20), finger });
        Add(new Node("hint") { hand, (hint = new() { Show = ShowWay, Guide = hand, Sound = "delivery_1_car_guide", Enabled = false }) });
        Add(spot);
        Add(new Node("lesson") { lesson });
        finger.onPress += _ => car.Press();
        finger.Ended += _ => car.Release();
        goal.Reached += _ => isThere = true;
        Camera.Position = view.Inside(start);
    }

    protected override async Flow Play()
    {
        Farm.saveData.contentsDeliveryTutorialClear = true;
        bool isFirst = !Farm.saveData.tutorialDeliveryClear;
        await Seconds(isFirst ? 1 : 0.5f);
        var arrival = Run(car.MoveIn(start));
        if (isFirst) await arrival;                 // who knows the way looks at the house meanwhile
        await LookAtHouse();
        Sounds.Play("narr_farm_41");
        car.IsReady = finger.Interactable = true;
        if (isFirst) await Learn();
        view.Follows = car.Node;
        hint.Enabled = true;
        await Until(() => isThere);
        await ClearGame();
    }

    async Flow LookAtHouse()
    {
        var before = Camera.Position;
        await view.GlideTo(goal.Node.Position);
        await goal.ShowIcon();
        await Seconds(1);
        await view.GlideTo(before);
    }

    /// <summary>The first time the road ahead is lit, until a finger is held there.</summary>
    async Flow Learn()
    {
        Farm.saveData.tutorialDeliveryClear = true;
        var (from, to) = (car.Node.Position, road.Ahead(car.Node.Position));
        spot.Position = (from + to) / 2;
        spot.Add(new Box(MathF.Abs(to.X - from.X) + 2, 2.4f));
        await lesson.Hold(spot, until: () => car.IsMoving);
    }

    /// <summary>From here on nothing can be lost, so there is no way back until the friend has said thank you.</summary>
    async Flow ClearGame()
    {
        (finger.Interactable, hint.Enabled, Exit.Active) = (false, false, false);
        car.GoalIn();
        Effects.Play(Effects.Hearts(), (car.Node.Position + goal.Node.Position) / 2 + new Vector2(0, 1.5f));
        await Seconds(1);
        Sounds.Play("delivery_1_nuva_praise");
        Sounds.Play("delivery_1_particle");
        Effects.Celebrate();
        await Seconds(Cheering - 1);
        Go(Door, from: -1, goesOn: true);
    }

    Tween ShowWay()
    {
        hand.Position = road.Ahead(car.Node.Position);
        return car.Beckon().Wait(1.4f);
    }

    /// <summary>Opened alone, there is something to bring.</summary>
    protected override void Prepare() => Order(0);

    internal static void Order(int order)
    {
        (Farm.saveData.deliveryItem, Farm.saveData.deliverCase) = (FarmItem.Egg, order);
        Farm.saveData.itemCounts[FarmItem.Egg] = Math.Max(1, Farm.saveData.itemCounts[FarmItem.Egg]);
    }
}
