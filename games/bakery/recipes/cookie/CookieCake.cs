namespace Lumipa.Bakery;

/// <summary>A tray with three cookies.</summary>
public sealed class CookieCake : Component, ISlotObject<CookieCakeData>
{
    public const int Count = 3;
    const float Spacing = 1.95f, CookieSize = 0.9f, WideSpacing = 2.9f, LargeSize = 1.2f, Height = 0.06f;

    readonly Cookie[] cookies = [new(0), new(1), new(2)];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(new Sprite("bakery/recipes/tray:cookie"));
        for (int i = 0; i < cookies.Length; i++)
            Node.Add(new Node($"cookie {i}", (i - 1) * Spacing, Height) { new SortGroup(), new Node("cookie") { cookies[i] } }.Sized(CookieSize));
    }

    public CookieCakeData Data { get; private set; } = new();
    public Rect Area => Rect.Around(Vector2.Zero, new(7, 3.4f));
    public Cookie GetCookie(int index) => cookies[index];

    /// <summary>Remembers a cookie's shape. It is drawn once it lies on the tray.</summary>
    public void SetCutter(int cookieIndex, int index) => Data.CookieDataList[cookieIndex].cutterIndex = index;

    /// <summary>Where a cookie lies on the tray.</summary>
    public Node Spot(int cookie) => cookies[cookie].Node.Parent!;

    /// <summary>Where cookies can be decorated.</summary>
    public IEnumerable<BarPlace> Places() => Enumerable.Range(0, Count).Select(i => new BarPlace(Spot(i), new Box(1.9f, 2.5f)));

    public void Setup(CookieCakeData data) => Setup(data, isBaked: true);

    public void Setup(CookieCakeData data, bool isBaked)
    {
        Data = data;
        for (int i = 0; i < cookies.Length; i++) cookies[i].Setup(data.CookieDataList.ElementAtOrDefault(i) ?? new(), isBaked);
    }

    /// <summary>The cookies laugh and hop, one after another.</summary>
    public void Rejoice()
    {
        foreach (var cookie in cookies) cookie.Laugh();
        Run(Joys.HopInTurn("cookie_hop", [.. cookies.Select(cookie => cookie.Node)]));
    }

    /// <summary>The last cookie leaves the tray; the others grow into its room.</summary>
    public Node TakePiece()
    {
        var last = cookies[^1];
        last.Node.Active = false;
        for (int i = 0; i < Count - 1; i++)
        {
            Spot(i).MoveX((i - 0.5f) * WideSpacing, 0.5f);
            Spot(i).ScaleTo(LargeSize, 0.5f).Ease(OutBack);
        }
        var piece = new Cookie(Count - 1);
        var node = new Node("piece") { new SortGroup(), piece };
        last.Node.Parent!.Add(node);
        piece.Setup(last.Data);
        return node;
    }

    public string GetJSON() => SavedJson.Write(Data);
}
