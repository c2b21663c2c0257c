namespace Lumipa.Farm;

/// <summary>A tool that lies on a board of the <see cref="ToolShelf"/>: whoever asked for it uses it up, anybody else sends it home.</summary>
public sealed class ShelfTool : FarmTool
{
    /// <summary>Its board, from the top, which is also the number of the need it serves.</summary>
    public required int Index { get; init; }
}
