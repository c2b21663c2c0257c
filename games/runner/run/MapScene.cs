/*
 * Runs one trip through a world, from the hero's entrance to the flight into the boss fight, or
 * the way home after a loss. Build ties way, hero, hearts, powers and scenery together and listens
 * to their events; Play then waits for one of two flags, IsOver or powers.IsOut. Meanwhile the way
 * reports each column to Reach, which keeps it in now and starts lessons and tunnels as flows
 * beside Play. These flows share now, scenery, learns and hero.CanMove, and stop the way through
 * Hold, which counts its holders.
 */
namespace Lumipa.Runner;

/// <summary>The run through a world: three stages, after each a tunnel of jelly. A swipe changes the floor, all else comes by itself.</summary>
[Scene(HeroScenes.Run)]
public sealed class MapScene : PlayScene
{
    /// <summary>
    /// The way begins at -9 with columns 2.56 wide, so the first three have their centres at -7.72,
    /// -5.16 and -2.6. A column is reached once its left edge is behind the hero; for the third
    /// that is -3.88, so all three are reported in the way's first update, even while it is held.
    /// </summary>
    const float HeroX = -3.7f;

    readonly GameManager game = GameManager.Instance;
    readonly Node heroNode = new("hero", HeroX, MapBuilder.FloorAt(Maps.Rows - 1));
    readonly GamePause pause = new();
    /// <summary>
    /// A field initializer cannot read another instance field, so this asks GameManager.Instance
    /// and not game.
    /// </summary>
    readonly WaitingBoss boss = new() { Boss = BossBase.Of(GameManager.Instance.World) };
    readonly SwipeGuide guide = new() { IsLed = true, startDelay = 0.4f, loopInterval = 0.7f };
    readonly Node lesson = new Node("lesson").Hidden();
    MapBuilder way = null!;
    RunningPlayer hero = null!;
    PlayerPowers powers = null!;
    HeroHearts hearts = null!;
    RunGauge gauge = null!;
    RewardCounter jelly = null!;
    SwipeHint hint = null!;
    Node scenery = null!, rest = null!;
    Column now = null!;

    /// <summary>Until both lessons are over, only what they ask for can be done.</summary>
    bool learns;

    protected override string Music => $"bgm_{game.World.Name}_{game.World.Stages[0].Name}";

