namespace Purlo.Module;

/// <summary>Something the finger can meet. A touch goes to the one that is drawn in front.</summary>
public abstract class TouchTarget : Component
{
    const float Tiny = 1e-4f;
    Shape? area;

    /// <summary>Where it is touched: the first shape on its node, unless another one is given.</summary>
    public Shape? touchCollider
    {
        get => area ??= Node.Get<Shape>();
        set => area = value;
    }

    /// <summary>From the first touch target on there is somebody who hands touches out.</summary>
    protected override void OnCreate() => _ = InputManager.Instance;

    internal virtual bool TakesTouch => true;

    /// <summary>What has shrunk to nothing, or has yet to pop up, is not met by any finger.</summary>
    internal bool HasSize => touchCollider is { } shape && MathF.Abs(shape.Node.World.GetDeterminant()) > Tiny;

    /// <summary>How far a point of the scene lies from it; nothing to touch is infinitely far.</summary>
    internal virtual float Distance(Vector2 point) => touchCollider is { IsOn: true } shape ? shape.Distance(point) : float.PositiveInfinity;

    /// <summary>The finger comes down on it.</summary>
    internal abstract void Begin(InputManager manager, Vector2 point);
}

/// <summary>
/// Catches every touch on its shape, or everywhere if it has none, so that nothing behind it is touched. It lies where its picture
/// lies; without one it covers the whole scene with its buttons, but no popup.
/// </summary>
public sealed class TouchShield : TouchTarget
{
    const int InFront = 10_000;

    /// <summary>What may be touched all the same, by the thing and the point of the scene.</summary>
    public Func<TouchTarget, Vector2, bool>? Spares { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!Node.All<Renderer>().Any()) Node.Add(new Veil { Group = Layers.Interface, Order = InFront, Color = Color.Clear });
    }

    internal override float Distance(Vector2 point) => touchCollider is null ? 0 : base.Distance(point);
    internal override void Begin(InputManager manager, Vector2 point) { }
}
