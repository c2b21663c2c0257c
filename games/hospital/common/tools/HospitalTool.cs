namespace Lumipa.Hospital;

/// <summary>A tool of the hospital. In the hand it grows only a little: wounds are small, and must be seen beside it. Let go it hovers.</summary>
public class HospitalTool : Tool
{
    const float Follows = 0.2f;
    Vector2 grip;

    /// <param name="stays">Let go beside its goal it stays there: there is more to do.</param>
    /// <param name="held">What is heard as long as it is held.</param>
    public HospitalTool(bool stays = false, string held = "")
    {
        (HeldSize, isFloating, Hint) = (1.1f, true, node => node.Pulse());
        (StaysWhereDropped, Sound) = (stays, ToolSounds.Of("tool") with { Held = held });
    }

    /// <summary>So many degrees it leans in the hand, round the finger that holds it, so that its tip points to the patient.</summary>
    public Func<float>? Slant { get; init; }

    protected override void OnTaken() => grip = Node.ToLocal(Pointer.Position);

    protected override void OnLateUpdate()
    {
        if (Slant is null || !IsHeld) return;
        Node.Turn += (Slant() - Node.Turn) * Follows;
        Node.WorldPosition += Pointer.Position - Node.ToWorld(grip);
        InputManager.Instance.SetTargetOffset(Node.WorldPosition - Pointer.Position);
    }
}
