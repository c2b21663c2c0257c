namespace Lumipa.Farm;

/// <summary>The parcel truck waits at its yard. Now and then, or when it is tapped, it drives off to the right and comes home from the left.</summary>
sealed class Truck : Component
{
    const float Speed = 3.5f, End = 17.5f;
    readonly UserInput touch = new() { useClick = true };
    readonly TruckLook look = new();
    Flow? drive;
    bool isCalled;
    Vector2 home;

    public bool Interactable { set => touch.Interactable = value; }

    /// <summary>It was tapped.</summary>
    public event Action? Tapped;

    protected override void OnCreate()
    {
        Node.Depth = -Node.Position.Y;
        home = Node.Position;
        Node.Add(look);
        Node.Add(new Box(3, 1.7f) { Offset = new(0, 0.9f) });
        Node.Add(touch);
        touch.onRelease += _ =>
        {
            if (!touch.IsEnter) return;
            Sounds.Play("contents_truck");
            look.Bounce(1.2f);
            isCalled = true;
            Tapped?.Invoke();
        };
    }

    protected override void OnStart() => drive = Run(Drive());

    async Flow Drive()
    {
        while (true)
        {
            isCalled = false;
            await Any(Until(() => isCalled), Seconds(Dice.Between(14, 24)));
            await Node.MoveX(End, (End - home.X) / Speed).Ease(InQuad);
            Node.Position.X = -End;
            await Node.MoveX(home.X, (home.X + End) / Speed).Ease(OutQuad);
        }
    }

    // ---- with a parcel

    /// <summary>Wherever it is, it comes home: backwards as long as it is in sight.</summary>
    public async Flow Come()
    {
        drive?.Stop();
        Node.KillTweens();
        if (Node.Position == home) return;
        if (Node.Position.X > home.X && !Camera.Area.Grow(2).Contains(Node.Position)) Node.Position.X = -End;
        await Node.MoveX(home.X, 2).Ease(OutQuad);
    }

    /// <summary>Where a parcel is put.</summary>
    public Vector2 LoadingPlace => Node.WorldPosition + new Vector2(-0.4f, 0.8f);

    /// <summary>It has got its parcel, and sets off.</summary>
    public async Flow Leave()
    {
        look.HasDriver = true;
        look.Bounce(2);
        Sounds.Play("contents_truck");
        await Seconds(0.8f);
        await Node.MoveX(home.X + 9, 3).Ease(InQuad);
    }
}
