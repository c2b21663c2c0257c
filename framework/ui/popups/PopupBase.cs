namespace Purlo.Module;

/// <summary>
/// A window in front of everything. Its parts lie below each other and the frame grows around them: a picture, a title,
/// more words, what a kind of popup adds, a button. A short title stands on the ribbon; long words can be pulled up.
/// Buttons tell their listeners and close nothing by themselves, but for the exit.
/// </summary>
public abstract class PopupBase : Component
{
    const float Side = 1.1f, Top = 1.05f, Bottom = 0.6f, Gap = 0.3f, WidestText = 7.4f, HighestPicture = 3.6f, Air = 0.3f;
    const float TitleSize = 0.42f, TextSize = 0.32f, RibbonEnds = 2.5f, RibbonText = 6, WidestOnRibbon = 7, RibbonBelowTop = 0.44f;
    static readonly Vector2 corner = new(2.5f, 1.25f), rim = new(0.4f, 0.68f);

    /// <summary>The places of the parts, from top to bottom.</summary>
    protected enum Row { Picture, Title, Words, Content, Button }

    readonly SortedDictionary<Row, (Node Node, Func<Vector2> Size)> parts = [];
    readonly Panel frame = new("cast/ui/popup:violet", corner);
    readonly Label title = Text(TitleSize), words = Text(TextSize), ribbon = new(Define.NAME, TitleSize)
    {
        Width = RibbonText, Height = 1.3f * TitleSize, Color = Color.White, Outline = (0.03f, Color.FromHex("#D9557F")),
    };
    readonly Node banner = new("ribbon");
    readonly Node exit, button = WideButton.Make("", () => { });
    readonly CustomUIButton exitButton;

    protected PopupBase()
    {
        exit = Buttons.Make("cast/ui/button:close", new Circle(0.6f), () => { }, Layers.World);
        exitButton = exit.Need<CustomUIButton>();
    }

    public int trackNumber { get; internal set; } = -1;
    public bool canRewind { get; internal set; }

    /// <summary>What was written in it.</summary>
    public string WrittenText { get; protected set; } = "";

    /// <summary>The exit button closes it.</summary>
    public bool isAutoDestroy { get; set; } = true;

    /// <summary>The button with words on it.</summary>
    public CustomUIButton confirmButton => button.Need<CustomUIButton>();

    /// <summary>Called when it is closed.</summary>
    public Action? onDestroyed { get; set; }

    /// <summary>How dark the game becomes behind it.</summary>
    protected internal virtual float Dim => Define.DIM_FADE_VALUE;

    static Label Text(float size) => new("", size) { Width = WidestText, Color = Define.ACTIVE_TEXT_COLOR };

    internal Node Build(string name)
    {
        var node = new Node(name) { this, frame };
        exit.Add(new BackKey());
        banner.Add(ribbon);
        node.Add(banner);
        node.Add(exit);
        exitButton.onComplete += CloseByExit;
        return node;
    }

    // ---- its parts

    /// <summary>Puts something into a row; its size may change later.</summary>
    protected void Add(Row row, Node node, Func<Vector2> size)
    {
        if (parts.Remove(row, out var old)) old.Node.Destroy();
        parts[row] = (node, size);
        Node.Add(node);
    }

    public void SetTitleText(string contents) => Write(Row.Title, title, contents);
    public virtual void SetSubTitleText(string contents) => Write(Row.Words, words, contents);

    /// <summary>Nothing written takes no room.</summary>
    void Write(Row row, Label label, string contents)
    {
        label.Text = contents;
        if (contents == "" || parts.ContainsKey(row)) return;
        var text = new LongText(label);
        Add(row, new Node(row.ToString()) { text }, () => text.Size);
    }

    /// <summary>A picture, made smaller if it is higher than this or too wide.</summary>
    public void SetSprite(Picture sprite, float highest = HighestPicture)
    {
        float fit = Math.Min(1, Math.Min(highest / sprite.Size.Y, WidestText / sprite.Size.X));
        Add(Row.Picture, new Node("picture") { new Sprite(sprite) { Pivot = new(0.5f) } }.Sized(fit), () => sprite.Size * fit);
    }

    /// <summary>Somebody alive instead of a picture, or several side by side, as high as this.</summary>
    public void SetFigure(float height, params IReadOnlyList<Renderer> figures)
    {
        const float Apart = 0.72f;
        var node = new Node("figures");
        foreach (var (i, figure) in figures.Index()) node.Add(new Node("feet", (i - (figures.Count - 1) / 2f) * Apart * height, -height / 2) { figure });
        Add(Row.Picture, node, () => new(height * (1 + Apart * (figures.Count - 1)), height));
    }

    public void SetButton1Text(string contents)
    {
        var words = button.Need<WideButton>();
        words.Text = contents;
        if (!parts.ContainsKey(Row.Button)) Add(Row.Button, button, () => words.Size);
    }

    public void AddListenerButton1(Action<PopupBase> endCallback) => confirmButton.onComplete += () => endCallback(this);

    /// <summary>Told before the exit closes the popup.</summary>
    public void SetExitButton(Action<PopupBase> endCallback)
    {
        exitButton.onComplete -= CloseByExit;
        exitButton.onComplete += () => endCallback(this);
        exitButton.onComplete += CloseByExit;
    }

    public void SetActiveExitButton(bool active) => exit.Active = active;

    /// <summary>Presses the exit, as a finger would.</summary>
    protected void Leave() => exitButton.OnComplete();

    void CloseByExit() { if (isAutoDestroy) PopupManager.Instance.Close(this); }

    // ---- its layout

    /// <summary>How far it has opened, 0 to 1.</summary>
    internal float Opened { get; set; }

    /// <summary>Its pictures are made for its full size, though it grows from nothing.</summary>
    protected override void OnStart()
    {
        Opened = 1;
        Arrange();
        Game.Current.Service<Stage>().Prepare(Node);
        Opened = 0;
        Arrange();
    }

    protected override void OnUpdate() => Arrange();

    /// <summary>It is a title of something, not the message itself, and there is room for it.</summary>
    bool IsOnRibbon => title.Text is not "" && parts.Keys.Any(r => r is not (Row.Title or Row.Button)) && title.Area.Width <= WidestOnRibbon && title.Area.Height < 2 * TitleSize;

    void Arrange()
    {
        bool isOnRibbon = IsOnRibbon;
        ribbon.Text = isOnRibbon ? title.Text : Define.NAME;
        if (parts.TryGetValue(Row.Title, out var own)) own.Node.Active = !isOnRibbon;
        var shown = parts.Values.Where(p => p.Node.Active).ToArray();
        var content = Vector2.Zero;
        foreach (var (_, size) in shown) content = new(Math.Max(content.X, size().X), content.Y + size().Y + (content.Y > 0 ? Gap : 0));
        content.X = Math.Max(content.X, ribbon.Area.Width + RibbonEnds);
        frame.Size = content + new Vector2(2 * Side, Top + Bottom) + rim;
        var body = frame.Size - rim;
        float y = body.Y / 2 - Top;
        banner.Position = new(0, frame.Size.Y / 2 - RibbonBelowTop);
        foreach (var (node, size) in shown)
        {
            node.Position = new(0, y - size().Y / 2);
            y -= size().Y + Gap;
        }
        var room = (Game.Current.View.Size - new Vector2(Air)) / frame.Size;
        Node.Scale = new(Opened * Math.Min(1, Math.Min(room.X, room.Y)));
        exit.Position = new(body.X / 2 - 0.25f, body.Y / 2 - 0.2f);
    }
}
