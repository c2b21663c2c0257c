namespace Lumipa.Dinosaur;

/// <summary>What the child keeps of this world. Every change is saved at once.</summary>
public sealed class UserData
{
    const string List = "dinosaur_dinisaurList", LastId = "dinosaur_dinosaurCreateID";
    const int Most = 100;

    /// <summary>All that were hatched, the first one first.</summary>
    public List<DinosaurData> DinosaurDataList { get; } = [.. SavedJson.Load(List, () => new List<DinosaurData?>()).OfType<DinosaurData>().Where(IsKnown)];

    static bool IsKnown(DinosaurData d) => Enum.IsDefined(d.dinosaur) && Define.GetDinosaurSkinName(d.level) != "";

    /// <summary>A baby has hatched; beyond a hundred there is no room.</summary>
    public void ADDDinosaur(Define.DINOSAUR dinosaur)
    {
        if (DinosaurDataList.Count >= Most) return;
        int id = DinosaurDataList.Select(d => d.id).Append(Saved.Get(LastId, 0)).Max() + 1;
        DinosaurDataList.Add(new() { id = id, dinosaur = dinosaur });
        Saved.Set(LastId, id);
        SaveDinosaurList();
    }

    public void SaveDinosaurList() => SavedJson.Save(List, DinosaurDataList);
}

/// <summary>Leads to the one record.</summary>
public static class UserControl
{
    public static UserData userData => Game.Current.Service<UserData>();
}
