namespace Lumipa.Bakery;

/// <summary>A screen of the bakery: the gold, too, is always in sight.</summary>
public abstract class BakeryScene : PlayScene
{
    protected override void OnCreate()
    {
        base.OnCreate();
        Add(new Node("gold") { new GoldCounter(), new Anchor(Edge.TopLeft, 2.65f, -0.75f) });
    }

    /// <summary>Gold, and all that was bought from the bars has its price again.</summary>
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => [("cast/ui/coin", () => BakeryRecord.AddGold(100)), ("cast/ui/button:reset", BakeryRecord.Items.Forget)];
}
