/*
 * Lets bubbles rise and counts the popped ones until the glass holds sixteen. Play wakes the
 * spawner, which runs one endless flow for each blower and keeps a list of the bubbles on their
 * way. A PopBubble moves itself and reports to its Home through Leave, whether popped or flown
 * away; a pop raises Popped and so reaches Count, which fills the glass that Play is waiting for.
 * Bubbles are pooled, so their state is set afresh whenever they are enabled.
 */
namespace Lumipa.Hospital;

/// <summary>Rainbow bubbles rise out of the foam, and the child pops them until the glass is full.</summary>
public sealed class BubbleCare(Bather bather) : BathStep(bather)
{
    const int Enough = 16, Quicker = 10;
    readonly Gauge glass = new() { gaugeMax = Enough, Marker = Art + "rainbow_bubble:violet" };
    readonly BubbleSpawner spawner = new();

    protected override void OnCreate()
    {
        Node.Add(new Node("bubbles") { spawner }.Hidden());
        Node.Add(new Node("glass", -5.4f, -0.4f) { glass }.Sized(0.8f).Hidden());
        // The face turns to whichever bubble is nearest to it; with none there, Nearest gives null
        // and there is nothing to look at.
        Patient.Bone("face").Add(new Node("watches") { new Gaze(Patient) { At = () => spawner.Nearest(Patient.Bone("face").WorldPosition) } });
        spawner.Popped += Count;
    }

    void Count()
    {
        // Bubbles still in the air can be popped after the glass is full, and a chain may run past
        // the sixteenth; those pops are not counted.
        if (glass.IsFull) return;
        glass.FillGauge(1);
        // Count adds one at a time, so the gauge meets ten exactly once and an equality test is
        // enough.
        if (glass.gaugeCount == Quicker) spawner.IsQuick = true;
    }

    public override async Flow Play()
    {
        spawner.Node.Active = true;
        Patient.Play("glad", loop: true);
        Run(glass.Come());
        // The murmur lasts as long as the using block, so it ends as soon as the glass is full.
        using (Run(Aids.Murmur("hotel_3_bubble"))) await Until(() => glass.IsFull);
        spawner.End();
        Run(glass.Leave());
        Voice("hotel_3_{0}_joy");
        Sounds.Play("hotel_3_particle");
        Hearts();
        Patient.Play("happy", loop: true);
        await Seconds(2);
        Patient.Play("glad", loop: true);
    }
}

/// <summary>Blows bubbles up from below, at five places. A finger pops them, also in passing.</summary>
public sealed class BubbleSpawner : Component
{
    const float Below = -4.4f;
    /// <summary>
    /// The order is mixed on purpose of the delay in OnStart: the first bubble comes at 2.7 at
    /// once, the next at -2.9 after 0.35 s, the last at 1.1 after 1.4 s.
    /// </summary>
    static readonly float[] blowers = [2.7f, -2.9f, 4.3f, -0.9f, 1.1f];
    readonly List<PopBubble> there = [];
    readonly TargetHint hint;

    /// <summary>
    /// Only whole bubbles at a middling height are offered as hints, those nearest to the centre of
    /// the world first.
    /// </summary>
    public BubbleSpawner() => hint = new() { Every = 3, There = () => Whole.Select(b => b.Node).Where(n => n.WorldPosition.Y is > -2.6f and < 2).OrderBy(n => n.WorldPosition.LengthSquared()) };

    IEnumerable<PopBubble> Whole => there.Where(b => b.IsWhole);

    /// <summary>They come and rise faster.</summary>
    public bool IsQuick { get; set; }

    public event Action? Popped;

    protected override void OnCreate() => Node.Add(hint);

    protected override void OnStart()
    {
        foreach (var (i, x) in blowers.Index()) Run(Blow(x, 0.35f * i));
    }

    async Flow Blow(float x, float delay)
    {
        await Seconds(delay);
        while (true)
        {
            var bubble = MObjectPool.Spawn(PopBubble.Make, Node, new(x, Below)).Need<PopBubble>();
            // A new bubble has no Home before this line, so its OnCreate and OnEnable must not use
            // it.
            bubble.Home = this;
            there.Add(bubble);
            // The pause is 1 to 1.8 s, or 0.5 to 1.3 s when quick. IsQuick is read in each round,
            // so a change counts from the next pause on.
            await Seconds((IsQuick ? 0.5f : 1) + Dice.Between(0, 0.8f));
        }
    }

    /// <summary>No more come; those that are there fly away.</summary>
    public void End()
    {
        StopFlows();
        hint.Enabled = false;
    }

    /// <summary>
    /// MinBy gives null for an empty sequence of bubbles, and the result is then null, too.
    /// </summary>
    public Vector2? Nearest(Vector2 place) => Whole.MinBy(b => Vector2.DistanceSquared(b.Node.WorldPosition, place))?.Node.WorldPosition;

