namespace Lumipa.Bakery;

/// <summary>The child decorates the shop; new things are paid with gold, and the mascot is glad about each.</summary>
public sealed class ShopDecorating(ShopRoom shop) : Component
{
    const string FirstPartKey = "key_bakery_customizeSecond";
    Decorating decorating = null!;

    protected override void OnCreate()
    {
        Node.Add(decorating = new()
        {
            Room = shop.Node, Parts = shop.Parts(TryBuy), First = Decorations.Nuva, FirstTimeKey = FirstPartKey,
        });
        decorating.Chosen += part => { if (part == Decorations.Nuva) shop.TickleNuva(); };
    }

    /// <summary>There is gold for something new.</summary>
    public bool CanBuy => decorating.CanBuy;

    /// <summary>Something was put on.</summary>
    public bool HasChanged => decorating.HasChanged;

    /// <summary>Lets the child decorate; over when it has finished.</summary>
    public async Flow Play()
    {
        FirebaseManager.Instance.ContentsClick("stickerbook");
        Sounds.Play("reward_button_select");
        Node.Active = true;
        try { await decorating.Play(); }
        finally { FirebaseManager.Instance.ContentsPlaytimeEnd(); }
    }

    bool TryBuy(int part, int item)
    {
        if (!BakeryRecord.Decoration.Buy(part, item)) return false;
        Sounds.Play("reward_nuva_joy");
        Effects.Play(Effects.Burst(), GoldCounter.GoldPosition, group: Layers.Interface);
        shop.Nuva.Play("joy");
        return true;
    }
}
