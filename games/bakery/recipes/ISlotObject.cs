namespace Lumipa.Bakery;

/// <summary>What a recipe has made, ready to be kept. Its record draws it: it looks the same in the kitchen, in the light at the end, in the showcase and in a customer's hands.</summary>
public interface ISlotObject
{
    Node Node { get; }
    string GetJSON();

    /// <summary>What it fills, seen from its node.</summary>
    Rect Area { get; }

    /// <summary>Is admired, and shows that it likes it.</summary>
    void Rejoice();

    /// <summary>What a guest does first.</summary>
    async Flow Greet(Puppet guest) => await NextFrame;

    /// <summary>A piece for whoever has ordered.</summary>
    Node TakePiece();

    /// <summary>Draws what is kept.</summary>
    static ISlotObject Of(SlotData slot) => (BakeryRecipe)slot.CakeContent switch
    {
        BakeryRecipe.CAKE => Drawn<Cake, CakeData>(slot),
        BakeryRecipe.COOKIE => Drawn<CookieCake, CookieCakeData>(slot),
        BakeryRecipe.ROLL => Drawn<RollCake, RollCakeData>(slot),
        BakeryRecipe.PRINCESS => Drawn<PrincessCake, PrincessCakeData>(slot),
        BakeryRecipe.DONUT => Drawn<DonutCake, DonutCakeData>(slot),
        _ => Drawn<TarteCake, TarteCakeData>(slot),
    };

    private static T Drawn<T, TData>(SlotData slot) where T : ISlotObject<TData>, new() where TData : class, new()
    {
        var thing = new T();
        thing.Setup(slot.GetData<TData>());
        return thing;
    }
}

/// <summary>It is drawn from such a record.</summary>
public interface ISlotObject<TData> : ISlotObject
{
    void Setup(TData data);
}
