namespace Lumipa.Farm;

/// <summary>An animal in its yard. It does one thing at a time: it strolls, is held, is cared for or rejoices; and now and then it asks for something.</summary>
public abstract class FarmAnimal : Component
{
    const int OnGround = 1, InHand = 70;
    const float Pace = 1, Grip = 1, Waiting = 0.74f, ToolSize = 0.72f, OverEyes = 1.05f;
    /// <summary>So far from the left edge the button ends, and so far its head reaches.</summary>
    const float Button = 1.9f, Neck = 1.5f;
    readonly UserInput input = new() { useClick = true };
    readonly Node heart = new Node("heart") { new Sprite("cast/ui/heart") }.Hidden();
    Dangling dangling = null!;
    Tween? walk;
    bool isWatching;

    public AnimalScene Yard { get; set; } = null!;
    public AnimalKind Kind { get; set; } = null!;
    public int Slot { get; set; }

    protected abstract Puppet Puppet { get; }

    /// <summary>All that is seen of it but its bubble: mirrored when it looks to the left.</summary>
    protected Node Body { get; } = new("body");

    /// <summary>Where its body is when it stands.</summary>
    protected Vector2 Standing => new(0, -Grip * Kind.Size);
    public NeedBubble Bubble { get; } = new();

    /// <summary>Below 0 it looks to the left.</summary>
    internal float Facing => Body.Scale.X;

    /// <summary>Where it is going; others keep their distance.</summary>
    public Vector2 Goal { get; private set; }

    /// <summary>Where its feet are, also in the hand.</summary>
    public Vector2 Feet => Position + dangling.Aloft;

    /// <summary>Where its face is.</summary>
    public Vector2 Eyes => Puppet.Bone("eyes").WorldPosition;

    /// <summary>It has had all it needs, and shows it.</summary>
    public bool IsContent { get; private set; }

    (List<int> State, List<int> Work) Record => Kind.Record(FarmData.Instance.saveData);
    int State { get => Record.State[Slot]; set => Record.State[Slot] = value; }

    /// <summary>The need that is due, 0 to 3, or 4 when there is none left.</summary>
    int Work => State == AnimalKind.Content ? State : Record.Work[AnimalKind.Needs * Slot + State];

    protected override void OnCreate()
    {
        Body.Add(new Node("puppet") { Puppet });
        Node.Add(new SortGroup(), new Circle(0.85f * Kind.Size) { Offset = new(0, 0.95f * Kind.Size) }, input);
        Node.Add(dangling = new(Body, -Standing.Y) { Most = 14, Ground = place => new(place.X, Math.Clamp(place.Y, Kind.Ground, Kind.Ceiling)) });
        Node.Add(heart);
        Node.Add(new Node("need") { Bubble, new BubbleString(this) });
        Bubble.Got += tool => { PutDown(); Do(BeCaredFor(tool)); };
        Bubble.Refused += _ => Refuse();
        Bubble.Tapped += Yard.Shelf.Call;
        input.onPress += _ => { if (IsPinned) Yard.Shelf.Call(Bubble.Need!.Value); else Do(BeHeld()); };
        input.Ended += _ => { if (input.Interactable && !IsPinned) Do(Land()); };
    }

    /// <summary>It does this now and nothing else.</summary>
    void Do(Flow flow)
    {
        walk?.Kill();
        DoNow(flow);
    }

    /// <summary>The key of what it says or does itself.</summary>
    protected string Voice(string key) => Kind.Voice(Slot, key);

    void Say(string? key) { if (key is not null) Sounds.Play(Voice(key)); }

    // ---- it comes, strolls and rests

    public void Appear(bool isNew, bool needsNothingYet)
    {
        Goal = Position;
        Sounds.Play(Coming);
        Node.PopIn(1, 0.5f);
        Do(isNew ? Arrive() : Stroll());
        Run(Ask(needsNothingYet ? Balance.Table.times[Kind.Times] : 0, isQuiet: !needsNothingYet));
    }

