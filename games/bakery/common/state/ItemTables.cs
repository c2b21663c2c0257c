namespace Lumipa.Bakery;

/// <summary>The tables of what the recipes' item bars offer.</summary>
public enum ItemTable
{
    CAKE_SYRUP = 0, CAKE_PAINT = 1, CAKE_CANDLE_MAIN = 2, CAKE_CANDLE_SUB = 3,
    PRINCESS_BODY = 4, PRINCESS_HAIR = 5, PRINCESS_CROWN = 6, PRINCESS_DRESS = 7, PRINCESS_SKIRT = 8, PRINCESS_SKIRT_TYPE = 9,
    ROLL_BAKING_SYRUP = 10, ROLL_DECO_ROLLER = 11, ROLL_DECO_FRUIT = 12, ROLL_DECO_DECO = 13,
    COOKIE_KNEAD_CUTTER = 14, COOKIE_DECO_FACE = 15, COOKIE_DECO_HAND = 16, COOKIE_DECO_HAT = 17,
    DONUT_KNEAD_FRAME = 18, DONUT_DECO_CHOCOBOWL = 19, DONUT_DECO_BOTTLE = 20, DONUT_DECO_DECO = 21,
    TARTE_KNEAD_FRAME = 22, TARTE_DECO_FRUIT = 23, TARTE_DECO_DECO = 24,
}

/// <summary>An item by the name its pictures bear, and its price in gold.</summary>
public sealed record TableItem(string name, int cost);

/// <summary>Names and prices of all items, as the table beside this file tells them.</summary>
public static class ItemTables
{
    static readonly Dictionary<ItemTable, TableItem[]> tables = (Content.Text("bakery/common/state/items.txt") ?? "")
        .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#')
        .Select(line => line.Split(' ', 2)).ToDictionary(line => Enum.Parse<ItemTable>(line[0]), line => line[1].Split(',').Select(Read).ToArray());

    static TableItem Read(string item)
    {
        string[] parts = item.Trim().Split(' ');
        return new(parts[0], int.Parse(parts[1]));
    }

    public static IReadOnlyList<TableItem> All(ItemTable table) => tables[table];

    /// <summary>An item by its number; one that no table knows is the first.</summary>
    public static TableItem Get(ItemTable table, int index) => tables[table].ElementAtOrDefault(index) ?? tables[table][0];

    public static string NameOf(ItemTable table, int index) => Get(table, index).name;
}
