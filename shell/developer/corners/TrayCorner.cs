namespace Shell;

/// <summary>Everything on the tray is for the cat, one after the other.</summary>
public sealed class TrayCorner : Corner
{
    readonly Tray tray = new("cast/things/carrot", "cast/things/egg", "cast/things/donut");
    readonly Puppet cat = new("persian") { Height = 4 };
    readonly Batch meal;
    bool isFed;

    public TrayCorner() => meal = new() { Tools = tray.Things, TakesTurns = true, Use = (food, _) => Eat(food) };

    public override string Title => "Tray";
    public override string Task => "Feed the cat";

    protected internal override void Build()
    {
        Add(new Node("cat", -1.5f, -2.6f) { cat });
        cat.Bone("face").Add(new Node("mouth") { new DropTarget(), new Circle(0.9f) });
        Add(tray.AtEdge());
        Add(new Node("meal") { meal });
    }

    protected override void OnStart() => Run(Feed());

    async Flow Feed()
    {
        await tray.Come();
        await meal.UntilAllAreUsed();
        await tray.Leave();
        isFed = true;
    }

    async Flow Eat(Tool food)
    {
        food.Node.PopAway(0.6f);
        await cat.Play("eat");
    }

    public override void Try(Play play)
    {
        play.Drag(tray.Things[0], new Vector2(-5, 2));
        play.Wait(1);
        Check(tray.Things[0].Node.Parent == tray.Node, "what nobody wants there hops back");
        play.CopyTheHand(() => isFed);
    }
}
