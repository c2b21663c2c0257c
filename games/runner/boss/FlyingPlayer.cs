namespace Lumipa.Runner;

/// <summary>
/// The hero in the fight. It flies to the finger from the very frame in which that comes down, and fires by itself. Only a small circle round its
/// chest can be hit.
/// </summary>
public sealed class FlyingPlayer : Component
{
    public const float Chest = 0.35f;
    const float MoveSpeed = 8.5f, Brakes = 12, Answers = 0.5f, Still = 0.5f, Sets = 0.2f, Pace = 7;
    const float BulletRate = 0.325f, Peace = 2, Stunned = 0.55f, ArmsReach = 0.75f, HeartReach = 3, SkillDamage = 20, StrongFor = 3;
    const float Soft = 1.75f, Thrown = 9, Tumbles = 0.22f;
    static readonly Vector2 basePos = new(-4.1f, 0.1f), skillPos = new(-2.7f, 0.5f), fist = new(0.7f, 0.1f);

    /// <summary>So long a child needs to take it so far: the hand has to get there, too, and may let go on the way.</summary>
    public static float FlightTime(float far) => Sets + far / Pace;

    /// <summary>Where it can fly.</summary>
    public static readonly Rect Sky = new(-5.7f, -2.52f, 11.4f, 3.94f);

    readonly GameManager game = GameManager.Instance;
    readonly FlyingFigure body = new();
    readonly Node chest = new Node("chest") { new Circle(Chest) }, arms = new Node("arms") { new Circle(ArmsReach) };
    readonly Particles trail = new(Effects.Trail(size: 1.1f) with { Rate = 22 }) { Order = 9, IsOpen = false };
    Vector2 speed, grip;
    float rate, safe, tumbles, strong;
    bool isHeld;
    int voice;

    public required BossBase Boss { get; init; }
    public required HeroHearts Hearts { get; init; }
    public required HeroSkills Skills { get; init; }
    public required HeroRelay Relay { get; init; }

    /// <summary>What the hearts fly after.</summary>
    public required Node Tail { get; init; }

    public HeroFigure Body => body;
    Puppet Figure => body.Figure;

    /// <summary>It flies where the finger is, and fires.</summary>
    public bool CanMove { get; private set; }

    /// <summary>Nobody of the team has a heart left.</summary>
    public bool IsOut { get; private set; }
    public int Hits { get; private set; }

    /// <summary>Something has hit it.</summary>
    public event Action<Harm>? Hurt;

    /// <summary>In the lesson it only flies.</summary>
    public bool HoldsFire { get; set; }

    /// <summary>Something is about to come where it is.</summary>
    public bool IsInRed => Boss.Grid.IsRed(Node.Position, Chest);

    /// <summary>The nearest place without a band.</summary>
    public Vector2 WayOut => Boss.Grid.Free(Node.Position, Sky, Chest);

    /// <summary>Can be hit.</summary>
    public bool CanReact { get; set; }

    protected override void OnCreate()
    {
        chest.Need<Circle>().On<Harm>(Meet);
        arms.Need<Circle>().On<Pickup>(Take);
        Boss.Grid.Spares = band => Hearts.currHp < 2 && band.Reaches(Node.Position, Chest);
        Node.Add(new Node("trail", -0.5f, 0) { trail }, chest, arms);
        Node.Add(body);
    }

    protected override void OnEnable()
    {
        InputManager.Instance.OnTouchStartEvent += Press;
        Game.Current.Pointer.Released += Lift;
    }

    protected override void OnDisable()
    {
        if (InputManager.Exist) InputManager.Instance.OnTouchStartEvent -= Press;
        Game.Current.Pointer.Released -= Lift;
    }

    // ---- the finger

    /// <summary>Held where it is, it stays, and goes along with the finger. Held elsewhere, it comes.</summary>
    void Press(ETouchType on, Vector2 place)
    {
        if (on == ETouchType.UI || Node.IsPaused) return;
        isHeld = true;
        grip = Vector2.Distance(place, Node.Position) <= Still ? Node.Position - place : Vector2.Zero;
        if (!CanMove) return;
        body.Press(-1.2f);
        Effects.Play(Effects.Ring(Color.White, 0.5f), place);
        if (voice++ % 2 == 0) PlayBossPlayerSound("yap");
    }

