namespace Lumipa.Hospital;

/// <summary>What all scenes of the hospital share: the patient, the story that is played, and the way back to the board.</summary>
public abstract class SingletonMasterScene<T> : Scene where T : SingletonMasterScene<T>
{
    /// <summary>The one that is open, or null.</summary>
    public static T? instance => Scenes.Current as T;
    public static bool Exist => instance is not null;

    protected static GameData Data => GameData.Instance;
    protected static SIcon Visit => Data.currIconData;

    /// <summary>The scene from its beginning to its end.</summary>
    protected abstract Flow Play();

    protected override void OnStart() => Run(Play());

    /// <summary>Opened alone, a scene looks for a patient that belongs there.</summary>
    protected static void PrepareFor(Func<SIcon, bool> fits)
    {
        if (!fits(Visit)) Data.SetCurrentMapData(Dice.Pick(VisitBoard.All.Where(fits).ToArray()));
    }

    protected void AddBackButton() => Add(Buttons.Round("back", Edge.TopLeft, 0.8f, -0.8f, OnBackButton, answersBackKey: true));

    /// <summary>Leaves the patient for the board.</summary>
    public void OnBackButton() => UISetter.OnMoveToScene(GameData.ContentsSelect, ScreenEffectType.LoadingAnimation);

    /// <summary>The patient, as it looks in this coat.</summary>
    protected static Puppet Patient(float height) => new($"cast/patients/{Visit.Animal}") { Skin = Visit.Skin, Height = height };

    /// <summary>Whoever is on duty.</summary>
    protected static Puppet Receptionist(float height) => new(Data.GetCurrCharName()) { Skin = "reception", Height = height };

    /// <summary>A patient looks as ill as it is; a guest is in good spirits.</summary>
    protected static void ShowHealth(Puppet patient)
    {
        if (Visit.IsHotel) { patient.Play("glad", loop: true); return; }
        patient.Slot("ill").Look = Visit.Treatment;
        foreach (var (slot, look) in Signs()) patient.Slot(slot).Look = look;
        patient.Play("ill_" + Visit.Treatment, loop: true);
    }

    /// <summary>What is seen on the coat.</summary>
    static IEnumerable<(string Slot, string Look)> Signs() => Visit.activityKind switch
    {
        EActivityKind.Skin => Enumerable.Range(0, 10).Select(i => ($"spot_{i}", "dust")).Append(("flies", "flies")),
        EActivityKind.Fur => [("shaved", "shaved")],
        EActivityKind.Bone => [("spot_8", "sore")],
        _ => [],
    };

    /// <summary>Says a line while somebody moves his mouth.</summary>
    protected static async Flow Say(Puppet speaker, string key, string clip = "talk")
    {
        speaker.Play(clip, loop: true);
        await Sounds.Play(key);
        speaker.Play("idle", loop: true);
    }
}
