namespace Lumipa.Hospital;

/// <summary>A tool of the hospital. In the hand it grows only a little: wounds are small, and must be seen beside it. Let go it hovers.</summary>
public class GrabObjectBase : Tool
{
    public GrabObjectBase() => (HeldSize, isFloating, Hint) = (1.1f, true, node => node.Pulse());
}
