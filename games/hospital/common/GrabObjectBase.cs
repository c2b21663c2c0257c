namespace Lumipa.Hospital;

/// <summary>A tool of the hospital. In the hand it grows only a little: wounds are small, and must be seen beside it.</summary>
public class GrabObjectBase : Tool
{
    public GrabObjectBase() => HeldSize = 1.1f;
}
