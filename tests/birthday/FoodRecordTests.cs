namespace Lumipa.Birthday.Tests;

/// <summary>What a child baked is drawn from the record alone, so the record must bear damage.</summary>
public class FoodRecordTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    static List<PizzaToppingData> Olives(int count, float x = 0) => [.. Enumerable.Range(0, count).Select(_ => new PizzaToppingData { index = 4, localPosition = new Vector2(x, 0.08f) })];
    static List<int> Candles(params int[] kinds) => [.. kinds, .. Enumerable.Repeat(-1, 9 - kinds.Length)];
    static SteakToppingData On(int place, int kind = 1) => new() { positionIndex = place, toppingIndex = kind };

    public static TheoryData<string, Action<PartyRecord>, Action<PartyRecord>> Damages => new()
    {
        { "an unknown plate is the first", m => m.cakePlateIndex = 99, m => m.cakePlateIndex = 0 },
        { "an unknown cream is the first", m => m.cakeCreamIndex = -3, m => m.cakeCreamIndex = 0 },
        { "layers without a border have the first", m => m.cakeDecoIndexes = [2], m => m.cakeDecoIndexes = [2, 0, 0] },
        { "candles that are missing are none", m => m.cakeCandleIndexes = [77, 3], m => m.cakeCandleIndexes = Candles(0, 3) },
        { "an unknown dish is the first", m => m.pizzaDishIndex = 6, m => m.pizzaDishIndex = 0 },
        { "an olive beside the pizza lies on its rim", m => m.pizzaToppingDatas = Olives(1, x: 80), m => m.pizzaToppingDatas = Olives(1, x: 1.72f) },
        { "a pizza has room for fifty", m => m.pizzaToppingDatas = Olives(70), m => m.pizzaToppingDatas = Olives(50) },
        { "an unknown topping is the first", m => m.pizzaToppingDatas = [new() { index = 6 }], m => m.pizzaToppingDatas = [new()] },
        { "an unknown dish for the steak is the first", m => m.steakDishIndex = -1, m => m.steakDishIndex = 0 },
        { "what lies nowhere is left out", m => m.steakToppingDatas = [On(8), On(-1), On(2, 9)], m => m.steakToppingDatas = [On(2, 0)] },
        { "jellies that are missing are the first", m => m.jellyIndexs = [3, 12], m => m.jellyIndexs = [3, 0, 0, 0] },
        { "an unknown stand is the first", m => m.jellyPropIndex = 9, m => m.jellyPropIndex = 0 },
        { "an unknown ribbon is the first", m => m.jellyRibbonIndex = 9, m => m.jellyRibbonIndex = 0 },
        { "a sprinkle with an unknown look has the first", m => m.strawberryToppingDatas = [new() { toppingIndex = 50 }], m => m.strawberryToppingDatas = [new()] },
        { "an unknown box is the first", m => m.popcornBoxIndex = 8, m => m.popcornBoxIndex = 0 },
        { "an unknown flag is the first", m => m.popcornStickIndex = -9, m => m.popcornStickIndex = 0 },
    };

    [Theory, MemberData(nameof(Damages))]
    public void Damage_costs_only_itself(string _, Action<PartyRecord> damage, Action<PartyRecord> same)
    {
        using var play = Play.Start();
        foreach (var present in Presents.All) present.Draw().Invent();
        damage(Made);
        var drawn = Draw(play);
        same(Made);
        Assert.Equal(Draw(play), drawn);
    }

    /// <summary>All that stands, lies and sticks on the five.</summary>
    static List<(object Thing, string Place)> Draw(Play play)
    {
        var all = new Node("all");
        play.Game.Root.Add(all);
        DoneItem[] presents = [new CakeDone(), new JellyDone(), new PopcornDone(), new PizzaDone(), new SteakDone()];
        foreach (var present in presents) all.Add(new Node("present") { present });
        var sprites = all.All<Sprite>().Select(s => ((object)s.Picture!, $"{s.Node.WorldPosition:0.0}"));
        var laid = all.All<Toppings>().SelectMany(t => t.All).Select(t => ((object)t.Item, $"{t.Place:0.0}"));
        var strewn = all.All<Sprinkles>().SelectMany(s => s.All).Select(g => ((object)g, ""));
        List<(object, string)> drawn = [.. sprites, .. laid, .. strewn];
        all.Destroy();
        return drawn;
    }

    [Theory]
    [InlineData(9)]
    [InlineData(8)]
    public void When_all_places_are_taken_the_oldest_makes_room(int places)
    {
        var (cake, steak) = (new CakeDone { IsBeingMade = true }, new SteakDone { IsBeingMade = true });
        using var play = Play.Start();
        play.Game.Root.Add(new Node("cake") { cake }, new Node("steak") { steak });
        var things = places == 9 ? cake.Candles : steak.Toppings;
        for (int i = 0; i <= places; i++) things.Put(new(i % 6, new DropTarget(), new Node("thing")));
        Assert.Equal(Enumerable.Range(1, places).Select(i => i % 6), things.All.Select(t => t.Item));
        Assert.Equal(places, things.All.Select(t => t.Place).Distinct().Count());
    }
}
