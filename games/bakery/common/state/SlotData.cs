using System.Text.Json.Serialization;
namespace Lumipa.Bakery;

/// <summary>A finished item in the showcase.</summary>
public sealed class SlotData
{
    /// <summary>Its place, 0 to 5.</summary>
    public int index;
    /// <summary>The recipe it was made by.</summary>
    public int CakeContent;
    /// <summary>How the child made it: one of the records below as text.</summary>
    public string dataJson = "";

    public T GetData<T>() where T : class, new() => SavedJson.Read(dataJson, () => new T());
}

// Every number below is an item of the table named beside it.

public struct KeyValueData
{
    [JsonRequired] public int key;                      // nothing lies without a place
    public int value;
}

/// <summary>An item laid freely on another.</summary>
public struct KeyValueTransformData
{
    public int index;
    [JsonRequired] public float x, y;

    /// <summary>Two decimals are kept.</summary>
    public static KeyValueTransformData At(int index, Vector2 place) => new() { index = index, x = Cut(place.X), y = Cut(place.Y) };
    static float Cut(float v) => (float)(decimal.Truncate((decimal)v * 100) / 100);
}

public sealed class CakeData
{
    public List<int> sheet = [];                        // CAKE_SYRUP, from the lowest layer up
    public int paintIndex, candleMainIndex;             // CAKE_PAINT, CAKE_CANDLE_MAIN
    public List<KeyValueData> subCandleList = [];       // place 0 to 10 and CAKE_CANDLE_SUB
}

public sealed class PrincessCakeData
{
    public int bodyIndex, hairIndex, crownIndex, topIndex, skirtIndex, skirtTypeIndex;
}

public sealed class RollCakeData
{
    public int sheetIndex;                              // ROLL_BAKING_SYRUP
    public List<RollCakeRollData> rollList = [new(), new(), new(), new(), new()];
}

public sealed class RollCakeRollData
{
    public int patternIndex, fruitIndex, decoIndex = -1;
}

public sealed class CookieCakeData
{
    public List<CookieCakeCookieData> CookieDataList = [new(), new(), new()];
}

/// <summary>One cookie; -1 is nothing yet.</summary>
public sealed class CookieCakeCookieData
{
    public int cutterIndex = -1, faceIndex = -1, handIndex = -1, hatIndex = -1;
}

public sealed class DonutCakeData
{
    public List<DonutData> DonutDataList = [];
}

public sealed class DonutData
{
    public int FrameIndex, ChocoIndex;
    public Dictionary<int, List<int>>? sprinkles;       // DONUT_DECO_BOTTLE and the pieces shown
    public List<KeyValueTransformData>? decoList;       // DONUT_DECO_DECO
}

public sealed class TarteCakeData
{
    public int frameIndex, toppingIndex;
    public List<KeyValueTransformData>? herbList;       // TARTE_DECO_DECO
}
