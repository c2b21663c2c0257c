namespace Lumipa.Hospital;

/// <summary>
/// The pill on its winding way. It goes where the finger is, as far as that lies on the way, forwards or back, and never quicker than it can scrub.
/// </summary>
public sealed class GuidedPill(Curve way, Surface dirt) : Component
{
    const float Pace = 0.1f, Near = 0.0015f, Behind = 0.1f, Ahead = 0.13f, Step = 0.004f, End = 0.98f, Low = 0.72f, Scrubs = 1.65f, Lean = 16, Tap = 0.3f, Pushed = 0.2f;

    /// <summary>So far ahead the little hand shows the way, in units.</summary>
    static readonly float[] shown = [1.8f, 3, 4.2f, 5.4f];

    readonly PillHero pill = new() { Size = 1.55f };
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Node hand = new("hand"), from = new("from"), to = new("to");
    readonly Particles foam = new(Effects.Bubbles(size: 0.9f) with { Rate = 26, StaysBehind = true }) { IsOpen = false };
    readonly Circle fist = new(0.62f);
    HandsGuideDrag guide = null!;
    IdleHint hint = null!;
    float taken, pressedAt, owed;

    /// <summary>How much of the way lies behind it, 0 to 1.</summary>
    public float Share { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(new Circle(1));
        Node.Add(input);
        Node.Add(new Node("foam") { foam }, new Node("hero", 0, -Low) { pill });
        Node.Add(new Node("fist") { fist });
        Node.Parent!.Add(from, to, hand);
        hand.Add(guide = new() { startSpot = from, endSpot = to, startDelay = 0 });
        Node.Add(hint = new() { Every = 3, First = 1, Show = ShowWay, Guide = hand, Sound = "stomach_1_stethoscope_guide", Enabled = false });
        fist.On<IntestineWorm>(Punch);
        input.onPress += _ =>
        {
            Sounds.Play("stomach_4_warrior_select");
            hint.Enabled = false;
            (taken, pressedAt) = (Share, Clock.Time);
        };
        input.Ended += _ => LetGo();
    }

    Tween ShowWay()
    {
        from.Position = way.At(Share);
        to.Position = way.At(Share + shown[0] / way.Length);
        guide.Further = [.. shown.Skip(1).Select(ahead => Node.Parent!.ToWorld(way.At(Share + ahead / way.Length)))];
        return Node.Animate().Wait(3.4f + guide.Longer);
    }

    /// <summary>Drops in from above, and is the child's until it has come to the end.</summary>
    public async Flow Play()
    {
        pill.Live("fall");
        Sounds.Play("stomach_4_warrior_appear_01");
        await Node.MoveTo(way.At(0), 0.7f).Ease(InQuad);
        dirt.Erase(Node.WorldPosition, Node.WorldPosition, Scrubs);
        await pill.Do("pose");
        input.Interactable = hint.Enabled = true;
        await Until(() => Share >= End);
        input.Interactable = hint.Enabled = false;
        Rest();
    }

    /// <summary>It has done its work.</summary>
    public async Flow Leave()
    {
        pill.Live("cheer");
        await Seconds(1.2f);
        pill.Live("fall");
        await Node.MoveBy(-0.8f, -4.5f, 0.8f).Ease(InQuad);
    }

    /// <summary>Who only taps sends it on a little.</summary>
    void LetGo()
    {
        Rest();
        hint.Enabled = input.Interactable;
        if (Clock.Time - pressedAt > Tap || MathF.Abs(Share - taken) > Near) return;
        owed = Pushed;
        Attention.Instance.Acknowledge();
    }

    void Rest()
    {
        pill.Live("idle");
        foam.IsOpen = false;
        Sounds.Loop("stomach_4_warrior_bubble", false);
    }

    void Punch(IntestineWorm worm)
    {
        if (!input.Interactable || !worm.BeHit()) return;
        Sounds.Play("stomach_4_warrior_attack");
        pill.Do("punch");
        Camera.Shake(0.05f, 0.2f);
    }

    protected override void OnUpdate()
    {
        if (!input.Interactable || !input.IsClicked && owed <= 0) return;
        float goal = input.IsClicked ? NearestTo(Node.Parent!.ToLocal(Pointer.Position)) : Share + owed, step = Math.Clamp(goal - Share, -Pace * Clock.Step, Pace * Clock.Step);
        bool moves = MathF.Abs(goal - Share) > Near;
        owed = input.IsClicked || !moves ? 0 : owed - step;
        foam.IsOpen = moves;
        Sounds.Loop("stomach_4_warrior_bubble", moves);
        pill.Live(moves ? "swim" : "idle");
        if (!moves) return;
        var last = Node.WorldPosition;
        Share = Math.Clamp(Share + step, 0, 1);
        Node.Position = way.At(Share);
        Node.Turn += (Math.Clamp((last.X - Node.WorldPosition.X) / Clock.Step, -1, 1) * Lean - Node.Turn) * 0.1f;
        dirt.Erase(last, Node.WorldPosition, Scrubs);
    }

    /// <summary>Only what lies near on the way counts: the next bend may pass close by.</summary>
    float NearestTo(Vector2 finger)
    {
        float best = Share, nearest = float.MaxValue;
        for (float share = MathF.Max(0, Share - Behind); share <= MathF.Min(1, Share + Ahead); share += Step)
        {
            float far = Vector2.DistanceSquared(way.At(share), finger);
            if (far < nearest) (nearest, best) = (far, share);
        }
        return best;
    }
}
