namespace Lumipa.Dinosaur;

/// <summary>The drill car with Nuva and Diro, and all that can happen to them. They drive, or they feel something; meanwhile nothing else reaches them.</summary>
public sealed class DrillRide : Component
{
    const float KickBack = 3.6f, StopsShort = 2.2f, Marvels = 1.5f, Gapes = 1.1f, Deep = 0.74f;
    readonly DrillCar look = new();
    Particles[] clods = [];
    Particles dust = null!;
    DrillMotion movement = null!;
    float speed;
    bool isFeeling;

    public required Ground Ground { get; init; }
    public required Site Site { get; init; }

    public Soil Soil => Ground.Soil;
    public Crew Crew => look.Crew;

    /// <summary>The child may steer it.</summary>
    public bool IsSteered { get; set => movement.IsSteered = (field = value) && !isFeeling; }

    /// <summary>It can be steered, and be hit.</summary>
    public bool IsFree => movement.IsSteered;
    public bool IsDriving => movement.IsDriving;
    public bool Slow { get => movement.Slow; set => movement.Slow = value; }
    public Vector2 Velocity => movement.Velocity;
    public float Load => movement.Load;

    /// <summary>What its crew looks at.</summary>
    public Vector2? Watches { get; set; }

    /// <summary>What has just come to light before it.</summary>
    public Vector2? Admires { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(movement = new() { Soil = Soil });
        movement.Started += () => Answer("volcano_2_car_rev", 0.7f, 1.2f);
        movement.Braked += () => Answer("volcano_2_car_brake", 0.5f, -0.8f);
        movement.Turned += () => look.Bounce(1.3f);
        dust = new(Effects.Dust(Site.Earth[0].Fade(0.8f), 1.1f) with { Burst = 0, Rate = 16, StaysBehind = true, Spread = new(0.6f, 1.2f) }) { Order = 4 };
        clods = [Clods((80, 215)), Clods((-35, 100))];
        Node.Add(new Node("dust") { dust }, new Node("clods") { clods[0], clods[1] });
        Node.Add(new Node("car") { look });
        Crew.Pastime = "idle";
    }

    /// <summary>They fly back behind the car: to the left while it drives to the right.</summary>
    Particles Clods((float, float) angle) => new(Effects.Crumbs(size: 1.6f) with { Rate = 46, Angle = angle, Speed = (2, 5), Spread = new(0.5f, 1.7f), StaysBehind = true, Colors = Site.Earth }) { Order = 4, IsOpen = false };

    // ---- the finger

    public void Press()
    {
        if (!IsFree) look.Bounce(0.6f);                 // still busy, but not deaf
        else if (!movement.Press()) Honk();
    }

    public void Steer() { if (IsFree) movement.Steer(); }
    public void Release() => movement.Release();

    /// <summary>Here we are!</summary>
    public Tween Honk()
    {
        Answer("volcano_2_car_guide", 2.2f, 0);
        return Node.Animate().Wait(0.5f).Then(() => look.Bounce(1.8f)).Wait(0.4f);
    }

    void Answer(string sound, float up, float back)
    {
        Sounds.Play(sound);
        look.Bounce(up, back);
    }

    // ---- what is seen and heard

    protected override void OnUpdate()
    {
        float now = Velocity.Length(), faster = (now - speed) / Clock.Step;
        speed = now;
        bool works = Load > 0.1f && now > 0.4f;
        (clods[0].IsOpen, clods[1].IsOpen, dust.IsOpen) = (works && movement.Side > 0, works && movement.Side < 0, now > 1.5f && !Slow);
        (clods[0].Node.Position, dust.Node.Position) = (movement.Ahead * 1.1f, movement.Ahead * -1.3f + new Vector2(0, -0.6f));
        Sounds.Loop("volcano_2_car_drill", works || IsDriving);
        Sounds.Loop("volcano_2_car_wheels", now > 1 && !works);
        Crew.Pastime = movement.Power > 0.2f ? "ride" : "idle";
        Crew.LookAt(Admires ?? (isFeeling ? null : Watches ?? (IsDriving ? Pointer.Position : null)));
        look.Show(movement.Side, movement.Pitch, now, movement.Power, Load, faster);
    }

    protected override void OnDisable()
    {
        Sounds.Loop("volcano_2_car_drill", false);
        Sounds.Loop("volcano_2_car_wheels", false);
    }

    /// <summary>It goes along this way by itself.</summary>
    public async Flow Along(Curve way, float seconds)
    {
        movement.IsLed = true;
        try { await Node.Along(way, seconds).Ease(InOutSine); }
        finally { movement.IsLed = false; }
    }

    // ---- what passes

    /// <summary>Something turns it aside: it finds its way round, so quickly.</summary>
    public void Slide(Vector2 away, float pace) => movement.Slide(away, pace);

