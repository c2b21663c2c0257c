namespace Shell;

/// <summary>
/// A page for grown-ups with the maker's other apps: a row of banners that goes round, and below it a list that grows as it
/// is pulled up. Everything on it comes from the server.
/// </summary>
public sealed class MoreAppPage : Component
{
    const int REQUEST_APP_COUNT = 20;
    const float Width = 9.6f, EntryHeight = 1.35f, BannerHeight = 3.2f, TopMargin = 0.5f, NearEnd = 8, TapWay = 0.15f, Gliding = 0.92f, Fastest = 0.5f;

    readonly Node content = new("content");
    readonly List<(Node Node, Action Open)> entries = [];
    readonly LoopBanner banners = new();
    readonly UserInput hand = new() { useClick = true };
    float scroll, before, speed, listTop, grip, scrollAtPress;
    bool isAsking, isComplete;

    static ServerManager Server => ServerManager.Instance;
    float Height => Game.Current.View.Height;
    float MostScroll => Math.Max(0, listTop + entries.Count * EntryHeight + 2 * TopMargin - Height);

    /// <summary>Opens the page in front of the scene.</summary>
    public static void Open()
    {
        var page = new MoreAppPage();
        Scenes.Current!.Node.Add(new Node("more apps") { page, new SortGroup { Group = Layers.Popup - 1 } });
    }

    protected override void OnCreate()
    {
        hand.onPress += _ => { if (banners.OnBeginDrag()) return; (grip, scrollAtPress) = (scroll - Pointer.Position.Y, scroll); };
        hand.onDrag += _ => Drag();
        hand.onRelease += _ => Release();
        Node.Add(new Box(20, 12));
        Node.Add(hand);
        Node.Add(new Drawing(20, 12, p => p.Box(Rect.Around(Vector2.Zero, new(20, 12)), Color.Mix(Paint.Violet, Color.White, 0.4f))));
        Node.Add(content);
        var close = Buttons.Make("cast/ui/button:close", new Circle(0.6f), Node.Destroy, Layers.World);
        close.Add(new BackKey());
        close.Add(new Anchor(Edge.TopRight, -0.8f, -0.8f));
        Node.Add(close);
    }

    protected override void OnStart() => Run(Fill());

    async Flow Fill()
    {
        MoreAppResponse? answer;
        using (ScreenEffectManager.Instance.Extension.ShowLoadingSpriteNoBG()) answer = await Server.MoreAppRequest(REQUEST_APP_COUNT);
        Run(Server.LogShowRequest(0, 1, 0, 0, ""));
        if (answer?.data is not { } data) return;
        var shown = data.use_banner == 1 ? data.banners.Where(b => b.package_name != ServerManager.PackageName).ToArray() : [];
        if (shown.Length > 0)
        {
            listTop = BannerHeight + TopMargin;
            banners.Init(shown);
            banners.OnClickBanner += package => OpenApp(package, "moreapp_banner", list: 0, banner: 1);
            content.Add(new Node("banners", 0, -BannerHeight / 2) { banners });
            Run(Server.LogShowRequest(0, 1, 1, 0, ""));
        }
        AddApps(data);
    }

    void AddApps(MoreAppData data)
    {
        foreach (var app in data.apps.Where(a => a.package_name != ServerManager.PackageName).OrderBy(a => a.view_order))
        {
            var node = new Node(app.package_name) {
                Card(Width, EntryHeight - 0.15f),
                new Node("name", -Width / 2 + 1.9f, 0) { new Label(app.ad_name, 0.36f) { Align = TextAlign.Left, Color = Paint.Ink, Width = Width - 2.6f, Height = EntryHeight } },
            };
            Enter(node, () => OpenApp(app.package_name, "moreapp_list", list: 1, banner: 0));
            Run(AddPicture(node, app.img_url, new(-Width / 2 + 1, 0), EntryHeight - 0.5f));
        }
        isComplete = data.last_key == "";
        if (isComplete) Enter(new Node("logo") { new Sprite("shell/start/logo") { Pivot = new(0.5f) } }.Sized(0.3f), () => { if (data.web_site != "") NativeManager.NativeBridge.OpenWebAppView(data.web_site); });
    }

    /// <summary>Puts one more row at the end of the list.</summary>
    void Enter(Node node, Action open)
    {
        entries.Add((node, open));
        content.Add(node);
    }

    /// <summary>A white sheet with a soft edge.</summary>
    internal static Drawing Card(float width, float height) => new(width + 0.1f, height + 0.2f, p =>
    {
        var area = Rect.Around(Vector2.Zero, new(width, height));
        p.Box(area with { Y = area.Y - 0.06f }, Paint.Sand, 0.3f);
        p.Box(area, Paint.White, 0.3f);
    });

    internal static async Flow AddPicture(Node node, string url, Vector2 place, float size)
    {
        var picture = await WebTextureCache.Instance.GetSprite(url) ?? "cast/ui/star";
        node.Add(new Node("picture", place.X, place.Y) { new Sprite(picture) }.Sized(size / picture.Size.Y));
    }

    // ---- moving

    void Drag()
    {
        if (banners.IsHeld) { banners.OnDrag(); return; }
        scroll = Math.Clamp(grip + Pointer.Position.Y, 0, MostScroll);
    }

    void Release()
    {
        if (banners.IsHeld) { banners.OnEndDrag(); return; }
        if (MathF.Abs(scroll - scrollAtPress) > TapWay) return;
        var tapped = entries.Find(e => MathF.Abs(e.Node.WorldPosition.Y - Pointer.Position.Y) < EntryHeight / 2 && MathF.Abs(Pointer.Position.X) < Width / 2);
        tapped.Open?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (hand.IsClicked) speed = Math.Clamp(scroll - before, -Fastest, Fastest);
        else scroll = Math.Clamp(scroll + (speed *= Gliding), 0, MostScroll);
        before = scroll;
        content.Position.Y = Height / 2 - TopMargin + scroll;
        for (int i = 0; i < entries.Count; i++) entries[i].Node.Position.Y = -listTop - (i + 0.5f) * EntryHeight;
        if (!isAsking && !isComplete && entries.Count > 0 && MostScroll - scroll < NearEnd) Run(AskForMore());
    }

    async Flow AskForMore()
    {
        isAsking = true;
        if (Server.moreAppResponse?.data?.last_key is { Length: > 0 } key && (await Server.MoreAppRequest(REQUEST_APP_COUNT, key))?.data is { } data) AddApps(data);
        else isComplete = true;
        isAsking = false;
    }

    void OpenApp(string package, string entry, int list, int banner)
    {
        NativeManager.NativeBridge.MoreApp(package);
        FirebaseManager.Instance.GameEntry(entry);
        Run(Server.LogClickRequest(0, list, banner, 0, package));
    }
}
