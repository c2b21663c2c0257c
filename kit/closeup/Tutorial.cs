namespace PlayKit;

/// <summary>
/// A lesson: all grows dark and rests, but for one thing or two, which are lit and answer as always, and a hand shows what to do. Each
/// lesson is a flow that ends when the child has done it: <c>await lesson.Tap(bag)</c>, or only when that has had its effect:
/// <c>await lesson.Hold(road, until: () => car.IsMoving)</c>. One that ends otherwise is stopped: <c>using (lesson.Run(lesson.Light(tray))) await …</c>
/// </summary>
public sealed class Tutorial : Component
{
    const float Way = 0.3f, WhileHeld = 0.5f, HeldFor = 0.5f;
    readonly Darkness dark = new() { Order = Shelf.Guide };
    readonly Node veil = new("dark");
    Node? hand;
    bool isAtThing;

    protected override void OnCreate()
    {
        veil.Add(dark);
        veil.Add(new TouchShield { Spares = (found, place) => dark.Lit.Any(thing => Answers(thing, found, place)) });
        Node.Add(veil.Hidden());
    }

    /// <summary>Something is being taught.</summary>
    public bool IsShown => dark.Lit.Count > 0;

    /// <summary>Until it is touched and let go.</summary>
    public async Flow Tap(Node thing, Func<bool>? until = null) => await Teach(new HandsGuideTouch { startDelay = 0, loopInterval = 1 }, until is null ? UntilTouched(thing) : Until(until), thing);

    /// <summary>Until it has been held for a moment.</summary>
    public async Flow Hold(Node thing, Func<bool>? until = null) => await Teach(new HandsGuideHold { loopInterval = 1 }, until is null ? UntilTouched(thing, HeldFor) : Until(until), thing);

    /// <summary>Until it has been taken and let go at its goal.</summary>
    public async Flow Drag(Node thing, Node goal) => await Teach(new HandsGuideDrag { startSpot = thing, endSpot = goal, startDelay = 0, loopInterval = 1 }, UntilBrought(thing, goal), thing, goal);

    /// <summary>Until it turns. What it moves can be lit, too.</summary>
    public async Flow Turn(Node thing, params Node[] alsoLit) => await Teach(new HandsGuideAllSide { rotateDuration = 1.5f, radius = Darkness.LightOn(thing).Width / 3 }, UntilTurned(thing), [thing, .. alsoLit]);

    /// <summary>Only lit, until it is stopped.</summary>
    public async Flow Light(params Node[] things) => await Teach(null, Until(() => false), things);

    async Flow Teach(HandsGuide? guide, Wait done, params Node[] things)
    {
        try
        {
            dark.Light(things);
            veil.Active = true;
            Attention.Instance.Teacher = Node;
            isAtThing = guide is not HandsGuideDrag;
            if (guide is not null) Node.Add(hand = new Node("hand") { guide });
            await Any(done, Until(() => !things[0].IsShown));       // what has gone cannot be touched any more
            if (things[0].IsShown) Effects.Play(Effects.Sparkle(size: 0.8f), Darkness.LightOn(things[0]).Center, Shelf.Guide + 1);
        }
        finally { End(); }
    }

    void End()
    {
        dark.Light([]);
        Attention.Instance.Teacher = null;
        hand?.Destroy();
        hand = null;
    }

    /// <summary>While the child does it, the hand makes room, and what is carried is seen on its way.</summary>
    protected override void OnUpdate()
    {
        if (!veil.Active) return;
        bool isTouched = IsShown && dark.Lit.Any(IsTouched);
        float goal = !IsShown ? 0 : isTouched ? WhileHeld : 1;
        dark.Share += Math.Clamp(goal - dark.Share, -Clock.Step / Way, Clock.Step / Way);
        hand?.Active = !isTouched;
        veil.Active = IsShown || dark.Share > 0;
    }

    protected override void OnLateUpdate() { if (isAtThing && IsShown) hand?.WorldPosition = Darkness.LightOn(dark.Lit[0]).Center; }

    // ---- what the child has to do

    /// <summary>A lit thing answers itself; where there is only a place, whatever lies in the light does.</summary>
    static bool Answers(Node thing, TouchTarget? touched, Vector2 place) =>
        thing.Find<TouchTarget>() is null ? Darkness.IsInLight(thing, place) : touched?.Node.IsWithin(thing) == true;

    static bool IsTouched(Node thing) => Pointer.IsDown && Answers(thing, InputManager.Instance.Touched, Pointer.Position);

    static async Flow UntilTouched(Node thing, float seconds = 0)
    {
        await Until(() => !IsTouched(thing));
        for (float held = 0; held <= seconds; held = IsTouched(thing) ? held + Clock.Step : 0) await NextFrame;
        await Until(() => !IsTouched(thing));
    }

    static async Flow UntilBrought(Node thing, Node goal)
    {
        do await UntilTouched(thing);
        while (thing.Get<Tool>() is { LiesOn: null } && !Darkness.IsInLight(goal, thing.WorldPosition));
    }

    static async Flow UntilTurned(Node thing)
    {
        const float Enough = 20;
        if (thing.Find<Turnable>() is not { } turns) { await UntilTouched(thing); return; }
        float from = turns.Turned;
        await Until(() => Math.Abs(turns.Turned - from) > Enough);
    }
}
