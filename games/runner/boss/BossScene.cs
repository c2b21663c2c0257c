namespace Lumipa.Runner;

/// <summary>The fight at the end of a world, from the boss's entrance to the rain of jelly.</summary>
[Scene("ZoomkinBoss")]
public sealed class BossScene : PlayScene
{
    const string Hub = "ZoomkinContentSelect", Thanks = "ZoomkinEnding";
    const int Taps = 3, HeartsFirst = 2;
    const float Moved = 0.5f;

    /// <summary>Time to see the first one fly past, before the next one comes.</summary>
    const float Marvels = 1.8f;

    readonly GameManager game = GameManager.Instance;
    readonly GamePause pause = new();
    readonly Node heroNode = new("hero"), gauge, lesson;
    readonly ThunderSkill skill = new();
    readonly BossBase boss;
    readonly PlayerBossController hero;
    BossEndEvent? end;
    FlightHint hint = null!;
    Node rest = null!;

    public BossScene()
    {
        boss = BossBase.Of(game.World);
        var tail = new Node("tail");
        var hearts = new HeroHpBar { Hero = tail };
        hero = new() { Boss = boss, Hearts = hearts, Skill = skill, Tail = tail };
        boss.Watched = () => heroNode.Position;
        gauge = new Node("gauge") { new BossHpGauge { Boss = boss } };
        lesson = new Node("lesson") { new FlightGuide { Hero = hero, IsLed = true, startDelay = 0.4f, loopInterval = 0.7f } }.Hidden();
    }

    protected override string Music => $"bgm_{game.World.Name}_boss";
    protected override void Leave() => SceneChange.To(Hub);

    public BossBase Boss => boss;
    public PlayerBossController Hero => hero;

    protected override void Build()
    {
        RewardCounter jelly = new() { Total = () => game.jellyPoint - (end?.Owed ?? 0), Most = 9999, Picture = "runner/common/jelly:big" };
        Add(new Node("arena") { new Arena { World = game.World } });
        Add(new Node("fight") { boss });
        Add(new Node("skill") { skill });
        heroNode.Add(hero);
        Add(heroNode);
        Add(new Node("hearts") { hero.Hearts });
        Add(new Node("end") { (end = new() { Boss = boss, Hero = hero, Jelly = jelly }) });
        Add(new Node("hint") { (hint = new(hero)) });
        Add(lesson);
        Add(new Node("top") { new Anchor(Edge.Top, -0.5f, -0.5f), gauge });
        Add(new Node("jelly") { new Anchor(Edge.TopRight, -2.4f, -0.52f), jelly }.Sized(0.85f));
        Add(rest = Buttons.Round("pause", Edge.TopRight, -0.75f, -0.75f, pause.Pause));
        Add(new Node("pause") { pause });
    }

    protected override async Flow Play()
    {
        Exit.IgnoresPause = rest.IgnoresPause = true;           // they answer while the count-down runs, too
        hero.Hearts.InitHp(GameManager.GetHeroCurrTypeNum(game.heroKind) + 1);
        using (Run(boss.Items.SendHearts(HeartsFirst, 0.4f))) await All(hero.Appear(), boss.Appear());
        hero.SetCanMove(true);
        await Learn();
        hero.CanReact = true;
        boss.PlayBossPattern();
        await Until(() => boss.IsBeaten || hero.IsOut);
        if (boss.IsBeaten) await Win(); else await Lose();
    }

    /// <summary>One attack waits until the child has flown out of its way. Who only taps gets on with the third tap.</summary>
    async Flow Learn()
    {
        if (!boss.Teaches || !GameManager.CanTutoBossGame()) return;
        var from = heroNode.Position;
        int taps = 0;
        bool HasToLearn() => taps < Taps && (hero.IsInRed || Vector2.Distance(heroNode.Position, from) < Moved);
        void Tap(bool _) => taps++;
        hero.HoldsFire = true;
        Game.Current.Pointer.Released += Tap;
        try
        {
            await boss.Teach(hero, HasToLearn);
            Sounds.Play("narr_brisko_61");
            await Seconds(0.8f);
            lesson.Active = true;
            await Until(() => !HasToLearn());
            if (hero.IsInRed) await heroNode.MoveTo(hero.WayOut, 0.35f);
        }
        finally
        {
            Game.Current.Pointer.Released -= Tap;
            (lesson.Active, hero.HoldsFire) = (false, false);
        }
        await Seconds(Marvels);
    }

    async Flow Win()
    {
        hint.Enabled = Exit.Active = rest.Active = false;
        GameManager.KeepWin();
        gauge.Animate().Wait(1).MoveBy(0, 2, 0.5f).Ease(InBack);
        await end!.PlayEndEvent();
        SceneChange.To(Scenes.Has(Thanks) ? Thanks : Hub);
    }

    /// <summary>A lost fight is short, and the heroes console the child in their room.</summary>
    async Flow Lose()
    {
        hint.Enabled = Exit.Active = rest.Active = false;
        Sounds.Play("boss_fail");
        boss.Win();
        using var floats = Run(hero.FloatAway());
        await Seconds(3);
        game.Comes = Coming.Lost;
        SceneChange.To(Hub);
    }
}