    protected override void Leave()
    {
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Quit);
        SceneChange.To(HeroScenes.Room);
    }

    protected override IEnumerable<(Picture Look, Action Act)> Helpers => HeroHelpers.OnWay(way);

    protected override void Prepare() => game.HeroReordering(GameManager.Heroes);

    public RunningPlayer Hero => hero;
    public PlayerPowers Powers => powers;
    public MapBuilder Way => way;

    /// <summary>The hero has come to the end of the way.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The look of the world at this moment.</summary>
    public Stage Stage => scenery.Need<Scenery>().Stage;

    protected override void Build()
    {
        var world = game.World;
        // Take overwrites the maps it is called on, so the fallback reads a fresh copy rather than
        // reusing one that may be half changed.
        var maps = TableExport.Load("Zoomkin_Map", export => Maps.Own().Take(export)) ?? Maps.Own();
        game.ResetGame();
        // Read before LearnRunning is called, so that this run still counts as the first one.
        learns = !GameManager.KnowsRunning;
        GameManager.LearnRunning();
        way = new() { World = world, Maps = maps, Plan = new(world, maps, learns), Hero = heroNode };
        hero = new() { Way = way };
        hearts = new() { Hero = heroNode };
        HeroRelay relay = new();
        powers = new() { Hero = hero, Hearts = hearts, Relay = relay };
        scenery = MakeScenery(world.Stages[0]);
        Add(scenery);
        Add(new Node("way") { way });
        heroNode.Add(hero, powers);
        Add(heroNode);
        Add(new Node("hearts") { hearts });
        Add(new Node("hint") { (hint = new() { Hero = hero, Powers = powers }) });
        Add(new Node("boss") { boss });
        lesson.Add(guide);
        Add(lesson);
        Add(new Node("relay") { new Anchor(Edge.BottomLeft, 0.55f, 0.46f), relay });
        Add(new Node("gauge") { new Anchor(Edge.Top, -0.38f, -0.5f), (gauge = new() { Goal = boss.Boss.Head }) });
        Add(new Node("jelly") { new Anchor(Edge.TopRight, -2.4f, -0.52f), (jelly = new() { Total = () => game.jellyPoint, Most = 9999, Picture = "runner/common/jelly:big" }) }.Sized(0.85f));
        Add(rest = Buttons.Round("pause", Edge.TopRight, -0.75f, -0.75f, pause.Pause));
        Add(new Node("pause") { pause });
        // Comfort adds hearts to the usual number, but never beyond HeroHearts.Most.
        hearts.InitHp(Math.Min(HeroHearts.Most, game.HeartsToBegin + game.Comfort));
        way.Reached += Reach;
        powers.Taken += Count;
        powers.Hurt += () =>
        {
            scenery.Need<Scenery>().Cheer(1);
            hint.Comfort();
            way.Plan.Comfort();
        };
    }

    /// <summary>
    /// Way and Height are functions, so the scenery can ask for the present values at any time.
    /// Height is 0 on the lowest floor and 2.02 one floor above it.
    /// </summary>
    Node MakeScenery(Stage stage) => new("scenery") { new Scenery { World = game.World, Stage = stage, Way = () => way.Way, Height = () => heroNode.Position.Y - MapBuilder.FloorAt(Maps.Rows - 1) } };

    void Count(Pickup item)
    {
        if (!item.IsJelly)
        {
            scenery.Need<Scenery>().Cheer(3);
            return;
        }
        // The total grows first, because the counter reads it through Total.
        game.jellyPoint += item.Worth;
        jelly.Run(jelly.Count(0.03f));
        jelly.Node.Squash(0.06f);
    }

    // ---- the way from left to right

    protected override async Flow Play()
    {
        Exit.IgnoresPause = rest.IgnoresPause = true;           // they answer while the count-down runs, too
        FirebaseManager.Instance.SessionCheckTimeStart($"{game.Title}_Run_{Stage.Name}");
        using (way.Hold()) await hero.Appear();
        hero.CanMove = !learns;
        await Until(() => IsOver || powers.IsOut);
        // If the hearts run out in the same moment as the end is reached, the run is lost.
        if (powers.IsOut) await Lose(); else await FlyOff();
    }

    /// <summary>Notes in the statistics which part of the way begins.</summary>
    void Tell(string part, string end = "") => FirebaseManager.Instance.SessionNoneCheckTimeStart($"{game.Title}_{part}_{Stage.Name}{end}");

    /// <summary>
    /// The column must be in now before a flow starts, since PassTunnel looks up its stage there.
    /// </summary>
    void Reach(Column column)
    {
        (gauge.Place, now) = ((column.Part, column.Share), column);
        switch (column.Sign)
        {
            case Sign.LearnUp: Run(Learn(up: true)); break;
            case Sign.LearnDown: Run(Learn(up: false)); break;
            case Sign.Door: Run(PassTunnel()); break;
            case Sign.End: IsOver = true; break;
        }
    }

    /// <summary>All waits until the child has slid the right way; who only taps gets on with the third tap.</summary>
    async Flow Learn(bool up)
    {
        // Done moves the state on: after the lesson up, learns stays true and CanMove false, so
        // the child still cannot move freely; after the lesson down it is the other way round.
        int taps = 0;
        bool isDone = false;
        void Slide(bool wasUp)
        {
            if (wasUp == up) Done(); else hero.Body.Press(1);
        }
        void Tap() { if (++taps >= 3) Done(); }
        void Done()
        {
            // A slide and a third tap can both come before the flow wakes and unsubscribes; only
            // the first may move the hero.
            if (isDone) return;
            (isDone, learns, hero.CanMove) = (true, up, !up);         // down comes next
            hero.Go(up);
        }
        // The way still runs during this wait. The guide is placed beside the hero's position
        // further down, which would be a point in mid-air if he were still leaping.
        await Until(() => hero.Stands);
        (hero.CanMove, hint.Enabled) = (false, false);
        using (way.Hold())
        {
            hero.Body.Figure.Play("ready", loop: true);
            // Disposed at the end of the block, before the way is released, even if the child
            // answers before the voice has finished.
            using var says = Run(Lesson.Say(up ? "narr_brisko_34" : "narr_brisko_89"));
            guide.IsUp = up;
            lesson.Position = heroNode.Position + new Vector2(2.9f, 1.5f);
            lesson.Active = true;
            hero.Swiped += Slide;
            hero.Tapped += Tap;
            try { await Until(() => isDone); }
            finally
            {
                hero.Swiped -= Slide;
                hero.Tapped -= Tap;
                (lesson.Active, hint.Enabled) = (false, true);
            }
        }
    }

    /// <summary>While nothing but jelly is seen, the next part of the world takes its place behind it; until then its pictures are made.</summary>
    async Flow PassTunnel()
    {
        powers.IsInTunnel = true;
        // Told before scenery is exchanged: Stage reads from scenery, so this names the stage that
        // ends, and the call at the end names the one that begins.
        Tell("Bonus");
        Sounds.Play("run_tunnel");
        var before = scenery;
        // The stage after that of the door's column: the second gives the third, the last gives
        // null, and then the old scenery stays. It is looked up before the first wait, as now
        // changes with each column.
        var next = game.World.Stages.SkipWhile(s => s != now.Stage).Skip(1).FirstOrDefault();
        // Kinds are compared by their order in the enum, so moving ThemePark there changes which
        // worlds get a new tune.
        string tune = game.World.Kind >= EMapKind.ThemePark && next is not null ? $"bgm_{game.World.Name}_{next.Name}" : "";
        Sounds.Prepare(tune);
        if (next is not null)
        {
            Add(scenery = MakeScenery(next));
            scenery.Index = 0;
            scenery.Alpha = 0;
        }
        await Until(() => way.HidesAll);
        before.Alpha = 0;
        // Without a next stage both names mean the same node, which is only hidden here and shown
        // again when the tunnel opens.
        if (before != scenery) before.Destroy();
        await Until(() => !way.HidesAll);
        scenery.Alpha = 1;
        await Until(() => now.Sign == Sign.Exit);
        powers.IsInTunnel = false;
        Sounds.Play(tune);
        Tell("Run");
    }

    // ---- the end

    /// <summary>There it runs! She looks after it, and is off into the sky behind it.</summary>
    async Flow FlyOff()
    {
        hint.Enabled = Exit.Active = rest.Active = false;
        Sounds.Play("bgm_boss_intro");
        hero.Body.Feel("wide", "oh", 1.6f);
        await boss.Warn();
        // Moving is forbidden first, so that no new leap can start while the last one is awaited.
        hero.CanMove = false;
        await Until(() => hero.Stands);
        hero.IsCarried = hero.Body.IsBusy = true;
        // Given back before the take-off, so the way rolls on below while the hero flies.
        using (way.Hold())
        {
            hero.Body.Figure.Play("ready", loop: true);
            await boss.StartMapEndBossMoveSeq(heroNode.Position.Y, passes: () =>
            {
                game.Call("scream");
                hero.Body.Figure.Play("surprise");
                hero.Body.Figure.Queue("ready", loop: true);
            });
        }
        game.Call("stop");
        await hero.Body.Figure.Play("land");
        Sounds.Play("run_character_zet");
        hero.Body.Figure.Play("fly", loop: true);
        heroNode.Add(new Node("trail", -0.4f, 0.6f) { new Particles(Effects.Trail(size: 1.6f)) { Order = PlayerBody.Order - 1 } });
        var from = heroNode.Position;
        // The points are relative to where he stands: from the lowest floor, at (-3.7, -2.655), he
        // ends at (8.3, 6.345).
        await heroNode.Along(Curve.Through(from, from + new Vector2(3, 0.8f), from + new Vector2(7, 4), from + new Vector2(12, 9)), 1.4f).Ease(InQuad);
        // Kept before the scene changes, so the hearts left over are known to the game by then.
        game.Hearts = hearts.currHp;
        HeroChange.On(HeroScenes.Fight);
    }

    /// <summary>A lost run is short, and the heroes console the child in their room.</summary>
    async Flow Lose()
    {
        hint.Enabled = Exit.Active = rest.Active = false;
        Tell("Run", end: "_Lose");
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Lose);
        Sounds.Play("run_fail");
        // The loss is kept and the scene left only when the boss has finished laughing.
        await boss.PlayLaughBoss();
        game.KeepLoss();
        HeroChange.Home(isWon: false);
    }
}
