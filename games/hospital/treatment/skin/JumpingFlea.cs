namespace Lumipa.Hospital;

/// <summary>Sits behind a tuft, jumps to another one every two seconds, and tumbles away once it has been sprayed long enough.</summary>
public sealed class JumpingFlea : Component
{
    const float DieDuration = 0.4f, Rest = 2, JumpSeconds = 0.5f;
    readonly Sprite body = new("hospital/treatment/skin/" + Dice.Pick("flea:red", "flea:purple"));
    Tween? flinch;

    public required PopUps Home { get; init; }
    public required float Size { get; init; }

    /// <summary>How long it has been sprayed.</summary>
    public RubSpot Spray { get; } = new() { Seconds = DieDuration };

    protected override void OnCreate()
    {
        Node.Scale = Vector2.Zero;
        Node.Add(new Circle(0.5f));
        Node.Add(Spray);
        Spray.Progressed += _ => { if (flinch is not { IsEnded: false }) flinch = body.Node.Rattle(0.12f, 0.2f); };
        Spray.Finished += () => { StopFlows(); Run(Die()); };
        Node.Add(new Node("body") { body });
    }

    protected override void OnStart() => Run(Live());

    async Flow Live()
    {
        await Node.PopIn(Size, 0.5f);
        while (true)
        {
            await Seconds(Rest);
            await Jump();
        }
    }

    async Flow Jump()
    {
        var next = Home.Change(Node);
        Node.Scale.X = next.X < Position.X ? -Size : Size;
        Sounds.Play("skin_4_bugs_jump");
        await Node.JumpTo(next, Vector2.Distance(next, Position) * 0.3f, JumpSeconds);
    }

    async Flow Die()
    {
        Home.Leave(Node);
        Sounds.Play("skin_4_bugs_die");
        body.Picture = body.Picture.With("look", "dizzy");
        Effects.Play(Effects.Puff(Paint.Lime), Node.WorldPosition);
        Node.ToFront();
        Node.TurnBy(-540, 1).Ease(Linear);
        await Node.MoveBy(0, -8, 1).Ease(InQuad);
        Node.Destroy();
    }
}
