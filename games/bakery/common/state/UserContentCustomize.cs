namespace Lumipa.Bakery;

/// <summary>How the shop is decorated: what was bought for each part, and what is chosen.</summary>
public sealed class UserContentCustomize
{
    const string BoughtKey = "key_bakery_customizeData", ChosenKey = "key_bakery_customizeSelectData";

    readonly Dictionary<int, List<int>> customizeData = SavedJson.Load<Dictionary<int, List<int>>>(BoughtKey, () => []);
    readonly Dictionary<int, int> customizeSelectData = SavedJson.Load(ChosenKey, () => Enumerable.Range(0, RewardData.categoryname.Count).ToDictionary(c => c, _ => 0));

    /// <summary>The first item of every part is there from the start.</summary>
    public bool Confirm(int category, int index) => index == 0 || customizeData.GetValueOrDefault(category)?.Contains(index) == true;

    public static int GetPrice(int index) => index < 3 ? 3 : index < 6 ? 6 : 9;

    /// <summary>Buys an item that is not there yet, if there is enough gold.</summary>
    public bool ADDItem(int category, int index)
    {
        if (Confirm(category, index) || !UserControl.CostGold(GetPrice(index))) return false;
        if (customizeData.GetValueOrDefault(category) is { } bought) bought.Add(index);
        else customizeData[category] = [index];
        SavedJson.Save(BoughtKey, customizeData);
        return true;
    }

    public void SelectItem(int category, int index)
    {
        customizeSelectData[category] = index;
        SavedJson.Save(ChosenKey, customizeSelectData);
    }

    public int GetSelectIndex(int category) => customizeSelectData.GetValueOrDefault(category) is var index && index >= 0 && index < RewardData.ItemCount ? index : 0;

    /// <summary>Every item of every part is there.</summary>
    public bool HaveAllItem() => Enumerable.Range(0, RewardData.categoryname.Count).All(category => Enumerable.Range(0, RewardData.ItemCount).All(item => Confirm(category, item)));
}
