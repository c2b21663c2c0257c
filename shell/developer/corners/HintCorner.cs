namespace Shell;

/// <summary>All hand hints side by side.</summary>
public sealed class HintCorner : Corner
{
    const float Upper = 1.2f, Lower = -1.3f;
    static readonly float[] columns = [-4.6f, -1.6f, 1.7f, 4.5f];

    public override string Title => "HandsGuide";
    public override string Task => "How a hand shows what to do";

    protected internal override void Build()
    {
        Hint(0, Upper, new HandsGuideTouch());
        Hint(0, Lower, new HandsGuideHold());
        Hint(1, Upper, new HandsGuideDrag { startSpot = Spot(1, -1, Upper - 0.3f), endSpot = Spot(1, 1, Upper + 0.3f) });
        Hint(1, Lower, new HandsGuideDragTwoSide { startSpot = Spot(1, -1, Lower), endSpot = Spot(1, 1, Lower) });
        Hint(2, Upper, new HandsGuideCircle { radius = 0.8f });
        Hint(2, Lower, new HandsGuideAllSide { radius = 0.6f });
        var star = new Node("star", columns[3], Upper) { new Sprite("cast/ui/star") }.Sized(0.8f);
        Add(star);
        Hint(3, Upper, new RotateGuideArrow { handle = star, rotateDuration = 2 });
    }

    void Hint(int column, float y, HandsGuide hint)
    {
        hint.IsLed = true;
        Add(new Node("hint", columns[column], y) { hint });
        Add(new Node("name", columns[column], y - 1.4f) { new Label(hint.GetType().Name, 0.24f) { Color = Paint.Ink, Outline = (0.05f, Paint.White), Group = Layers.Interface, Order = 2000 } });
    }

    Node Spot(int column, float beside, float y)
    {
        var spot = new Node("spot", columns[column] + beside, y) { new Drawing(0.4f, 0.4f, p => p.Circle(Vector2.Zero, 0.16f, Paint.Violet)) };
        Add(spot);
        return spot;
    }

    static bool IsShown(HandsGuide hint) => hint is RotateGuideArrow ? hint.Node.Find("arrows")!.Active : hint.Node.Find("hand")!.Alpha > 0.9f;

    public override void Try(Play play)
    {
        var seen = new HashSet<HandsGuide>();
        play.Until(() => { seen.UnionWith(play.Every<HandsGuide>().Where(IsShown)); return seen.Count == play.Every<HandsGuide>().Count(); }, "all hints have shown something");
        play.Picture("sandbox_hints");
    }
}
