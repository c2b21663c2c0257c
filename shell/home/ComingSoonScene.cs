namespace Shell;

/// <summary>Stands where a game's first scene will be: its cover, a friend who waves, and the way home.</summary>
[Scene(SceneName)]
public sealed class ComingSoonScene : Scene
{
    public const string SceneName = "soon";
    readonly Puppet nuva = new("nuva") { Height = 3.4f };

    protected override void Build()
    {
        string id = LumipaPackGameData.currentGame;
        var game = GamePack.All.FirstOrDefault(g => g.Id == id) ?? GamePack.All[0];
        Add(new Node("cover") { new Backdrop(game.Cover) });
        Add(new Node("nuva", 0, -3.2f) { nuva });
        Add(Buttons.Round("home", Edge.TopLeft, 0.85f, -0.85f, () => SceneChange.To("3.Home"), answersBackKey: true));
    }

    protected override void OnStart()
    {
        Sounds.Play("narr_soon");
        nuva.Play("wave", loop: true);
    }
}
