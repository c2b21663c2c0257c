namespace Shell;

/// <summary>A knob that is turned with the clock, and winds back by itself.</summary>
public sealed class DialCorner : Corner
{
    readonly Dial dial = new();
    int turned;

    public override string Title => "Dial: turn the arrow to the right";

    protected internal override void Build() => Add(new Node("dial", 0, -0.4f) { dial, new Circle(1), new Sprite("cast/things/arrow") }.Sized(1.4f));

    protected override void OnStart() => Run(Serve());

    async Flow Serve()
    {
        while (true)
        {
            await dial.UntilTurned();
            turned++;
            Effects.Play(Effects.Sparkle(), dial.Position);
            await dial.WindBack(1);
        }
    }

    public override void Try(Play play)
    {
        for (int round = 1; round <= 2; round++)
        {
            play.Press(dial);
            play.Move(dial.Position + new Vector2(0, 1));
            play.Move(dial.Position + new Vector2(1, 0.4f), 0.5f);
            play.Move(dial.Position + new Vector2(1, -0.1f));
            play.Release();
            Check(turned == round, "a quarter turn is enough");
        }
    }
}
