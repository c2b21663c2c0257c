/*
 * Makes a raw pizza from the first ingredient to the last topping. The constructor builds six
 * steps around shared objects: the bowl for pouring and kneading, then one PizzaDone for the rest.
 * Play awaits the steps in order, and between them switches on the layer of the pizza that has
 * just been made. Toppings are saved through the event of their bar.
 */
namespace Lumipa.Birthday;

/// <summary>A pizza from flour and water to the last olive.</summary>
[Scene("Birthday_PizzaPrepare")]
public sealed class PizzaPrepareScene : KitchenScene
{
    /// <summary>
    /// Size of the sheet at the first touch of the pin, as a share of its full size: small enough
    /// to begin under the lump.
    /// </summary>
    const float LumpHides = 0.36f;
    const string SauceColour = "#E8574A";
    static readonly Vector2 board = new(-0.2f, -1.35f), above = new(0, 7);

    readonly MixingBowl bowl = new();
    readonly Node table = new("bowl", -0.9f, -3.2f);
    readonly Node workplace = new Node("board", board.X, board.Y) { new Sprite("birthday/pizza/board") }.Hidden(), lump = new Node("lump") { new Sprite("birthday/pizza/lump") }.Hidden();
    readonly PizzaDone pizza = new() { IsBeingMade = true, IsCarried = true };
    /// <summary>
    /// The sauce as it is being brushed on. It is separate from pizza.Sauce, which takes its place
    /// when the brushing is done.
    /// </summary>
    readonly Surface sauce = new("birthday/common/pizza_sauce", hidden: true);
    /// <summary>
    /// Joins the rolling pin to the dough: the pin works on it, and its progress calls Flatten.
    /// </summary>
    readonly RubSpot rolled = new();
    readonly Emptying ingredients;
    readonly KneadingStep kneading;
    readonly RollingPin rolling;
    readonly BrushAndBowl brushing;
    readonly CheeseStep cheese;
    readonly DecoBar toppings;

    public PizzaPrepareScene() : base("pizza")
    {
        var flour = new Node("flour") { new Sprite("birthday/pizza/flour"), new Pouring { Lip = new(0, 1.05f), Tilt = 115, Height = 1.5f, Lasts = 1.6f, Grains = Flour, Sound = "pizza_1_flour_pour" } };
        var water = new Node("water") { new Sprite("birthday/pizza/jug"), new Pouring { Lip = new(-0.65f, 0.95f), Tilt = 75, Height = 1.4f, Lasts = 1.6f, Color = Paint.Sky, Width = 0.3f, Sound = "pizza_1_milk_pour" } };
        ingredients = new("pizza_1_ingredient", table, new(4, 3) { Offset = new(0, 2.4f) }, (flour, bowl.Comes("flour")), (water, bowl.Comes("syrup", "sky")));
        // There are just two things to empty, so whatever is not the flour is the water.
        ingredients.Emptied += thing => Onlooker.Answer(thing == flour ? "shake" : "surprise", "joy_02");
        kneading = new(bowl);
        rolling = new() { Dough = rolled, Sound = ToolSounds.Of("pizza_3_pin") with { Disappear = "pizza_3_dough_disappear" }, Noise = "pizza_3_pin" };
        brushing = new("pizza_4_brush", "pizza_4_sauce_disappear") { Sheet = sauce, Taste = SauceColour };
        cheese = new(pizza);
        toppings = new()
        {
            Goods = new() { Count = PizzaDone.Kinds.Length, Look = kind => new Node("topping") { new Sprite(PizzaDone.Topping(kind)) }.Sized(PizzaDone.SizeOf(kind)), Cards = Cards },
            Sound = ToolSounds.OfBar("pizza_6", "pizza_6_topping"), StickSound = "pizza_6_topping_stick",
            Places = () => pizza.Places, Put = pizza.Toppings.Lay, Invites = 5, IsEnough = () => true, IsFull = () => pizza.Toppings.Count == PizzaDone.Most,
        };
        toppings.Chosen += () => Made.pizzaToppingDatas = PizzaToppingData.Of(pizza.Toppings);
        rolled.Progressed += Flatten;
    }

