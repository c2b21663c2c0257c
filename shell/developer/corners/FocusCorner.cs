namespace Shell;

/// <summary>A picture out of focus lies over the sharp one; the more the dial is turned, the less of it is seen.</summary>
public sealed class FocusCorner : Corner
{
    static readonly Picture picture = "cast/things/gift";
    readonly Dial dial = new();
    readonly Node sharp = new("sharp", -2.4f, -0.6f) { new Sprite(picture) }, soft = new("soft", -2.4f, -0.6f) { new Sprite(picture.Soft(0.3f)) };

    public override string Title => "Picture.Soft";
    public override string Task => "Turn the arrow to the right until you see the gift";

    protected internal override void Build()
    {
        Add(sharp.Sized(1.6f));
        Add(soft.Sized(1.6f));
        Add(new Node("dial", 2.4f, -0.6f)
        {
            dial, new Circle(1), new Drawing(2.4f, 2.4f, p => p.Circle(Vector2.Zero, 1.2f, Paint.White)),
            new Node("arrow", 0, 0.3f) { new Sprite("cast/things/arrow") }.Turned(90),
        });
    }

    protected override void OnStart() => Run(dial.UntilTurned());

    protected override void OnUpdate()
    {
        float focus = dial.Turned / dial.Goal;
        (sharp.Alpha, soft.Alpha) = (Math.Min(1, 2 * focus), Math.Min(1, 2 - 2 * focus));
    }

    public override void Try(Play play)
    {
        play.Press(dial);
        play.Move(dial.Position + new Vector2(0, 1));
        play.Move(dial.Position + new Vector2(0.7f, 0.7f), 0.5f);
        play.Picture("sandbox_focus_half");
        play.Move(dial.Position + new Vector2(1, -0.1f), 0.5f);
        play.Release();
        Check(soft.Alpha == 0 && sharp.Alpha == 1, "the gift is sharp");
    }
}
