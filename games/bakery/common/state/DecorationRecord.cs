namespace Lumipa.Bakery;

/// <summary>How the shop is decorated: what was bought for each part, and what is chosen.</summary>
public sealed class DecorationRecord
{
    const string BoughtKey = "key_bakery_customizeData", ChosenKey = "key_bakery_customizeSelectData";

    readonly Dictionary<int, List<int>> bought = SavedJson.Load<Dictionary<int, List<int>>>(BoughtKey, () => []);
    readonly Dictionary<int, int> chosen = SavedJson.Load(ChosenKey, () => Enumerable.Range(0, Decorations.Parts.Count).ToDictionary(part => part, _ => 0));

    /// <summary>The first item of every part is there from the start.</summary>
    public bool Has(int part, int item) => item == 0 || bought.GetValueOrDefault(part)?.Contains(item) == true;

    public static int PriceOf(int item) => item < 3 ? 3 : item < 6 ? 6 : 9;

    /// <summary>Buys an item that is not there yet, if there is enough gold.</summary>
    public bool Buy(int part, int item)
    {
        if (Has(part, item) || !BakeryRecord.Pay(PriceOf(item))) return false;
        bought[part] = [.. bought.GetValueOrDefault(part) ?? [], item];
        SavedJson.Save(BoughtKey, bought);
        return true;
    }

    public void Choose(int part, int item)
    {
        chosen[part] = item;
        SavedJson.Save(ChosenKey, chosen);
    }

    public int ChosenFor(int part) => chosen.GetValueOrDefault(part) is var item && item >= 0 && item < Decorations.ItemCount ? item : 0;

    /// <summary>Every item of every part is there.</summary>
    public bool HasAll() => Enumerable.Range(0, Decorations.Parts.Count).All(part => Enumerable.Range(0, Decorations.ItemCount).All(item => Has(part, item)));
}
