namespace Shell;

/// <summary>The first thing that is seen: the maker's logo comes alive.</summary>
[Scene("1.Logo")]
public sealed class LogoScene : Scene
{
    const string nextScene = "2.Splash";
    readonly Puppet logo = new("shell/start/logo") { Height = 4, Order = Shelf.Menu };

    protected override void Build()
    {
        _ = SoundManager.Instance;                          // nobody has asked for it yet, and the letters pop
        Add(new Node("sky") { new Backdrop("shell/home/home") { Color = Color.White } });
        Add(new Node("warm-up") { new WarmUp() });
        Add(Meadow.Build());
        Add(new Node("logo", 0, -0.7f) { logo });
        logo.Pose("intro", 0);                              // nothing is written yet
    }

    protected override void OnStart() => Run(Play());

    async Flow Play()
    {
        await logo.Play("intro");
        await Seconds(0.4f);
        SceneChange.To(nextScene);
    }
}
