/*
 * Runs one boss fight as a single flow: Build wires boss, hero, hearts and counters together, and
 * Play leads through entrance, lesson and fight to Win or Lose. The hero holds the boss, and the
 * boss watches the hero's node. The fight itself goes on inside those components while Play waits
 * for IsBeaten or IsOut. Either end switches off the hint and the buttons before it leaves the
 * scene.
 */
namespace Lumipa.Runner;

/// <summary>The fight at the end of a world, from the boss's entrance to the rain of jelly.</summary>
[Scene(HeroScenes.Fight)]
public sealed class BossScene : PlayScene
{
    const int Taps = 3, HeartsFirst = 2;
    const float Moved = 0.5f;

    /// <summary>Time to see the first one fly past, before the next one comes.</summary>
    const float Marvels = 1.8f;

    readonly GameManager game = GameManager.Instance;
    readonly GamePause pause = new();
    readonly HeroRelay relay = new();
    readonly Node heroNode = new("hero"), gauge = new("gauge"), lesson = new Node("lesson").Hidden();
    BossBase boss = null!;
    FlyingPlayer hero = null!;
    BossWin? end;
    JellyConverter? machine;
    FlightHint hint = null!;
    Node rest = null!;

    protected override string Music => $"bgm_{game.World.Name}_boss";
    protected override void Leave()
    {
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Quit);
        SceneChange.To(HeroScenes.Room);
    }

    protected override IEnumerable<(Picture Look, Action Act)> Helpers => HeroHelpers.InFight(boss);

    protected override void Prepare()
    {
        game.HeroReordering(GameManager.Heroes);
        game.ResetGame();
    }

    public BossBase Boss => boss;
    public FlyingPlayer Hero => hero;

    protected override void Build()
    {
        var tail = new Node("tail");
        var skills = new HeroSkills();
        boss = BossBase.Of(game.World);
        boss.Watched = () => heroNode.Position;
        // The hearts follow the tail node, not the hero itself; the hero keeps it 1.35 below its
        // own position in its update.
        hero = new() { Boss = boss, Hearts = new() { Hero = tail }, Skills = skills, Relay = relay, Tail = tail };
        gauge.Add(new BossHpGauge { Boss = boss });
        lesson.Add(new FlightGuide { Hero = hero, IsLed = true, startDelay = 0.4f, loopInterval = 0.7f });
        // Shows the jelly without what is still in the air or taken by the machine. A bonus of
        // 1000 goes into jellyPoint and Owed together, so the total stands still at first and
        // climbs as Owed falls. The lambda reads end and machine late, since both are created
        // further down and need this counter themselves.
        RewardCounter jelly = new() { Total = () => game.jellyPoint - (end?.Owed ?? 0) - (machine?.Taken ?? 0), Most = 9999, Picture = "runner/common/jelly:big" };
        Add(new Node("arena") { new Arena { World = game.World } });
        Add(new Node("fight") { boss });
        Add(new Node("skills") { skills });
        heroNode.Add(hero);
        Add(heroNode);
        Add(new Node("hearts") { hero.Hearts });
        var team = new TeamMates { First = hero.Body };
        Add(new Node("team") { team });
        Add(new Node("end") { (end = new() { Boss = boss, Hero = hero, Jelly = jelly, Team = team }) });
        Add(new Node("hint") { (hint = new(hero)) });
        Add(lesson);
        Add(new Node("relay") { new Anchor(Edge.TopLeft, 1.78f, -0.62f), relay });
        Add(new Node("top") { new Anchor(Edge.Top, -0.38f, -0.5f), gauge });
        Add(new Node("jelly") { new Anchor(Edge.TopRight, -2.4f, -0.52f), jelly }.Sized(0.85f));
        Add(rest = Buttons.Round("pause", Edge.TopRight, -0.75f, -0.75f, pause.Pause));
        Add(new Node("pause") { pause });
        Add(new Node("machine") { (machine = new() { Jelly = jelly }) });
    }

    protected override async Flow Play()
    {
        Exit.IgnoresPause = rest.IgnoresPause = true;           // they answer while the count-down runs, too
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Win, game.Title);
        FirebaseManager.Instance.SessionCheckTimeStart(game.Title + "_Boss");
        hero.Hearts.InitHp(game.HeartsToBegin);
        using (Run(boss.Items.SendHearts(HeartsFirst, 0.4f))) await All(hero.Appear(), boss.Appear());
        hero.SetCanMove(true);
        // CanReact is still false here, so the hero can fly but its chest cannot be hit during the
        // lesson.
        await Learn();
        hero.CanReact = true;
        boss.PlayBossPattern();
        await Until(() => boss.IsBeaten || hero.IsOut);
        // The boss is asked first, so a fight in which both fall at once counts as won.
        if (boss.IsBeaten) await Win(); else await Lose();
    }

    /// <summary>One attack waits until the child has flown out of its way. Who only taps gets on with the third tap.</summary>
    async Flow Learn()
    {
        if (!boss.Teaches || GameManager.KnowsFighting) return;
        GameManager.LearnFighting();
        var from = heroNode.Position;
        int taps = 0;
        // Leaving the red is not enough: a hero out of it but 0.3 from where it began goes on
        // learning, at 0.8 it is done. The third release ends the lesson wherever the hero is.
        bool HasToLearn() => taps < Taps && (hero.IsInRed || Vector2.Distance(heroNode.Position, from) < Moved);
        void Tap(bool _) => taps++;
        hero.HoldsFire = true;
        Game.Current.Pointer.Released += Tap;
        try
        {
            await boss.Teach(hero, HasToLearn);
            using var says = Run(Lesson.Say("narr_brisko_61"));
            await Seconds(0.8f);
            lesson.Active = true;
            await Until(() => !HasToLearn());
            // After three taps the hero may still hover in the red, so it is flown out.
            if (hero.IsInRed) await heroNode.MoveTo(hero.WayOut, 0.35f);
        }
        finally
        {
            // The pointer belongs to the game, not to the scene, so the handler has to come off
            // even if the flow breaks off.
            Game.Current.Pointer.Released -= Tap;
            (lesson.Active, hero.HoldsFire) = (false, false);
        }
        await Seconds(Marvels);
    }

    async Flow Win()
    {
        hint.Enabled = Exit.Active = rest.Active = false;
        game.KeepWin();
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Win);
        relay.Leave();
        gauge.Animate().Wait(1).MoveBy(0, 2, 0.5f).Ease(InBack);
        await end!.PlayEndEvent();
        // The machine starts after PlayEndEvent has settled Owed, so from here the counter goes
        // down just by what the machine takes.
        await machine!.Convert();
        new SceneChange { Scene = HeroScenes.Thanks, HasAdvert = true }.Start();
    }

    /// <summary>A lost fight is short, and the heroes console the child in their room.</summary>
    async Flow Lose()
    {
        hint.Enabled = Exit.Active = rest.Active = false;
        Sounds.Play("boss_fail");
        boss.Win();
        FirebaseManager.Instance.SessionNoneCheckTimeStart(game.Title + "_Boss_Lose");
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Lose);
        game.KeepLoss();
        // Nothing above is awaited, so these three seconds are the whole time the lost fight stays
        // in view.
        await Seconds(3);
        HeroChange.Home(isWon: false);
    }
}
