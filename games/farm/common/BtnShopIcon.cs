namespace Lumipa.Farm;

/// <summary>The shop's sign, in the town and wherever something grows: it leads to the shop as soon as that is built and Nuva has said hello.</summary>
public sealed class BtnShopIcon : Component
{
    public const string Shop = "Haymoor_game080_shop";
    const int FromAnywhere = -2;
    static readonly Picture picture = "farm/common/basket";

    protected override void OnCreate() => Node.Add(Scenes.Has(Shop) ? Buttons.Make(picture, new Circle(0.8f), Enter) : new Node("basket") { new Sprite(picture) { Group = Layers.Interface } });

    static void Enter()
    {
        if (!DataMNG.Instance.saveData.isTutorialClear[0]) return;
        Sounds.Play("contents_shop_button");
        DataMNG.Instance.EnterShop();
        FarmScene.Go(Shop, FromAnywhere, click: "contents_click_shop");
    }
}
