namespace Lumipa.Bakery;

/// <summary>The sale sign comes out when the showcase is full; a tap on it sells everything in one merry rush.</summary>
public sealed class Sale : Component
{
    const int Guests = 4, GuideSeconds = 5;
    const float Lid = 0.1f;
    const string GuideKey = "bakery_saleguide";

    readonly Node sign = new("sign"), guide = new("guide", 0.2f, 1.2f) { new HandsGuideTouch { startDelay = 0, loopInterval = 0.5f } }, bunting = new("bunting");

    protected override void OnCreate()
    {
        sign.Add(new Sprite("bakery/shop/sale"));
        sign.Add(Input);
        Input.onPress += _ => Saved.Set(GuideKey, 1);           // whoever has followed it needs it no more
        sign.Add(new Box(1.7f, 2.3f) { Offset = new(0, 1.2f) });
        bunting.Add(new Sprite("bakery/shop/bunting") { Order = Shelf.Menu });
        guide.Scale = new(-1, 1);               // the hand comes from the left: at the right there is no room for it
        bunting.Scale = new(1.15f);             // across the widest window
        Node.Add(sign.Hidden(), guide.Hidden(), bunting.Hidden());
    }

    public UserInput Input { get; } = new() { useClick = true };

    /// <summary>The sign is out; it still is when the child comes back from the kitchen.</summary>
    public static bool IsOpen { get => ShopDay.Today.HasSale; private set => ShopDay.Today.HasSale = value; }

    /// <summary>Stands there from the start, if there is reason for it.</summary>
    public void Init()
    {
        IsOpen = BakeryRecord.Shop.IsFull && (IsOpen || !ShopDay.Today.IsFromKitchen);
        sign.Active = IsOpen;
    }

    public async Flow ComeOut()
    {
        IsOpen = sign.Active = true;
        await sign.PopIn(1, 0.8f);
    }

    public void GoIn()
    {
        IsOpen = false;
        if (sign.Active) sign.PopAway(0.5f);
    }

    /// <summary>The first time, a hand will soon show what the sign is for. Nobody loses patience meanwhile.</summary>
    public bool IsGuiding { get; private set; }

    /// <summary>Whether the hand is still to come.</summary>
    static bool NeedsGuide() => IsOpen && !Saved.Has(GuideKey);

    public async Flow Guide()
    {
        if (!NeedsGuide()) return;
        IsGuiding = true;
        try
        {
            await Seconds(GuideSeconds);
            guide.Active = true;
            await Seconds(GuideSeconds);
            Saved.Set(GuideKey, 1);
        }
        finally { IsGuiding = guide.Active = false; }
    }

    /// <summary>Guests crowd in, everybody gets something, and coins rain.</summary>
    public async Flow Rush(IReadOnlyList<ShowcaseItem> items)
    {
        Sounds.Play("contents_sale");
        Effects.Play(Effects.Burst(), sign.WorldPosition + new Vector2(0, 1.2f));
        await sign.Squash();
        bunting.Active = true;
        bunting.WorldPosition = Game.Current.View.At(Edge.Top, 0, 2.5f);
        bunting.MoveBy(0, -2.6f, 0.8f).Ease(OutBack);
        var guests = Enumerable.Range(0, Guests).Select(Guest).ToArray();
        await Seconds(1);
        for (int i = 0; i < items.Count; i++)
        {
            Sounds.Play("contents_breat_get");
            Give(items[i], guests[i % Guests].Bone("hat"), [.. items.Take(i).Where((_, before) => before % Guests == i % Guests)]);
            await Seconds(0.25f);
        }
        await Earnings.EarnFromSale();
        foreach (var guest in guests) guest.Node.MoveBy(0, -6, 1).Ease(InBack).OnDone(guest.Node.Destroy);
        await bunting.MoveBy(0, 2.6f, 0.6f).Ease(InBack);
        bunting.Active = false;
        GoIn();
    }

    /// <summary>It is carried on the head, on what lies there already, and hops along with it.</summary>
    static void Give(ShowcaseItem item, Node head, IReadOnlyList<ShowcaseItem> pile)
    {
        item.Order.Order = Shelf.Menu + Guests + pile.Count;
        item.Node.MoveInto(head);
        item.Node.ScaleTo(1, 0.6f);
        item.Node.JumpTo(new(0, Lid + pile.Sum(below => below.Height)), 1.5f, 0.6f).OnDone(() => item.Node.Squash());
    }

    /// <summary>All are seen from the waist up, their heads on one arc.</summary>
    Puppet Guest(int i)
    {
        const float Below = 5, Tall = 2.35f, Arc = 0.3f;
        var puppet = new Puppet(BakeryNames.CustomerNamed((BakeryRecord.Shop.CustomerIndex + 1 + i * 2) % BakeryNames.CustomerCount)!) { Height = 3.2f, Order = Shelf.Menu + i };
        var guest = new Node("guest") { puppet };
        Node.Add(guest);
        guest.WorldPosition = Vector2.Zero;
        float waist = puppet.Bone("body").WorldPosition.Y, size = (Tall + (i is 0 or Guests - 1 ? 0 : Arc)) / (puppet.Bone("hat").WorldPosition.Y - waist);
        guest.Scale *= size;
        guest.WorldPosition = new(-4.6f + i * 3.1f, Game.Current.View.At(Edge.Bottom).Y - waist * size - Below);
        guest.MoveBy(0, Below / Node.WorldScale.Y, 0.9f).Ease(OutBack);
        puppet.Play(i % 2 == 0 ? "joy" : "cheer", loop: true);
        return puppet;
    }
}
