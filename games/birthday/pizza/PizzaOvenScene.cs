/*
 * Bakes the pizza. PizzaOvenScene wraps the pizza in a sorted node and gives it to a PizzaInOven,
 * which does the roasting; the base classes lead the rest. Roast starts bubbles, browning, a pulse
 * and the popping up side by side, all timed by the one constant Browns.
 */
namespace Lumipa.Birthday;

/// <summary>The pizza goes into the oven, where all of it bubbles and browns.</summary>
[Scene("Birthday_PizzaOven")]
public sealed class PizzaOvenScene : OvenScene
{
    /// <summary>Before the glow, behind the pane: everybody sees it bubble.</summary>
    const int InGlow = Shelf.Near - 1;

    readonly PizzaDone pizza = new() { IsBeingMade = true, IsCarried = true };

    public PizzaOvenScene() : base("pizza", "narr_birthday_50") => Oven = For(new PizzaInOven(pizza, new("pizza") { new SortGroup { Order = InGlow }, pizza }));

    protected override string Music => "bgm_pizza";
    protected override Oven Oven { get; }

    protected override void Build()
    {
        base.Build();
        pizza.GetToppings();
    }
}

/// <summary>Cheese bubbles, and all of it turns brown.</summary>
public sealed class PizzaInOven(PizzaDone pizza, Node thing) : OvenBase(thing, new(5, 3.6f), "pizza_7_sieve")
{
    const float Browns = 2.4f;
    static readonly Emitter bubbles = Effects.Bubbles(Color.FromHex("#FFE9A0")) with { Rate = 16, Duration = Browns, Spread = new(3.4f, 2), Speed = (0.1f, 0.3f), Life = (0.4f, 0.7f), Size = (0.2f, 0.5f) };

    protected override ToolSounds Sound => base.Sound with { Guide = "pizza_7_sieve_object_guide" };

    /// <summary>
    /// Starts everything and returns without waiting, so the effects run on by themselves.
    /// </summary>
    public override void Roast()
    {
        pizza.Middle.Add(new Node("bubbles") { new Particles(bubbles) });
        // Baked rises from 0 to 1 in 2.4 seconds.
        pizza.Node.Value(0, 1, Browns, share => pizza.Baked = share);
        // One pulse takes 0.2 + 0.2 seconds, so 2.4 / 0.4 gives 6 of them.
        pizza.Middle.Animate().ScaleTo(1.03f, 0.2f).ScaleTo(1, 0.2f).Loop((int)(Browns / 0.4f));
        pizza.Run(PopUp());
    }

    async Flow PopUp()
    {
        const int Times = 30;
        for (int i = 0; i < Times; i++)
        {
            pizza.PopUp();
            // 2.4 / 30 is 0.08 seconds between calls, which spreads the 30 of them over the
            // browning.
            await Seconds(Browns / Times);
        }
    }
}
