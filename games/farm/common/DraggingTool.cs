namespace Lumipa.Farm;

/// <summary>Something that is taken in the hand: let go beside its goal it flies home in a curve, and whoever only taps on it sees it come by itself.</summary>
public class DraggingTool : Tool
{
    const float Home = 0.5f;
    bool wasCalled;

    public DraggingTool() => WayHome = async () =>
    {
        Node.MoveX(returnPos.X, Home).Ease(OutQuad);
        await Node.MoveY(returnPos.Y, Home).Ease(InQuad);
        Node.Squash(0.2f);
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        Dropped += () => { if (!WasCarried) Call(); };
    }

    /// <summary>Somebody taps on it, or on what it is needed for. The first time it only answers; then it comes by itself.</summary>
    public void Call()
    {
        if (!IsReady) return;
        if (wasCalled) Run(GoThere());
        else Node.JumpTo(returnPos, 0.25f, 0.4f);
        wasCalled = true;
    }

    protected void ForgetCall() => wasCalled = false;
}
