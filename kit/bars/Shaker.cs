namespace PlayKit;

/// <summary>
/// The things of this bar are bottles. Shaken over something, they leave a grain at each place that their mouth meets; let go, a bottle hops back. A
/// button says that it is enough.
/// </summary>
public sealed class Shaker : BarStep
{
    readonly CheckBox check = new();
    readonly Node aim = new("aim");

    /// <summary>What is sprinkled; it keeps the grains.</summary>
    public required IReadOnlyList<Sprinkles> On { get; init; }

    /// <summary>The mouth of a bottle that stands upright.</summary>
    public Vector2 Mouth { get; init; } = new(0, 0.8f);

    /// <summary>What a bottle sounds like in the hand, and while it is shaken over something.</summary>
    public ToolSounds InHand { get; init; } = ToolSounds.None;
    public string Noise { get; init; } = "";

    private protected override ItemBar Make() => new() { Goods = Goods, Sound = Sound, Frame = Frame, InHand = InHand, Goal = aim, Check = check };

    protected override void OnCreate()
    {
        base.OnCreate();
        Add(aim);
        Ask(check);
    }

    public override async Flow Play()
    {
        aim.WorldPosition = On[0].Node.ToWorld(On[0].On.Center) + new Vector2(0, Mouth.Length());      // the mouth is below the hand
        check.Reset();
        await Bar.Come();
        using (Run(HandOut())) await Until(() => check.IsCheck);
        Decide();
        await Bar.Leave();
    }

    async Flow HandOut()
    {
        while (true)
        {
            var (item, bottle) = await Bar.NextTool();
            Tell(item);
            var strewing = new Strewing(item, On) { Mouth = Mouth, Noise = Noise };
            strewing.Strewn += check.Come;
            bottle.Node.Add(strewing);
            Bar.Beckons = false;
            try
            {
                if (!bottle.IsHeld) await bottle.GoThere();             // it was only tapped
                await Until(() => !bottle.IsHeld);
            }
            finally
            {
                Bar.Beckons = true;
                Run(BarHand.TakeBack(bottle));
            }
        }
    }
}

/// <summary>What a bottle does that is shaken: it turns over, and grains fall out of it where they are wanted.</summary>
sealed class Strewing(int kind, IReadOnlyList<Sprinkles> on) : Work
{
    const float Tilt = 165, Shake = 9, ShakesASecond = 5;
    readonly Node mouth = new("mouth");
    Particles grains = null!;
    Vector2? last;
    Bustle Bustle => field ??= new(Noise);

    public required Vector2 Mouth { get; init; }
    public string Noise { get; init; } = "";

    /// <summary>Something lies there now.</summary>
    public event Action? Strewn;

    public override bool IsFinished => Next is null;
    public override Vector2? Next => on.Select(s => s.Free(kind)).FirstOrDefault(p => p is not null);

    /// <summary>Where its mouth is once it is turned over.</summary>
    public override Vector2 Point => Node.WorldPosition - new Vector2(0, Mouth.Length() * Node.WorldScale.Y);
    protected internal override bool IsNeededAt(Vector2 place) => false;

    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further => ([.. on.Select(s => s.Node.ToWorld(s.On.Center))], 0.1f);

    protected override void OnCreate()
    {
        mouth.Position = Mouth;
        grains = new(on[0].Falling(kind)) { IsOpen = false };
        mouth.Add(grains);
        Node.Add(mouth);
    }

    protected override void OnUpdate()
    {
        bool isOver = IsAtWork && on.Any(s => s.On.Grow(0.2f).Contains(s.Node.ToLocal(Point)));
        float wanted = IsAtWork ? Tilt + (isOver ? Shake * MathF.Sin(Clock.Time * ShakesASecond * MathF.Tau) : 0) : 0;
        Node.Turn += (wanted - Node.Turn) * 0.3f;
        grains.IsOpen = isOver;
        Bustle.Show(isOver);
        var now = Point;
        if (isOver && on.Count(s => s.Meet(kind, last ?? now, now)) > 0) Strewn?.Invoke();
        last = IsAtWork ? now : null;
    }

    protected override void OnDisable() => Bustle.Show(false);
}
