namespace Lumipa.Bakery;

/// <summary>For developers: the shop with six trays of one recipe that bear as much as can be. <c>bench</c> tells what they cost: <c>"full of donuts"</c> no more than <c>"full of cookies"</c>.</summary>
public abstract class FullShowcase(BakeryRecipe recipe) : Scene
{
    const int Trays = 6, Candies = 50;

    protected override void Build()
    {
        var showcase = new Showcase();
        Add(new Node("shop") { new ShopRoom(showcase, new(), new()) });
        for (int i = 0; i < Trays; i++)
        {
            var item = new ShowcaseItem(new() { index = i, CakeContent = (int)recipe, dataJson = SavedJson.Write(Fullest(i)) });
            showcase.Put(item);
        }
    }

    object Fullest(int i)
    {
        object record = BakedScene.Record(recipe, i);
        if (record is not DonutCakeData donuts) return record;
        foreach (var (d, donut) in donuts.DonutDataList.Index())
        {
            donut.sprinkles = Enumerable.Range(0, 6).ToDictionary(kind => kind, kind => Enumerable.Range(0, DonutShapes.All.Places(donut.FrameIndex, kind).Count).ToList());
            donut.decoList = [.. Enumerable.Range(0, Candies / DonutCake.Count).Select(c => KeyValueTransformData.At((c + d) % 6, 0.7f * new Vector2(MathF.Cos(c * 2.4f), MathF.Sin(c * 2.4f))))];
        }
        return record;
    }
}

[Scene("full of cookies")] public sealed class FullOfCookies() : FullShowcase(BakeryRecipe.COOKIE);
[Scene("full of rolls")] public sealed class FullOfRolls() : FullShowcase(BakeryRecipe.ROLL);
[Scene("full of donuts")] public sealed class FullOfDonuts() : FullShowcase(BakeryRecipe.DONUT);
