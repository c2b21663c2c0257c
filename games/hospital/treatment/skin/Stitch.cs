namespace Lumipa.Hospital;

/// <summary>A thread that is pulled from one of its two ends to the other. It hangs from the finger, and slips back when it is let go on the way.</summary>
public sealed class Stitch : Component
{
    const float Reach = 0.55f, Sag = 0.5f, SlipSpeed = 15, HintAfter = 3, Knot = 0.6f, TieSeconds = 0.667f;
    readonly Line line, guide;
    readonly Node hand = new("hand");
    readonly Vector2[] places;
    readonly Picture picture;
    readonly UserInput[] ends = [new() { useClick = true }, new() { useClick = true }];
    UserInput? from;
    Vector2 tip;
    int taps;
    Tween? slipping;

    public Stitch(Vector2 one, Vector2 other, Picture end, Color color)
    {
        line = new(0.12f, color);
        guide = new(0.1f, color.Fade(0.6f), one, other) { Dash = 0.2f };
        (places, picture) = ([one, other], end);
    }

    Node End(int i) => new("end", places[i].X, places[i].Y) { ends[i], new Circle(0.5f), new Sprite(picture), new IdleHint { Every = 2 } };

    public string SelectSound { get; init; } = "";
    public string PullSound { get; init; } = "";
    public string PutSound { get; init; } = "";
    public string StickSound { get; init; } = "";

    /// <summary>The area it can be pulled in; whoever leaves it lets go. None is the whole screen.</summary>
    public Shape? Room { get; init; }

    public IReadOnlyList<UserInput> Ends => ends;

    /// <summary>It has been pulled through and is tight.</summary>
    public bool IsDone { get; private set; }

    protected override void OnCreate()
    {
        if (Room is not null) Node.Add(Room);
        Node.Add(new Node("guide") { guide });
        Node.Add(new Node("line") { line });
        Node.Add(End(0), End(1));
        hand.Add(new HandsGuideDrag { startSpot = ends[0].Node, endSpot = ends[1].Node, startDelay = HintAfter, loopInterval = HintAfter });
        foreach (var end in ends)
        {
            end.onPress += Take;
            end.onDrag += _ => Pull();
            end.Ended += _ => Drop();
        }
        Node.Add(hand);
    }

    void Take(UserInput end)
    {
        slipping?.Kill();
        from = end;
        hand.Active = false;
        end.Node.Swell();
        Sounds.Play(SelectSound);
        Hang(end.Position);
    }

    void Pull()
    {
        if (from is not { } start) return;
        if (Room?.Contains(Pointer.Position) == false)
        {
            InputManager.Instance.InputRelease();
            return;
        }
        var finger = Node.ToLocal(Pointer.Position);
        Hang(finger);
        if (Vector2.Distance(finger, OtherEnd(start).Position) <= Reach) Finish(start);
    }

    UserInput OtherEnd(UserInput end) => end == ends[0] ? ends[1] : ends[0];

    void Finish(UserInput start)
    {
        from = null;
        IsDone = true;
        Run(Tighten(start.Position, OtherEnd(start).Position));
    }

    void Hang(Vector2 to)
    {
        tip = to;
        line.Hang(from!.Position, to, Vector2.Distance(from.Position, to) * Sag);
    }

    async Flow Tighten(Vector2 a, Vector2 b)
    {
        guide.Node.Active = false;
        foreach (var end in ends) (end.Interactable, end.Node.Get<IdleHint>()!.Enabled) = (false, false);
        Sounds.Play(PullSound);
        await Node.Value(Vector2.Distance(a, b) * Sag, 0, 0.3f, sag => line.Hang(a, b, sag)).Ease(OutBack);
        Sounds.Play(StickSound);
        foreach (var end in ends) end.Node.PopAway(0.2f);
    }

    /// <summary>Draws itself together to a small knot, when all is sewn.</summary>
    public Tween Tie()
    {
        var (a, b) = (ends[0].Position, ends[1].Position);
        var middle = (a + b) / 2;
        return Node.Value(1, Knot, TieSeconds, share => line.Points = [Vector2.Lerp(middle, a, share), Vector2.Lerp(middle, b, share)]);
    }

    void Drop()
    {
        if (from is not { } start) return;
        taps = Vector2.Distance(start.Position, tip) <= ForSmallHands.Beside ? taps + 1 : 0;
        if (ForSmallHands.MakeItGo(taps)) { Finish(start); return; }          // whoever only taps on it
        from = null;
        hand.Active = true;
        Sounds.Play(PutSound);
        var (a, b) = (start.Position, tip);
        slipping = Node.Value(0, 1, Vector2.Distance(a, b) / SlipSpeed, t => line.Hang(a, Vector2.Lerp(b, a, t), 0)).OnDone(() => line.Points = []);
    }
}
