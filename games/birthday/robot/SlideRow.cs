namespace Lumipa.Birthday;

/// <summary>
/// A row of heads, bodies or legs, six in a ring. Each pull slides it on by one; what stands in the middle is chosen. The parts have
/// weight: they lean back when the row starts, and swing on when it stops.
/// </summary>
public sealed class SlideRow : Component
{
    /// <summary>From one part to the next. It is the same in all rows, so each column is a whole robot.</summary>
    public const float Gap = 3.5f;
    const float SlideSeconds = 0.5f, Threshold = 0.1f, Aside = 0.82f, Whirling = 4, TapWay = 0.15f;
    const float Lean = 0.9f, MostLean = 13;

    readonly Part[] parts = new Part[RobotDone.Colours.Length];
    readonly UserInput input = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;
    Tween? moving;
    Vector2 pressedAt;
    readonly Spring lean = new(484, 9.6f);
    float shift, last;
    int goal, taps;
    bool isHeld, hasMoved;

    /// <param name="Awake">Its open eyes, if it has any.</param>
    sealed record Part(Node Place, Node Joint, Node Asleep, Node? Awake);

    /// <summary>0 for heads, 1 for bodies, 2 for legs.</summary>
    public required int Row { get; init; }

    /// <summary>The lower and the upper end of its parts, above the ground.</summary>
    public required (float Foot, float Top) Reach { get; init; }

    /// <summary>What it shows its pictures at.</summary>
    public required float Size { get; init; }

    /// <summary>The colour in the middle.</summary>
    public int Chosen => Wrap(-goal);

    /// <summary>It has clicked into place with another part in the middle.</summary>
    public event Action<SlideRow>? Slid;

    /// <summary>It can be slid, and hints at it.</summary>
    public bool IsReady { set => input.Interactable = hint.Enabled = value; }

    /// <summary>Somebody else has something to say.</summary>
    public bool Beckons { set => hint.Enabled = value; }

    static int Wrap(int i) => (i % RobotDone.Colours.Length + RobotDone.Colours.Length) % RobotDone.Colours.Length;

    protected override void OnCreate()
    {
        for (int i = 0; i < parts.Length; i++)
        {
            Node asleep = Look(i, "closed"), joint = new("joint", 0, Reach.Foot) { asleep };
            var awake = Row == 0 ? Look(i, "open").Hidden() : null;
            if (awake is not null) joint.Add(awake);
            Node.Add((parts[i] = new(new Node(RobotDone.Colours[i]) { joint }, joint, asleep, awake)).Place);
        }
        var middle = new Vector2(0, (Reach.Foot + Reach.Top) / 2);
        Node from = new("from", middle.X + 0.7f, middle.Y), to = new("to", middle.X - 0.9f, middle.Y);
        var hand = new Node("hand") { new HandsGuideDrag { startSpot = from, endSpot = to, startDelay = 0 } };
        hint = new IdleHint { Show = Rock, Guide = hand, Sound = "robot_1_slot_guide", Enabled = false };
        Node.Add(from, to, hand);
        Node.Add(new Box(2.7f * Gap, Reach.Top - Reach.Foot) { Offset = middle }, input, hint);
        input.onPress += _ => Take();
        input.onDrag += _ => Drag();
        input.onRelease += _ => LetGo();
        input.Ended += _ => isHeld = false;
        Place();
    }

    Node Look(int colour, string eyes) => new Node(eyes, 0, -Reach.Foot) { new Sprite(RobotDone.Part(Row, colour).With("eyes", eyes)) }.Sized(Size);

    // ---- by itself

    /// <summary>Whirls round and stops at a colour.</summary>
    public async Flow Whirl(int colour, int way, float seconds)
    {
        goal = -colour;
        float from = goal - way * 2 * RobotDone.Colours.Length;
        moving = Node.Value(from, goal, seconds, s => shift = s).Ease(Roll);
        await moving;
        Clack();
    }

