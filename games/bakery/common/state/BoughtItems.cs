namespace Lumipa.Bakery;

/// <summary>The items of the recipes' bars that were bought.</summary>
public sealed class BoughtItems
{
    /// <summary>The first items of every table are free.</summary>
    const int FreeItems = 3;
    const string Key = "key_bakery_inGameItemData";
    readonly Dictionary<ItemTable, List<int>> bought = SavedJson.Load<Dictionary<ItemTable, List<int>>>(Key, () => []);

    public bool Has(ItemTable table, int item) => item < FreeItems || bought.GetValueOrDefault(table)?.Contains(item) == true;

    /// <summary>Buys an item, unless it is there already or costs too much.</summary>
    public bool Buy(ItemTable table, int item)
    {
        if (Has(table, item) || !BakeryRecord.Pay(ItemTables.Get(table, item).cost)) return false;
        bought[table] = [.. bought.GetValueOrDefault(table) ?? [], item];
        SavedJson.Save(Key, bought);
        return true;
    }

    /// <summary>All has its price again.</summary>
    public void Forget()
    {
        bought.Clear();
        SavedJson.Save(Key, bought);
    }
}
