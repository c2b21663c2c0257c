namespace Lumipa.Farm;

/// <summary>All fish of the pond: those that were left here, and the shoals that swim in when all are gone.</summary>
public sealed class FishShoal : Component
{
    const float Rare = 0.25f;
    readonly List<FishShadow> fish = [];

    public required IReadOnlyList<FishingWater> Waters { get; init; }
    public IReadOnlyList<FishShadow> Fish => fish;

    /// <summary>What is best aimed at: one that rests.</summary>
    public FishShadow? Aim => fish.Find(f => f.IsResting) ?? fish.FirstOrDefault();

    static FarmRecord Farm => FarmData.Instance.saveData;

    FishShadow Add(FishShadow one)
    {
        Node.Add(new Node("fish") { one });
        fish.Add(one);
        return one;
    }

    public void Remove(FishShadow one) => fish.Remove(one);

    /// <summary>The first one of all comes to this place, waits there, and is light.</summary>
    public async Flow<FishShadow> SendFirst(Vector2 place)
    {
        var first = Add(new() { Waters = Waters, Count = FishingRules.Turns[0] });
        await first.InitTutorial(place);
        return first;
    }

    /// <summary>As many as were left here.</summary>
    public void Return()
    {
        if (Farm.fishCount <= 0) Farm.fishCount = FishingRules.FewFish;
        for (int i = 0; i < Farm.fishCount; i++) Add(new() { Waters = Waters }).Init();
    }

    /// <summary>New ones swim in, and now and then a giant with them, so that whoever fishes has reason to be surprised.</summary>
    public void SwimIn()
    {
        Sounds.Play("fish_1_fish_appear");
        Farm.fishCount = FishingRules.Shoal(Farm.fishingRod);
        Return();
        if (!Dice.Chance(Rare)) return;
        var giant = new FishShadow { Waters = Waters };
        Node.Add(new Node("giant") { giant });
        giant.Run(giant.PassBy());
    }
}
