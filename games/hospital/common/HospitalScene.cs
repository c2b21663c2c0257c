namespace Lumipa.Hospital;

/// <summary>What all scenes of the hospital share: they play their activities one after the other, and a button leads back to the board.</summary>
public abstract class HospitalScene : PlayScene
{
    IReadOnlyList<ActivityBase> all = [];
    Steps steps = new();
    bool isSkipped;

    protected static HospitalData Data => HospitalData.Instance;
    protected static Visit Visit => Data.Visit;

    /// <summary>The music of the scene before goes on.</summary>
    protected override string Music => "";

    /// <summary>Deep in an ear or a tummy it is still the patient who is heard.</summary>
    protected override string? Unseen => Visit.Animal;

    /// <summary>What is played here, in its usual order. Only one of them is seen at a time.</summary>
    protected virtual IReadOnlyList<ActivityBase> Activities => [];

    /// <summary>In which order they are played, by their numbers; one of them may come again.</summary>
    protected virtual IEnumerable<int> Order => Enumerable.Range(0, all.Count);

    /// <summary>The activity that is seen.</summary>
    protected Step? Current => steps.Current;

    protected override void Build()
    {
        all = Activities;
        Add(new Node("activities") { (steps = new(all)) });
        steps.Changed += Begin;
    }

    /// <summary>On to the next activity.</summary>
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => all.Count > 0 ? [("cast/ui/button:next", () => isSkipped = true)] : [];

    static void Begin(Step activity)
    {
        SoundManager.Instance.StopAllEffect();
        Sounds.Play(((ActivityBase)activity).Music);
        (Camera.Position, Camera.Node.Scale) = (Vector2.Zero, Vector2.One);
    }

    /// <summary>The scene from its beginning to its end.</summary>
    protected override async Flow Play()
    {
        foreach (int i in Order) await Open(i, all[i].CanAds);
    }

    /// <summary>Plays one of them to its end, with <paramref name="canAds"/> perhaps after an advertisement.</summary>
    protected async Flow Open(int activity, bool canAds = false)
    {
        steps.Change = swap => new() { Loaded = swap, HasAdvert = canAds };
        isSkipped = false;
        if (Current == all[activity]) Sounds.Play(all[activity].Music);        // it stands there from the beginning
        await Any(steps.Play(all[activity]), Until(() => isSkipped));
    }

    /// <summary>Opened alone, a scene looks for a patient whose road leads there.</summary>
    protected override void Prepare() => PrepareFor(visit => Road.Leads(Name, visit));

    protected static void PrepareFor(Func<Visit, bool> fits)
    {
        var fitting = VisitBoard.All.Where(fits).ToArray();
        if (fitting.Length > 0 && !fits(Visit)) Data.Choose(Dice.Pick(fitting));
    }

    /// <summary>Out of the hospital.</summary>
    protected static void GoHome()
    {
        FirebaseManager.Instance.GamePlaytime();
        Data.GoTo(EMapKind.Home);
        Corridor.To(HospitalData.Home);
    }

    /// <summary>Leaves the patient for the board.</summary>
    protected override void Leave() => Corridor.To(HospitalData.ContentsSelect, ScreenEffectType.LoadingAnimation);
}
