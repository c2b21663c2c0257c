namespace Lumipa.Birthday;

/// <summary>What the party room can look like: six parts with nine looks each. The first of them belongs to everybody, the others are bought once with hearts.</summary>
static class RoomLooks
{
    public const int Wall = 0, Balloon = 4;
    public static readonly string[] Parts = ["wall", "garland", "sign", "doll", "balloon", "table"];
    public static readonly string[] Names = ["basic", "animal", "flower", "dino", "dessert", "racing", "rainbow", "space", "sea"];
    static readonly int[] prices = [0, 3, 3, 6, 6, 6, 9, 9, 9];

    static PartyRecord Made => PartyData.Instance.saveData;

    /// <summary>What a part wears; an unknown look is the first.</summary>
    public static int Chosen(int part) => Made.contentsSelectSelected[part] is >= 0 and var look && look < Names.Length ? look : 0;

    public static void Choose(int part, int look) => Made.contentsSelectSelected[part] = look;

    /// <summary>0 once it belongs to the child.</summary>
    public static int Price(int part, int look) => Made.contentsSelectBought[Entry(part, look)] ? 0 : prices[look];

    static int Entry(int part, int look) => part * Names.Length + look;

    public static bool CanPay(int price) => Made.heart >= price;

    /// <summary>There is something new, and enough hearts for it.</summary>
    public static bool CanBuy => Made.contentsSelectBought.Index().Any(look => !look.Item && CanPay(prices[look.Index % Names.Length]));

    public static bool HasAll => Made.contentsSelectBought.TrueForAll(isBought => isBought);

    /// <summary>Pays and keeps it at once, before any heart flies; false if there are not enough.</summary>
    public static bool Buy(int part, int look)
    {
        int price = Price(part, look);
        if (!CanPay(price)) return false;
        Made.heart -= price;
        Made.contentsSelectBought[Entry(part, look)] = true;
        return true;
    }
}
