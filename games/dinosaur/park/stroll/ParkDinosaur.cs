namespace Lumipa.Dinosaur;

/// <summary>A dinosaur on the meadow. It does one thing at a time: it strolls, answers a tap, hangs from the finger or comes down.</summary>
/// <param name="size">1 is its own.</param>
public sealed class ParkDinosaur(DinosaurData data, float size) : Component
{
    const float Pace = 1, Hurry = 2.6f, Pull = 0.5f, Wishes = 3.5f;

    static readonly string[] answers = ["roar", "attack", "angry"];

    readonly UserInput input = new() { useDrag = true, allowXAxis = false, allowYAxis = false };
    readonly Node wish = new("wish");
    readonly ParkIcon icon = new(data);
    int answer = data.id;
    Tween? walk;
    DinosaurFigure figure = null!;
    Vector2 pressedAt;
    bool isBusy;

    public required ParkScene Park { get; init; }
    public DinosaurData Data => data;

    /// <summary>The ring of light out of which it leaps, when it is new here.</summary>
    public LightRing? ComesFrom { get; set; }

    /// <summary>Where it stands or is going: others keep their distance.</summary>
    public Vector2 Goal { get; set; }
    public float Height => size * data.Height;
    public bool IsCarried { get; private set; }

    /// <summary>How often it was tapped and carried.</summary>
    public int Answers { get; private set; }
    public int Flights { get; private set; }

    public Vector2 Crown => figure.Crown;

    /// <summary>The middle of it, where a finger finds it.</summary>
    public Vector2 Middle => Node.ToWorld(new(0, 0.45f * Height));

    /// <summary>How much the ground feels it; ptera never quite comes down.</summary>
    float Weight => data.IsBaby ? 0.1f : data.dinosaur == Species.brachio ? 1 : data.dinosaur == Species.ptera ? 0 : 0.32f;

    /// <summary>A hand holds it by its back, or by the scruff of its neck.</summary>
    float GripHeight => (data.dinosaur == Species.brachio ? 0.4f : 0.58f) * Height;

    protected override void OnCreate()
    {
        figure = new(data, Height, GripHeight) { Watches = () => Watched, Ground = place => ParkScene.Inside(place, 0) };
        figure.Mark(new("dinosaur/park/marker"));
        Node.Add(new SortGroup(), new Capsule(new(0, 0.3f * Height), new(0, 0.62f * Height), 0.3f * Height + 0.1f), input, figure);
        Node.Add(wish);
        wish.Add(icon);
        icon.Pressed += () => Park.Visit(this);
        input.onPress += _ => Press();
        input.onDrag += _ => { if (!IsCarried) Tug(Pointer.Position - pressedAt); };
        input.onRelease += _ => { if (!IsCarried) Answer(); };
        input.Ended += _ => { if (IsCarried) Do(Fall()); else Settle(); };
        foreach (var (what, then) in new (string, Action)[]
        {
            ("voice", () => Say("select")), ("huff", () => Say("huff")), ("thump", () => Thump(0.3f)), ("quake", () => Thump(Math.Max(Weight, 0.3f))), ("scrape", () => Dust(0.5f, -0.3f)), ("skid", () => Dust(0.8f, 0.4f)),
            ("bump", () => Burst(Effects.Burst(Paint.Yellow, 0.7f), 0.9f)), ("whirl", () => Burst(Effects.Leaves(), 0.8f)), ("snort", () => Burst(Effects.Puff(size: 0.6f), 0.6f)), ("clatter", () => Sounds.Play("park_1_clatter")),
        }) Puppet.On(what, then);
    }

    Puppet Puppet => figure.Puppet;
    Node Body => figure.Body;

    /// <summary>All faces turn to where something happens.</summary>
    Vector2? Watched => isBusy || Park.Star is not { } star || star == this ? null : star.figure.Hang.WorldPosition;

    protected override void OnStart() => Do(ComesFrom is { } ring ? Arrive(ring) : Rest(Dice.Between(0.2f, 3f)));

    /// <summary>It does this now and nothing else.</summary>
    void Do(Flow flow)
    {
        icon.Hide();
        walk?.Kill();
        if (Park.Star == this) Park.Star = null;
        IsCarried = isBusy = false;
        DoNow(flow);
    }

    async Flow Arrive(LightRing ring)
    {
        (isBusy, Park.Star) = (true, this);
        ring.Ripple();
        Sounds.Play($"park_1_{data.dinosaur}_on");
        Puppet.Play("up", loop: true);
        Node.Scale = new(0.25f);
        Node.ScaleTo(1, 0.5f);
        await Node.JumpTo(Goal, 1.4f, 0.6f);
        Thump(Weight);
        await Puppet.Play("land");
        await Show("roar");
    }

    // ---- by itself

    async Flow Rest(float seconds)
    {
        Goal = Position;
        Puppet.Stop();
        await Seconds(seconds);
        icon.Hide();
        await Stroll();
    }

    async Flow Stroll()
    {
        while (true)
        {
            await Until(() => Park.Pupil is null);          // nobody walks through a lesson
            Goal = Park.PlaceNear(this);
            Face(Goal.X - Position.X);
            Puppet.Play("walk", loop: true);
            await (walk = Node.MoveAtSpeed(Goal, Park.IsLeftBehind(this) ? Hurry : Pace));
            Puppet.Stop();
            if (Park.Neighbour(this) is { } friend) await Greet(friend);
            await Any(Seconds(Dice.Between(3f, 4f)), Until(() => Park.IsLeftBehind(this)));
        }
    }

    /// <summary>It stands about, and nobody wants anything of it.</summary>
    public bool IsIdle => Puppet.IsResting && !isBusy && !IsCarried && !IsWishing && Park.Pupil != this;

