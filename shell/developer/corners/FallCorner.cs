namespace Shell;

/// <summary>Bodies with weight, and a sound that is waited for: a gift falls on the floor, and its bump is heard out.</summary>
public sealed class FallCorner : Corner
{
    readonly Node gift = new("gift", 0, 2.2f);
    bool isHeardOut;

    public override string Title => "Body, Sounds";
    public override string Task => "Something falls, and its bump is heard out";

    protected internal override void Build()
    {
        var ground = new Box(9, 0.5f);
        Add(new Node("floor", 0, -2) { ground, new Body { IsStill = true } });
        gift.Add(new Box(1.5f, 1.5f));
        gift.Add(new Sprite("cast/things/gift"));
        gift.Add(new Body { Bounce = 0.5f });
        gift.Turn = 25;
        Add(gift);
        ground.On<Body>(_ => Run(Bump()));
    }

    async Flow Bump()
    {
        Effects.Play(Effects.Dust(), gift.Position - new Vector2(0, 0.8f));
        await Sounds.Play("sandbox_bump");
        isHeardOut = true;
    }

    public override void Try(Play play)
    {
        play.Until(() => isHeardOut, "the bump is heard");
        play.Wait(2);
        Check(MathF.Abs(gift.Position.Y + 1) < 0.15f, "the gift lies on the floor");
    }
}
