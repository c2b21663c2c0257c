namespace Lumipa.Birthday;

/// <summary>The party room with its table. What is decorated later are these parts, each a picture with a skin.</summary>
public sealed class PartyRoom : Component
{
    public const int Behind = 4, Host = 6, Table = 10, OnTable = 12, Before = 20;
    const string Art = "birthday/hub/";
    const float Back = -0.85f, Hop = 0.16f;

    readonly Dictionary<Present, DoneItem> presents = [];
    readonly Node evening = new("evening", -3.78f, 1.28f) { new Sprite(Art + "evening") };
    readonly Node table = new("table", 0, Back) { new SortGroup { Order = Table }, new Sprite(Art + "table") };

    /// <summary>It plays whatever is heard here.</summary>
    public Puppet Gramophone { get; } = new(Art + "gramophone") { Height = 3.5f };

    protected override void OnCreate()
    {
        Node.Add(new Node("place") { new Backdrop(Art + "room") });
        evening.Alpha = 0;
        Node.Add(evening);
        Node.Add(new Node("garland", 0, 3.62f) { new Sprite(Art + "garland") });
        Node.Add(new Node("sign", 0, 3.56f) { new Sprite(Art + "sign") }.Sized(0.82f));
        Node.Add(new Node("gramophone", 5.5f, -2.35f) { Gramophone, new Box(1.8f, 3.2f) { Offset = new(-0.1f, 1.6f) }, new Ticklish(Gramophone, "contents_2_gramophone", "giggle") });
        Node.Add(table);
    }

    /// <summary>The present that is alive.</summary>
    public Puppet? Toy => presents.Values.Select(d => d.Body).FirstOrDefault(b => b is not null);

    public T? Find<T>() where T : DoneItem => presents.Values.OfType<T>().FirstOrDefault();

    /// <summary>A present stands in its place, at the height of its foot.</summary>
    public void Put(Present present, DoneItem done, Node node)
    {
        presents[present] = done;
        if (node.Get<Ticklish>() is null) node.Add(new Box(2.4f, 2 * done.Heart.Y) { Offset = done.Heart }, new Ticklish("contents_2_hop"));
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
