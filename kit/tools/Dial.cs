namespace PlayKit;

/// <summary>A knob that follows the finger round its middle, clockwise and never back.</summary>
public sealed class Dial : Component
{
    const float HandReach = 0.8f, HandSeconds = 2;
    readonly UserInput input = new() { useClick = true, Interactable = false };
    IdleHint? hint;
    Vector2 size;

    /// <summary>How far it has to be turned, in degrees: at most half a turn.</summary>
    public float Goal { get; init; } = 90;

    /// <summary>Draws the eye to it, while a hand shows the turn; by itself it rocks to and fro.</summary>
    public Func<Node, Tween> Hint { get; init; } = node => node.Wiggle();
    public string HintSound { get; init; } = "";

    /// <summary>How far it has been turned.</summary>
    public float Turned { get; private set; }

    protected override void OnCreate()
    {
        size = Node.Scale;
        Node.Add(input);
        // Beside the knob, not below it: the hand does not turn with it.
        var hand = new Node("hand", Position.X, Position.Y) { new HandsGuideCircle { radius = HandReach, rotateAngle = -Goal, startDelay = 0 } }.Hidden();
        Node.Parent!.Add(hand);
        Node.Add(hint = new IdleHint { First = 1, Show = () => Hint(Node).Wait(HandSeconds), Guide = hand, Sound = HintSound, Enabled = false });
        input.onPress += _ => { hint.Enabled = false; Node.Grow(size * 1.2f); };
        input.onDrag += _ => Follow();
        input.Ended += _ => LetGo();
    }

    /// <summary>Waits until the child has turned it all the way.</summary>
    public async Flow UntilTurned()
    {
        input.Interactable = hint!.Enabled = true;
        await Until(() => Turned >= Goal);
        input.Interactable = hint.Enabled = false;
    }

    void LetGo()
    {
        Node.Grow(size);
        if (Turned >= Goal * ForSmallHands.NearlyDone) Turn(Goal);
        hint!.Enabled = input.Interactable && Turned < Goal;
    }

    /// <summary>Straight above is the start; a finger below the middle has come all the way.</summary>
    void Follow()
    {
        var way = Pointer.Position - Node.WorldPosition;
        float angle = way.Y < 0 ? Goal : Math.Clamp(90 - MathF.Atan2(way.Y, way.X) * 180 / MathF.PI, 0, Goal);
        Turn(angle);
    }

    void Turn(float degrees)
    {
        Turned = Math.Max(Turned, degrees);
        Node.Turn = -Turned;
    }

    /// <summary>Winds back by itself.</summary>
    public Tween WindBack(float seconds) => Node.TurnTo(0, seconds).OnDone(() => Turned = 0);
}
