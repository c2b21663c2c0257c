/*
 * Holds the two dinosaurs, the bout between them and the camera that watches it. Enter fills Mine
 * and Other; Prepare makes a Bout from them and ties each dinosaur to its Fighter; Fight, and then
 * End, run the round and must follow in that order. OnUpdate steps the bout, whose fighters the
 * dinosaurs copy, and the dinosaurs report back through Feel, Bonk and Dim. Whether bout is null
 * separates the selection from the fight, and Pace holds back both the bout and the puppets.
 */
namespace Lumipa.Dinosaur;

/// <summary>The ring and both who stand in it, from their entrance to the last dance.</summary>
public sealed class Arena : Component
{
    const float Near = 0.9f, Nearest = 0.86f, Half = 9.4f, LookAt = 0.3f, Aside = -0.55f, Follows = 0.07f, Roams = 1.3f;
    const int Reward = 10;

    readonly Dusk dusk = new() { Order = Crowd.Order + 2 };
    readonly Node gems = new("gems");
    readonly GemCounter gemCounter = new() { Sound = new("arena_3_jewel_get", "arena_3_jewel") };
    readonly Countdown countdown = new() { CountSound = "arena_3_count", GoSound = "arena_3_start_02" };
    ArenaPanel? buttons;
    Bout? bout;
    ArenaTutorial? lesson;
    /// <summary>
    /// holds counts down the seconds of a frozen moment; slow is the pace the puppets have outside
    /// it.
    /// </summary>
    float holds, slow = 1;

    public required Crowd Crowd { get; init; }
    public required string Stage { get; init; }
    public ArenaDinosaur? Mine { get; private set; }
    public ArenaDinosaur? Other { get; private set; }
    public Bout? Bout => bout;
    public ArenaPanel? Buttons => buttons;

    /// <summary>How fast they move: not at all for a blink when a blow lands, and while the lesson waits; slowly after the last one.</summary>
    public float Pace => holds > 0 || lesson is { IsWaiting: true } ? 0 : slow;

    /// <summary>Between the bell and the last blow.</summary>
    public bool IsFighting { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(new Node("dusk") { dusk });
        Node.Add(new Node("countdown") { new Anchor(Edge.Center), countdown });
        // The finger draws the eyes until there is a bout. Otherwise they rest between the two or,
        // as long as Mine is missing, on the opponent, who enters first.
        Crowd.Looks = () => Pointer.IsDown && bout is null ? Pointer.Position : Mine is null ? Other?.Middle ?? Vector2.Zero : (Mine.Middle + Other!.Middle) / 2;
        gems.Add(new Anchor(Edge.TopRight, -1.2f, -0.6f), gemCounter);
        Node.Add(gems);
    }

    public ArenaDinosaur Against(ArenaDinosaur who) => who == Mine ? Other! : Mine!;

    /// <summary>They look at each other; the finger interests them more.</summary>
    public Vector2? Watched(ArenaDinosaur who) => bout is null && Pointer.IsDown ? Pointer.Position : Mine is null || Other is null ? null : Against(who).Crown;

    /// <summary>Somebody leaps into the ring; whoever stood there makes room.</summary>
    public void Enter(DinosaurData who, bool isLeft)
    {
        var dinosaur = new ArenaDinosaur(who, isLeft) { Arena = this };
        (isLeft ? Mine : Other)?.MakeRoom();
        if (isLeft) Mine = dinosaur; else Other = dinosaur;
        // Added before Enter is called, since the leap uses the figure that OnCreate builds.
        Node.Add(new Node(who.dinosaur.ToString(), isLeft ? -Fighter.Start : Fighter.Start, ArenaDinosaur.Ground) { dinosaur });
        dinosaur.Enter();
        if (Mine is not null && Other is not null) Other.IsTwin = Mine.Data.dinosaur == Other.Data.dinosaur;
    }

