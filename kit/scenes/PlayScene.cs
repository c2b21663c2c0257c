namespace PlayKit;

/// <summary>A screen of a game: it has its music, a way back in the corner, and a flow that plays it from its beginning to its end.</summary>
public abstract class PlayScene : Scene
{
    /// <summary>The key of its music.</summary>
    protected abstract string Music { get; }

    /// <summary>Where the way back leads, also by the back key.</summary>
    protected abstract void Leave();

    /// <summary>The sign on it; none for the few screens that lead on by themselves.</summary>
    protected virtual string? BackSign => "back";

    /// <summary>Whose voice is heard where nobody is seen who has one, as in a large mouth.</summary>
    protected internal virtual string? Unseen => null;

    /// <summary>What developers can do here with a tap, each with a picture of what it brings.</summary>
    protected virtual IEnumerable<(Picture Look, Action Act)> Helpers => [];

    /// <summary>The button that leads back.</summary>
    protected Node Exit { get; private set; } = null!;

    /// <summary>There is nothing new here for now: a small hand shows the way back.</summary>
    protected bool PointsOut { set => wayOut.Enabled = value; }
    readonly IdleHint wayOut = new() { TapsAt = Vector2.Zero, Enabled = false };

    protected abstract Flow Play();

    protected override void OnCreate()
    {
        Add(new Node("touched place") { new TouchedPlace() });
        Add(new Node("small talk") { new SmallTalk() });
        if (BackSign is not { } sign) return;
        Add(Exit = Buttons.Round(sign, Edge.TopLeft, 0.75f, -0.75f, Leave, answersBackKey: true));
        Exit.Add(wayOut);
    }

    protected override void OnStart()
    {
        if (Game.Current.Options.IsDeveloper && Helpers.ToArray() is { Length: > 0 } helpers) Add(new HelperMenu(helpers).AtEdge());
        Sounds.Play(Music);
        Run(Play());
    }
}
