namespace Shell;

/// <summary>A friendly hand brings old things, and the box swallows them.</summary>
public sealed class HandCorner : Corner
{
    static readonly string[] things = ["can", "donut", "carrot"];
    readonly SupportHand hand = new();
    readonly TrashBox box = new();
    readonly Tool[] tools = [.. things.Select(_ => new Tool())];
    bool isTidy;

    public override string Title => "SupportHand, TrashBox";
    public override string Task => "Tidy up what the hand brings";

    protected internal override void Build()
    {
        Add(new Node("box", 2.5f) { box });
        Add(new Node("hand", -2.5f) { hand });
        foreach (var (i, thing) in things.Index()) Add(new Node(thing) { tools[i], new Circle(0.8f), new Sprite("cast/things/" + thing) }.Hidden());
    }

    protected override void OnStart() => Run(TidyUp());

    async Flow TidyUp()
    {
        await box.Come();
        foreach (var tool in tools)
        {
            await hand.In(tool);
            await box.ThrowTrash(tool);
        }
        await box.Leave();
        isTidy = true;
    }

    public override void Try(Play play)
    {
        play.Drag(tools[0], new Vector2(-4, 2));
        play.Picture("sandbox_hand_missed");
        foreach (var tool in tools) play.Drag(tool, box);
        play.Picture("sandbox_hand_thrown");
        play.Until(() => isTidy, "everything is tidy");
    }
}
