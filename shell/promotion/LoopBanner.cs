namespace Shell;

/// <summary>Banners side by side that go round for ever; let go, the nearest one glides into the middle. Dots tell which one it is.</summary>
public sealed class LoopBanner : Component
{
    const float BANNER_WIDTH = 7.44f, BANNER_SPACE = 0.38f, Distance = BANNER_WIDTH + BANNER_SPACE, Height = 2.9f, Pull = 10, TapWay = 0.15f;
    readonly List<(Node Node, string Package)> banners = [];
    readonly List<Sprite> dots = [];
    float scroll, grip, pressedAt;
    int pages;

    /// <summary>The banner in the middle, counted without wrapping.</summary>
    int nakedPage;

    /// <summary>A banner was tapped; its package.</summary>
    public event Action<string>? OnClickBanner;

    public bool IsHeld { get; private set; }

    /// <summary>The banner in the middle, and the dot that is lit.</summary>
    public int currentPage => pages == 0 ? 0 : Mod(nakedPage, pages);

    public void Init(IReadOnlyList<Banner> shown)
    {
        pages = shown.Count;
        // Two are there twice, so that there is always one on each side.
        foreach (var banner in pages == 2 ? [.. shown, .. shown] : shown)
        {
            var node = new Node(banner.package_name) {
                MoreAppPage.Card(BANNER_WIDTH, Height),
                new Node("words", 0, -Height / 2 + 0.5f) { new Label(banner.img_text, 0.36f) { Color = Paint.Ink, Width = BANNER_WIDTH - 1 } },
            };
            banners.Add((node, banner.package_name));
            Run(MoreAppPage.AddPicture(node, banner.img_url, new(0, 0.25f), Height - 1.2f));
        }
    }

    protected override void OnCreate()
    {
        foreach (var (node, _) in banners) Node.Add(node);
        for (int i = 0; i < pages; i++)
        {
            dots.Add(new("cast/ui/star:empty"));
            Node.Add(new Node("dot", (i - (pages - 1) / 2f) * 0.4f, -Height / 2 - 0.2f) { dots[i] }.Sized(0.35f));
        }
    }

    /// <summary>Begins a drag if the finger lies on it.</summary>
    internal bool OnBeginDrag()
    {
        if (!HasNode || banners.Count == 0 || MathF.Abs(Pointer.Position.Y - Node.WorldPosition.Y) > Height / 2) return false;
        (IsHeld, grip, pressedAt) = (true, scroll - Pointer.Position.X, Pointer.Position.X);
        return true;
    }

    internal void OnDrag()
    {
        if (banners.Count > 1) scroll = grip + Pointer.Position.X;
    }

    internal void OnEndDrag()
    {
        IsHeld = false;
        if (MathF.Abs(Pointer.Position.X - pressedAt) < TapWay) OnClickBanner?.Invoke(banners.MinBy(b => MathF.Abs(b.Node.WorldPosition.X - pressedAt)).Package);
    }

    protected override void OnUpdate()
    {
        if (banners.Count == 0) return;
        nakedPage = (int)MathF.Round(-scroll / Distance);
        if (!IsHeld) scroll += (-nakedPage * Distance - scroll) * Math.Min(1, Pull * Clock.Step);
        for (int i = 0; i < banners.Count; i++)
        {
            // Each stands at that of its places which lies nearest to the middle.
            float round = banners.Count * Distance, x = i * Distance + scroll;
            banners[i].Node.Position.X = x - MathF.Round(x / round) * round;
        }
        for (int i = 0; i < pages; i++) dots[i].Picture = i == currentPage ? "cast/ui/star:gold" : "cast/ui/star:empty";
    }

    static int Mod(int a, int n) => (a % n + n) % n;
}
