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
    const float Breath = 1.6f;
    readonly Node play = new("play", 0, -1.2f);
    readonly HomePopups popups = new();

    public override float AloneFor => float.PositiveInfinity;

    protected override void Build()
    {
        play.Add(Buttons.Make("cast/ui/button:play", new Circle(0.6f), OnButtonPlay).Sized(1.8f));
        Add(new Node("place")
        {
            new Backdrop("farm/home/cover"), new LooseThings("cover"),
            Friend("friend", "cast/farm/cow", "idle", 2, -3.9f, -2.15f), Friend("friend_2", "wumwum", "wave", 2.3f, -1.95f, -3), Friend("friend_3", "cast/farm/chicken", "idle", 1.3f, -0.65f, -3.3f),
        });
        Add(play);
        Add(popups);
        Add(new Node("small talk") { new SmallTalk() });
    }

    static Node Friend(string name, string drawing, string clip, float height, float x, float y)
    {
        var puppet = new Puppet(drawing) { Height = height };
        puppet.Play(clip, loop: true);
        return new(name, x, y) { puppet };
    }

    protected override void OnStart()
    {
        Sounds.Loop("bgm_home", true);
        Sounds.Play("narr_title");
        play.Breathe(0.9f, Breath).Ease(Linear);
    }

    void OnButtonPlay()
    {
        if (popups.Leave()) SceneChange.To(FarmScene.Map);
    }
}
