namespace Lumipa.Farm;

/// <summary>The farm's one record, and what its scenes tell each other while the game runs.</summary>
public sealed class FarmData
{
    const string Key = "HaymoorSaveData";

    public static FarmData Instance => Game.Current.Service<FarmData>();

    readonly SavedRecord<FarmRecord> record = new(Key, () => new(), found => found.Mended());

    /// <summary>Kept by itself. Whoever earns something enters it at once: coins that still fly are in it already.</summary>
    public FarmRecord saveData => record.Value;

    // ---- for as long as the game runs

    /// <summary>The areas where somebody has said what there is to do.</summary>
    public HashSet<int> Greeted { get; } = [];

    /// <summary>Where the child comes from: the number of an area, or that of a harvest, such as 31 for the eggs; -1 is from outside the town.</summary>
    public int ComesFrom { get; set; } = -1;

    /// <summary>The areas in which the child has been, the latest one last.</summary>
    public List<int> Visited { get; } = [];

    /// <summary>The dish that the kitchen has just made.</summary>
    public int Cooked { get; set; }

    /// <summary>The next order has not been read out yet.</summary>
    public bool IsOrderNews { get; set; } = true;

    /// <summary>Another farm takes the place of this one.</summary>
    public void BeginAnew(FarmRecord other)
    {
        record.Value = other;
        Greeted.Clear();
        Visited.Clear();
        ComesFrom = -1;
    }

    /// <summary>So much has to be gathered until somebody orders, and so much more until an order that nobody brings is replaced.</summary>
    const int UntilOrder = 6, UntilNextOrder = 20;

    // ---- coins and goods

    public void ChangeMoney(int moneyGet) => saveData.money += moneyGet;

    /// <summary>One more of a product. All but fish counts towards the next order.</summary>
    public void AddItem(int item)
    {
        saveData.itemCounts[item]++;
        if (item < FarmItem.Fish) saveData.countItemGet++;
        AreaItemGet(item switch { < FarmItem.Apple => 0, < FarmItem.Egg => 1, < FarmItem.Fish => 2 + item - FarmItem.Egg, _ => 6 });
    }

    public void AreaItemGet(int i) => saveData.isAreItemGet[i] = true;

    public bool HasGoods => saveData.itemCounts.Any(n => n > 0);

    /// <summary>Something can be sold, and the way to the shop has not been shown yet.</summary>
    public bool SellsFirst => saveData is { shopFirstEnter: true, tutorialField: > 3 } && HasGoods;

    /// <summary>The child goes to the shop: with something to sell, it knows the way from now on.</summary>
    public void EnterShop() { if (HasGoods) saveData.shopFirstEnter = false; }

    // ---- parcels

    static readonly string[] friends = ["qern", "marro", "grib"];

    /// <summary>Who gets the next parcel.</summary>
    public string DeliveryFriend => friends[saveData.deliverCase % friends.Length];

    /// <summary>There is an order, and what is wished for lies in the barn. Who is just learning it needs nothing.</summary>
    public bool IsDeliverable => saveData.deliveryItem >= 0 && (saveData.itemCounts[saveData.deliveryItem] > 0 || !saveData.contentsDeliveryTutorialClear);

    /// <summary>Somebody orders as soon as enough has been gathered; an order that nobody brings is replaced later.</summary>
    public void CheckDelivery()
    {
        if (saveData.isOpen[TownPlace.Parcels] && saveData.countItemGet >= (saveData.deliveryItem < 0 ? UntilOrder : UntilNextOrder)) SetNewDeliveryItem();
    }

    /// <summary>Somebody orders as soon as the town is seen.</summary>
    public void CallForOrder() => saveData.countItemGet = Math.Max(UntilOrder, saveData.countItemGet);

    /// <summary>The parcel has arrived: one less in the barn, and the coins are there. Tells how many; none without an order.</summary>
    public int Deliver()
    {
        int item = saveData.deliveryItem;
        if (item < 0) return 0;
        int coins = FarmItem.ParcelPriceOf(item);
        saveData.itemCounts[item] = Math.Max(0, saveData.itemCounts[item] - 1);
        ChangeMoney(coins);
        (saveData.deliveryItem, saveData.countItemGet, saveData.isFirstDelivery) = (-1, 0, false);
        return coins;
    }

    /// <summary>Somebody orders something that grows here, the first time something that is there already.</summary>
    public void SetNewDeliveryItem()
    {
        IsOrderNews = true;
        saveData.countItemGet = 0;
        bool isFirst = saveData.isFirstDelivery;
        saveData.isFirstDelivery = false;
        int beyondRod = FarmItem.Fish + 2 * (saveData.fishingRod + 1);             // each rod catches two more kinds
        int[] wishes = isFirst ? [.. Enumerable.Range(0, saveData.itemCounts.Count).Where(i => saveData.itemCounts[i] > 0)]
            : [.. TownPlace.All.Where((_, area) => saveData.isOpen[area]).SelectMany(place => place.Gives).Where(item => item < beyondRod)];
        saveData.deliveryItem = wishes.Length > 0 ? Dice.Pick(wishes) : isFirst ? 0 : -1;
        if (wishes.Length > 0) saveData.deliverCase = (saveData.deliverCase + 1) % DeliveryRoad.Count;
    }
}
