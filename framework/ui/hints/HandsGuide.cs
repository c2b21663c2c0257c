namespace Purlo.Module;

/// <summary>A small hand that shows what to do, again and again. It starts when its node is shown and ends when it is hidden.</summary>
public abstract class HandsGuide : Component
{
    static readonly Vector2 fingertip = new(0.3f, 0.88f);
    static readonly Picture open = "cast/things/hand_up", pressing = "cast/things/hand_down", ring = "cast/things/touch_spot";

    readonly Sprite picture = new(open) { Group = Layers.Interface, Order = Shelf.Hands, Pivot = fingertip };
    readonly Particles trail = new(new()
    {
        Pictures = [Picture.Of(new(0.3f), p => p.Circle(Vector2.Zero, 0.14f, Color.White))],
        Rate = 40, Life = (0.4f, 0.5f), Speed = (0, 0), Growth = (1, 0.7f, 0), FadeFrom = 0, StaysBehind = true,
    }) { Group = Layers.Interface, Order = Shelf.Hands - 2, IsOpen = false };
    Flow? running;

    /// <summary>Starts by itself when it is shown.</summary>
    public bool playOnWake { get; init; } = true;
    /// <summary>Repeats until it is stopped.</summary>
    public bool loop { get; init; } = true;
    public float loopInterval { get; init; } = 3;
    public float startDelay { get; init; } = 1;
    public string tweenGuideSoundKey { get; init; } = "";

    /// <summary>Somebody else has asked for the child's attention already; otherwise it waits for its turn.</summary>
    public bool IsLed { get; set; }

    /// <summary>The hand; its fingertip lies on the node.</summary>
    protected Node Hand { get; } = new("hand");

    protected override void OnCreate()
    {
        Node.Add(Hand);
        Hand.Add(trail);
        Hand.Add(picture);
        Hand.Alpha = 0;
    }

    protected override void OnEnable() { if (playOnWake) StartHandGuide(); }
    protected override void OnDisable() => StopHandGuide();

    /// <summary>Starts it, or starts it again from the beginning.</summary>
    public void StartHandGuide()
    {
        StopHandGuide();
        running = Run(Repeat());
    }

    public void StopHandGuide()
    {
        running?.Stop();
        running = null;
        Vanish();
    }

    void Vanish()
    {
        Hand.KillTweens();
        Hand.Alpha = 0;
        Lift();
    }

    async Flow Repeat()
    {
        float wait = startDelay;
        do
        {
            if (IsLed)
            {
                await Seconds(wait);
                await Round();
            }
            else await Attention.Instance.Hint(Node, wait, () => true, Round);
            wait = loopInterval;
        }
        while (loop);
    }

    async Flow Round()
    {
        var attention = Attention.Instance;
        attention.SeeHand(Hand.WorldPosition, isFirst: true);
        try { await Show(); }
        finally
        {
            attention.SeeHand(Hand.WorldPosition);
            if (attention.IsBusy) Vanish();
        }
    }

    /// <summary>One round.</summary>
    protected abstract Flow Show();

    /// <summary>Comes from below to the place where it will press.</summary>
    protected void Come()
    {
        const float Seconds = 0.25f;
        Hand.Position = new(0.3f, -0.5f);
        Hand.MoveTo(Vector2.Zero, Seconds).Ease(OutQuad);
        Hand.FadeTo(1, Seconds);
    }

    protected void Press(bool leavesTrail = false)
    {
        Attention.Instance.SeeHand(Hand.WorldPosition);
        picture.Picture = pressing;
        trail.IsOpen = leavesTrail;
        Sounds.Play(tweenGuideSoundKey);
    }

    protected void Lift()
    {
        picture.Picture = open;
        trail.IsOpen = false;
    }

    /// <summary>A ring that shows where the finger presses.</summary>
    protected static Node Ring(float size = 1)
    {
        var node = new Node("ring") { new Sprite(ring) { Group = Layers.Interface, Order = Shelf.Hands - 1 } };
        node.Scale = new(size);
        return node;
    }
}
