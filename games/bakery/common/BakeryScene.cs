namespace Lumipa.Bakery;

/// <summary>A screen of the bakery: the gold, too, is always in sight.</summary>
public abstract class BakeryScene : PlayScene
{
    protected override void OnCreate()
    {
        base.OnCreate();
        Add(new Node("gold") { new GoldCounter(), new Anchor(Edge.TopLeft, 2.65f, -0.75f) });
    }
}
