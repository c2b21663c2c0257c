namespace PlayKit;

/// <summary>Where a tool is needed: the little hand shows the way there.</summary>
static class ToolWay
{
    public static WayHint Hint(Tool tool) => new() { IsIdle = () => tool is { ShowsWay: true, IsReady: true, IsHeld: false }, Way = () => Next(tool), Further = () => Further(tool) };

    /// <summary>From its middle to where the finger has to go for its next use.</summary>
    static (Vector2, Vector2)? Next(Tool tool)
    {
        var from = tool.Input.touchCollider!.Center;
        var target = tool.Goal;
        if (target is { TakesAnyPart: true }) return (from, target.Place);
        if (tool.Node.Get<Work>() is { Next: { } spot } work) return (from, spot + tool.FromPoint(work));
        return target is null ? null : (from, target.Place + from - tool.Node.WorldPosition);
    }

    static (IReadOnlyList<Vector2>, float) Further(Tool tool)
    {
        if (tool.GoesOn) return ([.. DropTarget.Wanting(tool).Skip(1).Select(t => t.Place + tool.Input.touchCollider!.Center - tool.Node.WorldPosition)], ForSmallHands.Stop);
        if (tool.Node.Get<Work>() is not { } work) return ([], 0);
        var (places, stay) = work.Further;
        return ([.. places.Select(p => p + tool.FromPoint(work))], stay);
    }
}
