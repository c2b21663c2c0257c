namespace Lumipa.Bakery;

/// <summary>For developers: what each recipe makes, six of each with all items of its bars; three seconds a recipe.</summary>
[Scene("baked")]
public sealed class BakedScene : Scene
{
    const int Each = 6, Columns = 3;
    const float Wide = 4, High = 3.3f;
    readonly Node things = new("things");

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("bakery/recipes/kitchen") });
        Add(things);
    }

    protected override void OnStart() => Run(Show());

    async Flow Show()
    {
        for (int recipe = 0; ; recipe = (recipe + 1) % BakeryNames.RecipeCount)
        {
            things.Clear();
            for (int i = 0; i < Each; i++)
            {
                var thing = ISlotObject.Of(new() { CakeContent = recipe, dataJson = SavedJson.Write(Record((BakeryRecipe)recipe, i)) });
                float size = Math.Min(Wide / thing.Area.Width, High / thing.Area.Height);
                things.Add(new Node("thing", (i % Columns - 1) * Wide * 1.05f - size * thing.Area.Center.X, (i < Columns ? 0.1f : -3.5f) - size * thing.Area.Y) { (Component)thing }.Sized(size));
            }
            await Seconds(3);
        }
    }

    internal static object Record(BakeryRecipe recipe, int i) => recipe switch
    {
        BakeryRecipe.CAKE => new CakeData { sheet = [i, (i + 1) % 6, (i + 2) % 6, (i + 3) % 6], paintIndex = i, candleMainIndex = i, subCandleList = [.. Enumerable.Range(0, Cake.Sticks).Select(p => new KeyValueData { key = p, value = (p + i) % 6 })] },
        BakeryRecipe.COOKIE => new CookieCakeData { CookieDataList = [.. Enumerable.Range(0, 3).Select(c => new CookieCakeCookieData { cutterIndex = (i + c) % 6, faceIndex = (i + 2 * c) % 6, handIndex = (i + c + 1) % 6, hatIndex = (i + 3 * c) % 6 })] },
        BakeryRecipe.ROLL => new RollCakeData { sheetIndex = i, rollList = [.. Enumerable.Range(0, 5).Select(s => new RollCakeRollData { patternIndex = (i + s) % 6, fruitIndex = s % 3, decoIndex = (i + s) % 6 })] },
        BakeryRecipe.PRINCESS => new PrincessCakeData { bodyIndex = i, hairIndex = (i + 1) % 6, crownIndex = i, topIndex = (i + 2) % 6, skirtIndex = i, skirtTypeIndex = i % 3 },
        BakeryRecipe.DONUT => new DonutCakeData { DonutDataList = [.. Enumerable.Range(0, 3).Select(d => new DonutData { FrameIndex = (i + 2 * d) % 6, ChocoIndex = (i + d) % 6, sprinkles = new() { [(i + d) % 6] = [.. Enumerable.Range(0, 12)] }, decoList = [KeyValueTransformData.At((i + d) % 6, new(-0.5f, 0.45f)), KeyValueTransformData.At((i + d + 3) % 6, new(0.55f, -0.3f))] })] },
        _ => new TarteCakeData { frameIndex = i, toppingIndex = i, herbList = [.. Enumerable.Range(0, 5).Select(h => KeyValueTransformData.At((i + h) % 6, 1.2f * new Vector2(MathF.Cos(h * 2.4f), MathF.Sin(h * 2.4f))))] },
    };
}
