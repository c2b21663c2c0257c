namespace Lumipa.Birthday;

/// <summary>Steak and chips drop onto their dish, and round them lies whatever the child likes.</summary>
[Scene("Birthday_SteakDeco")]
public sealed class SteakDecoScene : KitchenScene
{
    static readonly Vector2 foot = new(-0.4f, -3.35f);
    readonly SteakDone steak = new() { IsBeingMade = true };
    readonly Node body;
    readonly DecoBar dishes, toppings;

    public SteakDecoScene() : base("steak")
    {
        body = new("steak", foot.X, foot.Y) { steak };
        dishes = Offer(new()
        {
            Count = SteakDone.Dishes.Length, Look = kind => new Node("dish") { new Sprite(SteakDone.Dish(kind)) }, Present = body, Place = steak.Heart, Area = new Box(5.8f, 4) { Offset = steak.Heart },
            Show = steak.GetDish, Keep = kind => Made.steakDishIndex = kind, Sound = ToolSounds.OfBar("steak_6", "steak_6_plate") with { Disappear = "" }, StickSound = "steak_6_plate_stick",
        });
        toppings = new()
        {
            Goods = new() { Count = SteakDone.Kinds.Length, Look = SteakDone.Piece, Cards = Cards }, Sound = ToolSounds.OfBar("", "steak_6_topping"),
            Places = () => [steak.Toppings.Area], Put = steak.Toppings.Put, Preview = steak.Toppings.Preview, Invites = 3, IsEnough = () => true,
        };
        toppings.Chosen += () => Made.steakToppingDatas = [.. steak.Toppings.All.Select(t => new SteakToppingData { toppingIndex = t.Item, positionIndex = t.Place })];
    }

    protected override string Music => "bgm_steak";
    protected override Vector2 Heart => foot + steak.Heart;

    protected override void Build()
    {
        base.Build();
        Add(body);
        AddSteps(dishes, toppings);
    }

    protected override async Flow Play()
    {
        await Begin("narr_birth_43_steak", () => Heart);
        await Do(dishes);
        await Served.Drop(steak.Steak, body, "steak_6_steak_land");
        await Served.Drop(steak.Chips, body, "steak_6_potato_land", "steak_6_steak_steam");
        Onlooker.Answer("yum", "joy_01");
        await Do(toppings);
        await Finish("narr_birth_52_steak", () => Show(body));
    }
}
