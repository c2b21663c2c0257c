namespace Lumipa.Bakery;

/// <summary>A tray with three cookies.</summary>
public sealed class CookieCake : Component, ISlotObject
{
    public const int Count = 3;
    const float Spacing = 1.95f, CookieSize = 0.9f, Height = 0.06f;

    readonly CookieCakeCookie[] cookies = [new(), new(), new()];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(new Sprite("bakery/recipes/tray"));
        for (int i = 0; i < cookies.Length; i++)
            Node.Add(new Node($"cookie {i}", (i - 1) * Spacing, Height) { new SortGroup(), new Node("cookie") { cookies[i] } }.Sized(CookieSize));
    }

    public CookieCakeData Data { get; private set; } = new();
    public CookieCakeCookie GetCookie(int index) => cookies[index];

    /// <summary>Remembers a cookie's shape. It is drawn once it lies on the tray.</summary>
    public void SetCutter(int cookieIndex, int index) => Data.CookieDataList[cookieIndex].cutterIndex = index;

    /// <summary>Where a cookie lies on the tray.</summary>
    public Node Spot(int cookie) => cookies[cookie].Node.Parent!;

    public void Setup(CookieCakeData data, bool isBaked = true)
    {
        Data = data;
        for (int i = 0; i < cookies.Length; i++) cookies[i].Setup(data.CookieDataList.ElementAtOrDefault(i) ?? new(), isBaked);
    }

    /// <summary>The cookies hop, one after another.</summary>
    public void Rejoice() => Run(Dance());

    async Flow Dance()
    {
        for (int i = 0; ; i++)
        {
            Sounds.Play("cookie_hop");
            cookies[i % cookies.Length].Hop();
            await Seconds(0.3f);
        }
    }

    public string GetJSON() => SavedJson.Write(Data);
}
