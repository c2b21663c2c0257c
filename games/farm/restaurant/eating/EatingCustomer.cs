namespace Lumipa.Farm;

/// <summary>The guest at the table: looks at what the hand holds, opens the mouth for it, chews, and pays at the end.</summary>
public sealed class EatingCustomer : Component
{
    const float Cutlery = 0.8f;
    /// <summary>Small friends sit on a cushion: all look over the table.</summary>
    static readonly float[] tall = [5.6f, 6.7f, 5.6f, 5.6f, 6.3f, 5.7f];
    readonly Node mouth = new("place") { new Circle(0.4f) };
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    Puppet puppet = null!;
    Node? watched;
    bool isOpen;

    /// <summary>Who it is, by the list of <see cref="Customers"/>.</summary>
    public required int Look { get; init; }

    public DropTarget Mouth { get; } = new() { Wants = tool => tool is GuestFood { IsFood: true }, Snaps = false };

    /// <summary>The middle of its face.</summary>
    public Vector2 Face => mouth.WorldPosition;

    public event Action? Bitten;
    /// <summary>A finger without any food taps on it.</summary>
    public event Action? Tapped;

    /// <summary>There is something on the table for it.</summary>
    public bool IsServed { set => touch.Interactable = value; }

    /// <summary>The mouth is full; nothing more goes in.</summary>
    public bool IsEating { get; private set; }

    protected override void OnCreate()
    {
        puppet = new(Customers.All[Look]) { Height = tall[Look], Rest = "sit" };
        puppet.Hold("prop_l", RestaurantScene.Art + "eating/fork", Cutlery);
        puppet.Hold("prop_r", RestaurantScene.Art + "eating/knife", Cutlery);
        puppet.Play("seated", loop: true, layer: 1);
        Node.Add(puppet);
        mouth.Add(Mouth);
        mouth.Add(new Gaze(puppet) { At = () => watched is { IsShown: true } thing ? thing.WorldPosition : null });
        puppet.Bone("mouth").Add(mouth);
        Node.Add(new Box(2.6f, 3) { Offset = new(0, 3.6f) });
        Node.Add(touch);
        touch.onPress += _ =>
        {
            SetHungry();
            Tapped?.Invoke();
        };
    }

    string Sound(string what) => $"restaurant_2_{Customers.All[Look]}_{what}";

    /// <summary>Something comes near enough to be bitten.</summary>
    public bool Reaches(Shape food) => !IsEating && food.Overlaps(mouth.Need<Shape>());

    /// <summary>Its eyes follow what moves, and for something to eat the mouth opens.</summary>
    public void Watch(Node? thing, bool isFood = false)
    {
        if (isFood && !isOpen) Sounds.Play(Sound("open_mouth"));
        (watched, isOpen) = (thing, isFood && thing is not null);
        if (!IsEating) Rest();
    }

    void Rest() => puppet.Play(isOpen ? "open" : "sit", loop: true);

    /// <summary>Where has it gone?</summary>
    public void BeStartled()
    {
        Sounds.Play(Sound("open_mouth"));
        puppet.Play("surprise");
    }

    /// <summary>Nobody gives it anything.</summary>
    public void SetHungry()
    {
        if (IsEating) return;
        Sounds.Play(Sound("hungry"));
        puppet.Play("drum");
    }

    /// <summary>A mouthful, chewed and swallowed.</summary>
    public async Flow EatFood()
    {
        IsEating = true;
        Bitten?.Invoke();
        Sounds.Play(Sound("eat"));
        await puppet.Play("munch");
        IsEating = false;
        Rest();
    }

    /// <summary>It was still too hot: steam comes out of the ears.</summary>
    public void BeHot()
    {
        Sounds.Play("restaurant_2_hot");
        foreach (float side in new[] { -1.5f, 1.5f }) Effects.Play(Effects.Steam(size: 0.6f) with { Rate = 20, Duration = 0.6f, Angle = (90 - 40 * side, 90 - 20 * side), Speed = (1.5f, 2.5f) }, Face + new Vector2(side, 0.8f));
    }

    /// <summary>Glad and full, the guest reaches for the purse. Over when the coins lie in the hand; this is where.</summary>
    public async Flow<Vector2> PlayFull()
    {
        await Until(() => !IsEating);
        puppet.Hold("prop_l", null);
        puppet.Hold("prop_r", null);
        string how = Dice.Pick("happy", "full");
        Sounds.Play(Sound(how));
        await puppet.Play(how);
        puppet.Play("give");
        await puppet.Event("coin");
        return puppet.Bone("hand_r").WorldPosition;
    }

    public void PlayJoy()
    {
        Sounds.Play(Sound("joy"));
        puppet.Play("joy_2", loop: true);
    }
}
