namespace Lumipa.Farm;

/// <summary>All that is data about one kind of animal: where it is kept in the record, what it costs and needs, and where it walks.</summary>
public sealed record AnimalKind
{
    /// <summary>So many live in a yard, and each has so many needs; then it is content.</summary>
    public const int Most = 6, Needs = 4, Content = Needs;

    /// <summary>As in the keys of its sounds and in the statistics.</summary>
    public required string Name { get; init; }

    /// <summary>Its place on the map, which tells its scene and what it gives.</summary>
    public required int Area { get; init; }
    public string Yard => TownPlace.All[Area].Scene;
    public int Product => TownPlace.All[Area].Gives[0];

    public required Func<FarmRecord, (List<int> State, List<int> Work)> Record { get; init; }

    /// <summary>The first of its lines in <see cref="Balance"/>.</summary>
    public required int Prices { get; init; }
    public required int Times { get; init; }

    /// <summary>What serves its needs 0 to 3.</summary>
    public required Picture[] Tools { get; init; }

    /// <summary>With these needs it stays where it is until it is helped.</summary>
    public required int[] Pins { get; init; }

    /// <summary>How far it may walk, seen from the left, right and lower edge of the view, and up to which height.</summary>
    public required (float Left, float Right, float Bottom, float Top) Walk { get; init; }

    /// <summary>The lowest place where it stands. In a high window flowers grow below, and would hide it.</summary>
    public float Ground => Walk.Bottom - View.BaseHeight / 2;

    /// <summary>The highest place where it can be put down.</summary>
    public required float Ceiling { get; init; }

    /// <summary>How much larger than a hen.</summary>
    public float Size { get; init; } = 1;

    /// <summary>How far it keeps from where the others go, and from the button.</summary>
    public float Apart { get; init; } = 1.5f;

    public required AnimalSounds Sounds { get; init; }

    /// <summary>All of them together are heard.</summary>
    public bool HasAmbiance { get; init; } = true;

    /// <summary>Small, middle and large ones sound different: 01, 02 and 03 in the keys.</summary>
    public bool HasVoices { get; init; }

    /// <summary>Eyes that laugh, laid over those of its house whenever somebody is glad.</summary>
    public (Picture Eyes, Vector2 Place)? GladHouse { get; init; }

    /// <summary>What it does between two walks.</summary>
    public required string[] Pastimes { get; init; }

    /// <summary>How long it stands where it was set down.</summary>
    public required float Rest { get; init; }

    /// <summary>Said to whoever comes for the first time, and to whoever has made them all happy without it.</summary>
    public required string Greeting { get; init; }
    public string Farewell { get; init; } = "";

    /// <summary>The scene that follows when all are content, and the number by which the yard knows who comes back from there.</summary>
    public required string Harvest { get; init; }
    public required int HarvestNumber { get; init; }

    /// <summary>The slots that have an animal.</summary>
    public IEnumerable<int> Owned(FarmRecord farm) => Enumerable.Range(0, Most).Where(slot => Record(farm).State[slot] >= 0);

    /// <summary>Three of the first kind, two of the second, one of the third.</summary>
    public static int Variant(int slot) => slot < 3 ? 0 : slot < 5 ? 1 : 2;

    /// <summary>The larger, the more: 1, 1, 1, 2, 2 and 3.</summary>
    public static int YieldOf(int slot) => Variant(slot) + 1;

    public string Sound(string key) => $"{Name}_1_{key}";

    /// <summary>The key of what the animal in a slot says or does itself.</summary>
    public string Voice(int slot, string key) => Sound($"{Name}_{(HasVoices ? $"{Variant(slot) + 1:00}_" : "")}{key}");
}
