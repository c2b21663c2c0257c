namespace Shell;

/// <summary>Stands where a game's first scene will be: its cover, which sparkles at a touch, and the way home.</summary>
[Scene(SceneName)]
public sealed class ComingSoonScene : Scene
{
    public const string SceneName = "soon";
    readonly UserInput picture = new() { useClick = true };

    protected override void Build()
    {
        string id = LumipaPackGameData.currentGame;
        var game = GamePack.All.FirstOrDefault(g => g.Id == id) ?? GamePack.All[0];
        Add(new Node("cover") { new Backdrop(game.Cover), new Box(16, 10), picture });
        picture.onPress += _ => Sparkle();
        Add(Buttons.Round("home", Edge.TopLeft, 0.85f, -0.85f, () => SceneChange.To("3.Home"), answersBackKey: true));
    }

    protected override void OnStart() => Sounds.Play("narr_soon");

    static void Sparkle()
    {
        Sounds.Play("soon_sparkle");
        Effects.Play(Effects.Sparkle(), Pointer.Position);
    }
}
