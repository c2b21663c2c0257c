namespace Lumipa.Farm;

/// <summary>What everything costs and earns, and how long it takes: the lines of <c>balance.json</c>.</summary>
public sealed class BalanceData
{
    /// <summary>Seeds from 0, fruit from 4, chickens from 8, cows from 14, bees from 20, sheep from 26, rods from 32, areas of the map from 35.</summary>
    public required List<int> prices;
    /// <summary>Goods in the shop from 0, dishes from 18, parcels from 30, the treasure at 48.</summary>
    public required List<int> incomes;
    /// <summary>Seconds until the next need, by what is done already: crops from 0, fruit from 5, chickens from 10, cows from 14, bees from 18, sheep from 22; -1 when there is none.</summary>
    public required List<float> times;
}

public sealed class BalanceDataManager
{
    public static BalanceDataManager Instance => Game.Current.Service<BalanceDataManager>();

    public BalanceData balanceData { get; } = SavedJson.Read<BalanceData>(Content.Text("farm/common/balance.json")!)!;
}