    /// <summary>It goes a little too far and falls back.</summary>
    static float Roll(float t)
    {
        const float Over = 0.35f;
        float left = 1 - t;
        return 1 - left * left * ((Over + 1) * left - Over);
    }

    /// <summary>To one side and back, twice.</summary>
    Tween Rock()
    {
        const float Way = 0.5f / Gap, Seconds = 0.25f;
        float side = Dice.Chance(0.5f) ? Way : -Way;
        var tween = Node.Animate();
        for (int i = 0; i < 2; i++) tween.Value(0, side, Seconds, s => shift = goal + s).Value(side, 0, Seconds, s => shift = goal + s);
        return tween.Wait(2.4f);
    }

    /// <summary>The part in the middle sits: a small squash runs through it.</summary>
    public void Clack()
    {
        var joint = parts[Chosen].Joint;
        joint.Scale = Vector2.One;
        joint.Squash(0.07f);
    }

    /// <summary>A head peeps out for a moment: what did it get?</summary>
    public async Flow Peep(float seconds = 0.9f)
    {
        var part = parts[Chosen];
        if (part.Awake is null) return;
        (part.Asleep.Active, part.Awake.Active) = (false, true);
        try { await Seconds(seconds); }
        finally { (part.Asleep.Active, part.Awake.Active) = (true, false); }
    }

    // ---- by the finger

    void Take()
    {
        moving?.Kill();
        (isHeld, hasMoved, pressedAt) = (true, false, Pointer.Position);
        Sounds.Play("robot_1_slot_select");
    }

    float Pulled => (Pointer.Position.X - pressedAt.X) / Gap;

    void Drag()
    {
        if (!isHeld) return;
        hasMoved |= Math.Abs(Pointer.Position.X - pressedAt.X) > TapWay;
        if (Math.Abs(Pulled) <= Threshold) return;
        Slide(Math.Sign(Pulled));
        InputManager.Instance.InputRelease();
    }

    /// <summary>Not far enough: it springs back. A tap brings what it means to the middle, or at the third time just the next one.</summary>
    void LetGo()
    {
        if (!isHeld) return;
        int side = (int)MathF.Round((pressedAt.X - Node.WorldPosition.X) / Gap);
        if (!hasMoved && (side != 0 || ++taps >= ForSmallHands.TapsToGo))
        {
            Attention.Instance.Acknowledge();
            Slide(side == 0 ? -1 : -side);
            return;
        }
        Sounds.Play("robot_1_slot_put");
        Clack();
        moving = Node.Value(shift, goal, SlideSeconds, s => shift = s).Ease(OutBack);
    }

    void Slide(int way)
    {
        (isHeld, taps) = (false, 0);
        goal += way;
        Sounds.Play("robot_1_slot_slide");
        moving = Node.Value(shift, goal, SlideSeconds, s => shift = s).Ease(OutBack);
        After(0.22f, Clack);
        Slid?.Invoke(this);
    }

    // ---- each frame

    protected override void OnUpdate()
    {
        if (isHeld) shift += (goal + Pulled - shift) * 0.5f;
        float speed = (shift - last) * Gap / Clock.Step;
        last = shift;
        lean.Swing(Math.Clamp(speed * Lean, -MostLean, MostLean));
        Sounds.Loop("robot_1_slot_mix", Math.Abs(speed) > Whirling * Gap);
        Place();
    }

    void Place()
    {
        const int Half = 3;
        for (int i = 0; i < parts.Length; i++)
        {
            float at = i + shift + Half;
            at = at - MathF.Floor(at / (2 * Half)) * 2 * Half - Half;
            var (place, joint, _, _) = parts[i];
            place.Position.X = at * Gap;
            place.Scale = new(1 - (1 - Aside) * Math.Min(1, Math.Abs(at)));
            joint.Turn = lean.At;
        }
    }
}
