namespace Shell;

/// <summary>One of the six signs of the home screen.</summary>
public sealed class GameSign(GamePack game) : Component
{
    const float Radius = 1.3f;
    static readonly Vector2 middle = new(0, -0.08f);
    readonly Puppet picture = new(game.Button) { Order = Shelf.Menu, Skin = game.Dress };

    public event Action<GamePack>? Chosen;

    protected override void OnCreate()
    {
        var button = new CustomUIButton { activeSize = 0.94f };
        button.onPress += () => { picture.Play("touch"); Sounds.Play("eff_button_17"); };
        button.onComplete += () => Chosen?.Invoke(game);
        Node.Add(new Circle(Radius) { Offset = middle });
        Node.Add(button);
        Node.Add(picture);
    }

    public void Greet() => picture.Play("touch");
    public void Giggle() => picture.Play("giggle");

    /// <summary>Says the game's name until it is stopped.</summary>
    public void Speak() => picture.Play("speak", loop: true);
}