    /// <summary>Whoever is touched roars; during the fight that is a blow, too.</summary>
    public void Touch(ArenaDinosaur who)
    {
        // Whichever of the two is touched, the blow is struck by the child's own. With a bout that
        // isn't being fought, as in the lesson or after the last blow, a touch does nothing here.
        if (IsFighting) bout!.Mine.Attack();
        else if (bout is null) who.Roar();
    }

    // ---- the fight

    /// <summary>While nobody can see it.</summary>
    public void Prepare()
    {
        bout = new(Mine!.Data, Other!.Data);
        // Asked both ways, as either may be the long neck; at most one of them shrinks.
        Mine.Meet(Other);
        Other.Meet(Mine);
        (Mine.Fighter, Other.Fighter) = (bout.Mine, bout.Other);
        Node.Add(new Node("buttons") { (buttons = new(bout, Mine.Data, Other.Data)) });
        Camera.Node.Scale = new(Near);
        Camera.Position = new(Aside, LookAt);
        FirebaseManager.Instance.SessionStart("ArenaBattle");
        // Counted here and not at the start of the scene, so leaving during the selection keeps
        // the same stage for next time.
        Stages.Take(Stage);
        Sounds.Play("bgm_arena_" + Stage);
    }

    public async Flow Fight()
    {
        Sounds.Play("arena_3_start_01");
        buttons!.ShowButtons();
        if (!ArenaTutorial.IsLearnt()) await Learn();
        buttons.ShowGauge();
        await countdown.Play();
        Crowd.Hop(0.5f);
        bout!.Begin();
        // Set after Begin, so a dinosaur touched during the countdown strikes nobody.
        IsFighting = buttons.IsReady = true;
        await Until(() => bout.IsOver);
        IsFighting = false;
    }

    async Flow Learn()
    {
        var place = new Node("lesson") { (lesson = new(bout!, buttons!)) };
        Node.Add(place);
        bout!.Walk(true);
        await lesson.Play();
        bout.Walk(false);
        place.Destroy();
        lesson = null;
        await All(Mine!.LeapTo(bout.Mine.Home), Other!.LeapTo(bout.Other.Home));
    }

    protected override void OnUpdate()
    {
        if (bout is null) return;
        // Runs down even while Pace is 0; otherwise a frozen moment would never end.
        holds -= Clock.Step;
        if (Pace > 0) bout.Step();
        // After the last blow the camera belongs to End, which moves it by tweens.
        if (bout.IsOver) return;
        // Fighters at 1 and 4 have their middle at 2.5, which is held to 1.3 and moved to 0.75;
        // the camera then goes 7% of the remaining way in each update.
        float middle = Math.Clamp((bout.Mine.X + bout.Other.X) / 2, -Roams, Roams) + Aside;
        Camera.Position.X += (middle - Camera.Position.X) * Follows;
    }

    /// <summary>A veil falls over the place while somebody gathers strength.</summary>
    public void Dim()
    {
        dusk.Fall(0.4f);
        After(1, () => dusk.Lift(0.2f));
    }

    /// <summary>Where two heads meet, a star flashes.</summary>
    public void Bonk(Vector2 place, float size)
    {
        var star = new Node("bonk", place.X, place.Y) { new Sprite("dinosaur/arena/bonk") { Order = 30 } }.Sized(0.3f * size).Turned(Dice.Between(-30f, 30f));
        Node.Add(star);
        // Growing takes 0.07 and the rest 0.06, so the fade, which waits 0.13, starts together
        // with the shrinking; the star is destroyed once it has faded.
        star.Animate().ScaleTo(0.62f * size, 0.07f).Ease(OutQuad).Wait(0.06f).ScaleTo(0.5f * size, 0.16f);
        star.Animate().Wait(0.13f).FadeTo(0, 0.16f).OnDone(star.Destroy);
        Effects.Play(Effects.Burst(Paint.Yellow, 0.7f * size) with { Burst = 10 }, place, 29);
    }

