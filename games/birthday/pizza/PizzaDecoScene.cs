/*
 * Lets a dish be chosen for the baked pizza and then serves the pizza on it. Build prepares the
 * pizza but hides its middle, so only the dish shows while the bar is open. Serve drops the middle
 * onto the dish once the choice has been made.
 */
namespace Lumipa.Birthday;

/// <summary>The pizza gets its dish.</summary>
[Scene("Birthday_PizzaDecoration")]
public sealed class PizzaDecoScene : KitchenScene
{
    static readonly Vector2 place = new(-0.2f, -1.3f);
    readonly PizzaDone pizza = new() { IsBeingMade = true, IsCarried = true };
    readonly Node body;
    readonly DecoBar dishes;

    public PizzaDecoScene() : base("pizza")
    {
        body = new("pizza", place.X, place.Y) { pizza };
        // Show changes the dish on the pizza object, and Keep writes the index of the chosen kind
        // into the saved record.
        dishes = Offer(new()
        {
            Count = PizzaDone.Dishes.Length, Look = kind => new Node("dish") { new Sprite(PizzaDone.Dish(kind)) }, Present = body, Area = new Box(5.6f, 4),
            Show = pizza.GetDish, Keep = kind => Made.pizzaDishIndex = kind, Sound = ToolSounds.OfBar("pizza_8", "pizza_8_plate"), StickSound = "pizza_8_plate_stick",
        });
    }

    protected override string Music => "bgm_pizza";
    protected override Vector2 Heart => place;

    protected override void Build()
    {
        base.Build();
        Add(body);
        AddSteps(dishes);
        pizza.GetToppings();
        // 1 is the end of the browning scale.
        pizza.Baked = 1;
        // Hidden until Serve hands it to Served.Drop.
        pizza.Middle.Active = false;
    }

    protected override async Flow Play()
    {
        await Begin("narr_birth_43_pizza", () => Heart);
        await Do(dishes);
        await Finish("narr_birth_52_pizza", Serve);
    }

    async Flow Serve()
    {
        await Served.Drop(pizza.Middle, body, "pizza_8_topping_stick", "pizza_8_steam");
        Onlooker.Answer("yum", "joy_01");
        await Seconds(0.8f);
        await Show(body);
    }
}
