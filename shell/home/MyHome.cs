namespace Shell;

/// <summary>The farm's own way in, for a program that has only the farm: the same splash, then <see cref="MyHome"/>.</summary>
[Scene("farm.Splash")]
public sealed class MySplash : SplashScene
{
    protected override string Next => "farm.Home";

    protected override void OnStart()
    {
        FirebaseManager.Instance.GameEntry("Splash");
        base.OnStart();
    }
}

/// <summary>The farm's cover with one large button.</summary>
[Scene("farm.Home")]
public sealed class MyHome : Scene
{
    static GamePack Farm => GamePack.All.First(g => g.Id == "Haymoor");
    readonly Node block = new Node("block") { new TouchShield() }.Hidden(), play = new("play", 0, -1.2f);
    readonly SideAds side = new();
    HomePopups popups = null!;
    bool isLeaving;

    protected override void Build()
    {
        popups = new HomePopups { IsLeaving = () => isLeaving };
        play.Add(Buttons.Make("cast/ui/button:play", new Circle(0.6f), Launch).Sized(1.8f));
        Add(new Node("place") { new Backdrop(Farm.Cover) });
        Add(play);
        Add(Buttons.Round("settings", Edge.TopRight, -0.8f, -0.8f, popups.OpenSettings));
        Add(Buttons.Round("exit", Edge.TopLeft, 0.8f, -0.8f, popups.AskToQuit, answersBackKey: true));
        Add(new Node("side") { new Anchor(Edge.Right, -0.85f, 0.6f), side });
        Add(block);
        Add(popups);
    }

    protected override void OnStart()
    {
        Sounds.Loop("bgm_home", true);
        Sounds.Play("narr_title");
        play.Breathe(0.9f, 1.6f).Ease(Linear);
        Run(side.Init());
        Run(popups.ShowAll(isOpen => block.Active = isOpen));
        Run(ServerManager.Instance.LogShowRequest(1, 0, 0, 0, ""));
    }

    void Launch()
    {
        if (isLeaving) return;
        isLeaving = true;
        FirebaseManager.Instance.GameEntry("home_start");
        SceneChange.To(Farm.Entrance);
    }
}
