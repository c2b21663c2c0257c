namespace Lumipa.Farm;

/// <summary>A dish on the table, in the parts it is eaten in. What they lie on has a face, and is glad about every bite.</summary>
public sealed class Meal(Dish dish) : Component
{
    const float Finger = 0.9f, Glad = 1.2f, Hot = 6;
    readonly Sprite front = new(Part(dish, "front")) { Order = 2 };
    float coolAt;
    int left;

    public required EatingCustomer Guest { get; init; }

    /// <summary>Takes the dish up, if it is eaten with one.</summary>
    public EatingSpoon? Spoon { get; private set; }

    /// <summary>Nothing is left of it.</summary>
    public bool IsEaten => left == 0;

    static Picture Part(Dish dish, string part) => new Picture($"{dish.Look.Name}#{part}").Trimmed();

    protected override void OnCreate()
    {
        Node.Add(new Sprite(Part(dish, "back")));
        var parts = dish.Way == Eating.Bites ? ["food"] : Enumerable.Range(1, dish.Parts).Select(i => $"piece_{i}");
        var laid = parts.Select(Lay).ToArray();
        left = dish.Way == Eating.Spoon ? 1 : laid.Length;
        if (dish.Way == Eating.Spoon)
        {
            var food = new SpoonFood { Portions = new(laid.Reverse()) };
            Node.Add(food);
            Spoon = new() { Guest = Guest, Dish = food };
            Spoon.Done += Count;
        }
        else foreach (var piece in laid) MakeFood(piece);
        Node.Add(new Node("front") { front });
        Guest.Bitten += () => Run(BeTasted());
        Guest.Tapped += Call;
    }

    Node Lay(string part)
    {
        var picture = Part(dish, part);
        var area = picture.Area;
        // What is eaten from the top is held below the mouth.
        var grip = dish.Way == Eating.Bites ? new Vector2(0.5f, 1) : new(0.5f, 0.5f);
        var node = new Node(part, area.X + grip.X * area.Width, area.Y + grip.Y * area.Height) { new Sprite(picture) { Order = 1, Pivot = grip } };
        Node.Add(node);
        return node;
    }

    void MakeFood(Node piece)
    {
        var sprite = piece.Need<Sprite>();
        FoodPiece food = dish.Way == Eating.Bites ? new BittenFood { Guest = Guest, Food = sprite } : new FoodPiece { Guest = Guest, Food = sprite };
        food.Done += Count;
        piece.Add(new Box(Math.Max(Finger, sprite.Size.X), Math.Max(Finger, sprite.Size.Y)) { Offset = sprite.Area.Center });
        piece.Add(food);
    }

    void Count()
    {
        left--;
        Guest.IsServed = !IsEaten;
    }

    /// <summary>It stands on the table and can be eaten; what is hot steams for a while.</summary>
    public void Begin()
    {
        Guest.IsServed = true;
        foreach (var food in Node.All<FoodPiece>()) food.IsReady = true;
        if (!dish.IsHot) return;
        coolAt = Clock.Time + Hot;
        Node.Add(new Node("steam", 0, 0.6f) { new Particles(Effects.Steam() with { Duration = Hot }) { Order = 3 } });
    }

    /// <summary>Whoever taps on the guest calls the next bite.</summary>
    void Call() => (Spoon ?? Node.All<GuestFood>().LastOrDefault(f => f.IsReady))?.Call();

    async Flow BeTasted()
    {
        if (dish.Crumbs.Length > 0) Effects.Play(Effects.Crumbs() with { Colors = dish.Crumbs, Duration = 0.5f }, Guest.Face);
        if (Clock.Time < coolAt) Guest.BeHot();
        if (dish.IsFeast)
        {
            Sounds.Play("restaurant_2_particle_02");
            Effects.Play(Effects.Hearts(size: 0.8f) with { Duration = 0.3f }, Guest.Face + new Vector2(0, 1.6f));
        }
        front.Picture = front.Picture.With("face", "laugh");
        await Seconds(Glad);
        front.Picture = Part(dish, "front");
    }
}
