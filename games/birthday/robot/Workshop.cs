namespace Lumipa.Birthday;

/// <summary>Where both rooms of the robot have him: he stands at the same place, as large as before.</summary>
static class Workshop
{
    public const string Art = "birthday/robot/";
    public const float Floor = -3.05f, Tall = 5.4f;

    /// <summary>Where the friend stands who looks on: in front of what fills the place, behind what lies in the hand.</summary>
    public static readonly (Vector2 Foot, int Order) Friend = (new(-5.35f, Floor), Shelf.Near + 5);

    /// <summary>How large parts of his drawing are shown, which is 7.8 units high.</summary>
    public const float PictureSize = Tall / 7.8f;
}
