namespace PlayKit;

/// <summary>What is baked: it comes, is put into the oven by the child, and turns brown.</summary>
public interface IOvenRoast
{
    /// <summary>The thing itself.</summary>
    Node Node { get; }

    /// <summary>Over when it lies in the oven.</summary>
    Flow Load(Oven oven);

    /// <summary>Changes to its baked look.</summary>
    void Roast();
}

/// <summary>An oven with a face: the door opens, the dough goes in, it is switched on, and out comes something that smells good.</summary>
/// <param name="panel">What switches it on; by itself a dial.</param>
public sealed class Oven(IOvenRoast loader, IOvenSwitch? panel = null) : Step
{
    const float DoorSeconds = 0.8f, Flat = 0.34f, Size = 0.85f, Grows = 1.2f, Warm = 0.55f, LowerRack = 1.7f, UpperRack = 3.2f;

    static Picture Face(string mood) => "cast/kitchen/oven/face:" + mood;
    static readonly Picture closed = "cast/kitchen/oven/door:closed", open = "cast/kitchen/oven/door:open";

    readonly Node body = new("oven", -2.05f, -3.4f), door = new("door", -0.64f, 1.06f), heat = new("heat", -0.64f, 2.7f);
    readonly Sprite face = new(Face("open"));
    readonly Sprite doorPicture = new(closed) { Order = Shelf.Near };
    readonly IOvenSwitch panel = panel ?? new OvenDial();

    public float BakingSeconds { get; init; } = 4;

    /// <summary>There is a second rack, for many small things.</summary>
    public bool HasTwoRacks { get; init; }

    /// <summary>In the heat it begins to rise, or to turn brown.</summary>
    public event Action? Roasts;

    /// <summary>It is baked and comes out.</summary>
    public event Action? Baked;

    protected override void OnCreate()
    {
        Add(body.Sized(Size));
        body.Add(new Sprite("cast/kitchen/oven/oven"));
        body.Add(new Node("face", 0, 5.34f) { face });
        body.Add(new Node("mouth", -0.64f, 2.7f) { HitCollider, new Box(5, 3) });
        if (HasTwoRacks) body.Add(new Node("rack", -0.64f, UpperRack) { new Line(0.09f, Paint.White, new(-2.45f, 0), new(2.45f, 0)) });
        heat.Add(new Sprite("cast/kitchen/oven/heat") { Order = Shelf.Near - 1 });
        door.Add(doorPicture);
        body.Add(heat.Faded(0), door, new Node("panel", 3.04f, 2.8f) { (Component)panel });
    }

    /// <summary>Takes what is to be baked.</summary>
    public DropTarget HitCollider { get; } = new() { ByFinger = true, TakesAnyPart = true, Reach = 1.1f, Snaps = false, TakesHeldAfter = 0.4f };

    /// <summary>Where it lies in the oven.</summary>
    public Vector2 Inside => body.ToWorld(new(-0.64f, 2.35f));

    /// <summary>A place on one of its two racks, 0 the lower one.</summary>
    public Vector2 OnRack(int rack, float x) => body.ToWorld(new(-0.64f + x, rack == 0 ? LowerRack : UpperRack));

    public override async Flow Play()
    {
        await Seconds(0.5f);                        // the screen is still being uncovered
        await OpenDoor();
        await loader.Load(this);
        await OnCoverClose();
        await panel.UntilOn();
        await OnRoast();
        await OpenDoor();
        await End();
    }

    /// <summary>Over as soon as one can look in.</summary>
    async Flow OpenDoor()
    {
        Sounds.Play("common_oven_door_open");
        await door.Animate().ScaleY(0, DoorSeconds / 2).Ease(InQuad);
        (doorPicture.Picture, doorPicture.Order) = (open, Shelf.Scene);
        heat.FadeTo(0, DoorSeconds / 2);
        door.Animate().ScaleY(-Flat, DoorSeconds / 2).Ease(OutBounce);
    }

    /// <summary>Everything is in the oven: the door shuts.</summary>
    async Flow OnCoverClose()
    {
        await door.Animate().ScaleY(0, DoorSeconds / 2).Ease(InQuad);
        Sounds.Play("common_oven_door_close");
        (doorPicture.Picture, doorPicture.Order) = (closed, Shelf.Near);
        heat.Alpha = Warm;
        await door.Animate().ScaleY(1, DoorSeconds / 2).Ease(OutBounce);
        await body.Squash();
    }

    async Flow OnRoast()
    {
        Sounds.Play("common_oven_on");
        face.Picture = Face("glad");
        heat.FadeTo(1, BakingSeconds / 8).Swings(8);
        body.Animate().MoveBy(0.05f, 0, 0.1f).MoveBy(-0.05f, 0, 0.1f).Loop((int)(BakingSeconds / 0.2f));
        var baking = Run(panel.Work(BakingSeconds));
        await Seconds(BakingSeconds / 2);
        loader.Roast();
        Roasts?.Invoke();
        await baking;
        Effects.Play(Effects.FlyUp(), body.WorldPosition + new Vector2(0, 5));
    }

    /// <summary>What was baked comes out and smells good.</summary>
    async Flow End()
    {
        Sounds.Play("common_oven_dough_out");
        face.Picture = Face("happy");
        var baked = loader.Node;
        baked.Add(new Node("steam", 0, 0.5f) { new Particles(Effects.Steam(size: 1.4f) with { Duration = 3, Spread = new(4, 0.2f) }) });
        baked.ScaleTo(baked.Scale * Grows, 1);
        await baked.MoveBy(-0.25f, -0.75f, 1);
        Sounds.Play("common_oven_particle");
        Baked?.Invoke();
        Effects.Play(Effects.Sparkle(rim: new(4, 1)), baked.WorldPosition);
        await Seconds(0.6f);
    }
}
