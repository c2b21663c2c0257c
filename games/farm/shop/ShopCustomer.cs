namespace Lumipa.Farm;

/// <summary>Walks in with a basket, shows a wish, has an eye on what the child brings, pays when all is there, and goes home glad.</summary>
public sealed class ShopCustomer : Visitor
{
    const float Stand = -4.68f, WalkSeconds = 2, Tall = 2.75f, FaceHeight = 0.7f, Bubble = 3.7f, Gap = 0.92f, Silence = 20;
    static readonly Vector2 inHand = new(0.12f, 0.82f);
    static readonly string[] papers = ["farm/shop/wish#one", "farm/shop/wish#two", "farm/shop/wish#three"];
    readonly Node basket = new("basket", inHand.X, inHand.Y) { new Sprite(ShopScene.Art + "basket") { Order = 1 } };
    readonly List<Node> wishes = [];
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;
    float silentUntil;

    public required Wish List { get; init; }

    /// <summary>Who it is; they come in turn.</summary>
    public required int Look { get; init; }

    /// <summary>Something the customer wished for is on its way into the basket.</summary>
    public event Action<ShelfTool>? Got;
    public event Action? Refused;
    /// <summary>A finger taps on something in the wish.</summary>
    public event Action<int>? Tapped;

    static List<int> Stock => FarmData.Instance.saveData.itemCounts;

    protected override float Place => Stand;
    protected override string Voice(string what) => $"shop_1_{Customers.All[Look]}_{what}";

    protected override void OnCreate()
    {
        base.OnCreate();
        Become(new(Customers.All[Look]) { Height = Tall });
        Figure.Add(new Node("eyes", 0, FaceHeight * Tall) { new Gaze(Who) });
        Figure.Add(basket.Sized(0.8f));
        Wish.Position = new(0.1f, Bubble);
        Node.Add(new SortGroup { Order = Shelf.Near });
        Node.Add(new Box(1.7f, 2.8f) { Offset = new(0, 1.4f) });
        Node.Add(touch);
        touch.onPress += _ => Ask();
        int count = List.Items.Count;
        Wish.Add(new Sprite(papers[count - 1]) { Order = 2 });
        foreach (var (i, item) in List.Items.Index())
        {
            var wish = new Node("thing", (i - (count - 1) / 2f) * Gap, 0.08f) { new SortGroup { Order = 3 }, new Circle(0.45f), FarmItem.All[item].Show(0.8f, Stock[item]) };
            wish.With(new UserInput { useClick = true }).onPress += _ => Tapped?.Invoke(item);
            wishes.Add(wish);
            Wish.Add(wish);
        }
        Wish.Add(hint = new() { First = 6, Every = 9, Show = ShowMissing, Enabled = false });
    }

    /// <summary>Who taps about sees it at once, and again and again; what is said would soon be too much.</summary>
    Tween ShowMissing()
    {
        if (Clock.Time > silentUntil)
        {
            Sounds.Play("narr_farm_32");
            silentUntil = Clock.Time + Silence;
        }
        return wishes[Math.Max(0, List.Next)].PulseTwice();
    }

    protected override void OnUpdate() => Wish.Position.Y = Bubble + 0.05f * MathF.Sin(Clock.Time * 2.4f);

    public async Flow Come()
    {
        Say("humming");
        Who.Play("carry", loop: true, layer: 1);
        await WalkIn(WalkSeconds);
        Who.Play("basket", loop: true);
    }

    /// <summary>Tells what it would like, and holds out the basket.</summary>
    public async Flow SayHello()
    {
        Say("want");
        Who.Play("want");
        Who.Queue("basket", loop: true);
        Sounds.Play("shop_1_to_do_open");
        await ShowWish();
        var target = new DropTarget { Wants = tool => tool is ShelfTool item && List.Wants(item.Index), Spot = new(0.12f, 1), TakesAnyPart = true, Snaps = false };
        target.Got += tool => Run(PutItem((ShelfTool)tool));
        target.Refused += _ => { Run(PlayNo()); Refused?.Invoke(); };
        Node.Add(target);
        hint.Enabled = touch.Interactable = true;
    }

    /// <summary>Whoever taps on the customer is told again.</summary>
    void Ask()
    {
        Say("want");
        Figure.Squash(0.06f);
        if (List.IsDone) return;
        wishes[List.Next].PulseTwice();
        Tapped?.Invoke(List.Items[List.Next]);
    }

    /// <summary>Something is in the child's hand: the basket opens wide.</summary>
    public void SetOpen()
    {
        Say("open");
        basket.Squash(0.2f);
    }

    async Flow PutItem(ShelfTool item)
    {
        int place = List.Give(item.Index);
        Sounds.Play("shop_1_food_buy");
        item.Node.ScaleTo(0.5f, 0.4f);
        await item.Node.JumpToWorld(basket.WorldPosition + new Vector2(0, 0.2f), 0.9f, 0.4f);
        basket.Add(new Node("bought", 0.34f * (place - (List.Items.Count - 1) / 2f), 0.42f) { FarmItem.All[item.Index].Show(0.62f, Stock[item.Index]) });
        basket.Squash(0.25f);
        Effects.Play(Effects.Sparkle(Paint.Yellow, 0.8f), basket.WorldPosition, Shelf.Near + 1);
        var tick = new Node("tick", 0.24f, -0.24f) { new Sprite("cast/ui/tick") { Order = 4 } };
        wishes[place].Add(tick.Sized(0));
        tick.PopIn(0.42f, 0.3f);
        Got?.Invoke(item);
    }

    async Flow PlayNo()
    {
        Say("no");
        await Who.Play("no");
        Who.Play("basket", loop: true);
    }

    /// <summary>The basket is full: the hand goes to the purse, and the coins lie in it.</summary>
    public async Flow<Vector2> Pay()
    {
        hint.Enabled = touch.Interactable = false;
        Sounds.Play("shop_1_to_do_close");
        Run(HideWish());
        Say("give");
        Who.Stop(layer: 1);
        basket.JumpTo(new(-0.85f, 0.3f), 0.5f, 0.4f);
        Who.Play("give");
        await Who.Event("coin");
        return Node.WorldPosition + new Vector2(0.9f, 1.5f);
    }

    /// <summary>A little dance, then he takes the full basket.</summary>
    public async Flow Dance()
    {
        await Who.Play("joy");
        await basket.JumpTo(inHand, 0.4f, 0.25f);
    }

    public async Flow MoveOut()
    {
        Who.Play("carry", loop: true, layer: 1);
        await WalkOut(WalkSeconds);
        Node.Destroy();
    }
}
