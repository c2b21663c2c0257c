namespace Purlo.Module;

public delegate void UserInputEvent(UserInput input);

/// <summary>Makes a thing touchable: it can be pressed, dragged and let go, and a dragged one stays on the screen or within the scene's movable area.</summary>
public sealed class UserInput : TouchTarget
{
    bool interactable = true;

    public event UserInputEvent? onPress;
    /// <summary>Each time the finger moves, whether the thing follows it or not.</summary>
    public event UserInputEvent? onDrag;
    /// <summary>The finger has let go; <see cref="IsEnter"/> tells whether it was still over the thing.</summary>
    public event UserInputEvent? onRelease;
    /// <summary>Exactly once after every press, however it ended.</summary>
    public event UserInputEvent? Ended;

    /// <summary>It can be pressed.</summary>
    public bool useClick { get; set; }

    /// <summary>It can be pressed and follows the finger.</summary>
    public bool useDrag { get; set; }

    /// <summary>Under the finger that presses it.</summary>
    public bool IsEnter { get; set; }

    /// <summary>From press to release.</summary>
    public bool IsClicked { get; internal set; }

    /// <summary>A finger that slides farther off than this lets go; by itself it holds on wherever it is.</summary>
    public float Slack { get; set; } = float.PositiveInfinity;

    /// <summary>Where it stood at first.</summary>
    public Vector2 StartPosition { get; set; }

    /// <summary>Keeps a dragged thing in view.</summary>
    public bool StaysInView { get; set; } = true;

    /// <summary>An area of its own to stay in, instead of the scene's.</summary>
    public Shape? Room { get; set; }

    public bool allowXAxis { get; set; } = true;
    public bool allowLeft { get; set; } = true;
    public bool allowRight { get; set; } = true;
    public bool allowYAxis { get; set; } = true;
    public bool allowUp { get; set; } = true;
    public bool allowDown { get; set; } = true;

    /// <summary>More room between the thing and the edge it is dragged to.</summary>
    public float customPaddingLeft { get; set; }
    public float customPaddingRight { get; set; }
    public float customPaddingTop { get; set; }
    public float customPaddingBottom { get; set; }

    /// <summary>Keeps clear of an advertisement's banner at the lower edge, unless the scene has a movable area.</summary>
    public bool addBannerHeight { get; set; }

    /// <summary>Switched off it is never touched; a press that is going on ends.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (!value) LetGo();
        }
    }

    internal override bool TakesTouch => interactable && (useClick || useDrag);

    protected override void OnCreate()
    {
        base.OnCreate();
        StartPosition = Node.WorldPosition;
    }

    protected override void OnStart() => touchCollider ??= Need<Shape>();

    protected override void OnDisable() => LetGo();

    void LetGo()
    {
        if (IsClicked && InputManager.Exist) InputManager.Instance.Drop(this);
    }

    /// <summary>Moves it towards a point of the scene, as far as its locks and the edges allow.</summary>
    public void Move(Vector2 to)
    {
        var from = Node.WorldPosition;
        if (!allowXAxis || !allowLeft && to.X < from.X || !allowRight && to.X > from.X) to.X = from.X;
        if (!allowYAxis || !allowDown && to.Y < from.Y || !allowUp && to.Y > from.Y) to.Y = from.Y;
        if (StaysInView)
        {
            var room = PlaceFor(from);
            if (allowXAxis) to.X = Between(room.X, to.X, room.Right);
            if (allowYAxis) to.Y = Between(room.Y, to.Y, room.Top);
        }
        Node.WorldPosition = to;
    }

    /// <summary>Where its position may be, so that the whole of its shape stays inside.</summary>
    Rect PlaceFor(Vector2 from)
    {
        var area = (Room ?? InputManager.Instance.MovableBoundary)?.Bounds ?? Screen();
        var shape = touchCollider?.Bounds ?? new Rect(from.X, from.Y, 0, 0);
        float left = from.X - shape.X + customPaddingLeft, right = shape.Right - from.X + customPaddingRight;
        float bottom = from.Y - shape.Y + customPaddingBottom, top = shape.Top - from.Y + customPaddingTop;
        return new(area.X + left, area.Y + bottom, area.Width - left - right, area.Height - bottom - top);
    }

    Rect Screen()
    {
        var (view, area) = (Game.Current.View, Camera.Area);
        float banner = addBannerHeight ? NativeManager.NativeBridge.GetBannerHeight(view.Height / 2, view.Shown.Height) : 0;
        return new(area.X, area.Y + banner, area.Width, area.Height - banner);
    }

    /// <summary>What is too large for its room stays in the middle.</summary>
    static float Between(float low, float value, float high) => low > high ? (low + high) / 2 : Math.Clamp(value, low, high);

    public void RemoveAllListeners() => onPress = onDrag = onRelease = Ended = null;

    internal override void Begin(InputManager manager, Vector2 point) => manager.Take(this, point, Node.WorldPosition - point);

    internal void Press() => Tell(onPress);
    internal void Drag() => Tell(onDrag);
    internal void Release() => Tell(onRelease);
    internal void End() => Tell(Ended);

    void Tell(UserInputEvent? call)
    {
        try { call?.Invoke(this); }
        catch (Exception e) { Game.Current.Report(this, e); }
    }
}