    /// <summary>
    /// The bubble the hint is showing stands still, because its OnUpdate returns before the
    /// movement.
    /// </summary>
    internal bool Waits(PopBubble bubble) => bubble.Node == hint.Shown;

    /// <summary>
    /// Both ways out end here. The bubble is off the list before Popped is raised, so listeners no
    /// longer find it.
    /// </summary>
    internal void Leave(PopBubble bubble, bool isPopped)
    {
        there.Remove(bubble);
        if (isPopped) Popped?.Invoke();
    }

    /// <summary>Those that it touches burst, too, one after the other.</summary>
    internal IEnumerable<PopBubble> Beside(PopBubble bubble) => Whole.Where(b => Vector2.Distance(b.Node.Position, bubble.Node.Position) < b.Radius + bubble.Radius);
}

/// <summary>A rainbow bubble sways as it rises. It comes from a pool and goes back there.</summary>
public sealed class PopBubble : Component
{
    const float Slow = 2.5f, Quick = 3.5f, Sway = 0.4f, Swings = 3, Round = 0.72f, Spark = 0.09f;
    static readonly string[] colors = ["red", "orange", "yellow", "green", "blue", "violet"];
    readonly Sprite skin = new(BathStep.Art + "rainbow_bubble");
    readonly Node body = new("body");
    readonly UserInput input = new() { useClick = true };
    string color = colors[0];
    float from, age, side;

    public static Node Make() => new("bubble") { new PopBubble() };

    public BubbleSpawner Home { get; set; } = null!;
    public bool IsWhole { get; private set; }
    public float Radius => Round * Node.Scale.X;

    protected override void OnCreate()
    {
        body.Add(skin);
        Node.Add(new Circle(Round));
        Node.Add(input);
        Node.Add(body);
        input.onPress += _ => Pop();
    }

    /// <summary>
    /// Undoes what the last use left behind: a body shrunk to nothing and IsWhole at false. The
    /// node must already be in its place, since its X is kept as the line the bubble sways around.
    /// </summary>
    protected override void OnEnable()
    {
        color = Dice.Pick(colors);
        skin.Picture = $"{BathStep.Art}rainbow_bubble:{color}";
        (Node.Scale, body.Scale, from, age, side) = (new(Dice.Pick(0.7f, 0.8f, 1)), Vector2.One, Node.Position.X, 0, Dice.Pick(-1, 1));
        IsWhole = input.Interactable = true;
    }

    protected override void OnUpdate()
    {
        if (!IsWhole) return;
        age += Clock.Step;
        body.Scale = new(1 + 0.05f * MathF.Sin(age * 5), 1 - 0.05f * MathF.Sin(age * 5));
        // A finger that is already down pops it in passing, but not in its first half second.
        if (Pointer.IsDown && age > 0.5f && Vector2.Distance(Pointer.Position, Node.WorldPosition) < Radius) { Pop(); return; }
        if (Home.Waits(this)) return;
        // X is worked out anew from age, while Y adds up frame by frame. With a swing of 3 s, the
        // bubble is 0.4 to one side at an age of 0.75 s.
        Node.Position = new(from + side * Sway * MathF.Sin(age * MathF.Tau / Swings), Node.Position.Y + (Home.IsQuick ? Quick : Slow) * Clock.Step);
        if (Node.Position.Y < Camera.Area.Top + 1) return;
        Home.Leave(this, isPopped: false);
        MObjectPool.Recycle(Node);
    }

    void Pop()
    {
        // A press, a passing finger and a bursting neighbour can all reach the same bubble;
        // clearing IsWhole first lets it count once.
        if (!IsWhole) return;
        IsWhole = input.Interactable = false;
        Attention.Instance.Acknowledge();
        Sounds.Play("hotel_3_bubble_pop");
        var tint = Color.Named(color);
        Effects.Play(Effects.Ring(tint, 0.8f * Node.Scale.X), Node.WorldPosition);
        Effects.Play(Effects.Splash(tint, 0.9f) with { Burst = 9, Rate = 0, Duration = 0.1f, Angle = (0, 360) }, Node.WorldPosition);
        Home.Leave(this, isPopped: true);
        Run(Burst());
    }

    async Flow Burst()
    {
        await body.ScaleTo(1.25f, Spark / 2);
        await body.ScaleTo(0, Spark / 2);
        // The array is needed because each Pop takes a bubble off the list that Beside is reading.
        // The neighbours burst after their own 0.09 s, so a chain spreads outwards. Recycling
        // comes last, as Beside still needs this node's position and size.
        foreach (var next in Home.Beside(this).ToArray()) next.Pop();
        MObjectPool.Recycle(Node);
    }
}
