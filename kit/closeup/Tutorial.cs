namespace PlayKit;

/// <summary>A first lesson: all grows dark but for one spot, where a hand shows what to touch.</summary>
public sealed class Tutorial : Component
{
    const float Darkness = 0.6f, Radius = 1.4f;
    readonly Mask mask = Mask.Circle(Radius);
    readonly Node spot = new("spot");

    /// <summary>The spot is touched, and let go.</summary>
    public event Action? pressEvent, releaseEvent;

    protected override void OnCreate()
    {
        var input = new UserInput { useClick = true };
        input.onPress += _ => pressEvent?.Invoke();
        input.onRelease += _ => releaseEvent?.Invoke();
        foreach (var part in new Component[] { mask, input, new Circle(Radius), new HandsGuideTouch { startDelay = 0 } }) spot.Add(part);
        Node.Add(new Node("dark") { new Veil { Color = Color.Black }.ShowOutside(mask) }.Faded(Darkness));
        Node.Add(spot);
    }

    /// <summary>Shows it, at a thing if one is given, or hides it; then nobody listens any more.</summary>
    public void SetTutorial(bool active, Node? at = null)
    {
        if (!active) (pressEvent, releaseEvent) = (null, null);
        Node.Active = active;
        if (at is not null) spot.WorldPosition = at.WorldPosition;
    }
}
