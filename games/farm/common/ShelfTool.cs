namespace Lumipa.Farm;

/// <summary>A tool that lies on a board of the <see cref="ToolShelf"/>: whoever asked for it uses it up, anybody else sends it home.</summary>
public sealed class ShelfTool : Tool
{
    const float Home = 0.5f, Tap = 0.3f;
    int calls;

    public ShelfTool() => WayHome = async () =>
    {
        Node.MoveX(returnPos.X, Home).Ease(OutQuad);
        await Node.MoveY(returnPos.Y, Home).Ease(InQuad);
        Node.Squash(0.2f);
    };

    /// <summary>Its board, from the top, which is also the number of the need it serves.</summary>
    public required int Index { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Dropped += () => { if (Vector2.Distance(Position, returnPos) < Tap) Call(); };
        Landed += _ => calls = 0;
    }

    /// <summary>Somebody taps on it, or on what it is needed for. The first time it only answers; then it comes by itself.</summary>
    public void Call()
    {
        if (!IsReady) return;
        if (++calls > 1) Run(GoThere());
        else Node.JumpTo(returnPos, 0.25f, 0.4f);
    }
}
