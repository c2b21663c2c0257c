namespace Lumipa.Birthday;

/// <summary>The pizza goes into the oven, where all of it bubbles and browns.</summary>
[Scene("Birthday_PizzaOven")]
public sealed class PizzaOvenScene : KitchenScene
{
    /// <summary>Before the glow, behind the pane: everybody sees it bubble.</summary>
    const int InGlow = Shelf.Near - 1;

    readonly PizzaDone pizza = new() { IsBeingMade = true, IsCarried = true };
    readonly Oven oven;

    public PizzaOvenScene() : base("pizza", hasStove: false) =>
        oven = new(new PizzaInOven(pizza, new Node("pizza") { new SortGroup { Order = InGlow }, pizza }), new PowerButton { Sound = new() { Select = "common_oven_on", Guide = "common_oven_guide" } }) { BakingSeconds = 5.5f };

    protected override string Music => "bgm_pizza";
    protected override (Vector2 Foot, int Order) FriendPlace => BesideOven;

    /// <summary>Opened alone there is a pizza.</summary>
    protected override void Prepare()
    {
        base.Prepare();
        if (Made.pizzaToppingDatas.Count == 0) new PizzaDone().Invent();
    }

    protected override void Build()
    {
        base.Build();
        Add(new Node("oven") { oven });
        pizza.GetToppings();
        oven.Baked += () => Onlooker.Answer("yum", "joy_01");
    }

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Sounds.Play("narr_birthday_50");
        await Do(oven);
        await Seconds(1);
        await GoOn();
    }
}

/// <summary>Cheese bubbles, and all of it turns brown.</summary>
public sealed class PizzaInOven(PizzaDone pizza, Node thing) : OvenBase(thing, new(5, 3.6f), "pizza_7_sieve")
{
    const float Browns = 2.4f;
    static readonly Emitter bubbles = Effects.Bubbles(Color.FromHex("#FFE9A0")) with { Rate = 16, Duration = Browns, Spread = new(3.4f, 2), Speed = (0.1f, 0.3f), Life = (0.4f, 0.7f), Size = (0.2f, 0.5f) };

    protected override ToolSounds Sound => base.Sound with { Guide = "pizza_7_sieve_object_guide" };

    public override void Roast()
    {
        pizza.Middle.Add(new Node("bubbles") { new Particles(bubbles) });
        pizza.Node.Value(0, 1, Browns, share => pizza.Baked = share);
        pizza.Middle.Animate().ScaleTo(1.03f, 0.2f).ScaleTo(1, 0.2f).Loop((int)(Browns / 0.4f));
        pizza.Run(PopUp());
    }

    async Flow PopUp()
    {
        const int Times = 30;
        for (int i = 0; i < Times; i++)
        {
            pizza.PopUp();
            await Seconds(Browns / Times);
        }
    }
}
