namespace Shell;

/// <summary>The living example for whoever writes the next scene: every facility of the house has a corner here, to be played with.</summary>
[Scene(SceneName)]
public sealed class SandboxScene : Scene
{
    public const string SceneName = "sandbox";
    const int Columns = 3, AtOnce = 10 * Columns;
    const float ButtonSize = 0.4f;
    static readonly Vector2 cell = new(3.7f, 0.5f), first = new(-3.7f, 1.5f);

    readonly Node place = new("place");
    readonly Label title = new("", 0.34f) { Color = Paint.Ink, Width = 5.9f, Height = 0.45f };
    readonly Label task = new("", 0.25f) { Color = Paint.Violet, Width = 5.9f, Height = 0.35f };
    readonly Label file = new("", 0.19f) { Color = Paint.Ink.Fade(0.7f) };
    string sheet = SceneName;
    int at, page;

    public Corner Corner { get; private set; } = null!;

    protected override void Build()
    {
        Add(new Node("ground") { new Backdrop("shell/developer/sandbox") { Order = -10 } });
        Add(place);
        Add(Sign("title", Edge.Top, -0.62f, new(6.2f, 0.96f), (title, 0.17f), (task, -0.23f)));
        Add(Sign("file", Edge.Bottom, 0.17f, new(4.6f, 0.26f), (file, 0)));
        Add(Buttons.Round("home", Edge.TopLeft, 0.75f, -0.75f, () => SceneChange.To(Scenes.Has("3.Home") ? "3.Home" : Name), answersBackKey: true));
        Add(Buttons.Round("more", Edge.TopLeft, 1.95f, -0.75f, ShowAll));
        Add(Buttons.Round("reset", Edge.TopRight, -0.75f, -0.75f, () => { if (at >= 0) Show(at); }));
        Add(Buttons.Round("back", Edge.BottomLeft, 0.75f, 0.75f, () => Show(at - 1)));
        Add(Buttons.Round("next", Edge.BottomRight, -0.75f, 0.75f, () => Show(at + 1)));
        ShowAll();
    }

    static Node Sign(string name, Edge edge, float y, Vector2 size, params (Label Words, float Y)[] lines)
    {
        var sign = new Node(name) { new Anchor(edge, 0, y), new Drawing(size.X, size.Y, p => p.Box(Rect.Around(Vector2.Zero, size), Paint.White.Fade(0.88f), size.Y / 3)) { Group = Layers.Interface } };
        foreach (var (words, height) in lines)
        {
            words.Group = Layers.Interface;
            sign.Add(new Node("line", 0, height) { words });
        }
        return sign;
    }

    /// <summary>All corners by the names of their pieces, each time the next page of them.</summary>
    void ShowAll()
    {
        Clear();
        at = -1;
        (title.Text, task.Text, file.Text) = ("Sandbox", "Everything a game is made of, to be tried by hand", "docs/ARCHITECTURE.md");
        Corner[][] pages = [.. Corner.All.Select(Corner.Make).OrderBy(c => c.Title).Chunk(AtOnce)];
        foreach (var (i, corner) in pages[page++ % pages.Length].Index())
            place.Add(WideButton.Make(corner.Title, () => Show(corner.GetType()), "orange").Sized(ButtonSize).Moved(first.X + i % Columns * cell.X, first.Y - i / Columns * cell.Y));
    }

    void Show(int index) => Show(Corner.All[(index + Corner.All.Count) % Corner.All.Count]);

    /// <summary>Puts another corner on, or the same one afresh.</summary>
    public void Show(Type corner)
    {
        Clear();
        at = Corner.All.Index().First(c => c.Item == corner).Index;
        Corner = Corner.Make(corner);
        if (Corner.Sheet != sheet) SoundManager.Instance.InitSoundSourceData(SoundSheets.Load(sheet = Corner.Sheet));
        var node = new Node(corner.Name) { Corner };
        Corner.Build();
        place.Add(node);
        (title.Text, task.Text, file.Text) = (Corner.Title, Corner.Task, Corner.File);
    }

    void Clear() { foreach (var old in place.Children.Concat(Node.Children.Where(c => c.Name == "effect")).ToArray()) old.Destroy(); }

    [PlayThrough(SceneName)]
    public static void PlayAll(Play play) => Try(play, Corner.All);

    public static void Try(Play play, IEnumerable<Type> corners)
    {
        play.Go(SceneName);
        play.Picture("sandbox_all");
        var sandbox = (SandboxScene)Scenes.Current!;
        foreach (var corner in corners)
        {
            sandbox.Show(corner);
            play.Wait(1.2f);
            play.Picture("sandbox_" + corner.Name);
            sandbox.Corner.Try(play);
        }
    }
}
