namespace Lumipa.Dinosaur;

/// <summary>A storm has covered all with sand. The shovel digs it away, or a bare hand, and whatever lay under sand alone leaps into the box.</summary>
public sealed class Shovel : SiteTool
{
    const float Storm = 2.6f, Palm = 1.9f;
    readonly Surface sand = new("dinosaur/dig/excavation/sand") { Order = 4 };

    /// <summary>There is no shovel: the finger itself brushes the sand away.</summary>
    public bool IsBareHand { get; init; }

    protected override void OnCreate() => Node.Add(new Node("sand") { sand });

    public override async Flow Use()
    {
        await Blow();
        await (IsBareHand ? Brush() : Shove());
        await Dig.TakeFree();
    }

    Flow Shove()
    {
        var arm = new Node("arm") { new Sprite("dinosaur/dig/excavation/shovel") { Order = Shelf.Held } };
        return Work("narr_dino_72", "desert_3_shovel", new Scoop { Sand = sand, Arm = arm, Tip = new(-0.75f, 0.75f), ComesAnywhere = true }, arm);
    }

    Flow Brush()
    {
        var grains = new Node("grains") { new Particles(Effects.Crumbs(size: 1.6f) with { Colors = Site.Desert.Earth }) };
        return Work("narr_dino_72", "desert_3_brush", new Scratch { Sheets = [sand], Width = Palm, eraseCompleteProgress = Scoop.Enough, Brush = "cast/brushes/bubbles", Noise = "desert_3_brush", Splash = grains, ComesAnywhere = true }, new Node("hand"));
    }

    /// <summary>The storm passes over and grows quiet.</summary>
    async Flow Blow()
    {
        Sounds.Play("desert_3_desert_wind");
        var cloud = new Node("storm") { new Veil { Color = Color.FromHex("#EBC27A"), Order = Shelf.Effects - 1 } };
        cloud.Alpha = 0.75f;
        var grains = new Particles(new()
        {
            Pictures = ["cast/things/fx/crumb", "cast/things/fx/puff"], Colors = [Color.FromHex("#F7DDA0"), Color.FromHex("#D9A860")],
            Rate = 90, Angle = (172, 190), Speed = (12, 18), Life = (0.9f, 1.2f), Size = (0.3f, 1), Spread = new(1, 9), Spin = (-200, 200),
        }) { Order = Shelf.Effects };
        Node.Add(cloud, new Node("grains", 8, 0) { grains });
        Dig.Crew.Nuva.Play("duck");
        Dig.Crew.Diro.Play("surprise");
        await cloud.FadeTo(0, Storm).Ease(InQuad);
        grains.IsOpen = false;
        cloud.Destroy();
    }
}

/// <summary>Each stroke throws out a shovelful of sand, as long as the finger is down.</summary>
sealed class Scoop : Striking
{
    /// <summary>The share at which the wind takes the rest.</summary>
    public const float Enough = 0.7f;
    const float Wide = 2.2f, Apart = 2.4f;
    const int Shown = 6;
    static readonly Vector2 Room = new(4.8f, 1.6f), along = new(0.84f, 0);

    public required Surface Sand { get; init; }

    public override bool IsFinished => Sand.Done >= 1;
    public override Vector2? Next => IsFinished ? null : Sand.Left;
    protected override bool IsNeededAt(Vector2 place) => !IsFinished;

    /// <summary>A hand digs along a row, and back along the next one.</summary>
    protected override (IReadOnlyList<Vector2> Places, float Stay) Further
    {
        get
        {
            if (Next is not { } place) return ([], 0);
            var places = new List<Vector2>();
            float way = place.X > 0 ? -Apart : Apart;
            while (places.Count < Shown)
            {
                bool isAtEnd = MathF.Abs(place.X + way) > Room.X;
                if (isAtEnd) way = -way;
                place += isAtEnd ? new Vector2(0, place.Y > -Room.Y + Apart ? -Apart : Apart) : new(way, 0);
                places.Add(place);
            }
            return (places, 0.5f);
        }
    }

    protected override bool HasWorkAt(Vector2 place) => !IsFinished;

    protected override void Strike(Vector2 place)
    {
        Sounds.Play("desert_3_shovel");
        Sand.Erase(place - along, place + along, Wide, "cast/brushes/bubbles");
        Effects.Play(Effects.Crumbs(size: 1.8f) with { Rate = 0, Burst = 18, Angle = (60, 130), Speed = (3, 6), Colors = Site.Desert.Earth }, place);
        if (Sand.Done > Enough && !IsFinished) Run(BlowAway());
    }

    /// <summary>The rest is gone with the next breath of wind.</summary>
    async Flow BlowAway()
    {
        await Sand.Node.FadeTo(0, 0.5f);
        Sand.Finish(visible: false);
    }
}
