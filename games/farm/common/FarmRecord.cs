namespace Lumipa.Farm;

/// <summary>All lasting progress of the farm, saved whole: member by member in this order and under these names.</summary>
public sealed class FarmRecord
{
    const int Slots = 6, Needs = AnimalKind.Needs;
    /// <summary>More than any child can earn or gather; what is beyond was not.</summary>
    const int Riches = 1_000_000_000, Harvests = 10_000;

    public int money;
    public List<bool> isOpen = Many(TownPlace.All.Length, true);
    public List<bool> isTutorialClear = [false, true, true];
    public int tutorialField = 4;
    public bool isFirstFieldProduct = true;
    public List<int> farmSeed = Many(Slots, -1), farmState = Many(Slots, -1), farmWork = Many(Slots * PlotKind.Works, -1);
    public List<bool> farmDone = Many(Slots, false);
    public int countGrasshopper;
    public List<int> orchardSeed = Many(Slots, -1), orchardState = Many(Slots, -1), orchardWork = Many(Slots * PlotKind.Works, -1);
    public List<bool> orchardDone = Many(Slots, false);
    public int countBird;
    /// <summary>Of each animal slot: -1 empty, 0 to 3 the need that is due, 4 content. Its four works follow in the order it asks for them.</summary>
    public List<int> chickenState = Many(Slots, -1), chickenWork = Many(Slots * Needs, -1);
    public List<int> cowState = Many(Slots, -1), cowWork = Many(Slots * Needs, -1);
    public List<int> beeState = Many(Slots, -1), beeWork = Many(Slots * Needs, -1);
    public List<int> sheepState = Many(Slots, -1), sheepWork = Many(Slots * Needs, -1);
    public int fishingRod = -1, tutorialFishing, fishCount, fishBefore = -1;
    public List<int> itemCounts = Many(FarmItem.All.Count, 0);
    public int shopCustomer;
    public bool tutorialRestaurantNuva, tutorialRestaurantIngredient, tutorialRestaurantIngredientNot;
    public int eatingCustomer;
    public bool tutorialDeliveryClear;
    public int countItemGet, deliveryItem = -1, deliverCase = DeliveryRoad.Count - 1;
    public bool shopFirstEnter = true;
    public List<bool> isAreItemGet = Many(7, false);
    public bool isFirstDelivery = true, contentsDeliveryTutorialClear = true, shopShow;

    static List<T> Many<T>(int count, T value) => [.. Enumerable.Repeat(value, count)];

    /// <summary>The numbers from 0 on in any order.</summary>
    public static List<int> SetRandomWork(int count)
    {
        var order = Enumerable.Range(0, count).ToList();
        Dice.Shuffle(order);
        return order;
    }

    /// <summary>A seed is in the ground: three works in any order, then the net, then the hoe. The very first plant shows them one by one.</summary>
    public void MakeFarm(int dataIndex)
    {
        List<int> order = isFirstFieldProduct ? [0, 1, 2] : SetRandomWork(3);
        isFirstFieldProduct = false;
        SetWorks(farmWork, dataIndex, order);
    }

    /// <summary>A tree is planted: three works in any order, then the loud speaker, then the shovel.</summary>
    public void MakeOrchard(int dataIndex) => SetWorks(orchardWork, dataIndex, SetRandomWork(3));

    static void SetWorks(List<int> works, int plot, List<int> order)
    {
        foreach (var (i, work) in order.Append(PlotKind.Pests).Append(PlotKind.Ground).Index()) works[PlotKind.Works * plot + i] = work;
    }

    // ---- animals

    /// <summary>An animal's next round of needs, in an order of its own.</summary>
    internal static void Begin(List<int> state, List<int> work, int slot)
    {
        state[slot] = 0;
        foreach (var (i, next) in SetRandomWork(Needs).Index()) work[Needs * slot + i] = next;
    }

    // ---- damage

    /// <summary>Gives lists their length and values their range back, so that no stored farm can leave a child before a screen on which nothing answers.</summary>
    internal FarmRecord Mended()
    {
        var fresh = new FarmRecord();
        foreach (var field in typeof(FarmRecord).GetFields())
            if (field.GetValue(this) is List<int> numbers) Fit(numbers, (List<int>)field.GetValue(fresh)!);
            else if (field.GetValue(this) is List<bool> flags) Fit(flags, (List<bool>)field.GetValue(fresh)!);
        money = Math.Clamp(money, 0, Riches);
        if (!TownPlace.All.Where((_, area) => isOpen[area]).Any(place => place.Gives.Count > 0)) isOpen[TownPlace.Shop] = isOpen[TownPlace.Field] = true;      // nothing could be earned
        for (int i = 0; i < itemCounts.Count; i++) itemCounts[i] = Math.Clamp(itemCounts[i], 0, Harvests);
        countItemGet = Math.Clamp(countItemGet, 0, Harvests);
        foreach (var (state, work) in new[] { (chickenState, chickenWork), (cowState, cowWork), (beeState, beeWork), (sheepState, sheepWork) })
            for (int i = 0, owned = state.FindLastIndex(s => s >= 0) + 1; i < owned; i++)
                if (state[i] is < 0 or > AnimalKind.Content || !work.Slice(Needs * i, Needs).Order().SequenceEqual(Enumerable.Range(0, Needs))) Begin(state, work, i);
        for (int i = 0; i < Slots; i++)
        {
            MendPlot(farmSeed, farmState, farmWork, farmDone, i, last: 6);
            MendPlot(orchardSeed, orchardState, orchardWork, orchardDone, i, last: 4);
        }
        // Whoever has no rod is given one; whoever has one has at least begun to learn.
        fishingRod = Math.Clamp(fishingRod, -1, 2);
        tutorialFishing = fishingRod < 0 ? 0 : Math.Clamp(tutorialFishing, 1, 2);
        fishCount = Math.Clamp(fishCount, 0, 6);
        if (fishBefore is < -1 or > Catches.Chest) fishBefore = -1;
        if (deliveryItem < -1 || deliveryItem >= itemCounts.Count) deliveryItem = -1;
        if (deliverCase is < 0 or >= DeliveryRoad.Count) deliverCase = DeliveryRoad.Count - 1;
        return this;
    }

    /// <summary>Where seed, state and works do not fit together, nothing grows; only what has had all its care is ripe.</summary>
    static void MendPlot(List<int> seed, List<int> state, List<int> work, List<bool> done, int i, int last)
    {
        const int Kinds = 4;
        bool grows = seed[i] is >= 0 and < Kinds && state[i] >= 0 && state[i] <= last && work.Slice(PlotKind.Works * i, PlotKind.Works) is [.. var care, PlotKind.Pests, PlotKind.Ground]
            && care.Order().SequenceEqual([PlotKind.Water, PlotKind.Soil, PlotKind.Sun]);
        if (!grows) (seed[i], state[i]) = (PlotKind.Empty, PlotKind.Empty);
        done[i] &= state[i] == PlotKind.Ripe;
    }

    static void Fit<T>(List<T> list, List<T> fresh)
    {
        list.AddRange(fresh.Skip(list.Count));
        list.RemoveRange(fresh.Count, list.Count - fresh.Count);
    }
}
