namespace Lumipa.Farm;

/// <summary>A patch of wool. The first pass of the razor ruffles it, the second cuts it off.</summary>
public sealed class WoolPatch : DabSpot
{
    public WoolPatch() => (Times, Rest) = (2, 0);

    /// <summary>The slot of the sheep that it is seen in.</summary>
    public required string Slot { get; init; }

    /// <summary>Its middle in the drawing.</summary>
    public required Vector2 Place { get; init; }
}
