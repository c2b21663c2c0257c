namespace Shell;

/// <summary>All hand hints side by side.</summary>
public sealed class HintCorner : Corner
{
    const float Left = -4, Right = 3.9f, Upper = 1.2f, Lower = -1.3f;

    public override string Title => "HandsGuide";
    public override string Task => "How a hand shows what to do";

    protected internal override void Build()
    {
        Hint(Left, Upper, new HandsGuideTouch());
        Hint(Left, Lower, new HandsGuideHold());
        Hint(0, Upper, new HandsGuideDrag { startSpot = Spot(-1.2f, Upper - 0.3f), endSpot = Spot(1.2f, Upper + 0.3f) });
        Hint(0, Lower, new HandsGuideDragTwoSide { startSpot = Spot(-1.2f, Lower), endSpot = Spot(1.2f, Lower) });
        Hint(Right, Upper, new HandsGuideCircle { radius = 0.8f });
        Hint(Right, Lower, new HandsGuideAllSide { radius = 0.6f });
    }

    void Hint(float x, float y, HandsGuide hint)
    {
        hint.IsLed = true;
        Add(new Node("hint", x, y) { hint });
        Add(new Node("name", x, y - 1.4f) { new Label(hint.GetType().Name, 0.24f) { Color = Paint.Ink, Outline = (0.05f, Paint.White), Group = Layers.Interface, Order = 2000 } });
    }

    Node Spot(float x, float y)
    {
        var spot = new Node("spot", x, y) { new Drawing(0.4f, 0.4f, p => p.Circle(Vector2.Zero, 0.16f, Paint.Violet)) };
        Add(spot);
        return spot;
    }

    public override void Try(Play play) => play.Until(() => play.Every<HandsGuide>().All(h => h.Node.Find("hand")!.Alpha > 0.9f), "all hands show something at once");
}
