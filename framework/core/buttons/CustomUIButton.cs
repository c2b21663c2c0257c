namespace Purlo.Module;

/// <summary>A button that shrinks under the finger, clicks, and completes when the finger lifts over it. A second press within a second counts as a slip.</summary>
public sealed class CustomUIButton : UIButtonState
{
    public const float SCALING_DURATION = 0.3f;
    const string ClickSound = "button_pop";

    Vector2 size = Vector2.One;
    Tween? growing;
    long lastPress = int.MinValue;
    bool isPressed, isEnter;

    public event Action? onPress;
    public event Action? onRelease;
    /// <summary>The finger came down and lifted over the button.</summary>
    public event Action? onComplete;

    /// <summary>Switched off, it is seen but not pressed.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>It is going away, and no finger keeps it there; over when it is shown again.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Completes only once each time it is shown.</summary>
    public bool once { get; set; }
    public bool PlayedOnce { get; set; }

    public bool soundMute { get; set; }
    public float inactiveSize { get; set; } = 1;
    public float activeSize { get; set; } = 0.8f;
    public int pressAllowElapsedMilliSec { get; set; } = 1000;

    protected override void OnCreate()
    {
        base.OnCreate();
        size = Node.Scale;
    }

    protected override void OnEnable() => PlayedOnce = IsLeaving = false;

    protected override void OnDisable()
    {
        if (isPressed || growing is { IsEnded: false })
        {
            growing?.Kill();                // it would go on to the size it has under the finger
            Node.Scale = size * inactiveSize;
        }
        isPressed = false;
        base.OnDisable();
    }

    /// <summary>Measured at its full size, so that a finger on the rim does not lose the button as it shrinks.</summary>
    internal override float Distance(Vector2 point)
    {
        if (isPressed && Node.Scale is { X: not 0, Y: not 0 }) point = Node.ToWorld(Node.ToLocal(point) * (Node.Scale / size));
        return base.Distance(point);
    }

    protected internal override void OnPointerEnter()
    {
        isEnter = true;
        if (isPressed) Grow(activeSize);
    }

    protected internal override void OnPointerExit()
    {
        isEnter = false;
        if (isPressed) Grow(inactiveSize);
    }

    protected internal override void OnPointerDown()
    {
        if (!Interactable || IsLeaving) return;
        if (Game.Current.Ticks - lastPress < pressAllowElapsedMilliSec * Clock.Rate / 1000)
        {
            Log.Info("연타하지마세요");
            return;
        }
        lastPress = Game.Current.Ticks;
        isPressed = true;
        if (!soundMute) Speaker.Play(SoundLibrary.Find(ESoundType.UI, ClickSound)[0]);
        Grow(activeSize);
        onPress?.Invoke();
    }

    protected internal override void OnPointerUp()
    {
        if (!isPressed) return;
        isPressed = false;
        Grow(inactiveSize);
        onRelease?.Invoke();
        if (isEnter) OnComplete();
    }

    /// <summary>Does what the button is for, as a press or the back key asks.</summary>
    public void OnComplete()
    {
        if (!Interactable || IsLeaving || once && PlayedOnce) return;
        PlayedOnce = true;
        onComplete?.Invoke();
    }

    void Grow(float to)
    {
        if (IsLeaving) return;
        growing?.Kill();
        growing = Node.ScaleTo(size * to, SCALING_DURATION);
    }
}
