namespace Lumipa.Hospital;

/// <summary>Foam on one place of a guest. It is soft: it comes a little later than the body, a hand pushes it about, and who goes on rubbing gets more of it.</summary>
public sealed class Suds : Component
{
    const float Lags = 0.45f, Reach = 0.85f, Pushed = 18, Squeezed = 6, Furthest = 0.3f, AtFirst = 0.85f, Most = 1.12f, Grows = 0.05f, Runs = 1;
    readonly Node heap = new Node("heap").Sized(0);
    readonly Spring x = Soft(Furthest), y = Soft(Furthest), size = Soft(Most);
    Vector2 place;
    float goal;

    static Spring Soft(float most) => new(393, 9.6f) { Most = most };

    /// <summary>Where the ball touches it, there is foam at once.</summary>
    public RubSpot Scrubbed { get; } = new() { Seconds = 0.01f };

    /// <summary>So much water takes it away.</summary>
    public RubSpot Rinsed { get; } = new() { Seconds = 0.5f };

    public bool IsThere => goal > 0;

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.5f));
        Node.Add(Scrubbed, Rinsed);
        string look = BathStep.Art + Dice.Pick("foam#a", "foam#b", "foam#c");
        heap.Turn = Dice.Between(0, 360f);
        heap.Add(new Node("rim") { new Sprite(look + "_rim") }, new Node("foam") { new Sprite(look) { Order = 1 } });      // what touches becomes one
        Node.Add(heap);
        Scrubbed.Finished += Come;
        Rinsed.Finished += Leave;
    }

    public void Come()
    {
        (goal, place, heap.Alpha) = (AtFirst, Node.WorldPosition, 1);
        size.Pace = 6;          // in the frame of the touch
    }

    public void Leave() => Run(RunOff());

    /// <summary>A hand goes by; whether it is felt here.</summary>
    public bool Push(Vector2 hand, Vector2 way)
    {
        float near = IsThere ? 1 - Vector2.Distance(hand, place) / Reach : 0;
        if (near <= 0) return false;
        float far = way.Length();
        x.Pace += way.X * near * Pushed;
        y.Pace += way.Y * near * Pushed;
        size.Pace -= MathF.Min(2.4f, far * near * Squeezed);
        goal = MathF.Min(Most, goal + far * near * Grows);
        return true;
    }

    protected override void OnUpdate()
    {
        if (!IsThere) return;
        var now = Node.WorldPosition;
        var lag = (now - place) * Lags;
        (x.At, y.At, place) = (x.At - lag.X, y.At - lag.Y, now);
        (heap.Position, heap.Scale) = (Node.ToLocal(now + new Vector2(x.Swing(), y.Swing())), new(MathF.Max(0, size.Swing(goal))));
    }

    /// <summary>Slides down in the water and melts.</summary>
    async Flow RunOff()
    {
        goal = 0;
        Effects.Play(Effects.Bubbles(size: 0.8f) with { Burst = 3, Rate = 0, Duration = 0.1f }, Node.WorldPosition);
        heap.ScaleTo(size.At * 0.6f, Runs);
        await All(heap.MoveToWorld(heap.WorldPosition - new Vector2(0, Runs), Runs).Ease(InQuad), heap.FadeTo(0, Runs));
        (heap.Position, heap.Scale, size.At, size.Pace) = (Vector2.Zero, Vector2.Zero, 0, 0);
    }
}
