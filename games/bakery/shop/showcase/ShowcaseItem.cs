namespace Lumipa.Bakery;

/// <summary>A finished item in the showcase, which can be carried to the customer. Each recipe draws its own as the child made it; until it does, its sign stands there.</summary>
public class ShowcaseItem : Component
{
    readonly Node view;

    public ShowcaseItem(SlotData data) : this(data, OnVisible("bakery/shop/food:" + GameData.NameOf(data.CakeContent))) { }

    protected ShowcaseItem(SlotData data, Node view)
    {
        (SlotData, this.view) = (data, view);
        Tool = new()
        {
            Sound = new() { Select = "contents_bread_select", Put = "contents_bread_put_01" },
            Hint = node => IsWanted ? node.PulseTwice(1.1f) : node.Animate().Wait(1),
        };
    }

    protected override void OnCreate()
    {
        Node.Add(Tool, new Box(1.5f, 0.95f) { Offset = new(0, 0.4f) }, Order);
        Node.Add(view);
        Tool.Taken += () => Order.Order = Shelf.Held;
        Tool.WayHome = TweenResetPosition;
    }

    public SlotData SlotData { get; }
    public SortGroup Order { get; } = new();
    public Tool Tool { get; }

    /// <summary>Somebody waits for just this.</summary>
    public bool IsWanted => UserControl.UserContentData.ConfirmSell(SlotData.CakeContent);

    static Node OnVisible(Picture sign) => new Node("food") { new Sprite(sign) }.Sized(0.44f);

    async Flow TweenResetPosition()
    {
        await Node.HopBack(Tool.returnPos);
        Order.Order = Shelf.Scene;
    }

    /// <summary>Wobbles and goes back to its place.</summary>
    public async Flow Refuse()
    {
        Sounds.Play("contents_bread_put_02");
        await Node.Animate().TurnTo(30, 0.1f).TurnTo(-30, 0.1f).Loop(4);
        await Node.TurnTo(0, 0.1f);
        await Tool.ReturnToPosition();
    }
}

/// <summary>A tray of cookies.</summary>
public sealed class ShowcaseCookie(SlotData data) : ShowcaseItem(data, OnVisible(data.GetData<CookieCakeData>()))
{
    static Node OnVisible(CookieCakeData data)
    {
        var tray = new CookieCake();
        tray.Setup(data);
        return new Node("tray", 0, 0.42f) { tray }.Sized(0.25f);
    }
}

/// <summary>A tray with the slices of a roll.</summary>
public sealed class ShowcaseRoll(SlotData data) : ShowcaseItem(data, OnVisible(data.GetData<RollCakeData>()))
{
    static Node OnVisible(RollCakeData data)
    {
        var tray = new RollCake();
        tray.Setup(data);
        return new Node("tray", 0, 0.42f) { tray }.Sized(0.25f);
    }
}
