namespace Lumipa.Runner;

/// <summary>A wave that rolls through its rows from edge to edge. Only its crest is wet enough to hurt.</summary>
public sealed class Wave : Flyer
{
    protected override Shape Reach => new Box(0.9f, Band.Harm);
}

/// <summary>Ink on the pane before our eyes; it runs down, and can be wiped off.</summary>
public sealed class ScreenInk : Component
{
    protected override void OnCreate()
    {
        Sounds.Play("boss_kraken_shot_03");
        for (int i = 0; i < 4; i++) Node.Add(new Node("splat") { new Splat("runner/worlds/ocean/boss/blot") { Goal = Splat.Anywhere(i), Sticks = 2 } });
    }
}

/// <summary>A leg that shoots across its band and stays there until all are called back.</summary>
public sealed class KrakenLeg : Strike
{
    const float Long = 15.4f, Back = 0.25f, Peeps = 0.9f;

    public required float Time { get; init; }
    public required bool IsAngry { get; init; }

    /// <summary>It may go now.</summary>
    public bool Goes { get; set; }

    protected override Shape Reach => new Box(Long, 0.5f) { Offset = new(-Long / 2 + 0.3f, 0) };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = Band.Inside(-0.4f);
        Node.Turn = Band.Way.Angle();
        Node.Add(new Node("leg") { new Sprite(IsAngry ? "runner/worlds/ocean/boss/leg:angry" : "runner/worlds/ocean/boss/leg:plain") { Order = Order } });
    }

    /// <summary>Its tip is seen at the edge while the band blinks.</summary>
    protected override async Flow Wait() => await Node.MoveTo(Band.Inside(Peeps), 0.4f).Ease(OutBack);

    protected override async Flow Cross()
    {
        Sounds.Play("boss_kraken_stab");
        Grid.Stand(Band, stays: true);
        await Node.MoveTo(Band.Beyond(0.2f), Time).Ease(OutQuad);
        await Until(() => Goes);
    }

    protected override async Flow Leave()
    {
        Grid.Stand(Band, stays: false);
        await Node.MoveTo(Band.Inside(-0.8f), Back).Ease(InQuad);
    }
}

/// <summary>The longest leg of all swings over half the sky.</summary>
public sealed class WhipLeg : Strike
{
    const float Long = 6;

    /// <summary>The side on which it comes up.</summary>
    public required Side From { get; init; }
    public required bool IsAngry { get; init; }
    float Way => From == Side.Left ? 1 : -1;

    protected override float Notice => 1.2f;
    protected override Shape Reach => new Box(Long, 0.5f) { Offset = new(Long / 2, 0) };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = new(Way * (Camera.Area.X - 0.4f), Camera.Area.Y - 0.3f);
        Node.Scale = new(Way, 1);
        Node.Turn = Way * 100;
        Node.Add(new Node("leg", Long, 0) { new Sprite(IsAngry ? "runner/worlds/ocean/boss/leg:angry" : "runner/worlds/ocean/boss/leg:plain") { Order = Order } }.Sized(1.25f));
    }

    protected override async Flow Wait() => await Node.TurnTo(Way * 84, 0.5f).Ease(OutBack);

    protected override async Flow Cross()
    {
        Sounds.Play("boss_kraken_whip");
        await Node.TurnTo(Way * 4, 0.55f).Ease(InQuad);
        Camera.Shake(0.15f, 0.3f);
        await Seconds(0.2f);
    }

    protected override async Flow Leave() => await Node.MoveBy(0, -1.6f, 0.35f);
}