    /// <summary>A mere bump: on it goes, and one of the two may find it funny.</summary>
    public void Jolt()
    {
        look.Bounce(1.6f, 1.5f);
        Run(Crew.Feel(Dice.Chance(0.5f) ? "laugh" : "ride", Dice.Chance(0.5f) ? "duck" : "ride"));
    }

    /// <summary>Somebody is after them!</summary>
    public void Notice() => Run(Crew.Feel("surprise", "duck"));

    // ---- what stops it

    /// <summary>Lets them feel something, unless they are busy with something else. A finger that is still down then leads on.</summary>
    void Feel(Func<Flow> what)
    {
        if (IsFree) Run(Through(what));
    }

    async Flow Through(Func<Flow> what)
    {
        (isFeeling, movement.IsSteered) = (true, false);
        movement.Stop();
        try { await what(); }
        finally
        {
            (isFeeling, movement.IsSteered) = (false, IsSteered);
            if (IsSteered && Pointer.IsDown && InputManager.Instance.inputTarget is not null) movement.Steer();
        }
    }

    /// <summary>Something has thrown it back: stars before the eyes, or only a fright.</summary>
    public void BeThrownBack(Vector2 hitPoint, bool fromStone) => Feel(async () =>
    {
        Throw(Node.Position - hitPoint);
        if (fromStone) Sounds.Play("volcano_2_car_dizzy");
        else Sounds.Play("volcano_2_car_crash");
        Say(fromStone ? "dizz" : "surprise_02");
        using (look.SeeStars(fromStone)) await Crew.Feel(fromStone ? "dizzy" : "surprise", fromStone ? "dizzy" : "duck");
    });

    /// <summary>It was bitten.</summary>
    public void BeBitten(Vector2 direction, Func<Flow> bite) => Feel(async () =>
    {
        Throw(direction);
        Fear();
        await bite();
        await Crew.Feel("laugh", "sigh");
    });

    /// <summary>Something has come to light: two wide mouths, or two long faces. The car stops short, so that it lies before the drill.</summary>
    public void OnFind(int find, Vector2 place) => Feel(async () =>
    {
        bool thrills = find <= Site.Thrilling;
        movement.Velocity = Vector2.Normalize(Node.Position - place) * StopsShort;
        look.Bounce(thrills ? 1.8f : 0.4f, 1.6f);
        Say(thrills ? "impressed" : "disappointed");
        if (!thrills) Sounds.Play("volcano_2_car_fail");
        Run(Crew.Feel(thrills ? "surprise" : "no", thrills ? "clap" : "sigh"));
        Admires = place;
        await Seconds(Marvels);
        if (IsSteered) Admires = null;
    });

    /// <summary>It sinks, is held for a moment and comes out again with a leap, where it wanted to go.</summary>
    public void Sink(Vector2 pool, float reach, Action caught, Action free) => Feel(async () =>
    {
        caught();
        Fear();
        movement.IsLed = movement.KeepsLevel = true;
        try
        {
            look.Node.ScaleTo(Deep, 0.75f);
            await Node.MoveTo(pool + new Vector2(0, -0.75f), 0.75f).Ease(InOutQuad);
            await Seconds(1);
            free();
            Sounds.Play("volcano_2_car_bounce");
            Run(Crew.Feel("cheer", "cheer"));
            look.Node.ScaleTo(1, 0.4f).Ease(OutBack);
            await Node.JumpTo(Field.Room.Clamp(pool + new Vector2(movement.Side * (reach + 1.9f), 0.3f)), 1.5f, 0.7f);
        }
        finally { movement.IsLed = movement.KeepsLevel = false; }
        look.Bounce(2.6f);
        Effects.Play(Effects.Dust(Site.Earth[0], 1.6f), Node.Position + new Vector2(0, -1));
    });

    void Throw(Vector2 away)
    {
        movement.Velocity = away == Vector2.Zero ? default : Vector2.Normalize(away) * KickBack;
        look.Bounce(2.4f, 2);
        Camera.Shake(0.12f, 0.35f);
    }

    void Fear()
    {
        Say("surprise_02");
        Crew.Nuva.Play("scream", loop: true);
        Crew.Diro.Play("duck", loop: true);
    }

    void Say(string what)
    {
        Sounds.Play("volcano_2_nuva_" + what);
        Sounds.Play("volcano_2_diro_" + what);
    }

    /// <summary>The bones! It stays here.</summary>
    public async Flow Arrive(Func<Flow> comeNear)
    {
        IsSteered = false;
        movement.Stop();
        look.Bounce(2);
        Sounds.Play("volcano_2_get_fossil");
        await Seconds(Gapes);
        await All(Crew.Nuva.Say("narr_dino_11_volcano"), comeNear());
        Crew.Nuva.Play("cheer", loop: true);
        Run(Cheer());
    }

    async Flow Cheer()
    {
        await Crew.Diro.Say("narr_dino_12_volcano", "joy_2");
        Say("joy");
        Crew.Diro.Play("joy_2", loop: true);
    }
}
