namespace Lumipa.Bakery;

/// <summary>One slice of the roll. Seen from the side it is a piece of it; then it turns its cut to us, and its pattern goes round it as a ring.</summary>
public sealed class RollSlice : Component
{
    const string Art = "bakery/recipes/roll/";
    const float MostTurned = 1.05f;
    static readonly float radius = RollSide.RadiusAt(RollSide.Length), leastTurned = MathF.Asin(RollSide.Aside);

    readonly Node cut = new("cut"), fruit = new("fruit"), deco = new("deco", 0, 0.72f);
    readonly Node face;
    Picture stripe = Art + "stripe";

    public RollSlice()
    {
        face = new("face") { cut, fruit.Sized(0.58f) };
        Turned = 0;
    }

    protected override void OnCreate() => Node.Add(new Node("side") { new Drawing(2.8f, 2 * radius, Draw) }, face, deco);

    /// <summary>0 from the side, 1 from the front.</summary>
    public float Turned
    {
        get;
        set
        {
            field = value;
            face.Scale = new(MathF.Sin(Angle), 1);
            face.Position = new(Left, 0);
        }
    }

    float Angle => leastTurned + (MostTurned - leastTurned) * Turned;
    float Seen => RollSide.Width * MathF.Cos(Angle) / MathF.Cos(leastTurned);
    float Left => -Seen / 2 - 0.3f * Turned;

    /// <summary>Draws a slice from its record.</summary>
    public void Setup(RollCakeData data, int number)
    {
        var slice = data.rollList[number];
        string taste = Flavours.Of(ItemTable.ROLL_BAKING_SYRUP, data.sheetIndex);
        string pattern = Name(ItemTable.ROLL_DECO_ROLLER, slice.patternIndex);
        stripe = new Picture(Art + "stripe:" + pattern).With("taste", taste);
        cut.Wear(new Picture(Art + "slice:" + pattern).With("taste", taste));
        fruit.Wear(Art + "fruit:" + Name(ItemTable.ROLL_DECO_FRUIT, slice.fruitIndex));
        deco.Wear(slice.decoIndex < 0 ? null : Art + "deco:" + Name(ItemTable.ROLL_DECO_DECO, slice.decoIndex));
    }

    /// <summary>Something new lies on it.</summary>
    public void Celebrate()
    {
        deco.Squash(0.2f);
        Node.Squash(0.06f);
        Effects.Play(Effects.Burst(size: 0.6f), deco.WorldPosition);
    }

    static string Name(ItemTable table, int item) => ItemTables.NameOf(table, item);

    void Draw(Painter painter)
    {
        float bulge = radius * MathF.Sin(Angle), round = 0.4f * Turned;          // the cut rests on one point only
        RollSide.Shade(painter, new(Left - Turned * bulge / 2 + round / 2, 0), Seen + (1 + Turned) * bulge / 2 - round, radius);
        RollSide.Draw(painter, stripe, new(Left, 0), Seen, radius, RollSide.Length, bulge);
    }
}
