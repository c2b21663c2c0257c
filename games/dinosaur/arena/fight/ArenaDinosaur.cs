/*
 * Turns the state of a Fighter into pictures, sounds and movement, and decides nothing about the
 * fight itself. Before the fight it has no Fighter, and Enter, MakeRoom and Roar move it directly.
 * Once the setter has tied one to it, two ways lead in: OnUpdate copies the position and calls
 * Show when the fighter's Changes differ, while the events Took and Threw start Take and Throw.
 * Effects on the whole ring, such as shaking and freezing, go through Arena. The node is mirrored
 * for the right side, so local distances are written for one who faces right.
 */
namespace Lumipa.Dinosaur;

/// <summary>Shows one of the two: in the selection it leaps into the ring and waits, in the fight it does whatever its <see cref="Fighter"/> does.</summary>
public sealed class ArenaDinosaur(DinosaurData data, bool isLeft) : Component
{
    public const float Ground = -1.85f;
    const float Tall = 3, Long = 3.7f, Smaller = 0.78f, Lean = 9;

    DinosaurFigure figure = null!;
    readonly ArenaShell shell = new(data.dinosaur.Coat());
    readonly Node warning = new Node("warning") { new Sprite("cast/things/exclamation") { Order = 6 } }.Hidden();
    readonly DizzyStars stars = new();
    readonly Node hold = new("shell");
    /// <summary>
    /// The value of Fighter.Changes that was shown last; as long as the two agree, Show isn't
    /// called and the clip runs on.
    /// </summary>
    int seen;

    /// <summary>It butts and throws its nose up by turns.</summary>
    bool lifts;

    public required Arena Arena { get; init; }
    public DinosaurData Data => data;

    /// <summary>Whom it plays, as soon as the fight is prepared.</summary>
    public Fighter? Fighter
    {
        get;
        set
        {
            // Each assignment subscribes again, so a fighter is given once, in Arena.Prepare.
            field = value;
            value!.Took += Take;
            value.Threw += Throw;
            hold.Position.X = 0.75f * value.Front;
        }
    }

    Puppet Puppet => figure.Puppet;
    Node Body => figure.Body;
    public float Height => figure.Height;
    public Vector2 Middle => figure.Hang.WorldPosition;
    public Vector2 Crown => figure.Crown + new Vector2(0, 0.5f);
    int Forward => isLeft ? 1 : -1;

    protected override void OnCreate()
    {
        float tall = data.dinosaur == Species.brachio ? Long : Tall;
        figure = new(data, tall, 0.45f * tall) { Watches = () => Arena.Watched(this) };
        hold.Add(shell);
        Puppet.On("quake", () => Thump(1));
        Puppet.On("thump", () => Thump(0.7f));
        var touch = new Ticklish("arena_3_button");
        touch.Tickled += () => Arena.Touch(this);
        Node.Add(new SortGroup(), touch, new Capsule(new(0, 0.3f * Height), new(0, 0.62f * Height), 0.3f * Height), figure);
        Node.Add(hold, warning, new Node("stars") { stars });
        (Node.Scale.X, Node.Depth) = (Forward, -Ground);
    }

    /// <summary>An opponent of the same kind has a greener coat, so that a child knows who is who.</summary>
    public static readonly Color Twin = Color.FromHex("#D2FFBE");
    public bool IsTwin { set => Puppet.Color = value ? Twin : Color.White; }

    /// <summary>Whoever meets a long neck makes itself small.</summary>
    public void Meet(ArenaDinosaur other)
    {
        // Brachio against brachio: both keep their size.
        if (data.dinosaur != Species.brachio && other.Data.dinosaur == Species.brachio) figure.Size = Smaller;
    }

    void Say(string what) => Sounds.Play($"arena_3_{data.dinosaur}_{what}");

    // ---- before the fight

    /// <summary>Leaps in from outside, and the ground feels it.</summary>
    public void Enter() => DoNow(LeapIn());

    async Flow LeapIn()
    {
        figure.Settle();
        Sounds.Play($"arena_1_{data.dinosaur}");
        // The node is mirrored on the right, so -5.5 lies behind either of them: to the left for
        // one, to the right for the other.
        figure.Hang.Position += new Vector2(-5.5f, 1);
        await figure.Leap(1.6f, 0.5f);
        Thump(0.5f);
        await Puppet.Play("land");
    }

    public void MakeRoom() => DoNow(LeapOut());

    async Flow LeapOut()
    {
        Puppet.Play("up", loop: true);
        await figure.Hang.JumpTo(figure.Hang.Position - new Vector2(6, 0), 1.4f, 0.4f);
        Node.Destroy();
    }

    public void Roar()
    {
        if (Puppet.Clip == "roar") return;
        Body.Squash(0.08f);
        Say("skill");
        Puppet.Play("roar");
    }

    // ---- in the fight

