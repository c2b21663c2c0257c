namespace Lumipa.Farm;

/// <summary>What can be sown.</summary>
/// <param name="Plant">The drawing of its plant.</param>
/// <param name="Item">What is harvested from it.</param>
/// <param name="Seats">Where its pests like to sit.</param>
public sealed record Crop(string Plant, int Item, params Vector2[] Seats)
{
    /// <summary>Its picture; the seed has the same.</summary>
    public Picture Fruit => FarmItem.All[Item].Look;
}

/// <summary>The four lists of the record that tell how its plots stand.</summary>
public readonly record struct PlotRecord(List<int> Seed, List<int> State, List<int> Work, List<bool> Done);

/// <summary>All that is data about the plots of one place.</summary>
public sealed record PlotKind
{
    public const int Works = 5;

    /// <summary>The states of a plot: how many works are done, then ripe.</summary>
    public const int Empty = -1, Ripe = 4;

    /// <summary>The works: after three for the plant come the pests and, after the harvest, the ground.</summary>
    public const int Water = 0, Soil = 1, Sun = 2, Pests = 3, Ground = 4;

    /// <summary>As in the keys of its sounds and in the statistics.</summary>
    public required string Name { get; init; }

    public required Func<FarmRecord, PlotRecord> Record { get; init; }

    /// <summary>Decides in which order a new plant asks for its works.</summary>
    public required Action<FarmRecord, int> Order { get; init; }

    /// <summary>The state after the harvest, and while the ground is cleaned.</summary>
    public required (int Harvested, int Cleaned) After { get; init; }

    /// <summary>How the tool for the ground is called in the sounds.</summary>
    public required string GroundTool { get; init; }

    public required Crop[] Crops { get; init; }

    /// <summary>The first of its lines in <see cref="Balance"/>.</summary>
    public required int Prices { get; init; }
    public required int Times { get; init; }

    /// <summary>What does the works 0 to 4.</summary>
    public required Picture[] Tools { get; init; }

    public string Sound(string key) => $"{Name}_{key}";
    public int Price(int crop) => Balance.Table.prices[Prices + crop];
}
