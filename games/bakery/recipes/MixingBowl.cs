namespace Lumipa.Bakery;

/// <summary>The bowl in which doughs are mixed. Tools that work in it are drawn between its back and its front.</summary>
public sealed class MixingBowl : Component
{
    /// <summary>The middle of what it holds.</summary>
    static readonly Vector2 inside = new(0, 2.42f);
    const float Turns = 3.5f, Width = 4, Depth = 0.7f;

    readonly Node flour = Lying("flour", "bakery/recipes/flour"), batter = Lying("batter", "bakery/recipes/batter"), toppings = Lying("toppings", "bakery/recipes/toppings");
    readonly Node dip = new("dip") { new Sprite("bakery/recipes/dip") { Order = Shelf.Near - 2 } };
    readonly Node swirl = new("swirl") { new Sprite("bakery/recipes/swirl") };

    protected override void OnCreate()
    {
        Node.Add(new Sprite("bakery/recipes/bowl_back"));
        Node.Add(new Sprite("bakery/recipes/bowl_front") { Order = Shelf.Near });
        var flat = new Node("swirl seen from the side", inside.X, inside.Y) { swirl.Faded(0) };
        flat.Scale = new(0.92f, 0.29f);
        Node.Add(batter.Faded(0), flat, flour, toppings.Faded(0), dip.Faded(0));
        Node.Add(new Node("opening", inside.X, inside.Y) { Mouth, new Box(4, 3.4f) { Offset = new(0, 1) } });
        Node.Add(new Node("dough", inside.X, inside.Y - 0.1f) { Dough, new Box(3.2f, 0.9f) });
        Dough.Progressed += Mix;
    }

    static Node Lying(string name, string picture) => new(name, inside.X, inside.Y) { new Sprite(picture) };

    /// <summary>Takes ingredients, which are emptied from above.</summary>
    public DropTarget Mouth { get; } = new() { Reach = 1, Spot = new(0.3f, 2.1f) };

    /// <summary>What has to be stirred.</summary>
    public RubSpot Dough { get; } = new();

    public Vector2 Inside => Node.ToWorld(inside);

    /// <summary>Sprinkles lie on top.</summary>
    public void Sprinkle() => toppings.FadeTo(1, 0.8f);

    /// <summary>The dough closes round the lower end of a tool that works in it.</summary>
    public void Dip(Vector2 tip)
    {
        dip.WorldPosition = tip;
        var place = dip.Position - inside;
        dip.Alpha = Math.Abs(place.X) < Width / 2 ? batter.Alpha * Math.Clamp((Depth - place.Y) * 5, 0, 1) : 0;
    }

    void Mix(float share)
    {
        flour.Alpha = toppings.Alpha = Math.Clamp(1 - share * 2.4f, 0, 1);
        batter.Alpha = Math.Clamp(share * 25, 0, 1);          // there at once, or the bowl would show through the flour
        swirl.Alpha = Math.Clamp(share * 2.5f - 0.3f, 0, 1);
        swirl.Turn = -360 * Turns * share;
    }
}
