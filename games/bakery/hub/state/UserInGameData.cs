namespace Lumipa.Bakery;

/// <summary>The items of the recipes' bars that were bought.</summary>
public sealed class UserInGameData
{
    /// <summary>The first items of every table are free.</summary>
    const int FreeItems = 3;
    const string Key = "key_bakery_inGameItemData";
    readonly Dictionary<BAKERY_CONTENT, List<int>> inGameItemData = SavedJson.Load<Dictionary<BAKERY_CONTENT, List<int>>>(Key, () => []);

    public bool Confirm_Item(BAKERY_CONTENT content, int index) => index < FreeItems || inGameItemData.GetValueOrDefault(content)?.Contains(index) == true;

    public bool Confirm_Buy(BAKERY_CONTENT content, int index) => UserControl.ConfirmGold(BakeryDataContainer.GetInGameContentData(content, index).cost);

    /// <summary>Buys an item, unless it is there already or costs too much.</summary>
    public bool BuyItem(BAKERY_CONTENT content, int index)
    {
        if (Confirm_Item(content, index) || !UserControl.CostGold(BakeryDataContainer.GetInGameContentData(content, index).cost)) return false;
        if (inGameItemData.GetValueOrDefault(content) is { } bought) bought.Add(index);
        else inGameItemData[content] = [index];
        SavedJson.Save(Key, inGameItemData);
        return true;
    }
}
