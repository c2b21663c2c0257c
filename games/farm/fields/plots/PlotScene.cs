namespace Lumipa.Farm;

/// <summary>Six plots that are sown, cared for and harvested side by side. What is won flies to the shop's sign.</summary>
public abstract class PlotScene : FarmScene
{
    internal const string Art = "farm/fields/plots/";
    internal const int InRow = 3;
    static readonly Vector2[] places = [new(-4.55f, -0.15f), new(-1.75f, -0.3f), new(1.05f, -0.15f), new(-4.3f, -2.75f), new(-1.5f, -2.9f), new(1.3f, -2.75f)];

    /// <summary>Between which places the middle of an open seed bar has to lie.</summary>
    internal static readonly (float Left, float Right) RoomForSeeds = (-3.75f, 1.75f);

    readonly List<Plot> plots = [];
    readonly Node sign = new("sign") { new ShopButton() };
    int harvests;

    /// <summary>Where the crops go.</summary>
    protected Node Sign => sign;

    protected internal abstract PlotKind Kind { get; }
    protected abstract Picture Ground { get; }
    protected abstract string Greeting { get; }
    protected abstract Plot Make();

    /// <summary>Somebody is glad, and a friend is glad with him.</summary>
    internal abstract void Cheer();

    /// <summary>How long a plant is content after so many works.</summary>
    internal virtual float Wait(int state) => Balance.Table.times[Kind.Times + state];

    public IReadOnlyList<Plot> Plots => plots;
    public ToolShelf Shelf { get; private set; } = null!;

    protected override void Build()
    {
        Shelf = new() { Tools = Kind.Tools, Sound = Kind.Name, Select = Kind.Sound("sticker_select") };
        Shelf.Hinted += () => { Sounds.Play("bee_2_bees_guide"); Shelf.Caller?.Pulse(); };
        Add(new Node("place") { new Backdrop(Ground.Name) });
        Add(new Node("shelf") { new Anchor(Edge.Right, -1.343f, -0.47f), Shelf });
        Add(new Node("shop") { new Anchor(Edge.TopLeft, 2.15f, -0.75f), sign });
        sign.Scale = new(0.62f);
        foreach (var (i, place) in places.Index())
        {
            var plot = Make();
            (plot.Place, plot.Index) = (this, i);
            plots.Add(plot);
            Add(new Node($"plot {i}", place.X, place.Y) { plot });
        }
    }

    public override float AloneFor => 60;
    protected override bool HasAdvert => false;

    protected override async Flow Play()
    {
        await Seconds(1.5f);
        if (!HasGreeted) Sounds.Play(Greeting);
        HasGreeted = true;
    }

    protected override void OnUpdate()
    {
        var open = plots.Find(p => p.Seeds.IsOpen);
        var next = Shelf.Serve(open is null ? plots.Select(p => p.Bubble) : []);
        if (open is not null && TurnsFrom(open.Node)) open.Seeds.Close();
        // After as many harvests as there are kinds the hand no longer sows but leads on; whoever likes sows on.
        bool isPlenty = harvests >= Kind.Crops.Length, isFree = open is null && next is null;
        var inviting = open is not null ? null : plots.Find(p => p.WaitsForTap && p.IsRipe) ?? (isFree && !isPlenty ? plots.Find(p => p.WaitsForTap) : null);
        foreach (var plot in plots) plot.Invites = plot == inviting;
        PointsOut = isPlenty && isFree && inviting is null;
    }

    /// <summary>The finger comes down elsewhere. While something is taught, only a touch that is answered counts.</summary>
    static bool TurnsFrom(Node thing) => Pointer.IsDown && (InputManager.Instance.Touched is { } touched ? !touched.Node.IsWithin(thing) : Attention.Instance.Teacher is null);

    /// <summary>The crop shows itself, rests and flies to the shop's sign, which hops.</summary>
    internal virtual async Flow Harvest(Crop what, Vector2 from)
    {
        harvests++;
        var crop = new Node("crop", from.X, from.Y) { new SortGroup { Order = Toybox.Shelf.Held }, new Sprite(what.Fruit) };
        Add(crop);
        crop.MoveY(from.Y + 0.7f, 1).Ease(OutBack);
        await crop.PopIn(1.7f, 0.8f);
        await crop.Wobble(0.15f, 0.2f, 1);
        crop.ScaleTo(0.4f, 0.9f);
        crop.TurnBy(360, 0.9f);
        await crop.JumpToWorld(sign.WorldPosition, 1, 0.9f);
        Sounds.Play(Kind.Sound("coin_get"));
        Effects.Play(Effects.Sparkle(Paint.Yellow, 0.8f), sign.WorldPosition);
        sign.Squash(0.25f);
        crop.Destroy();
    }
}
