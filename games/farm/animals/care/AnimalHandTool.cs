namespace Lumipa.Farm;

/// <summary>What the helping hand brings to a harvest.</summary>
public abstract class AnimalHandTool : Tool
{
    protected AnimalHandTool() => TapsToGo = 2;
}
