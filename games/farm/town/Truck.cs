namespace Lumipa.Farm;

/// <summary>The parcel truck waits at its yard. Now and then, or when it is tapped, it drives off to the right and comes home from the left.</summary>
sealed class Truck : Component
{
    const string Art = "farm/town/truck";
    const float Speed = 3.5f, End = 17.5f, Radius = 0.24f;
    readonly UserInput touch = new() { useClick = true };
    readonly Node body = new("body");
    readonly Node[] wheels = [Wheel(Art + "#wheel_back", -0.76f), Wheel(Art + "#wheel_front", 0.86f)];
    bool isCalled;
    float last;

    public bool Interactable { set => touch.Interactable = value; }

    static Node Wheel(Picture picture, float x) => new("wheel", x, 0.27f) { new Node("picture", -x, -0.27f) { new Sprite(picture) } };

    protected override void OnCreate()
    {
        Node.Depth = -Node.Position.Y;
        Node.Add(new Node("shadow") { new Sprite(Art + "#shadow") });
        body.Add(new Sprite(Art + "#body"));
        Node.Add(body);
        Node.Add(wheels);
        Node.Add(new Box(3, 1.7f) { Offset = new(0, 0.9f) });
        Node.Add(touch);
        touch.onRelease += _ =>
        {
            if (!touch.IsEnter) return;
            Sounds.Play("contents_truck");
            body.Squash(0.08f);
            isCalled = true;
        };
    }

    protected override void OnStart() => Run(Drive());

    async Flow Drive()
    {
        var home = Node.Position;
        while (true)
        {
            isCalled = false;
            await Any(Until(() => isCalled), Seconds(Dice.Between(14, 24)));
            await Node.MoveX(End, (End - home.X) / Speed).Ease(InQuad);
            Node.Position.X = last = -End;
            await Node.MoveX(home.X, (home.X + End) / Speed).Ease(OutQuad);
        }
    }

    protected override void OnUpdate()
    {
        float way = Node.Position.X - last;
        last = Node.Position.X;
        foreach (var wheel in wheels) wheel.Turn -= way / Radius / Node.Scale.X * 180 / MathF.PI;
        body.Position.Y = way == 0 ? 0 : 0.02f * MathF.Sin(Clock.Time * 22);
    }
}
