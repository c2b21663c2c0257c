namespace Lumipa.Birthday;

/// <summary>The pizza, from the raw dough to the dish on the table: it is the same one all the way.</summary>
public sealed class PizzaDone : DoneItem
{
    public const int Most = 50;
    const string Art = "birthday/common/pizza_";
    const float Olive = 0.6f, Other = 0.9f, Rim = 2.35f;
    const int Corners = 20, Helping = 14, FarOut = 6;
    public static readonly string[] Kinds = ["pepperoni", "pineapple", "pepper", "shrimp", "olive", "mushroom"], Dishes = ["wood", "blue", "flowers", "star", "fish", "leaf"];

    /// <summary>Toppings lie within an oval: its middle and how far it reaches.</summary>
    static readonly Vector2 center = new(0, 0.08f), reach = new(1.72f, 1.08f);

    readonly Node stand = new("stand"), dish = new("dish", 0, Rim), ledge = new("ledge");

    /// <summary>It browns layer by layer: whatever is baked lies over the same thing as it was raw.</summary>
    readonly Node[] raw, baked;
    readonly Toppings done = new(kind => Topping(kind, "_baked")) { Size = SizeOf };

    public override float TableSize => 0.245f;
    public override Vector2 Heart => new(0, Rim);

    /// <summary>Its middle, from which places on it are counted.</summary>
    public Node Middle { get; } = new("middle", 0, Rim);

    public Toppings Toppings { get; } = new(kind => Topping(kind)) { Size = SizeOf, Inside = new Polygon([.. Enumerable.Range(0, Corners).Select(i => MathF.SinCos(i * MathF.Tau / Corners)).Select(a => center + reach * new Vector2(a.Cos, a.Sin))]) };

    /// <summary>Where toppings may lie: a hand, and whoever only taps, spreads them over all of it.</summary>
    public IEnumerable<BarPlace> Places => Enumerable.Range(0, Helping).Select(i => Toppings.Place with { Spot = Spot((i + FarOut) % Helping) });

    /// <summary>What it is made of, for whoever lets that appear bit by bit.</summary>
    public Node Dough { get; } = new("dough");
    public Node Sauce { get; } = new("sauce") { new Sprite(Art + "sauce") };
    public Node Cheese { get; } = new("cheese");

    public PizzaDone()
    {
        static Node Look(string look) => new("look") { new Sprite(Art + look) };
        raw = [Look("dough:raw"), Look("cheese:raw"), new("toppings") { Toppings }];
        baked = [Look("dough:baked"), Look("cheese:baked"), new("baked toppings") { done }];
        Baked = 0;
    }

    /// <summary>Its middle is on the node, not its foot: it is carried.</summary>
    public bool IsCarried { init { if (value) Middle.Position = dish.Position = Vector2.Zero; } }

    public static float SizeOf(int kind) => Kinds[kind] == "olive" ? Olive : Other;
    public static Picture Topping(int kind, string state = "") => Art + "topping:" + Kinds[kind] + state;
    public static Picture Dish(int kind) => Art + "dish:" + Of(Dishes, kind);

    protected override void Build()
    {
        Dough.Add(raw[0], baked[0]);
        Cheese.Add(raw[1], baked[1]);
        Middle.Add(Dough, Sauce, Cheese, raw[2], baked[2]);
        Lay(stand, dish, Middle, ledge);
        if (IsBeingMade) return;
        Lean(stand, ledge);
        GetToppings();
        Baked = 1;
        GetDish(Made.pizzaDishIndex);
    }

    /// <summary>What was kept lies on it again: kinds that exist, all of it on the pizza, and no more than there is room for.</summary>
    public void GetToppings() => Toppings.All = Laid(Made.pizzaToppingDatas).Take(Most).Select(t => new Topping(t.Item >= 0 && t.Item < Kinds.Length ? t.Item : 0, OnIt(t.Place)));

    /// <summary>Seeds of a sunflower lie like this: none beside the one before.</summary>
    static Vector2 Spot(int number)
    {
        const float Golden = 2.4f, Outermost = 0.9f;
        return center + Outermost * MathF.Sqrt((number + 0.5f) / Helping) * reach * new Vector2(MathF.Cos(Golden * number), MathF.Sin(Golden * number));
    }

    static Vector2 OnIt(Vector2 place)
    {
        float far = ((place - center) / reach).Length();
        return !float.IsFinite(far) ? center : far > 1 ? center + (place - center) / far : place;
    }

    /// <summary>How far it is from raw to baked, 0 to 1.</summary>
    public float Baked
    {
        set
        {
            if (!baked[0].Active || value == 1) done.All = Toppings.All;
            foreach (var layer in raw) layer.Active = value < 1;
            foreach (var layer in baked) (layer.Active, layer.Alpha) = (value > 0, value);
        }
    }

    /// <summary>In the heat now this topping pops up, now that.</summary>
    public void PopUp()
    {
        if (Toppings.Count == 0) return;
        int number = Dice.Roll(Toppings.Count);
        Toppings.Spring(number);
        if (done.Count > 0) done.Spring(number);
    }

    public Node GetDish(int kind) => Change(dish, Dish(kind));

    public override void Invent()
    {
        Made.pizzaDishIndex = Dice.Roll(Dishes.Length);
        Made.pizzaToppingDatas = [.. Enumerable.Range(0, Helping).Select(i => new PizzaToppingData { index = i % 3 == 0 ? 0 : Dice.Roll(Kinds.Length), localPosition = Spot(i) })];
    }
}
