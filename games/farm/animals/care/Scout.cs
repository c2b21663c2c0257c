namespace Lumipa.Farm;

/// <summary>As long as nobody lives in a yard, a little one runs from the house to the button, hops beside it and calls, and runs home again.</summary>
public sealed class Scout : Component
{
    const float Pause = 3, Pace = 2.6f, Far = 0.3f;
    static readonly Vector2 beside = new(1.95f, -0.75f);
    readonly Node body = new("body");

    public required Puppet Puppet { get; init; }

    /// <summary>What it says.</summary>
    public required string Call { get; init; }

    public required Node Button { get; init; }

    /// <summary>The lowest place where it is seen as a whole.</summary>
    public required float Ground { get; init; }
    public required Func<bool> IsWanted { get; init; }

    protected override void OnCreate()
    {
        body.Add(Puppet);
        Node.Add(new SortGroup { Order = 1 });
        Node.Add(body.Hidden());
        body.Add(new Circle(0.6f) { Offset = new(0, 0.5f) });
        body.Add(new Ticklish(Puppet, Call, "joy"));
    }

    protected override void OnStart() => Run(Invite());

    async Flow Invite()
    {
        for (float pause = 1; ; pause = Pause)
        {
            await Seconds(pause);
            await Until(IsWanted);
            body.Active = true;
            body.Scale = new(Far);
            var goal = Button.WorldPosition + beside;
            await RunTo(new Vector2(goal.X, MathF.Max(goal.Y, Ground)) - Node.WorldPosition, 1);
            body.Scale = new(-1, 1);
            for (int i = 0; i < 2 && IsWanted(); i++)
            {
                Sounds.Play(Call);
                await Puppet.Play("joy");
            }
            await RunTo(default, Far);
            body.Active = false;
        }
    }

    /// <summary>The nearer, the larger.</summary>
    async Flow RunTo(Vector2 place, float size)
    {
        float side = place.X < body.Position.X ? -1 : 1, seconds = Vector2.Distance(place, body.Position) / Pace;
        body.Scale = new(side * MathF.Abs(body.Scale.X), body.Scale.Y);
        Puppet.Play("01_care/walk", loop: true);
        body.ScaleTo(new Vector2(side * size, size), seconds).Ease(Linear);
        await body.MoveTo(place, seconds).Ease(Linear);
    }
}
