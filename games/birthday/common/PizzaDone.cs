namespace Lumipa.Birthday;

/// <summary>The pizza, from the raw dough to the dish on the table: it is the same one all the way.</summary>
public sealed class PizzaDone : DoneItem
{
    public const int Most = 50;
    const string Art = "birthday/common/pizza_";
    const float Small = 0.6f, Large = 0.9f, Rim = 2.35f;
    public static readonly string[] Toppings = ["pepperoni", "pineapple", "pepper", "shrimp", "olive", "mushroom"], Dishes = ["wood", "blue", "flowers", "star", "fish", "leaf"];
    static readonly Picture[] raw = [.. Toppings.Select((_, i) => Sized(i, ""))], baked = [.. Toppings.Select((_, i) => Sized(i, "_baked"))];

    readonly Node dish = new("dish", 0, Rim), rawSide = new("raw"), bakedSide = new("baked");
    readonly Toppings done = new(kind => baked[kind]);

    public override float TableSize => 0.245f;
    public override Vector2 Heart => new(0, Rim);
    public override Picture[] Scraps => [.. raw];

    /// <summary>Its middle, from which places on it are counted.</summary>
    public Node Middle { get; } = new("middle", 0, Rim);

    /// <summary>What lies on it, as it is laid.</summary>
    public Toppings Laid { get; } = new(kind => raw[kind]) { Inside = Round() };

    /// <summary>Its parts, for whoever makes them appear one by one.</summary>
    public Node Dough { get; } = new("dough") { new Sprite(Art + "dough:raw") };
    public Node Sauce { get; } = new("sauce") { new Sprite(Art + "sauce") };
    public Node Cheese { get; } = new("cheese") { new Sprite(Art + "cheese:raw") };

    /// <summary>It rests on its node's middle instead of standing on it: it is carried, or lies in an oven.</summary>
    public bool IsOnMiddle { init { if (value) Middle.Position = dish.Position = Vector2.Zero; } }

    static Polygon Round()
    {
        const int Corners = 20;
        return new([.. Enumerable.Range(0, Corners).Select(i => MathF.SinCos(i * MathF.Tau / Corners)).Select(a => new Vector2(1.72f * a.Cos, 0.08f + 1.08f * a.Sin))]);
    }

    static float SizeOf(int kind) => Toppings[kind] == "olive" ? Small : Large;
    static Picture Sized(int kind, string state)
    {
        Picture picture = Art + "topping:" + Toppings[kind] + state;
        return Picture.Of(new(SizeOf(kind)), painter => painter.Picture(picture, size: SizeOf(kind)));
    }

    public static Picture Topping(int kind) => raw[kind];
    public static Picture Dish(int kind) => Art + "dish:" + Of(Dishes, kind);

    protected override void Build()
    {
        bakedSide.Add(new Node("dough") { new Sprite(Art + "dough:baked") }, new Node("sauce") { new Sprite(Art + "sauce") }, new Node("cheese") { new Sprite(Art + "cheese:baked") }, new Node("toppings") { done });
        rawSide.Add(Dough, Sauce, Cheese, new Node("toppings") { Laid });
        Middle.Add(rawSide, bakedSide);
        Node.Add(dish, Middle);
        Baked = 0;
        if (IsBeingMade) return;
        Recall();
        Baked = 1;
        Serve(Made.pizzaDishIndex);
    }

    /// <summary>Lays down again what was kept: only kinds that exist, all of it on the pizza, and no more than there is room for.</summary>
    public void Recall() => Laid.All = Made.pizzaToppingDatas.Take(Most).Select(t => new Topping(t.index >= 0 && t.index < Toppings.Length ? t.index : 0, OnIt(t.localPosition)));

    /// <summary>What lay beside it is drawn onto it.</summary>
    static Vector2 OnIt(Vector2 place)
    {
        var reach = new Vector2(1.72f, 1.08f);
        if (!float.IsFinite(place.X + place.Y)) return Vector2.Zero;
        float far = (place / reach).Length();
        return far > 1 ? place / far : place;
    }

    public void Keep() => Made.pizzaToppingDatas = [.. Laid.All.Select(t => new PizzaToppingData { index = t.Item, localPosition = t.Place })];

    /// <summary>How far it is from raw to baked, 0 to 1.</summary>
    public float Baked
    {
        set
        {
            done.All = Laid.All;
            bakedSide.Alpha = value;
            (bakedSide.Active, rawSide.Active) = (value > 0, value < 1);
        }
    }

    public void Serve(int kind) => dish.Wear(Dish(kind).Name);

    public override void Invent()
    {
        Made.pizzaDishIndex = Dice.Roll(Dishes.Length);
        Made.pizzaToppingDatas = [];
        for (int i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float far = MathF.Sqrt((i + 0.5f) / 14);
            Made.pizzaToppingDatas.Add(new() { index = i % 3 == 0 ? 0 : Dice.Roll(Toppings.Length), localPosition = new Vector2(1.55f * cos, 0.98f * sin) * far });
        }
    }
}
