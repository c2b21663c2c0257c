namespace Toybox;

/// <summary>Groups of what is drawn, from back to front.</summary>
public static class Layers
{
    public const int World = 0, Interface = 100, Popup = 200, Cover = 300;
}
