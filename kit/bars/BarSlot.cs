namespace PlayKit;

/// <summary>One place of a bar: an item on its card, with a price as long as it has one.</summary>
public sealed class BarSlot : Component
{
    const float CardSize = 1.36f, LookSize = 1.02f, TagBelow = -0.51f, AboveTag = 0.13f;
    readonly Node target = new("target"), place = new("item"), look;
    readonly Sprite card = new("cast/ui/slot");

    internal BarSlot(ItemBar bar, int item)
    {
        (Bar, Item, Tag) = (bar, item, new() { CoinsComeInArc = bar.IsForTapping });
        card.Color = bar.Goods.Cards;
        look = (bar.Goods.OnCard ?? bar.Goods.Look)(item);
        var bounds = Around(look);
        Fit = Math.Min(1, LookSize / Math.Max(bounds.Width, bounds.Height));
        look.Position = (look.Position - bounds.Center) * Fit;
        look.Scale *= Fit;
    }

    /// <summary>All that is seen of a thing.</summary>
    internal static Rect Around(Node look) => look.All<Renderer>().Aggregate(Rect.Empty, (all, r) => all.Join(r.Bounds));

    internal ItemBar Bar { get; }
    public int Item { get; }

    /// <summary>How far it still has to go, since another one has left.</summary>
    internal float Gap { get; set; }

    /// <summary>How much smaller the item stands here than outside.</summary>
    internal float Fit { get; }

    public UserInput Input { get; } = new() { useClick = true };
    public PriceTag Tag { get; }

    /// <summary>The item stands here; otherwise the child holds it.</summary>
    public bool IsFull
    {
        get => look.Active;
        set => look.Active = value;
    }

    /// <summary>This item is the chosen one.</summary>
    public bool IsChosen
    {
        get;
        set => card.Picture = (field = value) ? "cast/ui/slot:on" : "cast/ui/slot:plain";
    }

    protected override void OnCreate()
    {
        target.Add(card);
        target.Add(place);
        place.Add(look);
        target.Add(new Node("price", 0, TagBelow) { Tag });
        Node.Add(target);
        Node.Add(new Box(CardSize, CardSize));
        Node.Add(Input);
        Tag.Read = () => (Bar.Goods.Price(Item), Bar.Goods.CanPay(Bar.Goods.Price(Item)));
    }

    protected override void OnUpdate() => place.Position.Y = Tag.Price > 0 ? AboveTag : 0;

    protected override void OnStart()
    {
        foreach (var renderer in Node.All<Renderer>()) renderer.ShowIn(Bar.Window);
    }

    internal void Grow(float size) => target.Grow(size);

    /// <summary>A new one takes the place of the item that was used.</summary>
    internal void Refill()
    {
        IsFull = true;
        place.PopIn(1, 0.3f);
    }

    /// <summary>Shows that this one can be taken.</summary>
    internal Tween Beckon() => target.PulseTwice(1.15f);

    /// <summary>Shakes its item: this cannot be had.</summary>
    internal Tween Refuse() => place.Refuse(20);
}
