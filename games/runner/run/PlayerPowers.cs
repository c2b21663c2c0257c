namespace Lumipa.Runner;

/// <summary>What a thing in the way means to the hero at this moment.</summary>
public enum EPlayerReactState { Normal, Invincible, Biker, Skill }

/// <summary>
/// What the hero takes and what it meets: jelly, powers, and all that stands in the way. Each power is a flow that gives back in the end
/// what it has changed, so they may come in any order, and beside each other. Taken again, one lasts anew.
/// </summary>
public sealed partial class PlayerPowers : Component
{
    const float Lasts = 4, Peace = 2, MagnetReach = 2.5f, TunnelReach = 1.1f, HeartReach = 2.5f, ArmsReach = 0.55f, Big = 1.8f, Chest = 0.75f, Tallest = 2.65f, Aside = 1;

    /// <summary>So fast the feet step in time: three to a tile, as the jelly lies.</summary>
    const float InTime = 1.34f;

    /// <summary>What stands there is seen with wide eyes: look, something comes!</summary>
    static readonly Vector2 ahead = new(2, 0.7f);
    const float Sight = 0.8f;

    readonly Particles drops = new(new()
    {
        Pictures = ["runner/common/drop"], Life = (0.25f, 0.5f), Angle = (60, 300), Speed = (1.5f, 4.5f), Drag = 3, Size = (0.5f, 1.1f), Spin = (-200, 200), Growth = (1, 0.8f, 0),
        Colors = [Paint.Pink, Paint.Yellow, Paint.Lime, Paint.Sky],
    }) { Order = PlayerBody.Order + 1 };
    readonly Node burst = new("burst"), above = new("above"), magnet = new Node("magnet", 0.15f, 2) { new Sprite("runner/common/power:magnet") { Order = PlayerBody.Order + 2 } }.Hidden();
    readonly Particles pull = new(Effects.Ring(Paint.Sky, 1.6f) with { Burst = 0, Rate = 2 }) { Order = PlayerBody.Order + 1, IsOpen = false };
    readonly Particles streaks = new(new()
    {
        Pictures = [Picture.Of(new(2.2f, 0.08f), p => p.Box(Rect.Around(Vector2.Zero, new(2.2f, 0.05f)), Color.White.Fade(0.7f), 0.025f))], Rate = 22, Life = (0.5f, 0.8f), Spread = new(0.1f, 6.4f),
        Angle = (180, 180), Speed = (20, 30), Size = (0.5f, 1.3f), Growth = (1, 1, 1), FadeFrom = 0.9f,
    }) { Order = PlayerBody.Order + 3, IsOpen = false };
    readonly Bike bike = new();
    float magnetLeft, giantLeft, bikeLeft, skillLeft, safeLeft;
    bool fallsSafely;

    public required RunningPlayer Hero { get; init; }
    public required HeroHearts Hearts { get; init; }
    public required HeroRelay Relay { get; init; }
    MapBuilder Way => Hero.Way;
    PlayerBody Body => Hero.Body;

    /// <summary>The jelly of a tunnel comes to whoever runs through it.</summary>
    public bool IsInTunnel { get; set; }

    public EPlayerReactState reactState => skillLeft > 0 ? EPlayerReactState.Skill : bikeLeft > 0 ? EPlayerReactState.Biker : safeLeft > 0 || IsHit ? EPlayerReactState.Invincible : EPlayerReactState.Normal;

    public event Action<Pickup>? Taken;

    protected override void OnCreate()
    {
        burst.Add(drops);
        Node.Parent!.Add(new Node("wind", 8, 0) { streaks });
        above.Add(magnet);
        Node.Add(burst, above, new Node("pull", 0, Chest) { pull }, new Node("bike") { bike }.Hidden());
        var arms = new Node("arms", 0.05f, Chest) { new Circle(ArmsReach) };
        arms.Need<Circle>().On<Pickup>(Take);
        Body.Stand.Add(arms);               // they grow with the hero
        Hero.Fell += () => DoNow(Fall());
        Hero.Landed += Stomp;
    }

    protected override void OnStart() => Body.Stand.Need<Capsule>().On<Obstacle>(Meet);

    protected override void OnUpdate()
    {
        bool wasStrong = IsStrong, wasGiant = giantLeft > 0;
        magnetLeft -= Clock.Step;
        giantLeft -= Clock.Step;
        bikeLeft -= Clock.Step;
        skillLeft -= Clock.Step;
        if (!IsHit) safeLeft -= Clock.Step;
        if (wasStrong && !IsStrong) safeLeft = wasGiant ? Peace + 1 : Peace;      // a giant has lost his way
        Way.Haste = bikeLeft > 0 ? 2 : skillLeft > 0 ? 1.5f : 1;
        Way.FillUpBottom = IsStrong || fallsSafely && safeLeft > 0;
        (Body.Pace, Hearts.Grown) = (Way.Haste * InTime, Body.Stand.Scale.Y);
        bike.Node.Turn = Body.Lean;
        if (reactState == EPlayerReactState.Normal && World.At<Obstacle>(Node.Position + ahead, Sight) is { IsGone: false }) Body.Feel("wide", "oh", 0.1f);
        Body.Blink(safeLeft > 0 && !IsHit && !IsStrong);
        streaks.IsOpen = Way.Haste > 1 && !Way.Stands;
        if (magnetLeft > 0 || IsInTunnel) Attract(item => item.IsJelly, magnetLeft > 0 ? MagnetReach : TunnelReach);
        if (Hearts.currHp == 1) Attract(item => item.myItemType == EItemType.Hearts, HeartReach);           // the next one need not be caught
        if (giantLeft > 0) Way.Break(Rect.Around(Node.Position + new Vector2(0.1f, 1.35f), new(1.5f, 2.8f)));
    }

