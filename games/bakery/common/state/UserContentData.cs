namespace Lumipa.Bakery;

/// <summary>The showcase, the recipes that are unlocked, and whose turn it is to order what.</summary>
public sealed class UserContentData
{
    public const int Places = 6, CakePrice = 18, RecipePrice = 20;
    const string SlotKey = "key_bakery_contentslotdata", RecipeKey = "key_bakery_canContentdata";

    public UserContentData()
    {
        ContentSlotData = SavedJson.Load<List<SlotData>>(SlotKey, () => []);
        ContentSlotData.RemoveAll(slot => slot is null || slot.CakeContent < 0 || slot.CakeContent >= GameData.RecipeCount || slot.index is < 0 or >= Places);
        CanContent = SavedJson.Load<List<int>>(RecipeKey, () => [0, 1, 2, 3, 4]);
    }

    /// <summary>The finished items, the oldest first.</summary>
    public List<SlotData> ContentSlotData { get; }

    /// <summary>The recipes that are unlocked.</summary>
    public List<int> CanContent { get; }

    /// <summary>Who stands at the counter, and the recipe he has ordered. Not saved: each run begins with a new customer.</summary>
    public int CustomerIndex { get => Today.Customer; set => Today.Customer = value; }
    public int CustomerContentIndex { get => Today.Order; set => Today.Order = value; }

    static ShopDay Today => ShopDay.Today;

    // ---- the showcase

    /// <summary>Keeps a finished item. In a full showcase it will take the place of the oldest one.</summary>
    public void ADDSlot(CAKE_CONTENT content, string json)
    {
        int place = ContentSlotData.Count >= Places ? ContentSlotData[0].index : Enumerable.Range(0, Places).First(i => ContentSlotData.TrueForAll(s => s.index != i));
        ContentSlotData.Add(new() { index = place, CakeContent = (int)content, dataJson = json });
        SaveSlots();
    }

    public void RemoveSlot(SlotData data)
    {
        ContentSlotData.Remove(data);
        SaveSlots();
    }

    public void SellItem(SlotData slotData)
    {
        UserControl.ADDGold(CakePrice);
        RemoveSlot(slotData);
    }

    /// <summary>Sells a full showcase at once, for the price of six.</summary>
    public void SellAllItem()
    {
        if (!IsFull) return;
        UserControl.ADDGold(Places * CakePrice);
        ContentSlotData.Clear();
        SaveSlots();
    }

    public bool IsFull => ContentSlotData.Count >= Places;

    /// <summary>Lets go of the oldest items that have no place.</summary>
    public void SlotSortNormal()
    {
        if (ContentSlotData.Count <= Places) return;
        ContentSlotData.RemoveRange(0, ContentSlotData.Count - Places);
        SaveSlots();
    }

    /// <summary>The recipe of the newest item.</summary>
    public int GetSlotLastIndex() => ContentSlotData[^1].CakeContent;

    void SaveSlots() => SavedJson.Save(SlotKey, ContentSlotData);

    // ---- recipes

    public bool ConfirmCanContent(int index) => CanContent.Contains(index);

    /// <summary>Unlocks a recipe, if there is enough gold.</summary>
    public bool BuyContent(int index)
    {
        if (ConfirmCanContent(index) || !UserControl.CostGold(RecipePrice)) return false;
        ADDCanContent(index);
        return true;
    }

    void ADDCanContent(int index)
    {
        CanContent.Add(index);
        SavedJson.Save(RecipeKey, CanContent);
    }

    // ---- customers

    /// <summary>Whether the present customer wants an item of this recipe.</summary>
    public bool ConfirmSell(int index) => Today.HasCustomer && index == CustomerContentIndex;

    /// <summary>Draws the next customer: all of them come before one comes again.</summary>
    public int GetCustomerIndex()
    {
        if (Today.NextCustomers.Count == 0)
        {
            Today.NextCustomers = Enumerable.Range(0, GameData.CustomerCount).ToList();
            Dice.Shuffle(Today.NextCustomers);
        }
        return CustomerIndex = TakeOut(Today.NextCustomers, 0);
    }

    /// <summary>Draws the next order: every unlocked recipe comes before one comes again.</summary>
    public int GetCustomerContentIndex()
    {
        if (Today.NextOrders.Count == 0) Today.NextOrders = CanContent.Where(recipe => GameData.GetSceneNameToIndex(recipe) is not null).DefaultIfEmpty((int)CAKE_CONTENT.COOKIE).ToList();
        return CustomerContentIndex = TakeOut(Today.NextOrders, Dice.Roll(Today.NextOrders.Count));
    }

    static int TakeOut(List<int> list, int at)
    {
        int value = list[at];
        list.RemoveAt(at);
        return value;
    }
}
