namespace Lumipa.Hospital;

/// <summary>What all scenes of the hospital share: they play their activities one after the other, and a button leads back to the board.</summary>
public abstract class SingletonMasterScene<T> : Scene where T : SingletonMasterScene<T>
{
    IReadOnlyList<ActivityBase> activities = [];

    /// <summary>The one that is open, or null.</summary>
    public static T? instance => Scenes.Current as T;
    public static bool Exist => instance is not null;

    protected static GameData Data => GameData.Instance;
    protected static SIcon Visit => Data.currIconData;

    /// <summary>What is played here, in its usual order. Only one of them is seen at a time.</summary>
    protected virtual IReadOnlyList<ActivityBase> activitySceneList => [];

    public int currActivityIndex { get; private set; }

    /// <summary>The activity that is seen, or something within it; null if there is none of this type.</summary>
    public U? GetCurrActivityInstance<U>() where U : Component => activities.ElementAtOrDefault(currActivityIndex)?.Node.Find<U>();

    protected override void Build()
    {
        activities = activitySceneList;
        foreach (var activity in activities) Add(new Node(activity.GetType().Name) { activity }.Hidden());
        if (activities.Count > 0) activities[0].Node.Active = true;
        AddBackButton();
    }

    protected override void OnStart() => Run(Play());

    /// <summary>The scene from its beginning to its end.</summary>
    protected virtual async Flow Play()
    {
        for (int i = 0; i < activities.Count; i++) await MoveToActivityScene(i);
    }

    /// <summary>Plays one of them to its end. If another one has to make room for it, that happens behind a white cover, with <paramref name="canAds"/> perhaps during an advertisement.</summary>
    protected async Flow MoveToActivityScene(int index, bool canAds = false)
    {
        if (index != currActivityIndex) await new SceneChange { Covered = () => Show(index), IsSilent = canAds, Meanwhile = canAds ? UISetter.Advertisement : null }.Start();
        await activities[index].Play();
    }

    void Show(int index)
    {
        SoundManager.Instance.StopAllEffect();
        activities[currActivityIndex].Node.Active = false;
        currActivityIndex = index;
        activities[index].Node.Active = true;
        Game.Current.Camera.Position = Vector2.Zero;
    }

    /// <summary>Opened alone, a scene looks for a patient that belongs there.</summary>
    protected static void PrepareFor(Func<SIcon, bool> fits)
    {
        var fitting = VisitBoard.All.Where(fits).ToArray();
        if (fitting.Length > 0 && !fits(Visit)) Data.SetCurrentMapData(Dice.Pick(fitting));
    }

    protected void AddBackButton() => Add(Buttons.Round("back", Edge.TopLeft, 0.8f, -0.8f, OnBackButton, answersBackKey: true));

    /// <summary>Leaves the patient for the board.</summary>
    public void OnBackButton() => UISetter.OnMoveToScene(GameData.ContentsSelect, ScreenEffectType.LoadingAnimation);
}
