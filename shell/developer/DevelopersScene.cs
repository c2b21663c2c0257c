namespace Shell;

/// <summary>The developers' page: every scene, and what helps to try them. The home leads here in developer mode only.</summary>
[Scene(SceneName)]
public sealed class DevelopersScene : Scene
{
    public const string SceneName = "developers";
    const int Rows = 7, Columns = 3;
    const float ButtonSize = 0.5f;
    static readonly Vector2 cell = new(4, 0.62f), first = new(-3.8f, 1.75f);

    readonly Node page = new("page");
    readonly (string Text, string Skin, Action Do)[] entries =
    [
        .. DeveloperHelp.All().Select(h => (h.Title, "orange", (Action)h.Run)),
        .. Scenes.Names.Select(n => (n, "blue", (Action)(() => Game.Current.Scenes.Open(n, alone: true)))),
    ];
    int at;

    protected override void Build()
    {
        Add(page);
        Add(Buttons.Round("home", Edge.TopLeft, 0.75f, -0.75f, () => SceneChange.To("3.Home"), answersBackKey: true));
        Add(Buttons.Round("back", Edge.BottomLeft, 0.75f, 0.75f, () => Turn(-1)));
        Add(Buttons.Round("next", Edge.BottomRight, -0.75f, 0.75f, () => Turn(1)));
        Turn(0);
    }

    void Turn(int by)
    {
        const int Count = Rows * Columns;
        int pages = (entries.Length + Count - 1) / Count;
        at = (at + by + pages) % pages;
        page.Clear();
        foreach (var (i, entry) in entries.Skip(at * Count).Take(Count).Index())
            page.Add(WideButton.Make(entry.Text, entry.Do, entry.Skin).Sized(ButtonSize).Moved(first.X + i / Rows * cell.X, first.Y - i % Rows * cell.Y));
    }
}
