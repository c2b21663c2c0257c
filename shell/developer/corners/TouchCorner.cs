namespace Shell;

/// <summary>A box, a circle and a polygon that can be dragged within a frame and turn green while they are held.</summary>
public sealed class TouchCorner : Corner
{
    static readonly Vector2[] triangle = [new(-0.8f, -0.7f), new(0.8f, -0.7f), new(0, 0.9f)];
    readonly Box room = new(9, 4.4f);

    public override string Title => "Touch: three shapes, one movable area";

    protected internal override void Build()
    {
        Add(new Node("room") { room, new Drawing(9, 4.4f, p => p.Frame(Rect.Around(Vector2.Zero, new(9, 4.4f)), 0.08f, Paint.Violet, 0.3f)) { Order = -1 } });
        Add(Thing("box", -2.5f, new Box(1.4f, 1.4f), p => p.Box(Rect.Around(Vector2.Zero, new(1.4f)), Color.White, 0.2f)));
        Add(Thing("circle", 0, new Circle(0.8f), p => p.Circle(Vector2.Zero, 0.8f, Color.White)));
        Add(Thing("triangle", 2.5f, new Polygon(triangle), p => p.Polygon(triangle, Color.White)));
    }

    protected override void OnStart() => InputManager.Instance.MovableBoundary = room;

    static Node Thing(string name, float x, Shape shape, Action<Painter> draw)
    {
        var look = new Drawing(1.8f, 1.8f, draw) { Color = Paint.Blue };
        var input = new UserInput { useDrag = true };
        input.onPress += _ => { look.Color = Paint.Green; input.Node.ToFront(); };
        input.Ended += _ => look.Color = Paint.Blue;
        return new Node(name, x) { shape, look, input };
    }

    public override void Try(Play play)
    {
        foreach (string name in (string[])["box", "circle", "triangle"])
        {
            var thing = play.The<UserInput>(name);
            play.Drag(thing, new Vector2(9, 5));
            var reach = thing.touchCollider!.Bounds;
            Check(MathF.Abs(reach.Right - room.Bounds.Right) < 0.01f && MathF.Abs(reach.Top - room.Bounds.Top) < 0.01f, $"the {name} stops in the corner of its room");
            play.Drag(thing, new Vector2(-3, -1));
        }
    }
}
