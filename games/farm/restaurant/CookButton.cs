namespace Lumipa.Farm;

/// <summary>Comes down on its rope when all is there to cook.</summary>
public sealed class CookButton : Component
{
    const float Down = 1.673f, Rope = 6, Above = 3;
    readonly UserInput input = new() { useClick = true, Interactable = false };

    public event Action? Pressed;
    public bool IsShowing { get; private set; }

    /// <summary>It pulses, and a hand taps on it.</summary>
    public IdleHint Hint { get; private set; } = null!;

    static float Up => Camera.Area.Top + Above;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu }, new Line(0.1f, Paint.Sand, new(0, 0.1f), new(0, Rope)));
        Node.Add(new Sprite(RestaurantScene.Art + "make"), new Circle(0.75f) { Offset = new(0, -0.85f) }, input);
        Node.Add(Hint = new() { Show = () => Node.PulseTwice(1.1f), TapsAt = new(0, -0.9f), Sound = "restaurant_1_check_guide", Enabled = false });
        Node.Position.Y = Up;
        input.onPress += _ =>
        {
            Sounds.Play("restaurant_1_check_select");
            Effects.Play(Effects.Burst(Paint.Yellow), Node.WorldPosition + new Vector2(0, -0.85f));
            input.Interactable = false;
            Pressed?.Invoke();
        };
    }

    /// <summary>Over when it hangs there and can be pressed.</summary>
    public async Flow Show()
    {
        if (IsShowing) return;
        IsShowing = true;
        Sounds.Play("restaurant_1_check_appear");
        await Node.MoveY(Down + 0.85f, 0.5f).Ease(OutBack);
        if (!IsShowing) return;
        Node.PunchTurn(8, 0.8f);
        Hint.Enabled = input.Interactable = true;
    }

    public void Hide()
    {
        if (!IsShowing) return;
        IsShowing = Hint.Enabled = input.Interactable = false;
        Sounds.Play("restaurant_1_check_disappear");
        Node.MoveY(Up, 0.5f).Ease(InBack);
    }
}
