namespace Lumipa.Birthday;

/// <summary>A room with a table: all that is made lies on it, and the friend who looks on stands behind it. The layer "table_layer" of its drawing is the table.</summary>
public sealed class Workroom(string room) : Component
{
    const int Wall = -20, Friend = -10, Table = -5;

    /// <summary>At the upper left, behind the table.</summary>
    public static readonly (Vector2 Foot, int Order) BehindTable = (new(-4.3f, -0.9f), Friend);

    protected override void OnCreate() => Node.Add(new Backdrop(room) { Order = Wall, FrontFrom = "table_layer", FrontOrder = Table });
}
