namespace Lumipa.Farm;

/// <summary>A dish on the menu. A star tells that all is there to cook it.</summary>
public sealed class RestaurantMenuItem : Component
{
    const float Wide = 1.02f, High = 0.8f;
    static readonly Picture on = RestaurantScene.Art + "menu:on", off = RestaurantScene.Art + "menu:off";
    readonly Sprite face = new(off);
    readonly UserInput input = new() { useClick = true, Interactable = false };

    public required int Index { get; init; }
    public event Action<int>? Selected;

    public bool IsActive { set => input.Interactable = value; }

    protected override void OnCreate()
    {
        var dish = Dish.All[Index];
        var icon = new Sprite(dish.Look) { Order = 1, Pivot = new(0.5f, 0.5f) };
        Node.Add(face);
        Node.Add(new Node("dish", 0, 0.09f) { icon }.Sized(Math.Min(Wide / icon.Size.X, High / icon.Size.Y)));
        Node.Add(new Node("gain", 0.12f, -0.36f) { new Label("+" + dish.Gain, 0.22f) { Order = 2, Align = TextAlign.Left, Outline = (0.05f, Paint.Plum) } });
        Node.Add(new Node("coin", -0.04f, -0.35f) { new Sprite("cast/ui/coin") { Order = 2 } }.Sized(0.3f));
        Node.Add(new Box(1.3f, 1.14f));
        Node.Add(input);
        input.onPress += _ =>
        {
            Sounds.Play("bee_1_sticker_stick");
            Node.PunchScale(0.1f, 0.2f, 1);
            Selected?.Invoke(Index);
        };
    }

    public bool IsSelected { set => face.Picture = value ? on : off; }

    /// <summary>All is there to cook it.</summary>
    public void ShowStar()
    {
        var star = new Node("star", 0.44f, 0.38f) { new Sprite("cast/ui/star") { Order = 3 } };
        Node.Add(star);
        star.PopIn(0.42f, 0.4f);
    }
}
