namespace Lumipa.Runner;

/// <summary>
/// The big rascal at the end of a world. It does one thing at a time: it greets, attacks, gloats, is held by a hero's power, gets angry, has had
/// enough. Each of them is a flow, and a new one ends the old one, which puts everything back in its <c>finally</c>.
/// </summary>
public abstract class BossBase : Component
{
    public const int Order = 4;
    const int Runs = 3;
    const float Pace = 5, Quickly = 0.5f, Gloats = 2, NextKind = 1, HeartEvery = 10, FirstHeart = 4, Ducks = 0.7f, Forgets = 1.3f, Deep = 3.2f;
    const float AngryPer = 0.3f, Last = 0.2f, Again = 1.4f, Haste = 1.2f, Patience = 0.8f;

    readonly Node shape = new Node("shape").Hidden();
    int next;
    int? only;
    float hp, feltAt;
    bool isHeld;

    /// <summary>That of a world is called as the world: CityBoss.</summary>
    public static BossBase Of(HeroWorld world)
    {
        var boss = (BossBase)Activator.CreateInstance(Content.Types.First(t => t.IsSubclassOf(typeof(BossBase)) && t.Name == world.Kind + "Boss"))!;
        boss.World = world;
        return boss;
    }

    public HeroWorld World { get; private set; } = null!;

    /// <summary>All that is seen of it, and all that it does moves this node. It can also be shown alone: then it only plays its clips.</summary>
    public Node Body { get; } = new("boss");
    public WarningGrid Grid { get; } = new();

    /// <summary>What drifts by in a fight.</summary>
    public BossItemSpawner Items { get; } = new();

    /// <summary>What it has sent.</summary>
    protected Node Strikes { get; } = new("strikes");

    /// <summary>Where whoever it plays with is.</summary>
    public Func<Vector2> Watched { get; set; } = () => default;

    public float HpPer => Math.Clamp(hp / strength, 0, 1);

    /// <summary>Where it was beaten before it has more, so that it gets to show all it can.</summary>
    float strength;
    public bool IsAngry { get; private set; }

    /// <summary>In the middle of its tantrum it neither listens nor feels anything.</summary>
    public bool IsBusy { get; private set; }
    public bool IsBeaten { get; private set; }

    /// <summary>Something is about to come, or on its way.</summary>
    public bool IsAttacking => Grid.Shown.Count > 0 || Strikes.Children.Count > 0;

    /// <summary>Who flies into it bounces off. Only when it comes flying itself, that hurts.</summary>
    public bool IsSoft { get; protected set; } = true;

    /// <summary>Shots hit it.</summary>
    bool IsSolid { set => shape.Active = value; }

    // ---- what each world's has of its own

    protected abstract BossTable Easy { get; }
    protected abstract BossTable Hard { get; }
    protected BossTable Table => field ??= TableExport.Load(TableFile, export => BossTable.Of(export.Rows(TableSheet), IsHard)) ?? (IsHard ? Hard : Easy);
    internal string TableFile => $"Zoomkin_Boss_{World.Kind}";
    string TableSheet => $"{World.Kind}_Boss";
    internal string WriteTable() => TableExport.Write((TableSheet, BossTable.Columns, BossTable.RowsOf(Easy, Hard)));
    protected static bool IsHard => GameManager.Instance.IsHard;

    /// <summary>Where it hovers while nothing else is to do.</summary>
    protected abstract Vector2 Home { get; }
    protected abstract Shape Outline { get; }
    public abstract Puppet Figure { get; }

    /// <summary>Its head alone, which has a skin "angry", too.</summary>
    public abstract Picture Head { get; }

    /// <summary>One run of one of its four kinds of attacks.</summary>
    /// <param name="run">Three of a kind follow each other, from 0 on.</param>
    protected abstract Flow Attack(BossPattern pattern, int kind, int run);

