namespace Lumipa.Runner;

/// <summary>It hops onto its row, giggles until it may go, flies along, and bursts into sweets at the end.</summary>
public sealed class Bomb : Strike
{
    const float Ends = 0.9f;
    static readonly Picture calm = "runner/worlds/city/boss/bomb";

    readonly Node body = new("body");
    readonly Sprite sprite = new(calm) { Order = Order };
    bool hasMet;

    public required float Speed { get; init; }

    /// <summary>Where on its row it gets ready.</summary>
    public float Ready { get; init; } = 1.9f;

    /// <summary>It has come to the end without meeting anybody.</summary>
    public event Action? Missed;

    protected override Shape Reach => new Circle(Band.Harm / 2);

    protected override void OnCreate()
    {
        base.OnCreate();
        body.Add(sprite);
        Node.Add(body);
    }

    protected override async Flow Wait()
    {
        Sounds.Play("boss_robot_rocket");
        body.PopIn(1, 0.3f);
        await Node.JumpTo(new(Ready, Band.Middle), 0.7f, 0.45f);
        body.Squash(0.2f);
        await body.Breathe(1.12f, 0.14f);
    }

    protected override async Flow Cross()
    {
        body.KillTweens();
        body.Scale = Vector2.One;
        sprite.Picture = calm.With("face", "laugh");
        body.Animate().TurnBy(360, 1.1f).Ease(Linear).Loop();
        await Any(Node.MoveAtSpeed(new(Camera.Area.X + Ends, Band.Middle), Speed), Until(() => hasMet));
        if (!hasMet) Missed?.Invoke();
    }

    protected override void Hit() => hasMet = true;

    protected override async Flow Leave()
    {
        Sounds.Play("boss_robot_rocket_bomb");
        Effects.Play(Effects.Burst(Paint.Pink, 0.8f), Node.Position);
        Effects.Play(Effects.Confetti(0.6f) with { Burst = 22, Rate = 0, Angle = (0, 360), Speed = (1.5f, 4), Drag = 2, Life = (0.6f, 1.1f) }, Node.Position);
        await body.Animate().ScaleTo(1.5f, 0.07f).ScaleTo(0, 0.08f);
    }
}