    protected override void OnUpdate()
    {
        if (Fighter is not { } fighter) return;
        Node.Position.X = fighter.X;
        // Read anew in each update, so the puppet stands still when a blow freezes the ring and
        // goes on from there.
        Puppet.Speed = Arena.Pace * Tempo;
        // Leans by 9 while walking, a quarter of the remaining way in each update: 0, -2.25, -3.94
        // and so on.
        Body.Turn += ((fighter.Status == Fighter.Deed.walk ? -Lean : 0) - Body.Turn) * 0.25f;
        if (seen != fighter.Changes) Show(fighter);
    }

    /// <summary>
    /// Fits a trick's clip to the time the trick lasts: a clip of 3 seconds for a trick of 2 runs
    /// at 1.5.
    /// </summary>
    float Tempo => Fighter!.Status == Fighter.Deed.skill ? Puppet.LengthOf(Fighter.Trick.Clip) / Fighter.Trick.Lasts : 1;

    void Show(Fighter fighter)
    {
        seen = fighter.Changes;
        warning.Active = fighter.Status == Fighter.Deed.spirit;
        shell.Hold(fighter.Status == Fighter.Deed.shield);
        // Shield 4, trick 3, otherwise left 2 and right 1, so the one who acts is in front and at
        // rest the order is settled.
        Node.Get<SortGroup>()!.Order = fighter.Status switch { Fighter.Deed.shield => 4, Fighter.Deed.spirit or Fighter.Deed.skill => 3, _ => isLeft ? 2 : 1 };
        switch (fighter.Status)
        {
            case Fighter.Deed.idle:
                // Must come before Stop, because the walk clip is what tells an arrival from any
                // other return to idle.
                if (Puppet.Clip == "walk" && fighter.Touches(Arena.Against(this).Fighter!)) Arrive();
                Puppet.Stop();
                break;
            case Fighter.Deed.walk:
                Puppet.Play("walk", loop: true);
                Effects.Play(Effects.Dust(size: 0.7f), Node.ToWorld(new(-0.5f, 0.1f)), order: 0);
                break;
            // lifts is turned over first, so the first blow is hit_2 and the next hit; Stagger of
            // the other one reads it to choose the direction of the push.
            case Fighter.Deed.attack: Puppet.Play((lifts = !lifts) ? "hit_2" : "hit"); Sounds.Play("arena_3_swing"); break;
            case Fighter.Deed.critical: Puppet.Play("critical"); Say("attack"); break;
            case Fighter.Deed.spirit: GatherStrength(); break;
            case Fighter.Deed.skill: Puppet.Play(fighter.Trick.Clip); break;
            case Fighter.Deed.shield: Puppet.Play("hold", loop: true); Sounds.Play("arena_3_shield"); break;
            case Fighter.Deed.win: Puppet.Play("happy", loop: true); Say("win"); break;
        }
    }

    void GatherStrength()
    {
        Say("skill");
        Puppet.Play("spirit");
        warning.Position = new(0, Height + 0.55f);
        warning.PopIn(0.55f, 0.25f);
        Run(StepBack());
        Effects.Play(Effects.FlyUp(Color.Mix(data.dinosaur.Coat(), Color.White, 0.5f), 1.5f), Node.ToWorld(new(0, 0.2f)), order: 0);
        Arena.Dim();
    }

    /// <summary>Tummy to tummy.</summary>
    void Arrive()
    {
        // Both may arrive at once; the left one alone makes the sound, so it isn't doubled.
        if (isLeft) Sounds.Play("arena_3_meet");
        Run(BeBumped(0.1f));
    }

    /// <summary>Its blow has met an eggshell.</summary>
    void Recoil()
    {
        figure.Hang.PunchPlace(new(-0.3f, 0.1f), 0.35f, 1);
        Run(BeBumped(0.12f));
    }

    /// <summary>A trick needs room.</summary>
    async Flow StepBack()
    {
        figure.Settle();
        await figure.Hang.JumpTo(figure.Hang.Position, 0.45f, 0.3f);
        Body.Squash(0.1f);
    }

    /// <summary>Something flies from its mouth to the other one.</summary>
    void Throw()
    {
        var trick = Fighter!.Trick;
        var target = Arena.Against(this);
        var from = Node.ToWorld(new(0.8f * Fighter.Front, trick.Rolls ? 0.45f : 0.62f * Height));
        var to = trick.Rolls ? new Vector2(target.Node.Position.X, Ground + 0.45f) : target.Middle;
        var thing = new Node("thrown", from.X, from.Y) { new Sprite(trick.Flies!.Trimmed()) { Order = 20, Pivot = new(0.5f) }, new Particles(Effects.Trail(data.dinosaur.Coat(), 1.4f)) { Order = 19 } };
        thing.Scale = new(0.4f * Forward, 0.4f);
        // Hung into the scene and not onto the thrower, so it isn't mirrored or carried along;
        // that is why Forward is applied to its scale and spin by hand.
        Scenes.Current!.Node.Add(thing);
        Sounds.Play("arena_3_throw");
        Body.Squash(0.08f);
        thing.ScaleTo(new Vector2(0.85f * Forward, 0.85f), 0.2f);
        if (trick.Spin != 0) thing.TurnBy(trick.Spin * Forward * Trick.Flight, Trick.Flight).Ease(Linear);
        thing.JumpToWorld(to, trick.Rolls ? 0.5f : 0.25f, Trick.Flight, trick.Rolls ? 2 : 1).OnDone(thing.Destroy);
    }

