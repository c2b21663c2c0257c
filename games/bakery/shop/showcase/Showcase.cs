namespace Lumipa.Bakery;

/// <summary>The showcase with its six places. A newly baked item is presented in it and goes straight to the customer who ordered it.</summary>
public sealed class Showcase : Component
{
    const float Column = 1.8f, UpperShelf = 2.24f, LowerShelf = 1.16f;
    readonly List<ShowcaseItem> items = [];
    readonly Halo halo = new();
    readonly Node shelves = new("shelves");

    /// <summary>What could stand where nothing stands yet.</summary>
    readonly Node[] dreams = [.. Enumerable.Range(0, ShopRecord.Places).Select(Dream)];

    protected override void OnCreate()
    {
        Node.Add(Cabinet);
        foreach (var dream in dreams) shelves.Add(dream);
        Node.Add(new Node("halo") { halo }, shelves, new Node("glass") { new Sprite("bakery/shop/showcase_glass") });
    }

    /// <summary>The cabinet itself, which can be exchanged.</summary>
    public Sprite Cabinet { get; } = new("bakery/shop/showcase");

    public IReadOnlyList<ShowcaseItem> Items => items;

    /// <summary>One hand is enough, even if several items would do.</summary>
    protected override void OnUpdate()
    {
        var wanted = items.Find(item => item.IsWanted);
        foreach (var item in items) item.Tool.ShowsWay = item == wanted;
        foreach (var (i, dream) in dreams.Index()) dream.Active = !items.Exists(item => item.SlotData.index == i);
    }

    static Node Dream(int index)
    {
        var (place, food) = (PlaceOf(index), new Picture("bakery/shop/food:" + BakeryNames.NameOf(index)).Silhouette(Paint.Pink.Fade(0.4f)));
        return new Node($"dream {index}", place.X, place.Y) { new Ticklish("contents_bread_put_01"), new Box(3, 2) { Offset = new(0, 0.9f) }, new Sprite(food) }.Sized(0.44f);
    }

    /// <summary>Whether items can be taken. What the child holds stays in its hand.</summary>
    public void SetInteraction(bool active)
    {
        foreach (var item in items) if (item.Tool.IsReady != active && !item.Tool.IsHeld) item.Tool.IsReady = active;
    }

    static List<SlotData> Slots => BakeryRecord.Shop.Slots;
    static Vector2 PlaceOf(int index) => new((index % 3 - 1) * Column, index < 3 ? UpperShelf : LowerShelf);
    static Vector2 PlaceOf(SlotData slot) => PlaceOf(slot.index);

    /// <summary>Puts out what is kept; a seventh item waits for its place.</summary>
    public void PutOut()
    {
        foreach (var slot in Slots.Take(ShopRecord.Places)) CreateItem(slot);
    }

    ShowcaseItem CreateItem(SlotData slot)
    {
        var item = new ShowcaseItem(slot);
        Put(item);
        return item;
    }

    internal void Put(ShowcaseItem item)
    {
        items.Add(item);
        var place = PlaceOf(item.SlotData);
        shelves.Add(new Node($"item {item.SlotData.index}", place.X, place.Y) { item });
    }

    /// <summary>Shows the newest item in a halo. In a full showcase the oldest one makes room.</summary>
    public async Flow PresentNewest()
    {
        var newest = Slots[^1];
        if (Slots.Count > ShopRecord.Places)
        {
            Sounds.Play("contents_bread_get_new");
            var oldest = Slots[0];
            Effects.Play(Effects.Puff(), Node.ToWorld(PlaceOf(oldest)));
            var old = items.First(item => item.SlotData == oldest);
            items.Remove(old);
            old.Node.Destroy();
            BakeryRecord.Shop.Remove(oldest);
            await CreateItem(newest).Node.PopIn(1, 0.5f);
        }
        Sounds.Play("contents_bread_get");
        await halo.Come(Node.ToWorld(PlaceOf(newest) + new Vector2(0, 0.4f)), 0.5f);
        await Seconds(0.6f);
        await halo.Leave();
    }

    /// <summary>The newest item flies to the customer who has ordered it.</summary>
    public async Flow<ShowcaseItem> HandOver(Vector2 customer)
    {
        var item = items[^1];
        Sounds.Play("contents_breat_get");
        item.Order.Order = Shelf.Held;
        item.Node.ScaleTo(1.3f, 1);
        await item.Node.JumpToWorld(customer, 1.2f, 1);
        return item;
    }

    /// <summary>An item no longer stands here; whoever gets it takes it out.</summary>
    public void Remove(ShowcaseItem item)
    {
        item.Tool.IsReady = false;
        items.Remove(item);
    }

    /// <summary>The same for all of them.</summary>
    public IReadOnlyList<ShowcaseItem> RemoveAll()
    {
        var all = items.ToArray();
        items.Clear();
        return all;
    }
}