    /// <summary>All feel it: everything holds its breath, the view trembles, the crowd hops.</summary>
    public void Feel(float force, ArenaDinosaur who, bool isSoft = false)
    {
        // A blow of force 1 stops everything for 0.08 seconds, the last one at 1.6 for 0.11. Soft
        // ones, such as landings, shake the view without stopping the fight.
        if (!isSoft) holds = 0.03f + 0.05f * force;
        if (!isSoft && force >= 1) Sounds.Play("arena_3_crowd");
        Camera.Shake(0.1f * force, 0.2f + 0.15f * force);
        if (force > 0.2f) Crowd.Hop(0.22f + 0.25f * force, who.Node.Position.X);
    }

    // ---- and after it

    /// <summary>The winner dances, the loser finds it funny, and friends come to join them.</summary>
    public async Flow End()
    {
        bool isWon = bout!.IsWon;
        var (winner, loser) = isWon ? (Mine!, Other!) : (Other!, Mine!);
        if (isWon) Gems.Add(Reward);            // now, whatever happens next
        buttons!.Leave();
        slow = 0.4f;
        await Seconds(1.1f);
        slow = 1;
        await Seconds(0.5f);
        // How far the camera may go sideways before the view passes Half: a view 20 wide shows
        // 17.2 at this scale, so 9.4 - 8.6 leaves 0.8 either way.
        float room = Half - Nearest * Game.Current.View.Size.X / 2, middle = (winner.Fighter!.X + loser.Fighter!.Beside(winner.Fighter)) / 2;
        Camera.Node.ScaleTo(Nearest, 0.7f).Ease(InOutQuad);
        Camera.Node.MoveTo(new(Math.Clamp(middle, -room, room), 0.1f), 0.7f).Ease(InOutQuad);
        winner.Fighter.Win();
        Crowd.Hop(0.6f);
        await Seconds(0.8f);
        var crew = new Crew("explorer", 2.3f);
        if (isWon) await Cheer(crew); else await Comfort(crew, loser);
    }

    async Flow Cheer(Crew crew)
    {
        Effects.Celebrate();
        Sounds.Play("arena_3_particle");
        Join(crew, "joy_2", "clap");
        Sounds.Play("arena_3_nuva_win");
        Sounds.Play("arena_3_diro_win");
        Run(Other!.GetUp());
        // KeepHopping has no end of its own; it is disposed of when Cheer returns.
        using var hops = Run(KeepHopping());
        await All(gemCounter.Show(Reward, Mine!.Middle), Seconds(4));
    }

    async Flow Comfort(Crew crew, ArenaDinosaur loser)
    {
        Join(crew, "clap", "cheer");
        Sounds.Play("arena_3_nuva_lose");
        Sounds.Play("arena_3_diro_lose");
        await Seconds(1.2f);
        Effects.Play(Effects.Hearts(size: 0.8f), loser.Crown);
        await loser.GetUp();
        await Seconds(2.4f);
    }

    async Flow KeepHopping()
    {
        while (true)
        {
            Crowd.Hop(0.5f);
            await Seconds(0.8f);
        }
    }

    /// <summary>Nuva and Diro run in from both sides and stand behind the two.</summary>
    void Join(Crew crew, string nuva, string diro)
    {
        // End waits 0.8 seconds after starting a camera move of 0.7, so this is its resting place.
        float middle = Camera.Position.X;
        foreach (var (friend, side, clip) in new[] { (crew.Nuva, -1, nuva), (crew.Diro, 1, diro) })
        {
            var node = new Node("friend", middle + side * 7.5f, ArenaDinosaur.Ground + 0.35f) { friend };
            node.Depth = -node.Position.Y;
            Node.Add(node);
            Run(Arrive(friend, middle + side * 4.1f, clip));
        }
    }

    static async Flow Arrive(Puppet friend, float x, string clip)
    {
        await friend.WalkTo(x, 0.9f);
        friend.Play(clip, loop: true);
    }
}
