namespace Lumipa.Bakery;

/// <summary>The gauge at the left edge of the kitchen, which fills while the child works.</summary>
public sealed class KitchenGauge : Gauge
{
    public KitchenGauge() => (Order, Marker, gaugeMax) = (Shelf.Menu, "bakery/recipes/marker", 1);
}
