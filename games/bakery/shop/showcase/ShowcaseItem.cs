namespace Lumipa.Bakery;

/// <summary>A finished item in the showcase, which can be carried to the customer. Each recipe draws its own as the child made it; until it does, its sign stands there.</summary>
public class ShowcaseItem : Component
{
    const int AtRest = 5, Carried = 60;

    public ShowcaseItem(SlotData data, Vector2 place) : this(data, place, OnVisible("bakery/shop/food:" + GameData.NameOf(data.CakeContent))) { }

    protected ShowcaseItem(SlotData data, Vector2 place, Node view)
    {
        SlotData = data;
        Tool = new()
        {
            Sound = new() { Select = "contents_bread_select", Put = "contents_bread_put_01" },
            Hint = node => IsWanted ? node.PulseTwice(1.1f) : node.Animate().Wait(1),
        };
        new Node($"item {data.index}", place.X, place.Y) { this, Tool, new Box(1.5f, 0.95f) { Offset = new(0, 0.4f) }, Order, view };
        Tool.Taken += () => Order.Order = Carried;
        Tool.WayHome = TweenResetPosition;
    }

    public SlotData SlotData { get; }
    public SortGroup Order { get; } = new() { Order = AtRest };
    public Tool Tool { get; }

    /// <summary>Somebody waits for just this.</summary>
    public bool IsWanted => UserControl.UserContentData.ConfirmSell(SlotData.CakeContent);

    static Node OnVisible(Picture sign) => new Node("food") { new Sprite(sign) }.Sized(0.44f);

    async Flow TweenResetPosition()
    {
        await Node.HopBack(Tool.returnPos);
        Order.Order = AtRest;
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
public sealed class ShowcaseCookie(SlotData data, Vector2 place) : ShowcaseItem(data, place, OnVisible(data.GetData<CookieCakeData>()))
{
    static Node OnVisible(CookieCakeData data)
    {
        var tray = new CookieCake();
        tray.Setup(data);
        return new Node("tray", 0, 0.42f) { tray }.Sized(0.25f);
    }
}
