namespace Lumipa.Farm;

/// <summary>Something that is taken in the hand: let go beside its goal it flies home in a curve, and whoever taps on it twice sees it go by itself.</summary>
public class FarmTool : Tool
{
    const float Home = 0.5f;

    public FarmTool() => (TapsToGo, WayHome) = (2, FlyHome);

    async Flow FlyHome()
    {
        Node.MoveX(returnPos.X, Home).Ease(OutQuad);
        await Node.MoveY(returnPos.Y, Home).Ease(InQuad);
        Node.Squash(0.2f);
    }
}
