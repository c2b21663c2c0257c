namespace Shell;

/// <summary>The living example for whoever writes the next scene: every facility of the house, one corner after another.</summary>
[Scene("sandbox")]
public sealed class SandboxScene : Scene
{
    readonly Label title = new("", 0.36f) { Color = Paint.Ink, Group = Layers.Interface };
    int at;

    public Corner Corner { get; private set; } = null!;

    protected override void Build()
    {
        Add(new Node("title") { new Anchor(Edge.Top, 0, -0.6f), title });
        Add(Buttons.Round("home", Edge.TopLeft, 0.75f, -0.75f, () => SceneChange.To(Scenes.Has("3.Home") ? "3.Home" : Name), answersBackKey: true));
        Add(Buttons.Round("back", Edge.BottomLeft, 0.75f, 0.75f, () => Show(at - 1)));
        Add(Buttons.Round("next", Edge.BottomRight, -0.75f, 0.75f, () => Show(at + 1)));
        Show(0);
    }

    void Show(int index) => Show(Corner.All[at = (index + Corner.All.Count) % Corner.All.Count]);

    /// <summary>Puts another corner on.</summary>
    public void Show(Type corner)
    {
        Corner?.Node.Destroy();
        Corner = (Corner)Activator.CreateInstance(corner)!;
        var node = new Node(corner.Name) { Corner };
        Corner.Build();
        Add(node);
        title.Text = Corner.Title;
    }

    [PlayThrough("sandbox")]
    public static void PlayAll(Play play)
    {
        play.Go("sandbox");
        var sandbox = (SandboxScene)Scenes.Current!;
        foreach (var corner in Corner.All)
        {
            sandbox.Show(corner);
            play.Wait(1.2f);
            play.Picture("sandbox_" + corner.Name);
            sandbox.Corner.Try(play);
        }
    }
}
