namespace Lumipa.Bakery;

/// <summary>The showcase, the recipes that are unlocked, and whose turn it is to order what.</summary>
public sealed class ShopRecord
{
    public const int Places = 6, CakePrice = 18, RecipePrice = 20;
    const string SlotKey = "key_bakery_contentslotdata", RecipeKey = "key_bakery_canContentdata";

    public ShopRecord()
    {
        Slots = SavedJson.Load<List<SlotData>>(SlotKey, () => []);
        Slots.RemoveAll(slot => slot is null || slot.CakeContent < 0 || slot.CakeContent >= BakeryNames.RecipeCount || slot.index is < 0 or >= Places);
        Recipes = SavedJson.Load<List<int>>(RecipeKey, () => [0, 1, 2, 3, 4]);
    }

    /// <summary>The finished items, the oldest first.</summary>
    public List<SlotData> Slots { get; }

    /// <summary>The recipes that are unlocked.</summary>
    public List<int> Recipes { get; }

    /// <summary>Who stands at the counter, and the recipe he has ordered. Not saved: each run begins with a new customer.</summary>
    public int CustomerIndex { get => Today.Customer; set => Today.Customer = value; }
    public int OrderedRecipe { get => Today.Order; set => Today.Order = value; }

    static ShopDay Today => ShopDay.Today;

    // ---- the showcase

    /// <summary>Keeps a finished item. In a full showcase it will take the place of the oldest one.</summary>
    public void Keep(BakeryRecipe recipe, string json)
    {
        int place = Slots.Count >= Places ? Slots[0].index : Enumerable.Range(0, Places).First(i => Slots.TrueForAll(s => s.index != i));
        Slots.Add(new() { index = place, CakeContent = (int)recipe, dataJson = json });
        SaveSlots();
    }

    public void Remove(SlotData data)
    {
        Slots.Remove(data);
        SaveSlots();
    }

    public void Sell(SlotData slotData)
    {
        BakeryRecord.AddGold(CakePrice);
        Today.Sold[slotData.CakeContent] = slotData;
        Today.Sales++;
        Remove(slotData);
    }

    /// <summary>Sells a full showcase at once, for the price of six.</summary>
    public void SellAll()
    {
        if (!IsFull) return;
        BakeryRecord.AddGold(Places * CakePrice);
        foreach (var slot in Slots) Today.Sold[slot.CakeContent] = slot;
        Today.Sales += Places;
        Slots.Clear();
        SaveSlots();
    }

    public bool IsFull => Slots.Count >= Places;

    /// <summary>Lets go of the oldest items that have no place.</summary>
    public void DropOldest()
    {
        if (Slots.Count <= Places) return;
        Slots.RemoveRange(0, Slots.Count - Places);
        SaveSlots();
    }

    /// <summary>The recipe of the newest item.</summary>
    public int NewestRecipe() => Slots[^1].CakeContent;

    void SaveSlots() => SavedJson.Save(SlotKey, Slots);

    // ---- recipes

    public bool CanBake(int index) => Recipes.Contains(index);

    /// <summary>Unlocks a recipe, if there is enough gold.</summary>
    public bool BuyRecipe(int index)
    {
        if (CanBake(index) || !BakeryRecord.Pay(RecipePrice)) return false;
        Recipes.Add(index);
        SavedJson.Save(RecipeKey, Recipes);
        return true;
    }

    // ---- customers

    /// <summary>Whether the present customer wants an item of this recipe.</summary>
    public bool IsOrdered(int index) => Today.HasCustomer && index == OrderedRecipe;

    /// <summary>Draws the next customer: all of them come before one comes again.</summary>
    public int DrawCustomer()
    {
        if (Today.NextCustomers.Count == 0)
        {
            Today.NextCustomers = Enumerable.Range(0, BakeryNames.CustomerCount).ToList();
            Dice.Shuffle(Today.NextCustomers);
        }
        return CustomerIndex = TakeOut(Today.NextCustomers, 0);
    }

    /// <summary>Draws the next order: every unlocked recipe comes before one comes again.</summary>
    public int DrawOrder()
    {
        if (Today.NextOrders.Count == 0) Today.NextOrders = Recipes.Where(recipe => BakeryNames.SceneOf(recipe) is not null).DefaultIfEmpty((int)BakeryRecipe.COOKIE).ToList();
        return OrderedRecipe = TakeOut(Today.NextOrders, Dice.Roll(Today.NextOrders.Count));
    }

    static int TakeOut(List<int> list, int at)
    {
        int value = list[at];
        list.RemoveAt(at);
        return value;
    }
}
