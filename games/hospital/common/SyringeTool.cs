namespace Lumipa.Hospital;

/// <summary>A syringe that the child brings to the patient. In the hand it leans, so that its tip points there.</summary>
public abstract class SyringeTool : GrabObjectBase
{
    readonly float slant;
    Vector2 grip;

    protected SyringeTool(string sounds, float slant) => (Sound, this.slant) = (new() { Select = sounds + "_select", Guide = sounds + "_guide" }, slant);

    protected override void OnTaken()
    {
        grip = Node.ToLocal(Pointer.Position);
        Node.TurnTo(slant, 0.2f);
    }

    /// <summary>It turns round the finger that holds it, not round its tip.</summary>
    protected override void OnLateUpdate()
    {
        if (!IsHeld) return;
        Node.WorldPosition += Pointer.Position - Node.ToWorld(grip);
        InputManager.Instance.SetTargetOffset(Node.WorldPosition - Pointer.Position);
    }
}
