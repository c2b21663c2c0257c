namespace Lumipa.Hospital;

/// <summary>The way of a visit from scene to scene. Treatments that are not built yet are left out, so a visit always comes to its end.</summary>
public static class Road
{
    static readonly Dictionary<EActivityKind, string[]> stations = new()
    {
        [EActivityKind.Skin] = ["_skin", GameData.Cure],
        [EActivityKind.Eye] = ["_eye", GameData.Cure],
        [EActivityKind.Teeth] = ["_teeth", GameData.Cure],
        [EActivityKind.Cold] = ["_cold", GameData.Cure],
        [EActivityKind.Ear] = ["_ear", GameData.Cure],
        [EActivityKind.Hot] = ["_hot"],
        [EActivityKind.Fur] = ["_fur"],
        [EActivityKind.Birth] = ["_birth", GameData.Hospitalize, GameData.EggBirth],
        [EActivityKind.Bone] = ["_bone", GameData.Hospitalize, GameData.Run],
        [EActivityKind.Stomach] = ["_stomach", GameData.Hospitalize, GameData.StomachSticker],
        [EActivityKind.Hotel] = [GameData.Hoteling],
    };

    /// <summary>This patient passes the scene.</summary>
    public static bool Leads(string scene, SIcon visit) => stations[visit.activityKind].Contains(scene, StringComparer.OrdinalIgnoreCase);

    /// <summary>Where this patient goes after a scene.</summary>
    public static string After(string scene, SIcon visit)
    {
        var all = stations[visit.activityKind];
        int here = Array.FindIndex(all, s => s.Equals(scene, StringComparison.OrdinalIgnoreCase));
        return all.Skip(here + 1).FirstOrDefault(Scenes.Has) ?? GameData.Ending;
    }
}
