namespace PlayKit;

/// <summary>
/// A tool is moved about in a bowl or above it until the work is done, while a gauge fills: whisk, mixer, spoon, sieve, grater.
/// </summary>
public class BakingRub : Step
{
    const float Rise = 1.2f, PicturesASecond = 10;
    static readonly Emitter dough = Effects.Splash(Color.White, 0.9f);
    readonly Node body = new("tool"), guide = new("guide"), room = new("room");
    Tool tool = null!;
    Rub rub = null!;
    Sprite picture = null!;
    Particles? splashing;

    /// <summary>What it works on, as <c>bowl.Mix()</c>.</summary>
    public required RubSpot Spot { get; init; }

    /// <summary>Where the part of it that works begins, as <c>bowl.Inside</c>.</summary>
    public required Node Over { get; init; }

    /// <summary>What it looks like; while it works, its pictures follow each other, or they follow the work from its beginning to its end.</summary>
    public required IReadOnlyList<Picture> Looks { get; init; }
    public bool LooksFollowWork { get; init; }

    /// <summary>The part that works, seen from the hand, and how large it is.</summary>
    public Vector2 Tip { get; init; } = new(0, -1.5f);
    public float TipSize { get; init; } = 0.7f;

    /// <summary>Where a hand can take it; by itself from its tip to its upper end.</summary>
    public Shape? Grip { get; init; }

    /// <summary>Its dough closes round the tool and splashes.</summary>
    public MixingBowl? Bowl { get; init; }

    /// <summary>Where it comes from and goes to.</summary>
    public Vector2 Aside { get; init; } = new(10, 0);

    /// <summary>How far it can be moved, and where the middle of that is, seen from where it begins.</summary>
    public Vector2 Room { get; init; } = new(3.2f, 5.6f);
    public Vector2 RoomAt { get; init; } = new(0, 1.85f);

    /// <summary>It only goes to and fro, as a sieve; otherwise round and round.</summary>
    public bool IsShaken { get; init; }

    /// <summary>Fills as the work gets on.</summary>
    public Gauge? Gauge { get; init; }

    public ToolSounds Sound { get; init; } = ToolSounds.None;
    /// <summary>Heard and seen while it works.</summary>
    public string Noise { get; init; } = "";
    public Emitter? Splash { get; init; }
    public Vector2? SplashAt { get; init; }
    /// <summary>Heard when it has come and dips in.</summary>
    public string StickSound { get; init; } = "";
    /// <summary>Heard when all is done.</summary>
    public string DoneSound { get; init; } = "";

    protected override void OnCreate()
    {
        Node left = new("left", -0.8f), right = new("right", 0.8f);
        guide.Add(left, right);
        guide.Add(IsShaken ? new HandsGuideDragTwoSide { startSpot = left, endSpot = right, startDelay = 0, loopInterval = 0 } : new HandsGuideAllSide { radius = 0.7f });
        tool = new() { Sound = Sound, Room = new Box(Room.X, Room.Y), StaysWhereDropped = true, Guide = guide };
        var from = SplashAt ?? Tip;
        if ((Splash ?? (Bowl is null ? null : dough)) is { } drops) splashing = new(drops) { Order = Shelf.Near - 1 };
        var splash = splashing is null ? null : new Node("splash", from.X, from.Y) { splashing };
        rub = new() { Spots = [Spot], Noise = Noise, Splash = splash, Tip = new Circle(TipSize) { Offset = Tip } };
        body.Add(tool, rub, Grip ?? new Capsule(Tip, new(0, 1.6f), 0.7f), rub.Tip!);
        body.Add(picture = new(Looks[0]));
        if (splash is not null) body.Add(splash);
        room.Add(tool.Room!);
        Add(room);
        Add(body.Hidden());
        Add(guide);
        if (Gauge is not null) Add(Gauge.AtEdge());
        Spot.Progressed += share => Gauge?.FillTimeGauge(share * Gauge.gaugeMax - Gauge.gaugeCount);
    }

    public override async Flow Play()
    {
        var place = Node.ToLocal(Over.WorldPosition);
        (body.Position, room.Position, guide.Position) = (place - Tip, place + RoomAt, place + new Vector2(0, 0.4f));
        tool.returnPos = body.Position;
        await tool.Come(Aside);
        Sounds.Play(StickSound);
        if (Gauge is not null) Run(Gauge.Come());
        await rub.UntilFinished();
        tool.IsReady = false;
        Sounds.Play(DoneSound);
        Effects.Play(Effects.Sparkle(size: 1.4f), Over.WorldPosition);
        if (Gauge is not null) Run(Gauge.Leave());
        await body.MoveBy(0, Rise, 0.6f);
        await tool.Leave(Aside);
    }

    protected override void OnUpdate()
    {
        if (Bowl is not null)
        {
            Bowl.Dip(rub.Tip!.Center);
            if (Splash is null) splashing!.Color = Bowl.Tone;
        }
        bool runs = rub.Working is not null || Sound.Held != "" && tool.IsHeld;         // a motor that is heard also turns
        if (Looks.Count > 1) picture.Picture = Looks[LooksFollowWork ? (int)(Spot.Share * (Looks.Count - 0.01f)) : runs ? (int)(Clock.Time * PicturesASecond) % Looks.Count : 0];
    }
}
