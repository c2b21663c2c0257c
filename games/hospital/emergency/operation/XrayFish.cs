namespace Lumipa.Hospital;

/// <summary>
/// A friend who sees through everybody. It rests on its stand; called, it swims once round the room on its long neck, and then looks
/// wherever the child holds it.
/// </summary>
public sealed class XrayFish : Component
{
    const float Window = 1.28f, Touch = 1.6f, Resting = 0.74f, Working = 0.78f, Larger = 1.55f, Round = 1.9f, Speed = 5, Stroke = 2;
    const float Lean = 3.2f, MostLean = 16, Swift = 0.14f, Quick = 2.5f;
    static readonly Vector2 home = new(4.64f, -0.3f), stand = new(4.64f, -1.5f), middle = new(0, 0.2f), round = new(3.2f, 1.7f), aside = new(-3.05f, 1.68f);
    readonly Puppet fish = new(OperatingRoom.Art + "xray_fish");
    readonly Node body = new Node("body", home.X, home.Y).Sized(Resting), swims = new("swims"), chin = new("chin", 0, -1.35f), tickle = new("tickle"), seen = new("seen");
    readonly Particles bubbles = new(Effects.Bubbles(size: 0.8f) with { Rate = 20, StaysBehind = true }) { IsOpen = false };
    readonly HospitalTool handle = new(stays: true) { Hint = node => node.Rattle(0.2f), ShowsWay = true, Sound = ToolSounds.Of("xray") with { Held = "xray_scan" } };
    readonly Mask window = Mask.Circle(Window);
    readonly List<DabSpot> spots = [];
    Puppet? patient, inside;
    Playing? sleep;
    Vector2 last = home;
    float lean, stroke;

    /// <summary>The middle of its window.</summary>
    public Vector2 Place => body.WorldPosition;

    /// <summary>Away from its stand.</summary>
    public bool IsOut => !tickle.Active;

    protected override void OnCreate()
    {
        var foot = new Node("foot", stand.X, stand.Y);
        Node.Add(new SortGroup());
        Node.Add(foot, new Node("neck") { new Cable(0.36f, Paint.Navy, foot, chin), new Cable(0.28f, Paint.Steel, foot, chin),
            new Cable(0.07f, Paint.White, foot, chin) { Sag = 0.44f } });
        swims.Add(fish);
        swims.Add(chin);
        tickle.Add(new Circle(Touch), new Ticklish(fish, "touch_fish"));
        body.Add(new Circle(Touch), handle, new Dab { Tip = new Circle(0.3f), Spots = spots }, window);
        body.Add(new Node("bubbles") { bubbles }, swims, tickle, new Node("glass") { new Sprite(OperatingRoom.Art + "glass") { Order = 2 } });
        Node.Add(body, seen);
        handle.Taken += SwitchOn;
        handle.Dropped += () => { if (handle.IsReady) Live("swim"); };
    }

    /// <summary>Lives on like this.</summary>
    public void Live(string clip) => fish.Play(clip, loop: true);

    /// <summary>Leaves its stand, warms up in a round through the room, and is the child's.</summary>
    /// <param name="picture">The sleeping patient as it looks from within, drawn in the same places.</param>
    /// <param name="spot">What is to be found.</param>
    public async Flow<Puppet> Come(Puppet sleeper, string picture, DabSpot spot)
    {
        patient = sleeper;
        inside = new Puppet(picture) { Height = sleeper.Height, Order = 1 }.ShowIn(window);
        inside.Play("live", loop: true, layer: 1);
        seen.Add(new Node("inside") { inside });
        seen.Active = tickle.Active = false;
        spots.Add(spot);
        Live("swim");
        Sounds.Play("xray_move");
        body.ScaleTo(Working, 1);
        await body.MoveTo(OnRound(0), 1).Ease(InOutQuad);
        using (Run(Aids.Murmur("xray_rotate"))) await body.Value(0, 1, Round, turns => body.Position = OnRound(turns)).Ease(InOutSine);
        await body.MoveTo(aside, 0.5f).Ease(InOutQuad);
        sleep = sleeper.Play("doze", loop: true);         // by now its eyes have fallen shut
        (handle.Size, handle.IsReady) = (new(Working), true);
        return inside;
    }

    /// <summary>Clockwise, beginning at the upper left: from there the child's way leads across the whole patient. While it waits, it covers no face.</summary>
    static Vector2 OnRound(float turns)
    {
        var (sin, cos) = MathF.SinCos(turns * MathF.Tau + 0.6f);
        return middle + round * new Vector2(-cos, sin);
    }

    /// <summary>The first touch lights its window.</summary>
    void SwitchOn()
    {
        Live("look");
        if (seen.Active) return;
        seen.Active = true;
        fish.Slot("belly").Look = "clear";
        Sounds.Play("xray_on");
        Effects.Play(Effects.Ring(Paint.Sky, 1.6f), Place);
    }

    /// <summary>Over when the child has brought the window to the spot; there it stays.</summary>
    public async Flow UntilFound()
    {
        await Until(() => spots.All(s => s.IsFinished));
        handle.IsReady = false;
        Live("found");
        var place = spots[0].Node.WorldPosition;
        await body.MoveToWorld(place, Vector2.Distance(Place, place) / Speed).Ease(OutQuad);
    }

    /// <summary>Its window goes out, and it swims back to its stand.</summary>
    public async Flow Leave(string off, string disappears)
    {
        Sounds.Play(off);
        fish.Slot("belly").Look = null;
        seen.Children[0].Destroy();
        inside = null;
        spots.Clear();
        Live("swim");
        await Seconds(0.4f);
        Sounds.Play(disappears);
        body.ScaleTo(Resting, 1);
        await body.MoveTo(home, 1).Ease(InOutQuad);
        tickle.Active = true;
        Live("idle");
    }

    protected override void OnUpdate()
    {
        inside?.Pose("doze", sleep?.Time ?? 0);
        if (!handle.IsHeld) return;
        stroke += Vector2.Distance(body.Position, last);
        if (stroke < Stroke) return;
        stroke = 0;
        Sounds.Play("xray_move");
    }

    /// <summary>It leans into its way, and its window enlarges what lies in the middle.</summary>
    protected override void OnLateUpdate()
    {
        var speed = (body.Position - last) / Clock.Step;
        last = body.Position;
        lean += (Math.Clamp(-speed.X * Lean, -MostLean, MostLean) - lean) * Swift;
        swims.Turn = lean;
        bubbles.IsOpen = speed.Length() > Quick;
        if (inside is null) return;
        seen.Position = Vector2.Lerp(body.Position, patient!.Node.Position, Larger);
        seen.Scale = new(Larger);
    }
}
