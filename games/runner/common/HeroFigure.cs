namespace Lumipa.Runner;

/// <summary>A hero in the air, in the suit that is worn. It is soft and light: it leans into its way, stretches when it is fast, and a knock makes it wobble.</summary>
public sealed class HeroFigure : Component
{
    public const float Height = 1.9f;
    const float Stiff = 380, Damp = 15, Follows = 0.16f, TurnsIn = 0.14f;
    const float Forward = 2.6f, Upward = 4.5f, Stretches = 0.012f;

    /// <summary>So it stands that its chest lies on the node.</summary>
    static readonly Vector2 feet = new(-0.12f, -0.84f);

    readonly Node side = new("side"), lean = new("lean");
    float squash, swing;

    public required EHeroKind Hero { get; init; }
    public int Order { get; init; } = 10;
    public Puppet Figure { get; private set; } = null!;
    public bool IsRight { get; private set; } = true;

    /// <summary>How fast it flies.</summary>
    public Vector2 Speed { get; set; }

    protected override void OnCreate()
    {
        Figure = HeroLook.Side(Hero);
        (Figure.Height, Figure.Order) = (Height, Order);
        lean.Add(new Node("figure", feet.X, feet.Y) { Figure });
        side.Add(lean);
        Node.Add(side);
    }

    /// <summary>Turns round, in the air.</summary>
    public void Face(bool isRight)
    {
        if (IsRight == isRight) return;
        IsRight = isRight;
        side.Value(side.Scale.X, isRight ? 1 : -1, TurnsIn, x => side.Scale.X = MathF.CopySign(Math.Max(0.35f, MathF.Abs(x)), x), side).Ease(InOutQuad).OnDone(() => side.Scale.X = isRight ? 1 : -1);
    }

    /// <summary>Something presses it flat, or with a minus pulls it long.</summary>
    public void Press(float by) => swing += by;

    /// <summary>Blinks as long as nothing can happen to it.</summary>
    public void Blink(bool isSafe) => side.Alpha = isSafe && Clock.Frame / 6 % 2 == 0 ? 0.45f : 1;

    protected override void OnAnimate()
    {
        swing += (-Stiff * squash - Damp * swing) * Clock.Step;
        squash = Math.Clamp(squash + swing * Clock.Step, -0.35f, 0.35f);
        float ahead = IsRight ? Speed.X : -Speed.X, fast = Speed.Length() * Stretches;
        lean.Scale = new(1 + squash + fast, 1 - squash - 0.6f * fast);
        lean.Turn += (Math.Clamp(Upward * Speed.Y - Forward * ahead, -38, 38) - lean.Turn) * Follows;
    }
}