    /// <summary>Something soft has hit it there.</summary>
    public abstract void Bump(Vector2 place, float force = 1);

    /// <summary>The end of all its strength: whatever it has carried flies out.</summary>
    /// <param name="burst">Called in that moment, with the place.</param>
    public abstract Flow Burst(Action<Vector2> burst);

    /// <summary>Whether a child can learn to fly here.</summary>
    public virtual bool Teaches => false;

    /// <summary>One attack that waits before the hero until the child has found out how to fly.</summary>
    public virtual async Flow Teach(FlyingPlayer hero, Func<bool> waits) => await NextFrame;

    /// <summary>What else changes when it gets angry.</summary>
    protected virtual void Redden() { }

    protected virtual async Flow Greet()
    {
        Figure.Play("joy", loop: true);
        await All(PlaySound("joy_01"), Seconds(1.2f));
    }

    public Wait PlaySound(string what) => Sounds.Play($"boss_{World.Name}_{what}");

    /// <summary>Some of them hurry once they are angry.</summary>
    protected float Speed(BossPattern pattern) => pattern.Speed * (IsAngry ? Haste : 1);

    // ---- what it does

    protected override void OnCreate()
    {
        hp = strength = Table.Hp * (GameManager.GetClearMapIndex() >= (int)World.Kind ? Again : 1);
        var outline = Outline;
        outline.On<Bullet>(TakeShot);
        shape.Add(outline);
        Body.Add(shape);
        Body.Position = new(Camera.Area.Right + Deep, Home.Y);
        Node.Add(new Node("warnings") { Grid }, Body, Strikes, new Node("items") { Items });
    }

    /// <summary>From now on it does this, and nothing else.</summary>
    void Do(Flow flow)
    {
        Body.KillTweens();
        DoNow(flow);
    }

    /// <summary>The first time that somebody comes from behind, the child is told.</summary>
    protected void TellOfSurprise() { if (Saved.Once("Zoomkin_bossTutorialNarr" + World.Name)) Sounds.Play("narr_brisko_90"); }

    /// <summary>Comes in, and is very pleased to see somebody.</summary>
    public async Flow Appear()
    {
        PlaySound("appear");
        Figure.Play("move", loop: true);
        await Body.MoveTo(Home, 1).Ease(OutBack);
        await Greet();
    }

    public void PlayBossPattern() => Do(Cycle());

    /// <summary>From now on it does only this, again and again, so that one can look at it; without a kind all in turn.</summary>
    public void PlaySpecificPatternLoop(int? kind)
    {
        (only, next) = (kind, 0);
        Do(BeginAnew());
    }

    async Flow BeginAnew()
    {
        await BreakOff(all: true);
        await Cycle();
    }

    /// <summary>Goes on with the next run, wherever it was interrupted.</summary>
    async Flow Cycle()
    {
        IsSolid = true;
        Figure.Play("idle", loop: true);
        using var hearts = Run(SendHearts());
        while (true)
        {
            var (kind, run) = (only ?? next / Runs, next % Runs);
            next = only is null ? next + 1 : (run + 1) % Runs;
            if (run == 0 && kind > 0) Items.SpawnItem(EItemType.Skill);
            if (kind == Table.Patterns.Length)
            {
                next = 0;
                await Seconds(NextKind);
                await BossBackToPos(Pace);
                continue;
            }
            var pattern = Table.Patterns[kind];
            await Attack(pattern, kind, run);
            if (!IsAngry && HpPer <= AngryPer) await GetAngry();
            await Seconds(run == 0 && kind > 0 ? NextKind : pattern.Wait * (IsAngry ? Patience : 1));
        }
    }

    /// <summary>Whoever has all his hearts gets the glove instead.</summary>
    async Flow SendHearts()
    {
        for (bool isFirst = true; ; isFirst = false)
        {
            await Seconds(isFirst && Items.IsNeeded ? FirstHeart : HeartEvery);
            Items.SpawnItem(Items.IsNeeded ? EItemType.Hearts : EItemType.Power);
        }
    }

