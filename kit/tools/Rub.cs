namespace PlayKit;

/// <summary>Makes a tool rub, stir, wipe or spray: the spots it touches make progress while the hand moves.</summary>
public sealed class Rub : Work
{
    // After so long without a movement the noise and the splash end; so short a gap is none, as not every mouse tells of itself in each frame.
    const float RestAfter = 0.25f, Gap = 0.06f;
    Vector2 last, lastHand;
    float still = RestAfter, running;
    Bustle Bustle => field ??= new(Noise, Splash);

    /// <summary>What there is to do; it is finished when all of them are. More may come on the way.</summary>
    public required IReadOnlyList<RubSpot> Spots { get; init; }

    /// <summary>The part of it that works; otherwise the tool's own shape.</summary>
    public Shape? Tip { get; init; }

    /// <summary>Holding it there is enough.</summary>
    public bool WorksWhileStill { get; init; }

    /// <summary>So many seconds it goes on where it was let go: a motor runs down, and a mere tap does something.</summary>
    public float RunsOn { get; init; }

    /// <summary>Noise and splash are there wherever it is held, also where there is nothing to do: so a child sees how far a spray reaches.</summary>
    public bool Sprays { get; init; }

    /// <summary>The looping sound of the work.</summary>
    public string Noise { get; init; } = "";

    /// <summary>Shown while it works: a splash, foam, a beam.</summary>
    public Node? Splash { get; init; }

    /// <summary>Whether it works at this moment, and on what.</summary>
    public RubSpot? Working { get; private set; }

    /// <summary>Seconds of work done on all spots.</summary>
    public float Done => Spots.Sum(s => s.Done);
    public float Share => Spots.Sum(s => s.Share) / Spots.Count;
    public override bool IsFinished => Spots.All(s => s.IsFinished);

    public override Vector2? Next => Enabled ? Left.MinBy(s => Vector2.DistanceSquared(s.Area.Center, Point))?.Area.Center : null;

    /// <summary>What has to be held is shown at length, what takes a while to rub is rubbed to and fro, the rest is shown in passing.</summary>
    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further
    {
        get
        {
            const float Longest = 5;
            const int AtOnce = 4;
            if (Next is not { } first) return ([], 0);
            var left = Left.ToArray();
            int now = Array.FindIndex(left, s => s.Area.Center == first);
            float each = left[now].Seconds - left[now].Done;
            return !WorksWhileStill ? (left[now].Seconds > 1 ? [.. left[now..].Concat(left[..now]).Take(AtOnce).SelectMany(ToAndFro)] : [], 0)
                : ([.. Apart(first, left[(now + 1)..].Concat(left[..now])).Take((int)(Longest / each) - 1)], each);
        }
    }

    /// <summary>What the tip covers from the place before needs no place of its own.</summary>
    IEnumerable<Vector2> Apart(Vector2 shown, IEnumerable<RubSpot> spots)
    {
        var tip = (Tip ?? Need<Shape>()).Bounds;
        foreach (var area in spots.Select(s => s.Area))
            if (Vector2.Distance(shown, area.Center) > (MathF.Min(tip.Width, tip.Height) + area.Bounds.Width / 2) / 2) yield return shown = area.Center;
    }

    /// <summary>Across the tool: so a rolling pin rolls.</summary>
    Vector2[] ToAndFro(RubSpot spot)
    {
        const float Furthest = 1.2f;
        var (area, tool) = (spot.Area.Bounds, Need<Shape>().Bounds);
        var aside = tool.Width > tool.Height ? new Vector2(0, Math.Min(Furthest, area.Height / 2)) : new(Math.Min(Furthest, area.Width / 2), 0);
        return [area.Center + aside, area.Center - aside, area.Center + aside, area.Center - aside, area.Center];
    }

    IEnumerable<RubSpot> Left => Spots.Where(s => s.IsOn && !s.IsFinished);

    public override Vector2 Point => Tip?.Center ?? base.Point;
    protected internal override bool IsNeededAt(Vector2 place) => Enabled && Spots.Any(s => s.IsOn && !s.IsFinished && s.Area.Distance(place) <= ForSmallHands.Beside);

    /// <summary>Each frame in which there was progress.</summary>
    public event Action? Progressed;

    protected override void OnCreate()
    {
        Take(Tip);
        Take(Splash);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Tool.Dropped += () => { for (int i = 0; i < Spots.Count; i++) Spots[i].RoundUp(); };
        Bustle.Show(false);
    }

    protected override void OnUpdate()
    {
        var (place, hand) = (Node.WorldPosition, Pointer.Position);
        var way = place - last;
        // The hand counts: at the edge of its room the tool stands still under it.
        bool moves = (Tool.WorksAlone ? way.LengthSquared() : Vector2.DistanceSquared(hand, lastHand)) > 1e-6f;
        (last, lastHand) = (place, hand);
        float seconds = Clock.Step + (moves && still < Gap ? still : 0);
        still = moves ? 0 : still + Clock.Step;
        running = IsAtWork ? RunsOn : running - Clock.Step;
        Working = (IsAtWork || running > 0) && (WorksWhileStill || still < RestAfter) ? Touched(way) : null;
        Bustle.Show(Working is not null || Sprays && IsAtWork);
        if (Working is null || !moves && !WorksWhileStill) return;
        for (int i = 0; i < Spots.Count; i++) if (!Spots[i].IsFinished && Touches(Spots[i], way)) Spots[i].Work(WorksWhileStill ? Clock.Step : seconds);
        Progressed?.Invoke();
    }

    RubSpot? Touched(Vector2 way)
    {
        foreach (var spot in Spots) if (!spot.IsFinished && Touches(spot, way)) return spot;
        return null;
    }

    bool Touches(RubSpot spot, Vector2 way) => spot.IsOn && (Tip ?? Need<Shape>()).Meets(spot.Area, way);

    protected override void OnDisable()
    {
        Working = null;
        Bustle.Show(false);
    }
}

/// <summary>One thing to rub: a bowl to stir, a spot to wipe away.</summary>
public class RubSpot : Component
{
    public float Seconds { get; init; } = 4;
    public float Done { get; private set; }
    public float Share => Math.Min(1, Done / Seconds);
    public bool IsFinished { get; private set; }

    /// <summary>Poses, fades or fills by the share done, 0 to 1.</summary>
    public event Action<float>? Progressed;
    public event Action? Finished;

    internal Shape Area => Need<Shape>();

    public void Work(float seconds)
    {
        if (IsFinished) return;
        Done = Math.Min(Seconds, Done + seconds);
        Progressed?.Invoke(Share);
        if (Done < Seconds - 0.001f) return;
        IsFinished = true;
        Finished?.Invoke();
    }

    internal void RoundUp() { if (Share >= ForSmallHands.NearlyDone) Work(Seconds); }
}
