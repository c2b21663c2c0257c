namespace Lumipa.Birthday;

/// <summary>The steak: on its dish with a heap of chips, and round it whatever the child liked.</summary>
public sealed class SteakDone : DoneItem
{
    public const int Tones = 6;
    const string Art = "birthday/common/steak";
    const float Middle = 2.1f, ToppingSize = 0.82f, ChipSize = 0.92f, Lying = 45;
    public static readonly string[] Dishes = ["white", "pan", "heart", "checks", "cow", "sun"], Kinds = ["broccoli", "carrot", "rosemary", "tomato", "corn", "egg"];

    /// <summary>Where toppings lie, seen from the middle of the dish; from the back to the front: the first in the notch of the heart, all others round it.</summary>
    public static readonly Vector2[] Places = [new(-0.5f, 1.05f), new(-2.25f, -0.12f), new(2.2f, -0.22f), new(1, -0.5f), new(-1.72f, -0.86f), new(1.68f, -0.86f), new(-0.72f, -1.12f), new(0.42f, -1.16f)];
    static readonly (float X, float Y, float Turn)[] chips =
        [(0.75f, 0.95f, 20), (1.2f, 1.1f, -12), (1.65f, 0.95f, 24), (2.05f, 0.7f, -20), (1, 0.6f, -32), (1.45f, 0.7f, 8), (1.85f, 0.42f, 38), (1.2f, 0.36f, 48), (1.62f, 0.28f, -44), (2.1f, 0.25f, 70)];

    readonly Node stand = new("stand"), dish = new("dish", 0, Middle), ledge = new("ledge");

    public override float TableSize => 0.245f;
    public override Vector2 Heart => new(0, Middle);

    public Node Steak { get; } = new Node("steak", -0.5f, Middle + 0.1f) { new Sprite(Tone(Tones - 1)), new Node("butter", 0.1f, 0.1f) { new Sprite(Art + "_butter") }.Sized(0.62f).Turned(-8) }.Sized(1.22f);
    public Node Chips { get; } = new("chips", 0, Middle);

    /// <summary>What lies on the dish besides the two: each thing finds a place of its own.</summary>
    public FreePlaces Toppings { get; } = new(Piece, Places) { IsByChance = true, Inside = new Box(5.6f, 3.4f), LandSound = "steak_6_topping_stick" };

    public static Picture Tone(int tone) => $"{Art}:{tone}";
    public static Picture Dish(int kind) => $"{Art}_dish:" + Of(Dishes, kind);
    public static Picture Topping(int kind) => $"{Art}_topping:" + Of(Kinds, kind);

    protected override void Build()
    {
        foreach (var (x, y, turn) in chips) Chips.Add(new Node("chip", x, y) { new Sprite("birthday/common/fry:golden") }.Sized(ChipSize).Turned(turn));
        Lay(stand, dish, Chips, Steak, new Node("toppings", 0, Middle) { Toppings }, ledge);
        (Steak.Active, Chips.Active) = (!IsBeingMade, !IsBeingMade);
        if (IsBeingMade) return;
        Lean(stand, ledge);
        GetDish(Made.steakDishIndex);
        Toppings.All = Made.steakToppingDatas.Where(t => t.positionIndex >= 0 && t.positionIndex < Places.Length).DistinctBy(t => t.positionIndex).Select(t => new Placed(t.toppingIndex, t.positionIndex));
    }

    public Node GetDish(int kind) => Change(dish, Dish(kind));

    /// <summary>A topping as large as it is on the dish; what is long and thin lies at a slant.</summary>
    public static Node Piece(int kind) =>
        new Node("topping") { new Sprite(Topping(kind)) }.Sized(ToppingSize).Turned(Of(Kinds, kind) == "rosemary" ? Lying : 0);

    public override void Invent()
    {
        Made.steakDishIndex = Dice.Roll(Dishes.Length);
        Made.steakToppingDatas = [.. Enumerable.Range(0, Places.Length).Where(i => i % 2 == 0).Select(i => new SteakToppingData { positionIndex = i, toppingIndex = Dice.Roll(Kinds.Length) })];
    }
}
