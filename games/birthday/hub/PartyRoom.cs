namespace Lumipa.Birthday;

/// <summary>The party room with its table and all that stands on it. Six of its parts can be exchanged.</summary>
public sealed class PartyRoom : Component
{
    public const int Behind = 4, Host = 6, Table = 10, OnTable = 12, Before = 20;
    const string Art = "birthday/hub/";
    const float Back = -0.85f, Hop = 0.16f;

    readonly Dictionary<Present, DoneItem> presents = [];
    readonly ChangingWall wall = new(Art + "wall");
    readonly Sprite garland = new(Art + "garland"), sign = new(Art + "sign"), cloth = new(Art + "table"), bunch = new(Art + "balloons");
    readonly Node evening = new("evening", -3.78f, 1.28f) { new Sprite(Art + "evening") }, balloons = new Node("balloons", -5.6f, -1.7f).Sized(0.8f), halo = new("halo", -0.2f, 2.2f) { Depth = -1 };
    readonly Node table = new("table", 0, Back);

    /// <summary>It plays whatever is heard here.</summary>
    public Puppet Gramophone { get; } = new(Art + "gramophone") { Height = 3.5f };

    protected override void OnCreate()
    {
        table.Add(new SortGroup { Order = Table }, cloth);
        balloons.Add(bunch, new Box(2, 2.4f) { Offset = new(-0.1f, 2.7f) }, new Ticklish("contents_2_balloons"));
        evening.Alpha = 0;
        Node.Add(new Node("more floor") { new Sprite(Art + "floor") }, new Node("wall") { wall }, new Node("place") { new Backdrop(Art + "room") }, evening);
        Node.Add(new Node("garland", 0, 3.62f) { garland }, new Node("sign", 0, 3.56f) { sign }.Sized(0.82f), balloons);
        Node.Add(new Node("gramophone", 5.5f, -2.35f) { new SortGroup(), halo, Gramophone, new Box(1.8f, 3.2f) { Offset = new(-0.1f, 1.6f) }, new Ticklish(Gramophone, "contents_2_gramophone", "giggle") });
        Node.Add(table);
        for (int part = 0; part < RoomLooks.Parts.Length; part++) Wear(part, RoomLooks.Chosen(part));
    }

    protected override void OnStart() => balloons.Animate().TurnTo(3.5f, 1.7f).Ease(InOutSine).TurnTo(-3.5f, 1.7f).Ease(InOutSine).Loop();

    // ---- what can be exchanged

    Sprite? PictureOf(int part) => part switch { 0 => wall.Picture, 1 => garland, 2 => sign, 4 => bunch, 5 => cloth, _ => null };

    /// <summary>A part gets another look; before the child's eyes it shakes itself, and a new wall is drawn across the old one.</summary>
    public void Wear(int part, int look, bool isSeen = false)
    {
        string name = RoomLooks.Names[look];
        if (part == RoomLooks.Wall) Run(wall.Change(Art + "wall:" + name, isSeen));
        else if (PictureOf(part) is { } picture) picture.Picture = picture.Picture.Dressed(name);
        else Gramophone.Skin = name;
        if (isSeen && part != RoomLooks.Wall) (PictureOf(part)?.Node ?? Gramophone.Node).Wobble(0.1f, 0.1f, 0.5f);
    }

    public Light LightOn(int part) => PictureOf(part) is not { } thing ? Light.Behind(halo) : part == RoomLooks.Wall ? Light.AllOver(thing) : Light.Around(thing);

    // ---- the presents

    /// <summary>The present that is alive.</summary>
    public Puppet? Toy => presents.Values.Select(d => d.Body).FirstOrDefault(b => b is not null);

    public T? Find<T>() where T : DoneItem => presents.Values.OfType<T>().FirstOrDefault();

    /// <summary>A present stands in its place, at the height of its foot, and belongs to the room.</summary>
    public void Put(Present present, DoneItem done, Node node)
    {
        presents[present] = done;
        if (node.Get<Ticklish>() is null) node.Add(new Box(2.4f, 2 * done.Heart.Y) { Offset = done.Heart }, new Ticklish("contents_2_hop"));
        if (node.Parent is null) Node.Add(node);
        else node.MoveInto(Node);
        node.Position = present.Place;
        node.Scale = new(done.TableSize);
        node.Depth = -present.Place.Y;
    }

    /// <summary>It grows dark outside while all are dancing.</summary>
    public Tween GetEvening(float seconds) => evening.FadeTo(1, seconds).Ease(InOutSine);

    /// <summary>Something heavy landed, or a drum was hit: all that stands on the table hops.</summary>
    public void Shake(DoneItem? but = null)
    {
        table.Squash(0.03f);
        foreach (var done in presents.Values)
            if (done != but) done.Node.JumpTo(done.Node.Position, Hop, 0.25f);
    }

    public void Clear()
    {
        foreach (var done in presents.Values) done.Node.Destroy();
        presents.Clear();
        evening.KillTweens();
        evening.Alpha = 0;
    }
}
