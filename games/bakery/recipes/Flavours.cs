namespace Lumipa.Bakery;

/// <summary>The colour of each taste: for bottles, streams, dough, layers and glaze.</summary>
public static class Flavours
{
    static readonly Dictionary<string, string> colors = new()
    {
        ["vanilla"] = "#FFE6B4", ["strawberry"] = "#FFA3B4", ["chocolate"] = "#9A6642", ["mint"] = "#9FE3C2", ["blueberry"] = "#97A2EC", ["lemon"] = "#FFE45E",
        ["greentea"] = "#B9D27C", ["orange"] = "#FFB45A", ["choco"] = "#9A6642", ["white"] = "#FFF6E6", ["banana"] = "#FFE99A",
    };

    public static string Of(string taste) => colors[taste];

    /// <summary>The taste of an item of a table, such as CAKE_SYRUP.</summary>
    public static string Of(ItemTable table, int item) => Of(ItemTables.NameOf(table, item));
}
