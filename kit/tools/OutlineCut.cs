namespace PlayKit;

/// <summary>Makes a tool cut along a closed line: either way round from its start, only forwards, and only while the finger stays near.</summary>
public sealed class OutlineCut : Work
{
    const float Near = 3, Ahead = 0.2f, Fine = 0.005f, Shown = 0.3f, Decided = 0.03f, Round = 0.97f;
    Curve[] ways = [];
    readonly float[] done = new float[2];
    int? way;
    Vector2 grip;

    /// <summary>In the parent of the tool; its last point is its first.</summary>
    public required Vector2[] Line { get; init; }

    /// <summary>The share of the line that it goes in a second at most.</summary>
    public float Pace { get; init; } = 0.35f;

    /// <summary>How far it is cut, 0 to 1, and whether against the direction of the line.</summary>
    public float Share => done.Max();
    public bool IsBackwards => done[1] > done[0];

    public override bool IsFinished => Share >= 1;
    public override Vector2? Next => IsFinished ? null : At(Share);

    /// <summary>A hand shows the next piece, not the whole way at once.</summary>
    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further => ([.. Enumerable.Range(1, 8).Select(i => At(Share + Shown * i / 8))], 0);
    protected internal override bool IsNeededAt(Vector2 place) => !IsFinished && Vector2.Distance(place, At(Share)) < 1;

    Vector2 At(float share) => Node.Parent!.ToWorld(ways[IsBackwards ? 1 : 0].At(share));

    protected override void OnStart()
    {
        base.OnStart();
        ways = [Curve.Straight(Line), Curve.Straight([.. Line.Reverse()])];
        Tool.Taken += () => grip = Node.WorldPosition - Pointer.Position;
        Node.Position = Line[0];
    }

    protected override void OnUpdate()
    {
        if (IsFinished || !IsAtWork) return;
        var finger = Tool.IsHeld ? Node.Parent!.ToLocal(Pointer.Position + grip) : Node.Position;
        for (int i = 0; i < 2; i++) if (way is null || way == i) Follow(i, finger);
        if (way is null && Share > Decided)
        {
            way = IsBackwards ? 1 : 0;
            done[1 - way.Value] = 0;
        }
        Node.WorldPosition = At(Share);
    }

    void Follow(int i, Vector2 finger)
    {
        float best = done[i], far = Vector2.Distance(finger, ways[i].At(best));
        for (float share = done[i]; share <= Math.Min(1, done[i] + Ahead); share += Fine)
            if (Vector2.Distance(finger, ways[i].At(share)) is var now && now < far - 0.001f) (best, far) = (share, now);
        if (far > Near) return;
        done[i] = Math.Min(best, done[i] + Pace * Clock.Step);
        if (done[i] > Round) done[i] = 1;
    }
}
