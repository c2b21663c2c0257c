namespace Lumipa.Farm;

/// <summary>For developers: more coins, more of all goods, the next order.</summary>
sealed class TownHelpers : Component
{
    const float Size = 0.7f;
    const int Coins = 10_000, Goods = 5;

    /// <summary>Shows what has been ordered.</summary>
    public required Action OrderChanged { get; init; }

    static DataMNG Farm => DataMNG.Instance;

    protected override void OnCreate()
    {
        (Picture Look, Action Act)[] helpers = [("cast/ui/coin", AddMoney), ("farm/common/basket", AddItems), ("farm/common/parcel#closed", RefreshDelivery)];
        foreach (var (i, (look, act)) in helpers.Index())
        {
            var button = Buttons.Make(look, new Circle(0.6f), act);
            var area = button.Get<Sprite>()!.Area;
            Node.Add(new Node("helper", i * Size * 1.2f, 0) { button.Sized(Size / Math.Max(area.Width, area.Height)) });
        }
    }

    void AddMoney()
    {
        Farm.ChangeMoney(Coins);
        DataMNG.SaveData();
        Run(FlyingReward.Earn(5, Node.WorldPosition));
    }

    void AddItems()
    {
        for (int i = 0; i < FarmItem.All.Count; i++) Farm.saveData.itemCounts[i] += Goods;
        DataMNG.SaveData();
        OrderChanged();
    }

    void RefreshDelivery()
    {
        if (!Farm.saveData.isOpen[DataMNG.ParcelArea]) return;
        Farm.SetNewDeliveryItem();
        OrderChanged();
    }
}
