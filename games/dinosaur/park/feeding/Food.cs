namespace Lumipa.Dinosaur;

/// <summary>Something to eat on the table. The child carries it to the baby's mouth.</summary>
public sealed class Food(Species eater, int last) : Component
{
    /// <summary>How high it lies on the table.</summary>
    public const float High = 0.62f;
    const int Kinds = 6;
    const float Size = 1.6f;

    Tool tool = null!;

    public required EatingBaby Guest { get; init; }

    /// <summary>Which of the six it is; never the same twice.</summary>
    public int Number { get; } = Dice.Pick([.. Enumerable.Range(0, Kinds).Where(i => i != last)]);
    public bool IsHeld => tool.IsHeld;

    static readonly Dictionary<string, Color> crumbs = new() { ["meat"] = Color.FromHex("#DB8147"), ["fish"] = Color.FromHex("#8FC4F0"), ["vegetable"] = Color.FromHex("#8ED36A") };
    public Color Crumbs => crumbs[eater.Food()];

    protected override void OnCreate()
    {
        Node.Add(new Sprite(Picture(eater, Number)) { Order = 9 });
        Node.Add(new Circle(0.56f));
        Node.Scale = new(Size);
        Node.Add(tool = new() { Sound = ToolSounds.Of("park_3_food"), ShowsWay = true });
        tool.Taken += () => Guest.Watch(Node);
        tool.Input.Ended += _ => Guest.Watch(null);
        tool.WayHome = GoBack;
        tool.Landed += _ => Guest.Eat(this);
    }

    public static Picture Picture(Species eater, int number) => new Picture($"dinosaur/park/feeding/food#{eater.Food()}_{number}").Trimmed();

    /// <summary>Out of the machine's mouth onto the table.</summary>
    public void FallFrom(Vector2 mouth, Action landed)
    {
        Sounds.Play("park_3_food_appear");
        var place = Node.Position;
        (Node.Position, Node.Scale) = (mouth, new(0.3f));
        Node.ScaleTo(Size, 0.35f);
        Node.TurnBy(360, 0.5f);
        Node.JumpTo(place, 0.5f, 0.5f).OnDone(() =>
        {
            landed();
            Node.Squash(0.2f);
            tool.IsReady = true;
        });
    }

    /// <summary>Not this time? It is offended.</summary>
    async Flow GoBack()
    {
        Guest.Pout();
        await Node.JumpTo(tool.returnPos, 0.8f, 0.4f);
        Node.Squash(0.16f);
    }

    public void ThrowAway()
    {
        tool.IsReady = false;
        Node.KillTweens();
        Node.TurnBy(540, 0.8f);
        Node.JumpTo(new Vector2(Dice.Between(-5, 5), 8), 1, 0.8f).OnDone(Node.Destroy);
    }
}
