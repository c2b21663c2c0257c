namespace Lumipa.Bakery;

/// <summary>What the bakery remembers from screen to screen while it runs. Nothing of it is saved: each run begins with a new day. A test can read it and set it up.</summary>
public sealed class ShopDay
{
    public static ShopDay Today => Game.Current.Service<ShopDay>();

    /// <summary>The child comes from the kitchen; otherwise from outside.</summary>
    public bool IsFromKitchen { get; set; }

    /// <summary>The recipe that is being baked, or was last.</summary>
    public BakeryRecipe Recipe { get; set; }

    /// <summary>It was baked to its end; its item waits in the showcase.</summary>
    public bool IsBaked { get; set; }

    /// <summary>Somebody stands at the counter; he still does when the child comes back from the kitchen.</summary>
    public bool HasCustomer { get; set; }

    /// <summary>Who that is, and the recipe he has ordered.</summary>
    public int Customer { get; set; }
    public int Order { get; set; }

    /// <summary>Who has not come yet, and what has not been ordered yet, before it begins anew.</summary>
    public List<int> NextCustomers { get; set; } = [];
    public List<int> NextOrders { get; set; } = [];

    /// <summary>What was sold last of each recipe.</summary>
    public Dictionary<int, SlotData> Sold { get; } = [];

    /// <summary>How many items were sold since the shop was decorated.</summary>
    public int Sales { get; set; }

    /// <summary>The sale sign is out.</summary>
    public bool HasSale { get; set; }
}
