namespace Lumipa.Hospital;

/// <summary>One visit on the board, of which only what lies within the screen is seen.</summary>
public sealed class StageIcon(SIcon visit, Mask screen) : Component
{
    public SIcon iconData => visit;

    protected override void OnCreate()
    {
        Node.Add(new Sprite(VisitPictures.Icon(visit)).ShowIn(screen));
        Node.Add(new Circle(1));
    }
}
