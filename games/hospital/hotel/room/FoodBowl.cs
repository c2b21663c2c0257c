namespace Lumipa.Hospital;

/// <summary>A bowl on the floor, made for one kind of guest. What is poured in rises in it, and sinks as it is eaten.</summary>
public sealed class FoodBowl(string style) : Component
{
    const float Deep = 0.42f, Eats = 2.6f;
    static readonly Vector2 below = new(0, -3.5f);
    readonly Node meal = new("meal");

    /// <summary>What its food crumbles to.</summary>
    public Color Colour => style switch { "cat" or "lizard" => Paint.Red, "rabbit" => Paint.Lime, "bird" => Paint.Yellow, "garden" => Paint.Sky, _ => Paint.Brown };

    /// <summary>Its rim, as an outline shows it.</summary>
    public Picture Look => $"{GuestRoom.Art}bowl#front:{style}";

    /// <summary>What it is filled with, from 0 to 1.</summary>
    public float Level
    {
        set => (meal.Position.Y, meal.Active) = (Deep * (value - 1), value > 0);
    }

    protected override void OnCreate()
    {
        meal.Add(new Sprite($"{GuestRoom.Art}bowl#meal:{style}"));
        Node.Add(new Node("back") { new Sprite($"{GuestRoom.Art}bowl#back:{style}") }, meal, new Node("front") { new Sprite(Look) });
        Level = 0;
    }

    public async Flow Come()
    {
        Node.Active = true;
        await Node.SlideIn(below, 0.6f);
    }

    /// <summary>The guest lies down to it and does not look up before it is empty.</summary>
    public async Flow BeEaten(Puppet guest)
    {
        guest.Play("dine", loop: true);
        var crumbs = new Node("crumbs", 0, 0.35f) { new Particles(Effects.Crumbs(Colour)) };
        Node.Add(crumbs);
        await Node.Value(1, 0, Eats, level => Level = level).Ease(Linear);
        crumbs.Destroy();
    }

    public async Flow Leave()
    {
        await Node.SlideOut(below, 0.6f);
        Node.Active = false;
    }
}

/// <summary>A bag of what this guest likes best. It is held beside the bowl, so that the guest's face is seen.</summary>
public sealed class HotelFood : HospitalTool
{
    static readonly Vector2 beside = new(0.35f, 0.3f);
    readonly FoodBowl bowl;
    readonly Pouring pouring;
    readonly Picture bag;

    public HotelFood(FoodBowl bowl, Picture bag, string sound)
    {
        (this.bowl, this.bag) = (bowl, bag);
        pouring = new() { Lip = new(0, 0.95f), Tilt = 98, Height = 0.75f, Lasts = 1.2f, Sound = sound,
            Grains = Effects.Crumbs(bowl.Colour, 1.3f) with { Rate = 60, Angle = (260, 280), Life = (0.28f, 0.4f) } };
    }

    protected override void OnCreate()
    {
        Node.Add(new Box(1.6f, 2.2f));
        base.OnCreate();
        Node.Add(pouring);
        Node.Add(new Node("bag") { new Sprite(bag) });
    }

    public async Flow Pour() => await pouring.Into(bowl.Node, bowl.Node.WorldPosition + beside, share => bowl.Level = share);
}