    /// <summary>Nothing can hurt, and no hole is deep enough. It ends with a little peace.</summary>
    public bool IsStrong => giantLeft > 0 || bikeLeft > 0 || skillLeft > 0;

    /// <summary>What helps him is over his head, and before it where there is no room.</summary>
    protected override void OnLateUpdate()
    {
        float hidden = Math.Max(0, Node.Position.Y + Tallest - Camera.Area.Top);
        above.Position = new(Math.Min(Aside, 2 * hidden), -hidden);
    }

    // ---- taking

    void Take(Pickup item)
    {
        if (IsOut) return;
        var place = item.Node.WorldPosition;
        burst.WorldPosition = place;
        if (item.IsJelly)
        {
            Sounds.Play(item.myItemType switch { EItemType.JellySmall => "run_get_jelly_01", EItemType.JellyMiddle => "run_get_jelly_02", _ => "run_get_jelly_03" });
            drops.Emit(item.myItemType == EItemType.JellySmall ? 3 : 9);
        }
        else
        {
            Sounds.Play("run_get_item");
            Effects.Play(Effects.Sparkle(size: 0.9f), place).MoveInto(Way.Node);
            Body.Feel("happy", "laugh", 0.9f);
            Begin(item.myItemType, place);
        }
        Taken?.Invoke(item);
        item.Node.Destroy();
    }

    void Attract(Func<Pickup, bool> what, float reach)
    {
        foreach (var item in World.AllAt<Pickup>(Node.Position + new Vector2(0.3f, Chest), reach)) if (what(item)) item.OnDragging(Node);
    }

    /// <summary>A power starts, or lasts anew. Bike and skill are one place: one ends the other.</summary>
    public void Begin(EItemType power, Vector2 place)
    {
        switch (power)
        {
            case EItemType.Hearts:
                Sounds.Play("run_item_heart");
                Hearts.IncreaseHp(place);
                break;
            case EItemType.Magnet:
                if (Renew(ref magnetLeft)) Run(Magnet());
                break;
            case EItemType.Giants:
                if (Renew(ref giantLeft)) Run(Giant());
                break;
            case EItemType.Bike:
                skillLeft = 0;
                if (Renew(ref bikeLeft)) Run(Ride());
                break;
            case EItemType.Skill:
                bikeLeft = 0;
                if (Renew(ref skillLeft)) Run(Skill());
                break;
        }
    }

    /// <summary>True if it was not going on already.</summary>
    static bool Renew(ref float left)
    {
        bool isNew = left <= 0;
        left = Lasts;
        return isNew;
    }

    async Flow Magnet()
    {
        Sounds.Play("run_item_margnet");
        magnet.PopIn(0.8f, 0.3f);
        pull.IsOpen = true;
        await Until(() => magnetLeft <= 0);
        pull.IsOpen = false;
        await magnet.PopOut(0.3f);
        magnet.Active = magnetLeft > 0;
    }

    async Flow Giant()
    {
        Sounds.Play("run_item_giant");
        Body.Stand.ScaleTo(Big, 0.5f).Ease(OutBack);
        try { await Until(() => giantLeft <= 0); }
        finally { Body.Stand.ScaleTo(1, 0.5f).Ease(OutBack); }
    }

    void Stomp()
    {
        if (giantLeft <= 0) return;
        Sounds.Play("run_giant_land");
        Camera.Shake(0.15f, 0.25f);
        Effects.Play(Effects.Dust(size: 1.6f), Node.Position);
    }

    async Flow Ride()
    {
        GameManager.Instance.Call("get_item");
        Sounds.Play("run_item_motorcycle");
        bike.Come();
        Body.Gait = "ride";
        Body.Run();
        Body.Press(-4);
        try { await Until(() => bikeLeft <= 0); }
        finally
        {
            Body.Gait = "run";
            bike.Leave();
            if (Hero.Stands) Body.Run();
        }
    }

    /// <summary>Each has a small friend of his own, who clears the way: whatever stands ahead flies off, one thing after the other.</summary>
    async Flow Skill()
    {
        GameManager.Instance.Call("get_item");
        Sounds.Play("run_item_" + HeroPower.KindOf(Body.Hero));
        var power = new HeroPower(Body.Hero) { Order = HeroFigure.Order + 2 };
        above.Add(new Node("power", 0, 2.15f) { power });
        await power.Come(1);
        GameManager.Instance.Call("skill");
        try
        {
            while (skillLeft > 0)
            {
                if (World.AllAt<Obstacle>(Node.Position + new Vector2(2.4f, 1), 2.2f).FirstOrDefault(thing => !thing.IsGone) is { } thing)
                {
                    power.Strike(thing.Node.WorldPosition + new Vector2(0, 0.5f));
                    thing.FlyAway();
                }
                await Seconds(0.12f);
            }
        }
        finally { power.Node.PopOut(0.3f).OnDone(power.Node.Destroy); }
    }
}
