namespace Lumipa.Birthday;

/// <summary>The steak lies in the pan. Five taps, five somersaults: each time it flies higher and comes down browner, and the fifth time it is out of sight.</summary>
public sealed class RoastingStep : Step
{
    const int Turns = SteakDone.Tones - 1;
    const float Ground = -3.35f, Size = 0.92f, Drop = 6, OutOfSight = 8.5f, Wide = 1.28f, Flat = 0.74f;
    const string Art = "birthday/steak/pan";
    static readonly Vector2 lies = new(0, 1.34f);

    /// <summary>Its edge, seen while it turns.</summary>
    static readonly Picture edge = Picture.Of(new(3.2f, 0.4f), p =>
    {
        p.Line(new(-1.25f, 0), new(1.25f, 0), 0.34f, Color.FromHex("#B5673C"));
        p.Line(new(-1.25f, 0.06f), new(1.25f, 0.06f), 0.16f, Color.FromHex("#F2C489"));
    });

    readonly Burner burner = new("steak_3_burn");
    readonly Node hob = new("burner", -0.1f, Ground), pan = new("pan");
    readonly Sprite look = new(SteakDone.Tone(0));

    /// <summary>The side that was seasoned: it is seen before each turn with an odd number.</summary>
    readonly Node oil = new("oil") { new Sprite("birthday/steak/oil") }, strewn = new("strewn") { new Sprite("birthday/steak/specks:salt"), new Sprite("birthday/steak/specks:pepper") };
    readonly Node rim = new Node("rim") { new Sprite(edge) }.Hidden();
    readonly UserInput tap = new() { useClick = true, Interactable = false };
    readonly IdleHint hint = new() { First = 2, TapsAt = Vector2.Zero, Enabled = false };
    readonly Gauge gauge;
    readonly Particles bubbles = Simmer.Foam(new(3.9f, 0.9f));
    readonly Particles steam = new(Effects.Steam(size: 1.6f)) { IsOpen = false };

    public RoastingStep(Func<float, Gauge> gauge) => this.gauge = gauge(Turns);

    public Node Steak { get; } = new("steak");

    /// <summary>It has turned over, for the first time, the second time …</summary>
    public event Action<int>? Turned;

    protected override void OnCreate()
    {
        Steak.Add(rim, new Node("side") { look, oil, strewn });
        pan.Add(new Node("back") { new Sprite(Art + "#back") }, new Node("bubbles", lies.X, lies.Y) { bubbles }, Steak, new Node("front") { new Sprite(Art + "#front") { Order = 2 } }, new Node("steam", 0, 1.8f) { steam });
        pan.Add(new Node("tap", lies.X, lies.Y) { tap, hint, new Box(4.6f, 2.2f) });
        hob.Add(burner);
        burner.Top.Add(pan);
        Add(hob.Sized(Size).Hidden());
        Add(gauge.AtEdge());
        Steak.Active = false;
    }

    public override async Flow Play()
    {
        hob.Active = true;
        Sounds.Play("steak_3_pan_appear");
        await hob.SlideIn(new(0, -5));
        await burner.UntilOn();
        steam.IsOpen = true;
        using (Run(Simmer.With("steak_3_oil_boil")))
        {
            await Seconds(0.5f);
            Sounds.Play("narr_birthday_54");
            await PutIn();
            Run(gauge.Come());
            for (int turn = 1; turn <= Turns; turn++)
            {
                await UntilTapped();
                await Flip(turn);
            }
            await Seconds(0.6f);
        }
        burner.GoOff();
        bubbles.IsOpen = steam.IsOpen = false;
        Sounds.Play("steak_3_bar_disappear");
        Run(gauge.Leave());
        await Seconds(0.6f);
        Sounds.Play("steak_3_meat_particle");
        Effects.Play(Effects.Sparkle(size: 1.3f, rim: new(2.4f, 0.4f)), Steak.WorldPosition);
        await Seconds(1.5f);
    }

    async Flow PutIn()
    {
        (Steak.Active, Steak.Position, Steak.Scale) = (true, lies + new Vector2(0, Drop), new(Wide, Flat));
        await Steak.MoveTo(lies, 0.6f).Ease(InQuad);
        await Land("steak_3_meat_land");
    }

    async Flow Land(string sound)
    {
        Sounds.Play(sound);
        Sounds.Play("steak_3_oil_fry");
        pan.Squash(0.04f);
        Effects.Play(Effects.Splash(Color.FromHex("#F9C84A"), 0.9f) with { Rate = 0 }, Steak.WorldPosition);
        bubbles.IsOpen = true;
        await Steak.Wobble(0.07f, 0.05f);
    }

    async Flow UntilTapped()
    {
        bool isTapped = false;
        void Tap(UserInput _) => isTapped = true;
        tap.onPress += Tap;
        tap.Interactable = hint.Enabled = true;
        await Until(() => isTapped);
        tap.onPress -= Tap;
        tap.Interactable = hint.Enabled = false;
        Attention.Instance.Acknowledge();
    }

    /// <summary>Each half turn shows its other side.</summary>
    async Flow Flip(int turn)
    {
        float high = turn == Turns ? OutOfSight : 0.8f + 0.75f * turn, seconds = 0.62f + 0.12f * turn, halves = 2 * turn - 1;
        Sounds.Play("steak_3_meat_reverse");
        gauge.FillGauge(1);
        bubbles.IsOpen = false;
        Steak.Value(0, halves * MathF.PI, seconds, angle =>
        {
            float side = MathF.Cos(angle);
            look.Picture = SteakDone.Tone(side > 0 ? turn - 1 : turn);
            strewn.Active = side > 0 == (turn % 2 == 1);
            oil.Active = turn == 1 && side > 0;
            Steak.Scale.Y = Flat * Math.Max(0.06f, Math.Abs(side));
            rim.Scale.Y = 1 / Steak.Scale.Y;            // as thick as ever
        }).Ease(Linear);
        rim.Active = true;
        await Steak.JumpTo(lies, high, seconds);
        rim.Active = false;
        Steak.Scale = new(Wide, Flat);
        look.Picture = SteakDone.Tone(turn);
        Turned?.Invoke(turn);
        await Land("steak_3_meat_land");
    }
}
