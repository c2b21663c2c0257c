namespace Lumipa.Farm;

/// <summary>The shop's sign, in the town and wherever something grows: it leads to the shop as soon as Nuva has said hello.</summary>
public sealed class BtnShopIcon : Component
{
    const int FromAnywhere = -2;

    protected override void OnCreate() => Node.Add(Buttons.Make("farm/common/basket", new Circle(0.8f), Enter));

    static void Enter()
    {
        if (!DataMNG.Instance.saveData.isTutorialClear[0]) return;
        Sounds.Play("contents_shop_button");
        DataMNG.Instance.EnterShop();
        FarmScene.Go(ShopScene.Shop, FromAnywhere, click: "contents_click_shop");
    }
}
