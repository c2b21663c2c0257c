namespace Shell;

/// <summary>A knob that is turned with the clock, and winds back by itself.</summary>
public sealed class DialCorner : Corner
{
    readonly Dial dial = new();
    int turned;

    public override string Title => "Dial";
    public override string Task => "Turn the arrow to the right";

    protected internal override void Build()
    {
        Add(new Node("face", 0, -0.6f) { new Drawing(4.4f, 4.4f, DrawFace) { Order = -1 } });
        Add(new Node("dial", 0, -0.6f) { dial, new Circle(1), new Node("arrow", 0, 0.3f) { new Sprite("cast/things/arrow") }.Turned(90) }.Sized(1.4f));
    }

    static void DrawFace(Painter p)
    {
        p.Circle(Vector2.Zero, 2.1f, Paint.White);
        p.Ring(Vector2.Zero, 2.1f, 0.18f, Paint.Teal);
        p.Slice(Vector2.Zero, 1.9f, 0, 90, Paint.Teal.Fade(0.3f));
    }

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
