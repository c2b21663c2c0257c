namespace Lumipa.Farm;

/// <summary>What everything costs and earns, and how long it takes: the lines of <c>balance.json</c>.</summary>
public sealed class Balance
{
    public static Balance Table => Game.Current.Service<Reader>().Table;
    sealed class Reader { public Balance Table { get; } = SavedJson.Read<Balance>(Content.Text("farm/common/balance.json")!)!; }

    public required List<int> prices;
    /// <summary>Where in the prices each kind begins.</summary>
    public const int CropPrices = 0, FruitPrices = 4, HenPrices = 8, CowPrices = 14, BeePrices = 20, SheepPrices = 26, RodPrices = 32, PlacePrices = 35;

    public required List<int> incomes;
    /// <summary>Goods in the shop come first.</summary>
    public const int DishIncomes = 18, ParcelIncomes = 30, TreasureIncome = 48;

    /// <summary>Seconds until the next need, by what is done already; -1 when there is none.</summary>
    public required List<float> times;
    public const int CropTimes = 0, FruitTimes = 5, HenTimes = 10, CowTimes = 14, BeeTimes = 18, SheepTimes = 22;
}
