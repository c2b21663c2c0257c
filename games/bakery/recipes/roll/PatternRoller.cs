namespace Lumipa.Bakery;

/// <summary>A roller that prints its pattern, which turns with it.</summary>
public sealed class PatternRoller(int item) : Component
{
    const string Art = "bakery/recipes/roll/";
    const float Radius = 0.46f, Wide = 1.24f;
    readonly Picture stripe = new Picture(Art + "stripe:" + ItemTables.NameOf(ItemTable.ROLL_DECO_ROLLER, item)).With("taste", "#FFF8EA");

    /// <summary>How far it has rolled.</summary>
    public float Way { get; set; }

    /// <summary>As it lies on the bar and in the hand.</summary>
    public static Node Make(int item)
    {
        var roller = new PatternRoller(item);
        return new Node("roller") { roller, new Node("knobs") { new Sprite(Art + "knobs") }, new Node("barrel") { new Drawing(Wide + 0.1f, 2 * Radius, roller.Draw) } };
    }

    void Draw(Painter painter) => RollSide.Draw(painter, stripe, new(-Wide / 2, 0), Wide, Radius, 2 * RollSide.Period + Way % RollSide.Period, 0);
}
