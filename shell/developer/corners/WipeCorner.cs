namespace Shell;

/// <summary>A painted surface: mud is wiped off a picture, and a magnifier (a mask) shows what lies beneath.</summary>
public sealed class WipeCorner : Corner
{
    const float Cloth = 0.9f, Enough = 0.85f;
    readonly Surface mud = new(new Picture("cast/things/gift").Silhouette(Paint.Brown)) { Order = 1 };
    readonly UserInput hand = new() { useClick = true };
    Vector2 last;

    public override string Title => "Surface, Mask: wipe the mud off";

    protected internal override void Build()
    {
        var lens = Mask.Circle(0.7f);
        Add(new Node("gift", -2, -0.3f) { new Sprite("cast/things/gift"), mud, new Box(2, 2), hand });
        Add(new Node("lens", 3, -0.3f) { lens, new Line(0.1f, Paint.Violet, Ring(0.7f)) { Order = 3 } });
        Add(new Node("hidden", 3, -0.3f) { new Sprite("cast/ui/heart").ShowIn(lens), new Node("outside") { new Sprite("cast/things/gift") { Color = Color.White.Fade(0.25f) }.ShowOutside(lens) } });
        hand.onPress += _ => last = Pointer.Position;
        hand.onDrag += _ => Wipe();
    }

    static Vector2[] Ring(float radius) => Enumerable.Range(0, 33).Select(i => new Vector2(MathF.Cos(i * MathF.Tau / 32), MathF.Sin(i * MathF.Tau / 32)) * radius).ToArray();

    void Wipe()
    {
        mud.Erase(last, Pointer.Position, Cloth);
        last = Pointer.Position;
        if (mud.Done < Enough || mud.Done == 1) return;
        mud.Finish(visible: false);
        Effects.Play(Effects.Bubbles() with { Duration = 0.6f }, hand.Node.WorldPosition);
    }

    public override void Try(Play play)
    {
        play.Press(hand);
        for (float y = 1; y >= -1.6f; y -= 0.5f) { play.Move(new(-3.2f, y)); play.Move(new(-0.8f, y)); }
        play.Release();
        Check(mud.Done == 1, "the gift is clean");
    }
}
