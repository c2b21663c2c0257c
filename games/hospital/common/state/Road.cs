namespace Lumipa.Hospital;

/// <summary>The way of a visit from scene to scene. What is missing is left out, so a visit always comes to its end.</summary>
public static class Road
{
    static readonly Dictionary<EActivityKind, string[]> stations = new()
    {
        [EActivityKind.Skin] = ["_skin", HospitalData.Cure],
        [EActivityKind.Eye] = ["_eye", HospitalData.Cure],
        [EActivityKind.Teeth] = ["_teeth", HospitalData.Cure],
        [EActivityKind.Cold] = ["_cold", HospitalData.Cure],
        [EActivityKind.Ear] = ["_ear", HospitalData.Cure],
        [EActivityKind.Hot] = ["_hot"],
        [EActivityKind.Fur] = ["_fur"],
        [EActivityKind.Birth] = ["_birth", HospitalData.Hospitalize, HospitalData.EggBirth],
        [EActivityKind.Bone] = ["_bone", HospitalData.Hospitalize, HospitalData.Run],
        [EActivityKind.Stomach] = ["_stomach", HospitalData.Hospitalize, HospitalData.StomachSticker],
        [EActivityKind.Hotel] = [HospitalData.Hoteling],
    };

    /// <summary>This patient passes the scene.</summary>
    public static bool Leads(string scene, Visit visit) => stations[visit.activityKind].Contains(scene, StringComparer.OrdinalIgnoreCase);

    /// <summary>Where this patient goes after a scene.</summary>
    public static string After(string scene, Visit visit)
    {
        var all = stations[visit.activityKind];
        int here = Array.FindIndex(all, s => s.Equals(scene, StringComparison.OrdinalIgnoreCase));
        return all.Skip(here + 1).FirstOrDefault(Scenes.Has) ?? HospitalData.Ending;
    }
}
