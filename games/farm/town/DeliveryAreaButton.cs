namespace Lumipa.Farm;

/// <summary>What somebody has ordered hangs over the parcels' yard: grey as long as none of it is there.</summary>
public sealed class DeliveryAreaButton : Component
{
    const float Appearing = 0.3f, Size = 1.35f, ItemSize = 0.86f;
    readonly Node bubble = new("bubble"), item = new("item", 0, 0.02f), shine = new("shine");
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Particles sparkle = new(Effects.Sparkle(size: 1.1f) with { Burst = 0, Rate = 3 }) { IsOpen = false };
    Flow? beckoning;

    /// <summary>It was tapped; a drag of the map is no tap.</summary>
    public event Action? Tapped;

    static FarmData Farm => FarmData.Instance;

    protected override void OnCreate()
    {
        shine.Add(sparkle);
        bubble.Add(new Sprite("farm/common/bubble"));
        bubble.Add(item);
        bubble.Add(shine);
        Node.Add(bubble.Sized(0));
        Node.Add(new SortGroup { Order = Shelf.Near });
        Node.Add(new Circle(0.9f));
        Node.Add(input);
        input.onRelease += _ => { if (input.IsEnter) Tapped?.Invoke(); };
    }

    /// <summary>Shows the order that is open.</summary>
    public async Flow Show()
    {
        item.Clear();
        int index = Farm.saveData.deliveryItem;
        var picture = FarmItem.All[index].Show(ItemSize, Farm.saveData.itemCounts[index]);
        if (!Farm.IsDeliverable) picture.Find<Sprite>()!.Picture = new Picture(FarmItem.All[index].Look).Grey();
        item.Add(picture);
        sparkle.IsOpen = Farm.IsDeliverable;
        await bubble.PopIn(Size, Appearing);
        input.Interactable = true;
        bubble.Bob(0.06f, 2.6f);
        beckoning?.Stop();
        beckoning = Run(Beckon());
    }

    async Flow Beckon()
    {
        while (true)
        {
            await Seconds(4);
            await Pulse();
        }
    }

    public Tween Pulse() => item.PulseTwice(1.1f);

    /// <summary>There is none of it yet.</summary>
    public void Refuse()
    {
        Sounds.Play("contents_delivery_fail");
        item.Protest(2);
    }

    public async Flow HideBubble()
    {
        input.Interactable = sparkle.IsOpen = false;
        beckoning?.Stop();
        await bubble.PopOut(0.5f);
        Effects.Play(Effects.Puff(Paint.Cream, 0.7f), Node.WorldPosition);
    }
}
