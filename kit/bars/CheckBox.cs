namespace PlayKit;

/// <summary>Comes from the nearer edge once there is something to confirm; a tap on it says: this is how I want it.</summary>
public sealed class CheckBox : Component
{
    const float Above = 5, Below = -2.5f, Moves = 1, Arrives = 0.5f;
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Node button = new("check") { new Sprite("cast/ui/button:yes") { Order = Shelf.Menu + 1 }, new Circle(0.62f) };
    IdleHint? hint;

    float HiddenAt => Node.WorldPosition.Y < Camera.Position.Y ? Below : Above;

    public bool IsShow { get; private set; }

    /// <summary>The child has said yes; true until it is asked again.</summary>
    public bool IsCheck { get; private set; }

    /// <summary>A hand taps on it when nothing happens.</summary>
    internal bool Beckons { get; set; } = true;

    protected override void OnCreate()
    {
        button.Add(input);
        button.Add(hint = new IdleHint { TapsAt = Vector2.Zero, Enabled = false });
        button.Active = false;
        Node.Add(button);
        input.onPress += _ => button.Grow(0.9f, 0.1f);
        input.onRelease += _ => Release();
        input.Ended += _ => button.Grow(1, 0.1f);
    }

    protected override void OnUpdate() => hint!.Enabled = Beckons && input.Interactable;

    /// <summary>A new question begins: what was said before no longer counts.</summary>
    public void Reset() => IsCheck = false;

    /// <summary>Shows the button; nothing happens if it is there already or has been pressed.</summary>
    public void Come()
    {
        if (IsShow || IsCheck) return;
        (IsShow, button.Active) = (true, true);
        button.Position.Y = HiddenAt;
        Sounds.Play("common_check_appear");
        button.MoveY(0, Moves).Ease(OutBack);
        After(Arrives, () => input.Interactable = IsShow);         // it only sways a little from then on: an eager finger may press it
    }

    void Release()
    {
        Sounds.Play("common_check_select");
        if (input.IsEnter) Leave();
    }

    /// <summary>The choice is made; nothing happens if it is not there.</summary>
    internal void Leave()
    {
        if (!IsShow) return;
        (IsShow, IsCheck, input.Interactable) = (false, true, false);
        button.MoveY(HiddenAt, Moves).Ease(InOutBack).OnDone(() => button.Active = false);
    }
}