    /// <summary>The hero has been hit: nothing new comes before it has danced for joy. There is time to breathe.</summary>
    public void HitPlayer()
    {
        if (!IsBusy && !IsBeaten && !isHeld) Do(Gloat());
    }

    async Flow Gloat()
    {
        await BreakOff(all: false);
        Figure.Play("joy", loop: true);
        PlaySound("joy_01");
        await Seconds(Gloats);
        await Cycle();
    }

    /// <summary>A hero's power blows everything away. It comes home and takes what comes, until <see cref="Release"/>.</summary>
    public void Hold()
    {
        isHeld = true;
        Do(BeHeld());
    }

    public void Release() => isHeld = false;

    async Flow BeHeld()
    {
        await BreakOff(all: true, lower: Ducks);
        await Until(() => !isHeld);
        if (!IsAngry && HpPer <= AngryPer) await GetAngry();
        await Cycle();
    }

    async Flow GetAngry()
    {
        (IsBusy, IsSolid) = (true, false);
        try
        {
            await BossBackToPos(Pace);
            PlaySound("angry");
            var show = Figure.Play("angry");
            await Figure.Event("steam");
            PlaySound("angry_eff");
            IsAngry = true;
            Figure.Skin = "angry";
            Redden();
            await show;
            Figure.Play("idle", loop: true);
        }
        finally { (IsBusy, IsSolid) = (false, !IsBeaten); }
    }

    async Flow HaveEnough()
    {
        Items.Clear();
        await BreakOff(all: true);
        Figure.Play("full", loop: true);
    }

    /// <summary>A good loser: it waves, and sinks out of sight.</summary>
    public async Flow Sink()
    {
        Figure.Play("die", loop: true);
        await Body.MoveY(Camera.Area.Y - Deep, 2.6f).Ease(InQuad);
    }

    /// <summary>Nobody is left to play with: it has won.</summary>
    public void Win() => Do(Triumph());

    async Flow Triumph()
    {
        await BreakOff(all: true);
        Figure.Play("win", loop: true);
        PlaySound("boss_0" + Dice.Between(1, 3));
    }

    /// <summary>What it has sent goes, unless all must go only what still waits; shots fly through it while it hurries home.</summary>
    async Flow BreakOff(bool all, float lower = 0)
    {
        foreach (var strike in Strikes.All<Strike>().ToArray()) strike.CallOff(all);
        IsSolid = false;
        await BossBackToPos(lower: lower);
    }

    /// <summary>Home, at so many units a second; without a speed at once.</summary>
    protected async Flow BossBackToPos(float? speed = null, float lower = 0)
    {
        var place = Home - new Vector2(0, lower);
        Figure.Play("move", loop: true);
        Body.TurnTo(0, Quickly);
        Body.ScaleTo(1, Quickly);
        await Body.MoveTo(place, speed is { } pace ? Math.Max(0.1f, Vector2.Distance(Body.Position, place) / pace) : Quickly).Ease(InOutQuad);
        Figure.Play("idle", loop: true);
    }

    // ---- what it takes

    void TakeShot(Bullet shot)
    {
        if (shot.IsSpent) return;
        Sounds.Play("boss_hit");
        Bump(shot.Node.WorldPosition, shot.bulletDmg);
        if (Clock.Time - feltAt > Forgets)
        {
            feltAt = Clock.Time;
            Figure.Play("red", layer: 1);
        }
        shot.Burst();
        DecreaseHp(shot.bulletDmg);
    }

    /// <summary>Before it has had its tantrum, it does not give up.</summary>
    public void DecreaseHp(float damage)
    {
        if (IsBeaten) return;
        hp = Math.Max(hp - damage, IsAngry ? 0 : strength * Last);
        if (hp > 0) return;
        IsBeaten = true;
        Do(HaveEnough());
    }
}
