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

    /// <summary>They applaud whoever fishes on: one after another leaps out of the water.</summary>
    public async Flow Leap(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Run(LeapOnce(Waters[i % 2 == 0 ? 1 : 0].Area));
            await Seconds(0.45f);
        }
    }

    async Flow LeapOnce(Rect water)
    {
        float side = Dice.Pick(-1, 1);
        var from = new Vector2(Dice.Between(water.X + 1, water.Right - 1), Dice.Between(water.Y, water.Center.Y));
        var leaper = new Node("leaper", from.X, from.Y) { new Sprite(Catches.Picture(Dice.Pick(0, 1, 3, 4), "joy")) { Order = Shelf.Scene + 9 } };
        Node.Add(leaper.Sized(0.42f));
        Splash(from);
        leaper.TurnBy(-360 * side, 0.9f);
        await leaper.JumpTo(from + new Vector2(1.3f * side, 0), 1.3f, 0.9f);
        Splash(leaper.Position);
        leaper.Destroy();
    }

    static void Splash(Vector2 place)
    {
        Sounds.Play("fish_1_coin_get");
        Effects.Play(Effects.Splash(size: 0.8f), place, Shelf.Scene + 9);
    }
}