    void Lift(bool _) => isHeld = false;

    protected override void OnUpdate()
    {
        safe -= Clock.Step;
        tumbles -= Clock.Step;
        strong -= Clock.Step;
        chest.Active = CanReact && safe <= 0;
        body.Blink(CanReact && safe > 0 && CanMove);
        if (CanMove)
        {
            Fly();
            Fire();
            Look(IsInRed);
        }
        else speed *= 0.8f;
        (body.Speed, trail.IsOpen) = (speed, speed.Length() > 4);
        (Tail.Position, Hearts.IsRight) = (Node.Position - new Vector2(0, 1.35f), body.IsRight);
        Boss.Items.IsNeeded = Hearts.currHp < HeroHearts.Most;
        if (Boss.Items.IsNeeded && CanMove) CallHearts();
    }

    /// <summary>Whoever lacks a heart need not catch it: from near enough it comes.</summary>
    void CallHearts()
    {
        foreach (var item in World.AllAt<Pickup>(Node.Position, HeartReach)) if (item.myItemType == EItemType.Hearts) item.OnDragging(Node);
    }

    /// <summary>Whoever hovers in the red is seen to be worried.</summary>
    public void Look(bool isWorried) => Figure.Mood(isWorried ? "wide" : null, isWorried ? "oh" : null);

    void Fly()
    {
        var goal = Pointer.Position + grip;
        var want = isHeld ? (Sky.Clamp(goal) - Node.Position) * Brakes : Vector2.Zero;
        if (want.Length() > MoveSpeed) want *= MoveSpeed / want.Length();
        if (tumbles <= 0) speed += (want - speed) * Answers;
        Node.Position = Sky.Clamp(Node.Position + speed * Clock.Step);
        Bounce();
        if (MathF.Abs(want.X) > 2.5f) body.Face(want.X > 0);
        else if (want.Length() < 1) body.Face(Boss.Body.Position.X > Node.Position.X);
    }

    /// <summary>A belly full of jelly is soft: who flies into it is thrown back, and both of them like it. But nobody is thrown back on his flight, or into what comes.</summary>
    void Bounce()
    {
        if (!Boss.IsSoft || Boss.IsAttacking) return;
        var way = Node.Position - Boss.Body.Position;
        if (way.Length() is not (> 0.01f and < Soft) || tumbles > 0) return;
        way /= way.Length();
        (speed, tumbles) = (way * Thrown, Tumbles);
        body.Press(6);
        Boss.Bump(Node.Position, 2);
        Boss.Figure.Play("giggle", layer: 1);
        Sounds.Play("boss_chracter_bounce");
    }

    void Fire()
    {
        rate += Clock.Step;
        if (rate < BulletRate || HoldsFire) return;
        rate = 0;
        PlayBossPlayerSound("missile");
        Figure.Play("shoot", layer: 1);
        Bullet.Fire(Node.Parent!, Node.Position + fist * new Vector2(body.IsRight ? 1 : -1, 1), body.Hero, body.IsRight, isStrong: strong > 0);
    }

    public void SetCanMove(bool canMove)
    {
        CanMove = canMove;
        Look(isWorried: false);
        if (canMove) Figure.Play("hover", loop: true);
    }

    void PlayBossPlayerSound(string kind) => Sounds.Play($"boss_{Name}_{kind}");
    string Name => HeroLook.NameOf(body.Hero);

    // ---- what happens to it

    public async Flow Appear()
    {
        Node.Position = new(Camera.Area.X - 2, -1.5f);
        voice = 0;
        body.Face(true);
        Sounds.Play("boss_chracter_zet");
        PlayBossPlayerSound("zet");
        Figure.Play("fly", loop: true);
        trail.IsOpen = true;
        await Node.Along(Curve.Through(Node.Position, new(-3, -0.9f), new(-2.4f, 0.9f), basePos), 1.1f).Ease(OutQuad);
        Figure.Play("loop");
        Figure.Queue("hover", loop: true);
    }

