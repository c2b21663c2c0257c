using System.Numerics;
namespace Toybox;

/// <summary>A place that fills the view.</summary>
public sealed class Backdrop
{
    internal static readonly Vector2 Bleed = new(160, 140);
}
