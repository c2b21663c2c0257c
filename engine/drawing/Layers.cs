namespace Toybox;

/// <summary>Groups of what is drawn, from back to front.</summary>
public static class Layers
{
    public const int World = 0, Interface = 100, Popup = 200, Cover = 300;
}

/// <summary>
/// Who is drawn over whom within a group: the shelves of every scene, from back to front. A few steps above a shelf are free for its
/// own neighbours (<c>Shelf.Menu + 1</c>); inside one thing the numbers begin anew below a <see cref="SortGroup"/>.
/// </summary>
public static class Shelf
{
    /// <summary>The place, and all who play in it; who stands nearer is told by <see cref="Node.Depth"/>.</summary>
    public const int Scene = 0;
    /// <summary>What a place has in front of the play: grass, a counter, the edge of a table.</summary>
    public const int Near = 50;
    /// <summary>Bars, gauges, buttons that belong to the play.</summary>
    public const int Menu = 60;
    /// <summary>What lies in a child's hand.</summary>
    public const int Held = 100;
    /// <summary>A veil with its lit spots, a friend who explains.</summary>
    public const int Guide = 400;
    public const int Effects = 500;
    /// <summary>The little hand that shows the way.</summary>
    public const int Hands = 600;
}
