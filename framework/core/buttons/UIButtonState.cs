namespace Purlo.Module;

/// <summary>An interface element that is told what the finger does with it.</summary>
public abstract class UIButtonState : TouchTarget
{
    protected internal virtual void OnPointerEnter() { }
    protected internal virtual void OnPointerExit() { }
    protected internal virtual void OnPointerDown() { }
    protected internal virtual void OnPointerUp() { }

    internal override void Begin(InputManager manager, Vector2 point) => manager.Take(this);

    protected override void OnDisable()
    {
        if (InputManager.Exist) InputManager.Instance.Drop(this);
    }
}
