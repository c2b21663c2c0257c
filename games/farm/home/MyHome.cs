using Shell;
namespace Lumipa.Farm;

/// <summary>The farm's own way in, for a program that has only the farm: the same splash, then <see cref="MyHome"/>.</summary>
[Scene("farm.Splash")]
public sealed class MySplash : SplashScene
{
    protected override string nextScene => "farm.Home";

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
    const float BUTTON_LOOP_INTERVAL = 1.6f;
    static readonly FarmGame farm = new();
    readonly Node play = new("play", 0, -1.2f);
    readonly HomePopups popups = new();

    public override float AloneFor => float.PositiveInfinity;

    protected override void Build()
    {
        play.Add(Buttons.Make("cast/ui/button:play", new Circle(0.6f), OnButtonPlay).Sized(1.8f));
        Add(new Node("place") { new GameCover(farm), new LooseThings("cover") });
        Add(play);
        Add(popups);
        Add(new Node("small talk") { new SmallTalk() });
    }

    protected override void OnStart()
    {
        Sounds.Loop("bgm_home", true);
        Sounds.Play("narr_title");
        play.Breathe(0.9f, BUTTON_LOOP_INTERVAL).Ease(Linear);
    }

    void OnButtonPlay()
    {
        if (popups.Leave()) SceneChange.To(HomeScene.EntranceOf(farm));
    }
}
