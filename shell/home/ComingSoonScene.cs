namespace Shell;

/// <summary>Stands where a game's first scene will be: its cover, a friend who says so, and the way home.</summary>
[Scene(SceneName)]
public sealed class ComingSoonScene : Scene
{
    public const string SceneName = "soon";
    readonly Puppet guide = new("zibo") { Height = 3.3f, Order = Shelf.Menu };

    protected override void Build()
    {
        var game = GamePack.Current ?? GamePack.All[0];
        var picture = new UserInput { useClick = true };
        picture.onPress += _ => Sparkle();
        var friend = new UserInput { useClick = true };
        friend.onPress += _ =>
        {
            Sounds.Play("soon_friend");
            guide.Play(Dice.Pick("joy", "laugh", "wave"));
        };
        Add(new Node("cover") { new GameCover(game), new Box(16, 10), picture, new LooseThings("cover") });
        Add(new Node("guide") { new Anchor(Edge.BottomRight, -1.15f, -1.05f), guide, new Box(1.8f, 2.8f) { Offset = new(0, 2) }, friend });
        var home = Buttons.Round("home", Edge.TopLeft, 0.85f, -0.85f, () => SceneChange.To("3.Home"), answersBackKey: true);
        home.Add(new IdleHint { Every = 8, TapsAt = Vector2.Zero });
        Add(home);
    }

    protected override void OnStart() => Run(Explain());

    async Flow Explain()
    {
        await guide.Say("narr_soon");
        await guide.Play("wave");
    }

    static void Sparkle()
    {
        Sounds.Play("soon_sparkle");
        Effects.Play(Effects.Sparkle(), Pointer.Position);
    }
}
