namespace Lumipa.Bakery;

/// <summary>All that the bakery remembers. It is read when it is first asked for; every change is saved at once.</summary>
public static class BakeryRecord
{
    const int MostGold = 999;
    const string GoldKey = "key_bakery_gold";

    sealed class State
    {
        public int Gold = Math.Clamp(Saved.Get(GoldKey, 0), 0, MostGold);
        public readonly ShopRecord Shop = new();
        public readonly BoughtItems Items = new();
        public readonly DecorationRecord Decoration = new();
    }
    static State All => Game.Current.Service<State>();

    public static int Gold => All.Gold;
    public static ShopRecord Shop => All.Shop;
    public static BoughtItems Items => All.Items;
    public static DecorationRecord Decoration => All.Decoration;

    public static void AddGold(int gold)
    {
        All.Gold = Math.Clamp(All.Gold + gold, 0, MostGold);
        Saved.Set(GoldKey, All.Gold);
    }

    public static bool HasGold(int value) => Gold >= value;

    /// <summary>Pays, if there is enough.</summary>
    public static bool Pay(int cost)
    {
        if (!HasGold(cost)) return false;
        AddGold(-cost);
        return true;
    }
}
