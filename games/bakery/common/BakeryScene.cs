namespace Lumipa.Bakery;

/// <summary>A screen of the bakery: the gold, too, is always in sight.</summary>
public abstract class BakeryScene : PlayScene
{
    protected override void OnCreate()
    {
        base.OnCreate();
        Add(new Node("gold") { new GoldCounter(), new Anchor(Edge.TopLeft, 2.65f, -0.75f) });
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Game.Current.Options.IsDeveloper) Add(new Node("helpers") { new Anchor(Edge.TopLeft, 4.6f, -0.5f), new HelperMenu(Helpers) });
    }

    /// <summary>What developers can do here with a tap: get gold, and forget what was bought from the bars.</summary>
    static (Picture, Action)[] Helpers => [("cast/ui/coin", () => BakeryRecord.AddGold(100)), ("cast/ui/button:reset", BakeryRecord.Items.Forget)];
}
