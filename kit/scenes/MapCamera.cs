namespace PlayKit;

/// <summary>
/// Looks at a place that is larger than the window, and never beyond it. A finger drags the view, unless it carries something; a press
/// that became a drag is no tap, so what is tapped there answers in <c>onRelease</c>, with <c>IsEnter</c>.
/// </summary>
public sealed class MapCamera : Component
{
    /// <summary>A small finger moves so far without meaning to.</summary>
    const float Tremble = 0.2f;
    /// <summary>The view follows the finger closely, and glides on when that lifts; near the edge it comes back a little, so that one feels the end.</summary>
    const float Close = 0.2f, Glide = 0.5f, Rim = 0.5f;
    Vector2 last, goal;
    bool wasDown, isPress;

    /// <summary>The whole place: <c>Rect.Around(Vector2.Zero, new(31.2f, 15.8f))</c>.</summary>
    public required Rect Place { get; init; }

    /// <summary>A finger may drag the view.</summary>
    public bool IsFree { get; set; } = true;

    /// <summary>It stays with this thing, wherever that goes.</summary>
    public Node? Follows { get; set; }

    /// <summary>A finger drags it at this moment.</summary>
    public bool IsDragged { get; private set; }

    /// <summary>The nearest point from which nothing but the place is seen.</summary>
    public Vector2 Inside(Vector2 look, float rim = 0)
    {
        var room = Vector2.Max((Place.Size - Camera.Area.Size) / 2 - new Vector2(rim), Vector2.Zero);
        return Vector2.Clamp(look, Place.Center - room, Place.Center + room);
    }

    /// <summary>Looks at a point of the place; to do so at once, set <see cref="Camera.Position"/>.</summary>
    public Tween GlideTo(Vector2 place, float seconds = 1) => Camera.Node.MoveTo(goal = Inside(place), seconds).Ease(InOutQuad);

    /// <summary>To be called in each frame in which a finger carries something: near the edge the view comes along.</summary>
    public void Accompany()
    {
        const float Margin = 2, Fastest = 6;
        float beyond = MathF.Abs(Pointer.InView.X) + Margin - Game.Current.View.Size.X / 2;
        if (beyond <= 0) return;
        Camera.Node.KillTweens();
        Camera.Position.X += MathF.CopySign(Math.Min(1, beyond / Margin) * Fastest * Clock.Step, Pointer.InView.X);
    }

    protected override void OnUpdate()
    {
        if (Follows is { } thing) Camera.Node.MoveTo(Inside(thing.WorldPosition), Glide);
        if (!IsFree || Follows is not null || !Pointer.IsDown) EndDrag();
        else if (!wasDown) (isPress, last) = (true, Pointer.InView);
        else if (isPress && Vector2.Distance(Pointer.InView, last) > Tremble) BeginDrag();
        else if (IsDragged) Drag();
        wasDown = Pointer.IsDown;
    }

    void BeginDrag()
    {
        isPress = false;
        IsDragged = InputManager.Instance.TurnIntoDrag();
        (last, goal) = (Pointer.InView, Camera.Position);
    }

    void Drag()
    {
        var way = (Pointer.InView - last) * Camera.Node.Scale;
        if (way == Vector2.Zero) return;
        last = Pointer.InView;
        Camera.Node.MoveTo(goal = Inside(goal - way), Close);
    }

    void EndDrag()
    {
        if (IsDragged) Camera.Node.MoveTo(Inside(goal, Rim), Glide);
        isPress = IsDragged = false;
    }

    /// <summary>Also when the window or the zoom changes.</summary>
    protected override void OnLateUpdate() => Camera.Position = Inside(Camera.Position);

    /// <summary>The camera belongs to the next scene already.</summary>
    protected override void OnDisable() => isPress = IsDragged = false;
}