    /// <summary>A blow has come: nobody is hurt, but everybody sees that it has landed.</summary>
    void Take(Hit hit)
    {
        var place = Node.ToWorld(new(0.85f * Fighter!.Front, 0.5f * Height));
        switch (hit.Outcome)
        {
            case Outcome.Shielded:
                Sounds.Play("arena_3_shield_active");
                shell.Ring();
                Effects.Play(Effects.Ring(Color.White, 1.4f), place + new Vector2(0.3f * Forward, 0));
                Arena.Feel(0.3f, this);
                // The attacker bounces off the shell if its body has touched it; a trick done from
                // afar is the exception.
                if (!Arena.Against(this).Fighter!.Trick.IsFar || hit.By != Fighter.Deed.skill) Arena.Against(this).Recoil();
                return;
            case Outcome.Unmoved:
                Effects.Play(Effects.Puff(size: 0.5f), place);
                Body.Squash(0.05f);
                return;
        }
        bool isHard = hit.IsHard || hit.Outcome == Outcome.Down;
        Sounds.Play("arena_3_dino_hit");
        Arena.Bonk(place, isHard ? 1.5f : 0.9f);
        // The last blow weighs 1.6, a hard one 1, a light one 0.45; from 1 upwards Feel lets the
        // crowd be heard.
        Arena.Feel(hit.Outcome == Outcome.Down ? 1.6f : isHard ? 1 : 0.45f, this);
        Run(BeBumped(isHard ? 0.24f : 0.14f));
        if (hit.Outcome == Outcome.Down) DoNow(Fall());
        else if (hit.Outcome == Outcome.Hit) DoNow(isHard ? Tumble() : Stagger());
    }

    /// <summary>Pressed flat on the side of the blow, and round again.</summary>
    async Flow BeBumped(float by)
    {
        // With 0.24 it is 0.76 wide and 1.168 high, then springs back to 1.
        Body.Scale = new(1 - by, 1 + 0.7f * by);
        await Body.ScaleTo(1, 0.4f).Ease(OutBack);
    }

    async Flow Stagger()
    {
        Puppet.Play("pain");
        stars.Show(0.5f);
        figure.Hang.PunchPlace(Arena.Against(this).lifts ? new(-0.08f, 0.4f) : new(-0.24f, 0), 0.35f, 1);
        await Seconds(0.2f);
        if (Dice.Chance(0.4f)) Say("giggle");
    }

    /// <summary>Rolls over backwards in the air, legs paddling, and thinks it great fun.</summary>
    async Flow Tumble()
    {
        await figure.Leap(1, 0.58f, isThrown: true);
        Thump(0.4f);
        stars.Show(0.8f);
        Say("giggle");
        Puppet.Play("land");
    }

    async Flow Fall()
    {
        // Took arrives outside Show, so the sign and the shell are put away here without waiting
        // for the next change.
        warning.Active = false;
        shell.Hold(false);
        Say("lose");
        await figure.Leap(2, 1.1f, isThrown: true);
        Thump(1);
        Sounds.Play("arena_3_lose");
        Puppet.Play("fall");
        Puppet.Queue("defeat", loop: true);
        stars.Show(60);
    }

    /// <summary>Shakes itself, laughs, and leaps to its friend to dance along.</summary>
    public async Flow GetUp()
    {
        DoNothing();
        stars.Show(0);
        Say("giggle");
        await LeapTo(Fighter!.Beside(Arena.Against(this).Fighter!));
        Puppet.Play("happy", loop: true);
    }

    public async Flow LeapTo(float x)
    {
        // The fighter glides while the figure leaps: the one gives the way along the ground, which
        // OnUpdate copies, the other the arc.
        Fighter!.GlideTo(x);
        await figure.Leap(0.9f, 0.5f);
        Thump(0.3f);
        await Puppet.Play("land");
    }

    void Thump(float force)
    {
        Sounds.Play("arena_3_land");
        figure.Land(force);
        // Half the force and soft: 0.5 gives 0.25, enough for the crowd to hop, while 0.3 gives
        // 0.15 and merely shakes the view.
        Arena.Feel(0.5f * force, this, isSoft: true);
    }

    /// <summary>
    /// Done late, when the figure has moved, so the stars stay over the head even as it leaps.
    /// </summary>
    protected override void OnLateUpdate() => stars.Node.WorldPosition = Crown;
}
