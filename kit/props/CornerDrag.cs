namespace PlayKit;

/// <summary>Lets a button be dragged to whatever corner of the view it is not in the way in. Only touched, it does what it is there for.</summary>
public sealed class CornerDrag(CustomUIButton button) : Component
{
    const float Least = 0.08f, Rim = 0.5f, Glide = 0.5f;
    Vector2 pressedAt;
    bool isHeld, isDragged;

    /// <summary>It has been let go, and goes to the right or left, to the lower or upper corner.</summary>
    public event Action<bool, bool>? Left;

    protected override void OnCreate() => button.onPress += () => (isHeld, isDragged, pressedAt) = (true, false, Pointer.InView);

    protected override void OnUpdate()
    {
        if (!isHeld) return;
        if (!Pointer.IsDown) { LetGo(); return; }
        isDragged |= Vector2.Distance(Pointer.InView, pressedAt) > Least;
        if (!isDragged) return;
        button.Interactable = false;
        Node.WorldPosition = Pointer.Position;
    }

    void LetGo()
    {
        isHeld = false;
        if (!isDragged) return;
        button.Interactable = true;
        bool isRight = Pointer.InView.X > 0, isLow = Pointer.InView.Y < 0;
        var corner = Game.Current.View.Size / 2 - new Vector2(Rim);
        Node.MoveToWorld(Game.Current.Camera.ToWorld(new(isRight ? corner.X : -corner.X, isLow ? -corner.Y : corner.Y)), Glide).Ease(OutQuart);
        Left?.Invoke(isRight, isLow);
    }
}