    static readonly Emitter Flour = new()
    {
        Pictures = [new("cast/things/fx/puff")], Rate = 70, Life = (0.5f, 0.6f), Spread = new(0.4f, 0.1f), Angle = (260, 280), Speed = (1.6f, 2.8f), Pull = new(0, -5), Size = (0.3f, 0.6f), Growth = (0.7f, 1, 0.9f), FadeFrom = 0.7f,
    };

    protected override string Music => "bgm_pizza";

    protected override void Build()
    {
        base.Build();
        table.Add(bowl);
        Add(table);
        workplace.Add(new Node("pizza") { pizza }, lump);
        Add(workplace);
        AddSteps(ingredients, kneading, rolling, brushing, cheese, toppings);
        // The three layers start switched off. Flatten switches on the dough, Play the sauce, and
        // the cheese step the cheese.
        pizza.Dough.Active = pizza.Sauce.Active = pizza.Cheese.Active = false;
        workplace.Add(new Node("rolled") { rolled, new Box(4.8f, 2.8f) });
    }

    /// <summary>The lump gives way to a round sheet, which springs back a little at its rims.</summary>
    void Flatten(float share)
    {
        pizza.Dough.Active = true;
        // Grows evenly from 0.36 to 1; half way through the rolling it is 0.36 + 0.64 * 0.5 =
        // 0.68.
        float size = LumpHides + (1 - LumpHides) * share;
        // The sine makes the size swing by up to 2 percent, a little over six times in the whole
        // rolling.
        pizza.Dough.Scale = new Vector2(size) * (1 + 0.02f * MathF.Sin(40 * share));
        // The lump stays solid up to a share of about 0.18 and is gone from about 0.64 on; at 0.5
        // it stands at 0.3. Meanwhile it grows wider and lower.
        lump.Alpha = Math.Clamp(1.4f - share * 2.2f, 0, 1);
        lump.Scale = new(1 + share * 0.5f, 1 - share * 0.4f);
    }

    protected override async Flow Play()
    {
        await Begin("narr_birthday_46", () => bowl.Inside.WorldPosition);
        await ingredients.Play();
        await DoBeforeStove(kneading);
        await BringDough();
        Sounds.Play("narr_bakery_71_pizza");
        await Do(rolling);
        // Sets the end state outright, so it does not depend on the last share that was reported.
        Flatten(1);
        pizza.Dough.Wobble(0.05f, 0.05f);
        Sounds.Play("narr_birthday_47");
        // Hung under the parent of the finished sauce, so that both share one space and the change
        // from one to the other fits.
        pizza.Sauce.Parent!.Add(new Node("brushed on") { sauce });
        await Do(brushing);
        // The finished layer comes on before the brushed one is destroyed, with no wait in
        // between, so the dough never shows bare.
        pizza.Sauce.Active = true;
        sauce.Node.Destroy();
        Sounds.Play("narr_birth_48");
        await DoBeforeStove(cheese);
        Sounds.Play("narr_birth_49");
        await Do(toppings);
        Sounds.Play("pizza_6_particle");
        Effects.Play(Effects.Sparkle(size: 1.4f, rim: new(3.4f, 1.6f)), pizza.Middle.WorldPosition);
        await Seconds(1.5f);
        await GoOn(canAds: true);
    }

    /// <summary>
    /// Brings in the board, then drops the lump onto it. The lump stays hidden until the board has
    /// stopped, and is put above before it falls; the squash of the board answers its landing.
    /// </summary>
    async Flow BringDough()
    {
        // Until now the friend has watched the inside of the bowl, which is no longer used.
        Onlooker.LooksAt = () => pizza.Middle.WorldPosition;
        Sounds.Play("pizza_3_tool_appear");
        workplace.Active = true;
        await workplace.SlideIn(new(0, -6), 0.8f);
        Sounds.Play("pizza_3_dough_appear");
        lump.Active = true;
        lump.Position = above;
        await lump.MoveTo(Vector2.Zero, 0.5f).Ease(InQuad);
        workplace.Squash(0.03f);
        Onlooker.Start();
        await lump.Wobble(0.12f, 0.16f, 0.5f);
    }
}