    void Meet(Harm harm)
    {
        if (safe > 0 || !CanReact || IsOut) return;
        Hits++;
        harm.Meet();
        Hurt?.Invoke(harm);
        DoNow(BeHit());
    }

    /// <summary>It tumbles and sees stars, and everybody sees why. Then nothing can happen to it for a while.</summary>
    async Flow BeHit()
    {
        safe = Peace + Stunned;
        SetCanMove(false);
        bool isLast = !Hearts.DecreaseHp();
        Boss.HitPlayer();
        Sounds.Play("boss_chracter_crash");
        PlayBossPlayerSound("scream");
        Camera.Shake(0.16f, 0.3f);
        Effects.Play(Effects.Burst(Paint.Yellow, 0.7f), Node.Position);
        body.Face(true);
        body.Press(5);
        Figure.Play("bump");
        if (isLast)
        {
            await HandOver();
            return;
        }
        await Node.MoveTo(Sky.Clamp(Node.Position - new Vector2(0.7f, 0)), Stunned).Ease(OutQuad);
        SetCanMove(true);
    }

    /// <summary>Who has no heart left floats away, and the next one of the team comes flying.</summary>
    async Flow HandOver()
    {
        CanReact = false;
        PlayBossPlayerSound("die");
        IsOut = !Relay.Next();
        await body.FloatAway();
        if (IsOut) return;
        body.Become(Relay.Hero);
        await Appear();
        Hearts.InitHp(game.HeartsToBegin);
        (CanReact, safe) = (true, Peace);
        SetCanMove(true);
    }

    void Take(Pickup item)
    {
        if (IsOut || item.myItemType == EItemType.Skill && (!CanMove || Boss.IsBusy)) return;
        var place = item.Node.WorldPosition;
        Sounds.Play("boss_chracter_get_skill");
        Effects.Play(Effects.Sparkle(size: 1.2f), place);
        body.Press(-4);
        item.Node.Destroy();
        switch (item.myItemType)
        {
            case EItemType.Hearts: Hearts.IncreaseHp(place); break;
            case EItemType.Power: strong = StrongFor; break;
            case EItemType.Skill: DoNow(UseSkill()); break;
        }
    }

    /// <summary>A wave sweeps the sky clean, the boss has to stand still, and then it gets to know what a hero can do.</summary>
    async Flow UseSkill()
    {
        SetCanMove(false);
        CanReact = false;
        try
        {
            Boss.Hold();
            Sounds.Play("boss_chracter_emp");
            Node.Parent!.Add(new Node("wave", Camera.Area.X - 1, 0) { new DefenceEnergy() });
            body.Face(true);
            Figure.Play("skill_on");
            Figure.Queue("skill_loop", loop: true);
            PlayBossPlayerSound("skill");
            await Node.MoveTo(skillPos, 0.5f).Ease(InOutQuad);
            FirebaseManager.Instance.SkillEvent(game.Title);
            Sounds.Play("narr_brisko_" + Name);
            await Skills.Use(body.Hero, Boss);
            Boss.DecreaseHp(SkillDamage);
            if (!Boss.IsBeaten) Boss.Figure.Play("hit", loop: true);
            Effects.Play(Effects.Puff(size: 1.6f), Boss.Body.Position);
            Figure.Play("loop");
            await Node.MoveTo(basePos, 0.7f).Ease(InOutQuad);
        }
        finally
        {
            Boss.Release();
            if (!Boss.IsBeaten)
            {
                (CanReact, safe) = (true, 0.5f);
                SetCanMove(true);
            }
        }
    }

    // ---- the end

    /// <summary>The fight is over. It flies where it will be seen.</summary>
    public async Flow MoveToBossEndPoint(Vector2 place)
    {
        DoNothing();
        body.Become(Relay.Hero);
        SetCanMove(false);
        (CanReact, safe) = (false, 0);
        Hearts.Node.FadeTo(0, 0.5f);
        body.Face(true);
        Figure.Play("hover", loop: true);
        await Node.MoveTo(place, 1).Ease(InOutQuad);
    }
}
