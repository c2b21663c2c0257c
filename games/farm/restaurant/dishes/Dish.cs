using static Lumipa.Farm.FarmItem;
namespace Lumipa.Farm;

/// <summary>How a guest eats: a thing bite by bite, one piece after another, or with the spoon.</summary>
public enum Eating { Bites, Pieces, Spoon }

/// <summary>One of the twelve dishes of the restaurant, by its place on the menu.</summary>
/// <param name="Ingredients">Four things of the farm; what stands there twice is needed twice.</param>
public sealed record Dish(string Name, Eating Way, params IReadOnlyList<int> Ingredients)
{
    public static IReadOnlyList<Dish> All { get; } =
    [
        new("sandwich", Eating.Bites, Egg, Potato, Lettuce, Wheat),
        new("fishandchips", Eating.Pieces, Fish, Tomato, Potato, Wheat) { Parts = 5, IsHot = true },
        new("pizza", Eating.Pieces, Shrimp, Tomato, Wheat, Wheat) { Parts = 6, IsHot = true },
        new("pie", Eating.Pieces, Apple, Honey, Egg, Wheat),
        new("hamburger", Eating.Bites, Crab, Lettuce, Tomato, Wheat) { Crumbs = [] },
        new("tart", Eating.Spoon, Orange, Milk, Egg, Wheat),
        new("salad", Eating.Spoon, Salmon, Orange, Lettuce, Potato) { Crumbs = [Paint.Lime, Paint.Green] },
        new("takoyaki", Eating.Pieces, Octopus, Egg, Wheat, Fish) { Parts = 6, IsHot = true },
        new("icecream", Eating.Spoon, Banana, Honey, Milk, Egg) { Crumbs = [Paint.Cream, Paint.Pink] },
        new("lobster", Eating.Spoon, Lobster, Shrimp, Orange, Potato) { IsHot = true, IsFeast = true },
        new("cake", Eating.Spoon, Blueberries, Milk, Egg, Wheat) { IsFeast = true },
        new("cottoncandy", Eating.Bites, Blueberries, Banana, Apple, Honey) { IsFeast = true, Crumbs = [Paint.Pink, Paint.Sky] },
    ];

    /// <summary>In how many parts it is drawn, and eaten; with the spoon they are always four.</summary>
    public int Parts { get; init; } = 4;

    /// <summary>It comes steaming to the table.</summary>
    public bool IsHot { get; init; }

    /// <summary>What falls at each bite; a hamburger holds together.</summary>
    public Color[] Crumbs { get; init; } = [Paint.Brown, Paint.Sand];

    /// <summary>Each bite of it is a feast.</summary>
    public bool IsFeast { get; init; }

    /// <summary>All of it, with what it lies on.</summary>
    public Picture Look => "farm/restaurant/dishes/" + Name;

    /// <summary>What the guest pays.</summary>
    public int Price => Balance.Table.incomes[Balance.DishIncomes + All.ToList().IndexOf(this)];

    /// <summary>How much more that is than the shop would give for what is in it.</summary>
    public int Gain => Price - Ingredients.Sum(PriceOf);

    /// <summary>All of its ingredients are there.</summary>
    public bool IsMakable(IReadOnlyList<int> stock) => Ingredients.CountBy(item => item).All(need => stock[need.Key] >= need.Value);
}
