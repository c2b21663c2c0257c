namespace Lumipa.Hospital;

/// <summary>What all scenes of the hospital share: they play their activities one after the other, and a button leads back to the board.</summary>
public abstract class SingletonMasterScene<T> : PlayScene where T : SingletonMasterScene<T>
{
    IReadOnlyList<ActivityBase> all = [];
    Steps activities = new();

    /// <summary>The one that is open, or null.</summary>
    public static T? instance => Scenes.Current as T;
    public static bool Exist => instance is not null;

    protected static GameData Data => GameData.Instance;
    protected static SIcon Visit => Data.currIconData;

    /// <summary>The music of the scene before goes on.</summary>
    protected override string Music => "";

    /// <summary>Deep in an ear or a tummy it is still the patient who is heard.</summary>
    protected override string? Unseen => Visit.Animal;

    /// <summary>What is played here, in its usual order. Only one of them is seen at a time.</summary>
    protected virtual IReadOnlyList<ActivityBase> activitySceneList => [];

    /// <summary>In which order they are played, by their numbers; one of them may come again.</summary>
    protected virtual IEnumerable<int> Order => Enumerable.Range(0, all.Count);

    public int currActivityIndex => all.Index().FirstOrDefault(a => a.Item == activities.Current).Index;

    /// <summary>The activity that is seen, or something within it; null if there is none of this type.</summary>
    public U? GetCurrActivityInstance<U>() where U : Component => activities.Current?.Node.Find<U>();

    protected override void Build()
    {
        all = activitySceneList;
        Add(new Node("activities") { (activities = new(all)) });
        activities.Changed += Begin;
    }

    static void Begin(Step activity)
    {
        SoundManager.Instance.StopAllEffect();
        Sounds.Play(((ActivityBase)activity).Music);
        (Camera.Position, Camera.Node.Scale) = (Vector2.Zero, Vector2.One);
    }

    /// <summary>The scene from its beginning to its end.</summary>
    protected override async Flow Play()
    {
        foreach (int i in Order) await MoveToActivityScene(i, all[i].CanAds);
    }

    /// <summary>Plays one of them to its end, with <paramref name="canAds"/> perhaps after an advertisement.</summary>
    protected async Flow MoveToActivityScene(int index, bool canAds = false)
    {
        activities.Change = swap => new() { Covered = swap, HasAdvert = canAds };
        await activities.Play(all[index]);
    }

    /// <summary>Opened alone, a scene looks for a patient whose road leads there.</summary>
    protected override void Prepare() => PrepareFor(visit => Road.Leads(Name, visit));

    protected static void PrepareFor(Func<SIcon, bool> fits)
    {
        var fitting = VisitBoard.All.Where(fits).ToArray();
        if (fitting.Length > 0 && !fits(Visit)) Data.SetCurrentMapData(Dice.Pick(fitting));
    }

    /// <summary>Leaves the patient for the board.</summary>
    protected override void Leave() => UISetter.OnMoveToScene(GameData.ContentsSelect, ScreenEffectType.LoadingAnimation);
}
