namespace Lumipa.Hospital;

/// <summary>One visit on the board, of which only what lies within the screen is seen.</summary>
public sealed class BoardIcon(Visit visit, Mask screen) : Component
{
    public Visit Visit => visit;

    protected override void OnCreate() => Node.Add(new Sprite(VisitPictures.Icon(visit)).ShowIn(screen));
}
