namespace Lumipa.Hospital;

/// <summary>One visit on the board.</summary>
public sealed class StageIcon(SIcon visit) : Component
{
    public SIcon iconData => visit;

    public static StageIcon Make(SIcon visit, Mask screen, float y)
    {
        var icon = new StageIcon(visit);
        _ = new Node(visit.ToString(), 0, y) { icon, new Sprite(VisitPictures.Icon(visit)).ShowIn(screen), new Circle(1) };
        return icon;
    }
}
