namespace Lumipa.Bakery;

/// <summary>The gauge at the left edge of the kitchen, which fills while the child works.</summary>
public sealed class DSlider : Gauge
{
    public DSlider() => (Order, Marker, gaugeMax) = (Shelf.Menu, "bakery/common/marker", 1);
}
