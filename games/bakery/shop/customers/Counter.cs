namespace Lumipa.Bakery;

/// <summary>What happens between customer, showcase and mascot: one comes and orders, gets his item or has waited in vain.</summary>
public sealed class Counter(ShopRoom shop, Showcase showcase, Sale sale) : Component
{
    bool hasGreeted;
    Wait? farewell;

    protected override void OnCreate()
    {
        Node.Add(Customer);
        Customer.Hands.Got += tool => Offer(tool.Node.Need<ShowcaseItem>());
    }

    public Customer Customer { get; } = new();

    /// <summary>An item was carried to the customer who has ordered it.</summary>
    public event Action<ShowcaseItem>? Wanted;

    static ShopRecord Data => BakeryRecord.Shop;
    Puppet Nuva => shop.Nuva;

    public async Flow Welcome()
    {
        bool isFirst = !ShopDay.Today.IsFromKitchen && !hasGreeted;
        hasGreeted = true;
        Run(Greet(isFirst));
        await Customer.ComeIn(Data.DrawCustomer(), Data.DrawOrder());
    }

    /// <summary>Whoever comes in is greeted as soon as the last one has been seen off.</summary>
    async Flow Greet(bool isFirst)
    {
        if (farewell is not null) await farewell;
        Nuva.Play(isFirst ? "hello_01" : "hello_02");
        Sounds.Play(isFirst ? "narr_bakery_02" : "narr_bakery_05");
    }

    /// <summary>He has waited too long.</summary>
    public async Flow Lose()
    {
        await Customer.HideWish();
        Sounds.Play("contents_nuva_disappointed");
        Nuva.Play("sorry");
        await Customer.GoDisappointed();
    }

    void Offer(ShowcaseItem item)
    {
        if (Data.IsOrdered(item.SlotData.CakeContent)) Wanted?.Invoke(item);
        else
        {
            Customer.Refuse();
            Run(item.Refuse());
        }
    }

    public async Flow Sell(ShowcaseItem item)
    {
        Data.Sell(item.SlotData);
        showcase.Remove(item);
        Customer.Receive(item);
        if (Sale.IsOpen) sale.GoIn();
        Run(Earnings.EarnFromCustomer(Customer.Hands.Place));
        Nuva.Play("bye");
        farewell = Sounds.Play("narr_bakery_39");
        await Customer.GoGlad();
    }

    /// <summary>The newest item is presented. Whoever has ordered it gets it at once.</summary>
    public async Flow Present()
    {
        var praise = Run(Praise());
        bool isOrdered = Data.IsOrdered(Data.NewestRecipe());
        if (isOrdered) Customer.Marvel();
        await showcase.PresentNewest();
        if (isOrdered) await Sell(await showcase.HandOver(Customer.Hands.Place));
        else await All(showcase.PutAway(), praise);
    }

    public async Flow Praise()
    {
        shop.ShowHearts();
        await All(Nuva.Play("food"), Sounds.Play("narr_bakery_38"));
    }
}
