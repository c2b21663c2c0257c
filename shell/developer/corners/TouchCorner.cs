namespace Shell;

/// <summary>A box, a circle and a polygon, one over the other: the front one is taken. They stay within the frame; the star, touched where it is seen, goes wherever it is led.</summary>
public sealed class TouchCorner : Corner
{
    static readonly Vector2[] triangle = [new(-0.8f, -0.7f), new(0.8f, -0.7f), new(0, 0.9f)];
    static readonly Picture star = "cast/ui/star";
    static readonly Vector2 roomSize = new(8, 4);
    readonly Box room = new(roomSize.X, roomSize.Y);

    public override string Title => "UserInput, Picture.Around";
    public override string Task => "Three shapes stay in their room, the star is free";

    protected internal override void Build()
    {
        Add(new Node("room", 0, -0.6f) { room, new Drawing(roomSize.X, roomSize.Y, p => p.Frame(Rect.Around(Vector2.Zero, roomSize), 0.08f, Paint.Violet, 0.3f)) { Order = -1 } });
        Add(Thing("box", -0.9f, new Box(1.4f, 1.4f), p => p.Box(Rect.Around(Vector2.Zero, new(1.4f)), Color.White, 0.2f)));
        Add(Thing("circle", 0, new Circle(0.8f), p => p.Circle(Vector2.Zero, 0.8f, Color.White)));
        Add(Thing("triangle", 0.9f, new Polygon(triangle), p => p.Polygon(triangle, Color.White)));
        Add(new Node("star", 5.2f) { new Polygon(star.Around(0)), new Sprite(star), new UserInput { useDrag = true } });
    }

    Node Thing(string name, float x, Shape shape, Action<Painter> draw)
    {
        var look = new Drawing(1.8f, 1.8f, draw) { Color = Paint.Blue.Fade(0.85f) };
        var input = new UserInput { useDrag = true, Room = room };
        input.onPress += _ => { look.Color = Paint.Green; input.Node.ToFront(); };
        input.Ended += _ => look.Color = Paint.Blue.Fade(0.85f);
        return new Node(name, x, -0.5f) { shape, look, input };
    }

    public override void Try(Play play)
    {
        play.Press(new Vector2(0.5f, -0.5f));
        Check(InputManager.Instance.inputTarget?.Node.Name == "triangle", "the front one is taken where two overlap");
        play.Release();
        foreach (string name in (string[])["triangle", "circle", "box"])
        {
            var thing = play.The<UserInput>(name);
            play.Drag(thing, new Vector2(9, 5));
            var reach = thing.touchCollider!.Bounds;
            Check(MathF.Abs(reach.Right - room.Bounds.Right) < 0.01f && MathF.Abs(reach.Top - room.Bounds.Top) < 0.01f, $"the {name} stops in the corner of its room");
            play.Drag(thing, new Vector2(-3, -1));
        }
        play.Drag(play.The<UserInput>("star"), new Vector2(0, -9));
        Check(play.The<UserInput>("star").touchCollider!.Bounds.Y <= -3.59f, "the star stops at the edge of the screen");
    }
}