    /// <summary>Both are glad to see each other.</summary>
    async Flow Greet(ParkDinosaur friend)
    {
        friend.Do(friend.GreetBack(this));
        Effects.Play(Effects.Hearts(size: 0.5f), (figure.Crown + friend.figure.Crown) / 2);
        await BeGlad(friend);
    }

    async Flow GreetBack(ParkDinosaur friend)
    {
        await BeGlad(friend);
        await Rest(2);
    }

    async Flow BeGlad(ParkDinosaur friend)
    {
        Face(friend.Position.X - Position.X);
        await Puppet.Play("happy");
    }

    /// <summary>Stays where it is until somebody wants something of it.</summary>
    public void Wait() => Do(Stay());

    async Flow Stay()
    {
        Goal = Position;
        Puppet.Stop();
        await Until(() => false);
    }

    public void GoOn() => Do(Rest(Dice.Between(0.5f, 2)));

    /// <summary>It has become stronger, and everybody can see that.</summary>
    public void Dress() => Puppet.Skin = SpeciesTraits.SkinAt(data.level);

    /// <summary>Has come back, and everybody is to see it.</summary>
    public void ComeBack() => Do(Show("roar"));

    /// <summary>It says what it wishes for.</summary>
    public bool IsWishing => icon.IsShown;

    /// <summary>Something has fallen on its head.</summary>
    public void BeTeased()
    {
        Body.Squash(0.18f);
        if (IsIdle || Puppet.Clip == "walk") Do(Show("angry"));
    }

    /// <summary>Somebody has come down right beside it.</summary>
    public void GiveWay() { if (!IsCarried && !isBusy) Do(Stroll()); }

    Vector2 Facing => new(Body.Scale.X < 0 ? -1 : 1, 1);
    void Face(float way) { if (MathF.Abs(way) > 0.05f) Body.Scale = new(way < 0 ? -1 : 1, 1); }

    protected override void OnUpdate()
    {
        if (icon.IsShown) icon.Float(figure.Face, Vector2.Distance(figure.Face, figure.Crown));
        Node.Depth = -Position.Y;
        Node.Get<SortGroup>()!.Order = IsCarried || Park.Pupil == this ? Shelf.Held : Shelf.Scene;        // nobody walks before whoever is to be touched
    }

    // ---- a tap

    void Press()
    {
        pressedAt = Pointer.Position;
        Sounds.Play("park_1_dino_select");
        Body.Grow(Facing * 1.08f, 0.1f);
    }

    /// <summary>It clings to the ground and grows longer, until it comes off.</summary>
    void Tug(Vector2 way)
    {
        if (Park.Pupil is not null) return;
        if (way.Length() > Pull) { Do(BeCarried()); return; }
        figure.Calm(Facing);
        Body.Scale = Facing * (new Vector2(1.08f) + new Vector2(-0.12f, 0.36f) * way.Y);
    }

    void Settle()
    {
        figure.Calm(Facing);
        Body.Squash(0.1f);
    }

    /// <summary>Whoever is still at it goes on.</summary>
    void Answer()
    {
        Answers++;
        Park.LookAt(this);
        if (!isBusy) Do(Show(answers[answer++ % answers.Length], Park.HearsWishes));
    }

    async Flow Show(string what, bool wishes = false)
    {
        isBusy = true;
        Goal = Position;
        Park.Star = this;
        if (wishes) icon.Show();
        await Puppet.Play(what);
        Park.Star = null;
        isBusy = false;
        await Rest(Wishes);
    }

    void Say(string what) => Sounds.Play($"park_1_{data.dinosaur}_0{(data.IsBaby ? 1 : 2)}_{what}");

    // ---- in the hand

    async Flow BeCarried()
    {
        IsCarried = true;
        Flights++;
        Park.Star = this;
        Say("up");
        Puppet.Play("up", loop: true);
        figure.IsAloft = true;
        Effects.Play(Effects.Dust(size: 0.6f), Node.WorldPosition);
        Body.Grow(Facing, 0.25f).Ease(OutBack);
        await figure.Hand.Carry(() =>
        {
            Goal = Position;
            Park.Sight.Accompany();
        });
    }

    async Flow Fall()
    {
        (isBusy, Park.Star) = (true, this);
        Goal = ParkScene.Inside(Position, Height);
        await figure.Hand.Fall(Goal, flies: Weight == 0);
        figure.IsAloft = isBusy = false;
        Park.Star = null;
        Thump(Weight);
        Park.MakeRoom(this);
        await Puppet.Play("land");
        await Rest(1);
    }

    // ---- what others notice

    void Thump(float force)
    {
        Sounds.Play(force > 0.9f ? "park_1_dino_drop" : "park_1_land");
        figure.Land(force);
        if (force > 0) Park.Quake(this, force);
    }

    /// <summary>The ground shakes: the lighter and the nearer, the higher it hops.</summary>
    public void Bounce(float force, float far)
    {
        float height = 0.9f * force * (1.1f - Weight) / (1 + far / 3);
        if (IsCarried || height < 0.04f || data.dinosaur == Species.ptera) return;
        Body.Animate().Wait(0.03f * far).MoveTo(new(0, height - GripHeight), 0.06f + 0.12f * height).Ease(OutQuad).MoveTo(new(0, -GripHeight), 0.06f + 0.14f * height).Ease(InQuad);
    }

    void Dust(float size, float ahead) => Effects.Play(Effects.Dust(size: size), Node.ToWorld(new(ahead * Facing.X, 0.1f)));
    void Burst(Emitter what, float high) => Effects.Play(what, Node.ToWorld(new(0.3f * Facing.X, high * Height)));
}
