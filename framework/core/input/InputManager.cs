namespace Purlo.Module;

/// <summary>What a touch began on.</summary>
public enum ETouchType { None = 0, UserInput = 1, UI = 2 }

/// <summary>Gives the one finger to the one thing it presses, until it lifts.</summary>
public sealed class InputManager : PersistentSingleton<InputManager>
{
    /// <summary>A small hand may miss a thing by this much.</summary>
    const float Reach = 0.25f;

    UserInput? target;
    UIButtonState? button;
    bool isOver, isShielded;
    Vector2 last, offset;
    Shape? boundary;

    /// <summary>Every new touch and where in the scene it began; none is told during a <see cref="Pause"/>.</summary>
    public event Action<ETouchType, Vector2>? OnTouchStartEvent;

    /// <summary>While set, no thing of the scene can be pressed; buttons still can.</summary>
    public bool Pause { get; set; }

    /// <summary>What is dragged stays within this shape instead of the screen; it counts as long as it is shown.</summary>
    public Shape? MovableBoundary
    {
        get => boundary is { IsOn: true } ? boundary : null;
        set => boundary = value;
    }

    /// <summary>What the finger holds.</summary>
    public UserInput? inputTarget => target;

    /// <summary>What the finger is on: a thing or a button.</summary>
    public TouchTarget? Touched => (TouchTarget?)target ?? button;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.IgnoresPause = true;
        var pointer = Game.Current.Pointer;
        pointer.Pressed += Begin;
        pointer.Moved += Follow;
        pointer.Released += LiftFinger;
        pointer.TargetAt = point => Find(Game.Current.Camera.ToWorld(point));
        Game.Current.Scenes.Leaving += () => { if (target is { } held) Drop(held); };
    }

    protected override void OnUpdate()
    {
        if (target is null) return;
        if (Pause || !Pointer.IsDown || target.Node.IsPaused) InputRelease();
        else if (Game.Current.Keys.WasPressed(Key.Escape)) InputRelease();
        else Follow();
    }

    // ---- the finger

    void Begin()
    {
        InputRelease();
        var point = Pointer.Position;
        var found = Find(point);
        isShielded = Game.Current.Shown.Any(c => c is TouchShield shield && !shield.Node.IsPaused && shield.Distance(point) <= 0);
        found?.Begin(this, point);
        if (!Pause) OnTouchStartEvent?.Invoke(found switch { null => ETouchType.None, UserInput => ETouchType.UserInput, _ => ETouchType.UI }, point);
    }

    void Follow()
    {
        if (button is not null) Hover(button);
        if (target is not { } held || Pause) return;
        var point = Pointer.Position;
        if (Vector2.DistanceSquared(point, last) < 1e-10f) return;
        last = point;
        if (held.useDrag) held.Move(point + offset);
        held.Drag();
        if (target == held && held.Distance(point) > held.Slack) InputRelease();
    }

    void Hover(UIButtonState held)
    {
        bool over = held.Distance(Pointer.Position) <= Reach;
        if (over == isOver) return;
        isOver = over;
        if (over) held.OnPointerEnter(); else held.OnPointerExit();
    }

    void LiftFinger(bool wasTaken)
    {
        if (button is { } held)
        {
            button = null;
            if (wasTaken) held.OnPointerExit();
            held.OnPointerUp();
        }
        InputRelease();
        InputRelease();      // a handler may have passed the touch on, but there is no finger any more
    }

    /// <summary>What a touch at this point of the scene would go to: the front one there, else the nearest within reach; nothing that lies behind a shield.</summary>
    TouchTarget? Find(Vector2 point)
    {
        TouchTarget? best = null;
        TouchShield? shield = null;
        foreach (var component in Game.Current.Shown)
            if (component is TouchShield found && !found.Node.IsPaused && found.Distance(point) <= 0 && !IsBehind(found, shield)) shield = found;
        float nearest = Reach;
        foreach (var component in Game.Current.Shown)
        {
            if (component is not TouchTarget { TakesTouch: true, HasSize: true } found || found is TouchShield || found.Node.IsPaused || Pause && found is UserInput) continue;
            float far = found.Distance(point);
            if (far > nearest || far == nearest && IsBehind(found, best)) continue;
            if (IsBehind(found, shield) && shield!.Spares?.Invoke(found, point) != true) continue;
            (best, nearest) = (found, far);
        }
        return best ?? shield;
    }

    static bool IsBehind(TouchTarget one, TouchTarget? other) =>
        other is not null && Game.Current.Service<Stage>() is var stage && stage.KeyOf(one).CompareTo(stage.KeyOf(other)) < 0;

    /// <summary>Whether a finger could press this at its middle: it is on the screen and nothing lies over it.</summary>
    public bool CanTouch(TouchTarget thing) => thing.touchCollider is { IsOn: true } shape && Game.Current.View.Area.Contains(Game.Current.Camera.ToLocal(shape.Center)) && Find(shape.Center) == thing;

    // ---- passing a touch on

    internal void Take(UIButtonState pressed)
    {
        (button, isOver) = (pressed, true);
        pressed.OnPointerEnter();
        pressed.OnPointerDown();
    }

    internal void Drop(UIButtonState gone)
    {
        if (button != gone) return;
        button = null;
        gone.OnPointerExit();
        gone.OnPointerUp();
    }

    internal void Take(UserInput input, Vector2 point, Vector2 from)
    {
        (target, last, offset) = (input, point, from);
        input.IsClicked = input.IsEnter = true;
        input.Press();
    }

    /// <summary>The running touch goes on with this thing, as if it had just been pressed.</summary>
    public void ForceTouch(UserInput input)
    {
        if (target is { } held) Drop(held);
        Take(input, Pointer.Position, offset);
    }

    /// <summary>
    /// The finger goes on to drag the whole scene: what it presses is let go without a release, so a drag is no tap. False if the
    /// finger carries something, or if it came down on the interface or where a shield lies.
    /// </summary>
    public bool TurnIntoDrag()
    {
        if (Pause || isShielded || target is { useDrag: true } || button?.Node.All<Renderer>().Any(r => r.Group >= Layers.Interface) == true) return false;
        if (target is { } held) Drop(held);
        if (button is { } pressed) Drop(pressed);
        return true;
    }

    /// <summary>The running touch goes on with this thing, which is not told of a press.</summary>
    public void SetTarget(UserInput input)
    {
        if (target == input) return;
        if (target is { } held) Drop(held);
        target = input;
        input.IsClicked = input.IsEnter = true;
    }

    /// <summary>From the finger to the held thing.</summary>
    public Vector2 GetTargetOffset() => offset;
    public void SetTargetOffset(Vector2 offsetValue) => offset = offsetValue;

    /// <summary>Ends the running touch as if the finger had lifted here; its release handlers run before this returns.</summary>
    public void InputRelease()
    {
        if (target is not { } held) return;
        target = null;
        held.IsClicked = false;
        held.IsEnter = held.Distance(Pointer.Position) <= Reach;
        held.Release();
        held.IsEnter = false;
        held.End();
    }

    /// <summary>Takes the touch away from a thing without a release.</summary>
    internal void Drop(UserInput input)
    {
        if (target == input) target = null;
        input.IsClicked = input.IsEnter = false;
        input.End();
    }
}
