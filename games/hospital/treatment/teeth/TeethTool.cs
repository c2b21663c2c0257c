namespace Lumipa.Hospital;

/// <summary>
/// A tool for the mouth. Wherever it is taken, its tip slides under the finger: what a child points at is what it works on. Only tapped, it
/// stays where it is. At the lower teeth it leans over, and its handle stays on the screen.
/// </summary>
public abstract class TeethTool : HospitalTool
{
    const float Reach = 1.4f, Slide = 0.2f, Middle = -0.6f, Lean = 62, LeanSeconds = 0.3f, Hover = 0.05f, Wide = 0.9f;
    readonly Vector2 middle;
    Vector2? finger;
    bool isBelow, isOnlyTouched;

    protected TeethTool(string picture, string held) : base(stays: true, held)
    {
        var sprite = new Sprite(TeethStep.Art + picture);
        middle = sprite.Area.Center;
        (isFloating, returnPos) = (false, -middle);       // its middle lies in the paw that brings it
        Body.Add(sprite);
    }

    /// <summary>What is seen of it.</summary>
    public Node Body { get; } = new("body");

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(Body);
        Input.touchCollider = Body.With(new Capsule(Vector2.Zero, 2 * middle, Wide));
    }

    protected override Vector2 FromPoint(Work work) => Vector2.Zero;

    protected override void OnTaken()
    {
        base.OnTaken();
        isOnlyTouched = Input.touchCollider!.Contains(Pointer.Position);
    }

    protected override void OnLateUpdate()
    {
        isOnlyTouched &= IsHeld && !WasCarried;
        if (isOnlyTouched) return;
        // Let go near the edge it follows no longer: it comes back into sight.
        finger = IsHeld ? Pointer.Position : IsReady && finger is { } last && Game.Current.View.Area.Grow(-Reach).Contains(last) ? last : null;
        Body.Position.Y = IsHeld ? 0 : Hover * MathF.Sin(Clock.Time * 3);
        if (finger is not { } goal) return;
        var way = goal - Need<Work>().Point;
        Node.WorldPosition += way * Slide;
        if (IsHeld) InputManager.Instance.SetTargetOffset(Node.WorldPosition - Pointer.Position);
        else if (way.Length() < Hover) finger = null;       // also after a tap it comes all the way
        if (isBelow == Position.Y < Middle) return;
        isBelow = !isBelow;
        Body.TurnTo(isBelow ? Lean : 0, LeanSeconds).Ease(OutBack);
    }
}
