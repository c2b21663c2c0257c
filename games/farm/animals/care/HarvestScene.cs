namespace Lumipa.Farm;

/// <summary>
/// What content animals give is gathered here. It is kept the moment all of it is there, before any of it flies; whoever leaves earlier
/// finds them content, and they lead back here.
/// </summary>
public abstract class HarvestScene : FarmScene
{
    const int Prepared = 4;
    Harvest? harvest;
    SupportHand? hand;

    protected abstract AnimalKind Kind { get; }

    /// <summary>The sign to which all flies.</summary>
    protected Harvest Harvest => harvest ??= new() { Product = FarmItem.All[Kind.Product].Look, Sound = CoinSound };
    protected virtual string CoinSound => $"{Kind.Name}_coin_get";

    /// <summary>The slots that have an animal.</summary>
    protected int[] Owned { get; private set; } = [];

    protected override string Music => $"bgm_{Kind.Name}_02";
    public override float AloneFor => 20;
    protected sealed override int Area => Kind.Area;
    protected override void Leave() => Go(Kind.Yard, from: Kind.HarvestNumber, hasAdvert: HasAdvert);

    protected sealed override async Flow Play()
    {
        if (Owned.Length == 0) { Leave(); return; }
        await Reap();
        GoOn();
    }

    /// <summary>From the first thing a child does here to the last joy.</summary>
    protected abstract Flow Reap();

    protected virtual void GoOn() => Leave();

    /// <summary>The helping hand brings something; after two taps it goes where it belongs.</summary>
    protected async Flow Offer(Tool tool)
    {
        if (hand is null) Add(new Node("hand", 4.4f) { (hand = new()) });
        tool.TapsToGo = 2;
        Sounds.Play(tool.Sound.Appear);
        await hand.In(tool);
    }

    /// <summary>One animal after the other gives what it has, and all of it lies there for a while.</summary>
    protected async Flow Give(IEnumerable<Flow> gifts)
    {
        Harvest.Come();
        await Seconds(0.8f);
        foreach (var gift in gifts)
        {
            Run(gift);
            await Seconds(0.35f);
        }
        await Seconds(2.6f);
    }

    protected override void Prepare()
    {
        for (int slot = 0; slot < Prepared; slot++) Kind.Record(Farm.saveData).State[slot] = AnimalKind.Content;
    }

    protected override void Build()
    {
        Owned = [.. Kind.Owned(Farm.saveData)];
        Add(new Node("sign") { new Anchor(Edge.TopRight, -0.8f, -1.6f), new Node("product") { Harvest } });
    }

    /// <summary>All of it is the child's, and the animals' next round of needs begins.</summary>
    protected void Keep()
    {
        var (state, work) = Kind.Record(Farm.saveData);
        foreach (int slot in Owned)
        {
            for (int i = 0; i < AnimalKind.YieldOf(slot); i++) Farm.AddItem(Kind.Product);
            FarmRecord.Begin(state, work, slot);
        }
    }
}
