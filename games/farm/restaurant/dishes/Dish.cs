namespace Lumipa.Farm;

/// <summary>How a guest eats: a thing bite by bite, one piece after another, or with the spoon.</summary>
public enum Eating { Bites, Pieces, Spoon }

/// <summary>One of the twelve dishes of the restaurant, by its place on the menu.</summary>
/// <param name="Ingredients">Four things of the farm; what stands there twice is needed twice.</param>
public sealed record Dish(string Name, Eating Way, params IReadOnlyList<int> Ingredients)
{
    const int FirstIncome = 18;

    public static IReadOnlyList<Dish> All { get; } =
    [
        new("sandwich", Eating.Bites, 8, 0, 2, 1),
        new("fishandchips", Eating.Pieces, 12, 3, 0, 1) { Parts = 5, IsHot = true },
        new("pizza", Eating.Pieces, 13, 3, 1, 1) { Parts = 6, IsHot = true },
        new("pie", Eating.Pieces, 4, 10, 8, 1),
        new("hamburger", Eating.Bites, 14, 2, 3, 1),
        new("tart", Eating.Spoon, 5, 9, 8, 1),
        new("salad", Eating.Spoon, 15, 5, 2, 0),
        new("takoyaki", Eating.Pieces, 16, 8, 1, 12) { Parts = 6, IsHot = true },
        new("icecream", Eating.Spoon, 6, 10, 9, 8),
        new("lobster", Eating.Spoon, 17, 13, 5, 0) { IsHot = true, IsFeast = true },
        new("cake", Eating.Spoon, 7, 9, 8, 1) { IsFeast = true },
        new("cottoncandy", Eating.Bites, 7, 6, 4, 10) { IsFeast = true },
    ];

    /// <summary>In how many parts it is drawn, and eaten; with the spoon they are always four.</summary>
    public int Parts { get; init; } = 4;

    /// <summary>It comes steaming to the table.</summary>
    public bool IsHot { get; init; }

    /// <summary>Each bite of it is a feast.</summary>
    public bool IsFeast { get; init; }

    /// <summary>All of it, with what it lies on.</summary>
    public Picture Look => "farm/restaurant/dishes/" + Name;

    /// <summary>What the guest pays.</summary>
    public int Price => BalanceDataManager.Instance.balanceData.incomes[FirstIncome + All.ToList().IndexOf(this)];

    /// <summary>How much more that is than the shop would give for what is in it.</summary>
    public int Gain => Price - Ingredients.Sum(FarmItem.PriceOf);

    /// <summary>All of its ingredients are there.</summary>
    public bool IsMakable(IReadOnlyList<int> stock) => Ingredients.CountBy(item => item).All(need => stock[need.Key] >= need.Value);
}
