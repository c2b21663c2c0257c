namespace Shell;

/// <summary>All hand hints side by side.</summary>
public sealed class HintCorner : Corner
{
    public override string Title => "HandsGuide";
    public override string Task => "How a hand shows what to do";

    protected internal override void Build()
    {
        Hint(-4.4f, 1.2f, new HandsGuideTouch());
        Hint(-4.4f, -1.6f, new HandsGuideHold());
        Hint(0, 0, new HandsGuideDrag { startSpot = Spot(-1.6f, 0.8f), endSpot = Spot(1.2f, 1.8f) });
        Hint(0, 0, new HandsGuideDragTwoSide { startSpot = Spot(-1.6f, -1.6f), endSpot = Spot(1.2f, -1.6f) });
        Hint(3.8f, 0.7f, new HandsGuideCircle());
        Hint(3.2f, -1.5f, new HandsGuideAllSide { radius = 0.7f });
    }

    void Hint(float x, float y, HandsGuide hint) => Add(new Node("hint", x, y) { hint });

    Node Spot(float x, float y)
    {
        var spot = new Node("spot", x, y) { new Drawing(0.4f, 0.4f, p => p.Circle(Vector2.Zero, 0.16f, Paint.Violet)) };
        Add(spot);
        return spot;
    }

    public override void Try(Play play) => play.Until(() => play.Every<HandsGuide>().All(h => h.Node.Find("hand")!.Alpha > 0.9f), "all hands show something at once");
}
