namespace Shell;

/// <summary>The face of the app: six signs, each a small living picture of its game, and the friends who lead there.</summary>
[Scene("3.Home")]
public sealed class HomeScene : Scene
{
    const float SignSize = 0.8f, ChosenSize = 0.93f, Uncovering = 0.5f, Patience = 20;
    static readonly Vector2 grid = new(2.85f, 2.45f), firstSign = new(-2.85f, 0.3f);

    static readonly Emitter lights = new()
    {
        Pictures = ["cast/things/fx/sparkle"], Rate = 2.5f, Life = (3, 5), Spread = new(13, 5), Angle = (60, 120), Speed = (0.1f, 0.35f), Size = (0.15f, 0.4f),
        Growth = (0, 1, 0), Colors = [Paint.White, Paint.Cream, Paint.Pink],
    };

    readonly Node title = new("title") { new Title() }, board = new("signs");
    readonly Puppet nuva = new("nuva") { Height = 3.3f }, diro = new("diro") { Height = 3.15f };
    readonly List<GameSign> signs = [];
    HomePopups popups = null!;
    float lastTouch;

    public override float AloneFor => float.PositiveInfinity;

    protected override void Build()
    {
        Fit();
        Add(Place());
        Add(Meadow.Build());
        Add(new Node("small talk") { new SmallTalk() });
        Add(Meadow.Lamps());
        Add(title);
        Add(Friend("nuva", nuva, -5.25f));
        Add(Friend("diro", diro, 5.15f));
        for (int i = 0; i < GamePack.All.Count; i++)
        {
            var sign = new GameSign(GamePack.All[i]);
            sign.Chosen += game => Run(OnButtonPlay(sign, game));
            signs.Add(sign);
            board.Add(new Node(GamePack.All[i].Id, firstSign.X + i % 3 * grid.X, firstSign.Y - i / 3 * grid.Y) { sign }.Sized(SignSize));
        }
        Add(board);
        if (Game.Current.Options.IsDeveloper) Add(Buttons.Round("info", Edge.TopLeft, 2.05f, -0.8f, () => SceneChange.To(DevelopersScene.SceneName)));
        Add(popups = new() { Hosts = [nuva.Node, diro.Node] });
    }

    /// <summary>Lights float over the meadow, and wherever it is touched it sparkles.</summary>
    static Node Place()
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play("home_touch");
            Effects.Play(Effects.Sparkle(size: 0.6f), Pointer.Position);
        };
        return new Node("place") { new Backdrop("shell/home/home"), new Box(16, 10), touch, new Particles(lights) { Order = 2 } };
    }

    /// <summary>Touched, they laugh and hop.</summary>
    Node Friend(string name, Puppet puppet, float x)
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play($"home_{name}");
            puppet.Play(Dice.Pick("joy", "laugh", "dance"));
        };
        return new Node(name, x, -2.95f) { puppet, new Box(1.9f, 3) { Offset = new(0, 1.6f) }, touch };
    }

    protected override void OnStart()
    {
        LocalizeResourceManager.ReleaseNarrationSound();
        AdmobController.HideBannerAds();
        Sounds.Loop("bgm_home", true);
        Sounds.Play("narr_title");
        lastTouch = Clock.Time;
        Run(Live());
    }

    protected override void OnUpdate()
    {
        if (Pointer.IsDown) lastTouch = Clock.Time;
        Fit();
    }

    /// <summary>A tall window has room for larger signs. Done before the first picture, too: what was made larger than it is shown is dear to draw without OpenGL.</summary>
    void Fit()
    {
        float tall = Math.Clamp((Game.Current.View.Height - 7.2f) / 2.4f, 0, 1);
        title.Position = new(0, 2.55f + 0.95f * tall);
        title.Scale = new(0.55f + 0.12f * tall);
        board.Scale = new(1 + 0.12f * tall);
    }

    /// <summary>There is always somebody who does something, and a child who does nothing is asked again.</summary>
    async Flow Live()
    {
        await Seconds(Uncovering);
        await Greet();
        while (true)
        {
            await Seconds(Dice.Between(1.5f, 3.5f));
            if (popups.IsLeaving) return;
            if (Clock.Time - lastTouch > Patience && PopupManager.Instance.ActiveCount == 0)
            {
                lastTouch = Clock.Time;
                Sounds.Play("narr_title");
                await Greet();
            }
            else if (Dice.Chance(0.7f)) Dice.Pick<GameSign>(signs).Giggle();
            else Dice.Pick(nuva, diro).Play(Dice.Pick("wave", "laugh", "jump", "dance"));
        }
    }

    async Flow Greet()
    {
        nuva.Play("wave");
        for (int i = 0; i < signs.Count; i++)
        {
            signs[i].Greet();
            await Seconds(0.12f);
        }
        await diro.Play("wave");
    }

    /// <summary>The sign hops and grows, the game's name is heard, and its first scene opens.</summary>
    async Flow OnButtonPlay(GameSign sign, GamePack game)
    {
        if (!popups.Leave()) return;
        Effects.Play(Effects.Sparkle(size: 1.6f), sign.Node.WorldPosition);
        sign.Node.ScaleTo(ChosenSize, 0.5f).Ease(OutBack);
        nuva.Play("joy");
        diro.Play("joy");
        LumipaPackGameData.Instance.currentGame = game.Id;
        using (ScreenEffectManager.Instance.Extension.ShowLoadingSpriteNoBG()) await LocalizeResourceManager.DownLoadAddressable(game.Id);
        Sounds.Stop("narr_title");
        sign.Speak();
        await Sounds.Play("narr_title");
        FirebaseManager.Instance.GameClick(game.Id.ToLowerInvariant());
        SceneChange.To(game.FirstScene);
    }
}
