namespace PlayKit;

/// <summary>What stays where it was dropped never lies where no finger can take it again.</summary>
sealed class ToolReach(Tool tool) : Component
{
    const float Finger = 0.6f;

    protected override void OnEnable() => Game.Current.View.Resized += StayInSight;
    protected override void OnDisable() => Game.Current.View.Resized -= StayInSight;

    /// <summary>A small finger finds its middle, and nothing else beside it.</summary>
    public bool IsGiven => InputManager.Instance.CanTouch(tool.Input) && Game.Current.View.Area.Grow(-Finger).Contains(Game.Current.Camera.ToLocal(tool.Input.touchCollider!.Center));

    /// <summary>What lay at the edge of a tall window would lie outside a wide one.</summary>
    void StayInSight() { if (tool is { IsReady: true, StaysWhereDropped: true, IsHeld: false } && !IsGiven) tool.ComeInReach(); }

    /// <summary>From under a button or from the edge.</summary>
    public Tween ComeOut()
    {
        var (camera, edge) = (Game.Current.Camera, Game.Current.View.Size / 2);
        var middle = tool.Input.touchCollider!.Center;
        var inside = camera.ToWorld(Vector2.Clamp(camera.ToLocal(middle), -edge, edge) * 0.7f);
        return tool.Node.JumpToWorld(tool.Node.WorldPosition + inside - middle, 0.35f, 0.3f);
    }
}
