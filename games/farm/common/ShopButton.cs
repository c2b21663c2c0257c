namespace Lumipa.Farm;

/// <summary>The shop's sign, in the town and wherever something grows: it leads to the shop.</summary>
public sealed class ShopButton : Component
{
    const int FromAnywhere = -2;

    readonly Node button = Buttons.Make("farm/common/basket", new Circle(0.8f), Enter);

    public bool Interactable { set => button.Need<CustomUIButton>().Interactable = value; }

    protected override void OnCreate() => Node.Add(button);

    static void Enter()
    {
        Sounds.Play("contents_shop_button");
        FarmData.Instance.EnterShop();
        FarmScene.Go(ShopScene.Shop, FromAnywhere, click: "contents_click_shop");
    }
}