    async Flow Arrive()
    {
        await Hatch();
        await Stroll();
    }

    /// <summary>What is heard when it comes.</summary>
    protected virtual string Coming => Kind.Sound("appear");

    /// <summary>How a new one comes into the world.</summary>
    protected abstract Flow Hatch();

    /// <summary>Somebody new needs its place.</summary>
    public void MakeRoom() { if (input.Interactable && !input.IsClicked && !IsPinned) Do(Stroll()); }

    /// <summary>What flies off when a hand lifts it.</summary>
    protected virtual void OnTaken() { }

    async Flow Stroll()
    {
        while (true)
        {
            if (IsCalled) await Beg();
            Goal = Yard.FreePlace(this, Position);
            Face(Goal);
            Puppet.Play("01_care/walk", loop: true);
            await Any(walk = Node.MoveAtSpeed(Goal, Pace), Until(() => IsCalled));
            walk.Kill();
            FaceYard();
            Puppet.Play(Dice.Pick(Kind.Pastimes), loop: true);
            await Any(Seconds(Dice.Between(1f, 5)), Until(() => IsCalled));
        }
    }

    /// <summary>What it asks for is in the hand or is just being shown.</summary>
    bool IsCalled => Yard.Shelf.Held is { } held ? held.Index == Bubble.Need : Yard.Shelf.Caller == Bubble;

    /// <summary>Stands still, so that a slow hand finds it.</summary>
    async Flow Beg()
    {
        Goal = Position;
        Puppet.Play("beg", loop: true);
        while (IsCalled)
        {
            Sounds.Play(Voice("call"));
            Bubble.Pulse();
            await Any(Seconds(4), Until(() => !IsCalled), LookOut());
        }
        Puppet.Play("01_care/idle", loop: true);
        await Seconds(0.5f);
    }

    async Flow LookOut()
    {
        while (true)
        {
            Face((Yard.Shelf.Held ?? (Component)Yard.Shelf).Node.WorldPosition);
            await NextFrame;
        }
    }

    /// <summary>The more there are, the smaller each is, so that all have room.</summary>
    protected void Face(Vector2 place) => Body.Scale = new Vector2(place.X < Position.X ? -1 : 1, 1) * (1 - 0.04f * Math.Max(0, Yard.Animals.Count - 2));

    /// <summary>At the left edge it looks away from that: neither its head nor what it gets is behind the button.</summary>
    void FaceYard() { if (Position.X < Button + Neck * Kind.Size - ResolutionManager.GameRealSize.X) Face(Vector2.Zero); }

    protected override void OnUpdate()
    {
        Node.Depth = -Position.Y;
        Node.Get<SortGroup>()!.Order = input.IsClicked ? InHand : OnGround;
        Bubble.Node.Scale += (new Vector2(IsCalled || input.IsClicked ? 1 : Waiting) - Bubble.Node.Scale) * 0.15f;
        heart.Position += (Eyes + new Vector2(0, OverEyes * Kind.Size) - Position - heart.Position) * 0.1f;
        Watch(InputManager.Instance.inputTarget);
    }

    /// <summary>All eyes follow what the hand holds.</summary>
    void Watch(UserInput? held)
    {
        bool watches = held is not null && held != input && input.Interactable && Puppet.Has("look");
        if (watches) Puppet.Pose("look", Math.Clamp(0.5f + (held!.Node.WorldPosition.Y - Position.Y - 1) / 3, 0, 1), layer: 1);
        else if (isWatching) Puppet.Stop(1);
        isWatching = watches;
    }

    // ---- in the hand

    async Flow BeHeld()
    {
        Sounds.Play(Voice("catch"));
        Puppet.Play("01_care/fly", loop: true);
        OnTaken();
        await dangling.Carry();
    }

    /// <summary>The hand has to let it go, so that it is on its feet.</summary>
    void PutDown() { if (input.IsClicked) InputManager.Instance.InputRelease(); }

