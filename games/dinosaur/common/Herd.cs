namespace Lumipa.Dinosaur;

/// <summary>All dinosaurs that the child has hatched, and what it knows of them. Every change is kept by itself.</summary>
public sealed class Herd
{
    const string List = "dinosaur_dinisaurList", LastId = "dinosaur_dinosaurCreateID", OpenedInBook = "dinosaur_rewardAppearIndexList", EverGrown = "dinosaur_contentPpearHistoryList";
    const int Most = 100;

    /// <summary>How strong the strongest can become.</summary>
    public const int TopLevel = 3;

    readonly SavedRecord<List<DinosaurData>> all = new(List, () => [], found => [.. found.OfType<DinosaurData>().Where(IsKnown)]);
    readonly SavedRecord<List<Species>> opened = Kinds(OpenedInBook), grown = Kinds(EverGrown);

    public static Herd Instance => Game.Current.Service<Herd>();

    /// <summary>All that were hatched, the first one first.</summary>
    public List<DinosaurData> All => all.Value;

    /// <summary>Species that have grown for the first time and that the map has not shown yet.</summary>
    public List<Species> JustGrown { get; } = [];

    static bool IsKnown(DinosaurData d) => Enum.IsDefined(d.dinosaur) && SpeciesTraits.SkinAt(d.level) != "";
    static SavedRecord<List<Species>> Kinds(string key) => new(key, () => [], found => [.. found.Where(d => Enum.IsDefined(d)).Distinct()]);

    /// <summary>A baby has hatched; beyond a hundred there is no room.</summary>
    public bool Hatch(Species dinosaur)
    {
        if (All.Count >= Most) return false;
        int id = All.Select(d => d.id).Append(Saved.Get(LastId, 0)).Max() + 1;
        All.Add(new() { id = id, dinosaur = dinosaur });
        Saved.Set(LastId, id);
        return true;
    }

    // ---- getting larger and stronger

    /// <summary>How many gems a level costs; growing up is free.</summary>
    public static int PriceOf(int level) => level switch { 2 => 10, 3 => 20, _ => 0 };

    public static bool CanGrow(DinosaurData dinosaur) => dinosaur.level < TopLevel && Gems.Count >= PriceOf(dinosaur.level + 1);

    /// <summary>A level higher, if there are gems enough and there is one.</summary>
    public bool Grow(DinosaurData dinosaur)
    {
        if (!All.Contains(dinosaur) || !CanGrow(dinosaur)) return false;
        Gems.Add(-PriceOf(++dinosaur.level));
        if (!grown.Value.Contains(dinosaur.dinosaur))
        {
            grown.Value.Add(dinosaur.dinosaur);
            JustGrown.Add(dinosaur.dinosaur);
        }
        return true;
    }

    /// <summary>The strongest of a species, the first one among equals.</summary>
    public DinosaurData? Strongest(Species dinosaur) => All.Where(d => d.dinosaur == dinosaur).MaxBy(d => d.level);
    public int LevelOf(Species dinosaur) => Strongest(dinosaur)?.level ?? 0;

    // ---- the book

    /// <summary>Who has grown stands in the book.</summary>
    public bool IsInBook(Species dinosaur) => LevelOf(dinosaur) > 0;
    public bool IsNewInBook(Species dinosaur) => IsInBook(dinosaur) && !opened.Value.Contains(dinosaur);

    public void OpenInBook(Species dinosaur)
    {
        if (IsNewInBook(dinosaur)) opened.Value.Add(dinosaur);
    }
}
