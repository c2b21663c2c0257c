namespace Lumipa.Bakery;

/// <summary>The showcase with its six places. A newly baked item is presented in it and goes straight to the customer who ordered it.</summary>
public sealed class Showcase : Component
{
    const float Column = 1.8f, UpperShelf = 2.24f, LowerShelf = 1.16f, Large = 2.5f, ShownFor = 0.8f;

    /// <summary>Where the newest item is admired.</summary>
    static readonly Vector2 proud = new(0, 0.9f);
    readonly List<ShowcaseItem> items = [];
    readonly Halo halo = new() { Order = Shelf.Held - 1 };
    readonly Node shelves = new("shelves");

    /// <summary>What could stand where nothing stands yet, or has been sold: another recipe in each place.</summary>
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

    static Node Dream(int recipe)
    {
        var place = PlaceOf(recipe);
        var dream = new Node($"dream {recipe}", place.X, place.Y) { new Ticklish("contents_bread_put_01"), new Box(1.4f, 0.9f) { Offset = new(0, 0.45f) } };
        dream.Add(ShopDay.Today.Sold.TryGetValue(recipe, out var sold) ? Photo(sold)
            : new Node("food") { new Sprite(new Picture("bakery/shop/food:" + BakeryNames.NameOf(recipe)).Silhouette(Paint.Pink.Fade(0.4f))) }.Sized(0.44f));
        return dream;
    }

    /// <summary>What the child has made and sold, as a photograph: that remains.</summary>
    static Node Photo(SlotData sold)
    {
        const float Wide = 0.98f, High = 0.7f, Tilt = 5;
        var thing = ISlotObject.Of(sold);
        float size = Math.Min(Wide / thing.Area.Width, High / thing.Area.Height);
        return new Node("photo", 0, 0.54f)
        {
            new Node("paper") { new Sprite(paper) },
            new Node("picture", -size * thing.Area.Center.X, 0.03f - size * thing.Area.Center.Y) { (Component)thing }.Sized(size),
        }.Turned(sold.CakeContent % 2 == 0 ? Tilt : -Tilt);
    }

    static readonly Picture paper = Picture.Of(new(1.5f, 1.2f), painter =>
    {
        painter.Box(Rect.Around(new(0.03f, -0.05f), new(1.26f, 1)), Paint.Plum.Fade(0.25f), 0.08f);
        painter.Box(Rect.Around(Vector2.Zero, new(1.26f, 1)), Color.White, 0.08f);
        painter.Box(Rect.Around(new(0, 0.03f), new(1.1f, 0.8f)), Color.Mix(Paint.Sky, Color.White, 0.55f), 0.05f);
    });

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

    /// <summary>Shows the newest item, large and in a halo. In a full showcase the oldest one makes room.</summary>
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
        var item = items[^1];
        Sounds.Play("contents_bread_get");
        item.Order.Order = Shelf.Held;
        halo.Come(Node.ToWorld(proud + new Vector2(0, item.Height * Large / 2)), 1.2f);
        item.Node.ScaleTo(Large, 0.7f).Ease(OutBack);
        await item.Node.JumpTo(proud, 0.6f, 0.7f);
        Effects.Play(Effects.Sparkle(rim: new(4, 2.4f)), halo.Node.WorldPosition);
        await item.Node.Squash(0.05f);
        await Seconds(ShownFor);
    }

    /// <summary>Nobody waits for it: it goes to its place.</summary>
    public async Flow PutAway()
    {
        var item = items[^1];
        Run(halo.Leave());
        item.Node.ScaleTo(1, 0.6f);
        await item.Node.JumpTo(PlaceOf(item.SlotData), 0.4f, 0.6f);
        item.Order.Order = Shelf.Scene;
        await item.Node.Squash();
    }

    /// <summary>The newest item flies to the customer who has ordered it.</summary>
    public async Flow<ShowcaseItem> HandOver(Vector2 customer)
    {
        var item = items[^1];
        Run(halo.Leave());
        Sounds.Play("contents_breat_get");
        item.Node.ScaleTo(1.3f, 1);
        await item.Node.JumpToWorld(customer, 1.2f, 1);
        return item;
    }

    /// <summary>An item no longer stands here; whoever gets it takes it out.</summary>
    public void Remove(ShowcaseItem item)
    {
        item.Tool.IsReady = false;
        items.Remove(item);
        Remember(item.SlotData.CakeContent);
    }

    void Remember(int recipe)
    {
        dreams[recipe].Destroy();
        shelves.Add(dreams[recipe] = Dream(recipe));
        dreams[recipe].PopIn(1, 0.5f);
    }

    /// <summary>The same for all of them.</summary>
    public IReadOnlyList<ShowcaseItem> RemoveAll()
    {
        var all = items.ToArray();
        items.Clear();
        foreach (int recipe in all.Select(item => item.SlotData.CakeContent).Distinct()) Remember(recipe);
        return all;
    }
}
