namespace Lumipa.Bakery;

/// <summary>A screen of the bakery: the way back and the gold are always in sight.</summary>
public abstract class DSceneBase : Scene
{
    /// <summary>The button that leads back.</summary>
    protected Node Exit { get; private set; } = null!;

    protected abstract string Music { get; }

    protected sealed override void OnStart()
    {
        Sounds.Play(Music);
        ShowScene();
    }

    /// <summary>Begins what happens on this screen.</summary>
    protected abstract void ShowScene();

    protected void AddInterface(string sign)
    {
        Add(Exit = Buttons.Round(sign, Edge.TopLeft, 0.75f, -0.75f, OnBackClick, answersBackKey: true));
        Add(new Node("gold") { new AbsoluteUI(), new Anchor(Edge.TopLeft, 2.65f, -0.75f) });
    }

    protected abstract void OnBackClick();
}