    async Flow Land()
    {
        await dangling.Fall();
        Goal = Position;
        Alight();
        if (Yard.IsInYard(Position)) await Seconds(Kind.Rest);
        await Stroll();
    }

    /// <summary>It has been let go and is on its feet again.</summary>
    protected virtual void Alight()
    {
        Sounds.Play("move_land");
        Effects.Play(Effects.Dust(size: 0.8f), Node.WorldPosition);
        Body.Squash(0.18f);
        Puppet.Play("land");
    }

    // ---- its needs

    async Flow Ask(float after, bool isQuiet = false)
    {
        await Seconds(after);
        if (!isQuiet) Sounds.Play(Work == AnimalKind.Content ? Kind.Sounds.Content : Kind.Sounds.Asks);
        if (Work == AnimalKind.Content)
        {
            heart.PopIn(0.7f, 0.5f);
            await Seconds(1);
            IsContent = true;
            return;
        }
        if (Kind.Pins.Contains(Work)) PutDown();
        Bubble.Ask(Work, Kind.Tools[Work]);
        if (!IsPinned) return;
        Goal = Position;
        FaceYard();
        Do(BePinned());
    }

    bool IsPinned => Bubble.Need is { } need && Kind.Pins.Contains(need);

    /// <summary>Something keeps it where it is.</summary>
    protected abstract Flow BePinned();

    /// <summary>It takes what it asked for; the whole time nobody can lift it.</summary>
    async Flow BeCaredFor(ShelfTool tool)
    {
        var (work, wait) = (Work, Balance.Table.times[Kind.Times + State]);
        input.Interactable = false;
        Bubble.Hide();
        State++;
        Sounds.Play("chicken_1_sticker_stick");
        Face(tool.Node.WorldPosition);
        FaceYard();
        await Care(work, tool.Node.WorldPosition);
        Yard.Cheer();
        Sounds.Play(Kind.Sounds.Cared);
        Sounds.Play("chicken_1_particle_01");
        Effects.Play(Effects.Hearts(Paint.Pink, 0.8f), Node.WorldPosition + new Vector2(0, 2.1f));
        Say(Work == AnimalKind.Content ? Kind.Sounds.Happy : Kind.Sounds.Joy);
        await Puppet.Play(Work == AnimalKind.Content ? "01_care/happy" : "01_care/joy", loop: true);
        Puppet.Play("01_care/idle", loop: true);
        await Seconds(1);
        input.Interactable = true;
        Run(Ask(Math.Max(0, wait)));
        await Stroll();
    }

    /// <summary>How one of its needs is met, with the tool that was let go at this place.</summary>
    protected abstract Flow Care(int work, Vector2 from);

    /// <summary>Takes the tool over from the hand, as large as it was there.</summary>
    protected Node Take(Component look, Vector2 from)
    {
        var taken = new Node("tool") { look }.Sized(ToolSize);
        Body.Add(taken);
        taken.WorldPosition = from;
        return taken;
    }

    protected static void Vanish(Node node) => node.PopOut(0.25f).OnDone(node.Destroy);

    /// <summary>Something flies about, from a place seen from its feet.</summary>
    protected void Spray(Emitter what, Vector2 from) => Effects.Play(what, Body.ToWorld(from));

    /// <summary>So many crumbs fly up and fall.</summary>
    internal static Emitter Scatter(Color of, int count) => Effects.Crumbs(of) with { Burst = count, Rate = 0, Speed = (1.5f, 4.3f), Angle = (32, 148), Size = (0.2f, 0.5f) };

    /// <summary>Not this one!</summary>
    void Refuse() { if (input.Interactable) Body.Protest(2, 6); }

    public void Rejoice()
    {
        input.Interactable = false;
        heart.PopOut(0.5f);
        Do(BeGlad());
    }

    async Flow BeGlad()
    {
        await Seconds(0.09f * Slot);
        Say(Kind.Sounds.Rejoices);
        Puppet.Play("01_care/joy", loop: true);
        await Until(() => false);
    }
}
