namespace Lumipa.Bakery;

/// <summary>The items of the recipes' bars that were bought.</summary>
public sealed class UserInGameData
{
    /// <summary>The first items of every table are free.</summary>
    const int FreeItems = 3;
    const string Key = "key_bakery_inGameItemData";
    readonly Dictionary<BAKERY_CONTENT, List<int>> inGameItemData = SavedJson.Load<Dictionary<BAKERY_CONTENT, List<int>>>(Key, () => []);

    List<int>? GetSaveList(BAKERY_CONTENT content) => inGameItemData.GetValueOrDefault(content);

    public bool Confirm_Item(BAKERY_CONTENT content, int index) => index < FreeItems || GetSaveList(content)?.Contains(index) == true;

    public bool Confirm_Buy(BAKERY_CONTENT content, int index) => UserControl.ConfirmGold(BakeryDataContainer.GetInGameContentData(content, index).cost);

    /// <summary>Buys an item, unless it is there already or costs too much.</summary>
    public bool BuyItem(BAKERY_CONTENT content, int index)
    {
        if (Confirm_Item(content, index) || !Confirm_Buy(content, index)) return false;
        UserControl.CostGold(BakeryDataContainer.GetInGameContentData(content, index).cost);
        AddItem(content, index);
        return true;
    }

    void AddItem(BAKERY_CONTENT content, int index)
    {
        if (GetSaveList(content) is { } bought) bought.Add(index);
        else inGameItemData[content] = [index];
        SavedJson.Save(Key, inGameItemData);
    }
}
