namespace Lumipa.Bakery;

/// <summary>
/// The baked sheet, from its first print until it is a roll: it stays the same one all the way. Three numbers tell how far it is printed, turned
/// over and rolled up; what lies on it is rolled in.
/// </summary>
public sealed class RollSheet : Component
{
    public const int Stripes = 5;
    public const float Width = Stripes * RollSide.Width, Height = RollSide.Length * RollSide.Flat;

    /// <summary>So much of its length is in the first fold.</summary>
    public const float Fold = 1.35f;

    const float Thickness = 0.13f;
    const string Art = "bakery/recipes/roll/";
    static readonly Picture cream = Art + "cream";
    static readonly Rect area = Rect.Around(Vector2.Zero, new(Width + 0.6f, Height + 2));

    readonly Picture[] stripes = new Picture[Stripes];
    readonly float[] printed = new float[Stripes];
    Picture plain = Art + "stripe", back = Art + "sheet#back", cut = Art + "slice";
    Color edge;

    public RollSheet() => Taste = "#FFE6B4";

    protected override void OnCreate()
    {
        Node.Add(new Node("flat") { new Drawing(area, DrawFlat) }, Filling);
        Node.Add(Spots);
        Node.Add(new Node("roll") { new Drawing(area, DrawRoll) });
    }

    /// <summary>The colour of the dough.</summary>
    public string Taste
    {
        set
        {
            (plain, back, cut) = (new Picture(Art + "stripe").With("taste", value), new Picture(Art + "sheet#back").With("taste", value), new Picture(Art + "slice").With("taste", value));
            edge = Color.Mix(Color.FromHex(value), Color.FromHex("#B9743F"), 0.45f);
            Array.Fill(stripes, plain);
        }
    }

    /// <summary>From 0, its printed side, to 1, the other one.</summary>
    public float Turned { get; set; }

    /// <summary>All of it is covered with cream.</summary>
    public bool IsCreamed { get; set; }

    /// <summary>What lies on it, each thing on a node of its own.</summary>
    public Node Filling { get; } = new("filling");

    /// <summary>The middle of each stripe.</summary>
    public Node[] Spots { get; } = [.. Enumerable.Range(0, Stripes).Select(i => new Node($"stripe {i}", XOf(i), 0))];

    /// <summary>From -1, flat, over 0, its edge is folded, to 1: all of it is a roll.</summary>
    public float Rolled
    {
        get;
        set
        {
            field = value;
            foreach (var thing in Filling.Children) thing.Active = thing.Position.Y > Roll.Y;
        }
    } = -1;

    /// <summary>Where the roll lies, seen from the middle of the sheet.</summary>
    public Vector2 Roll => new(0, Line + RollSide.RadiusAt(Taken) * RollSide.Upright);

    /// <summary>So much of its length has left the table.</summary>
    float Taken => Rolled < 0 ? Fold * (1 + Rolled) : Fold + (RollSide.Length - Fold) * Rolled;

    /// <summary>Where it leaves the table.</summary>
    float Line => -Height / 2 + Taken * RollSide.Flat;

    public static float XOf(int stripe) => (stripe - (Stripes - 1) / 2f) * RollSide.Width;

    /// <summary>A stripe with this pattern.</summary>
    public Picture Pattern(int item) => plain.Dressed(NameOf(item));

    static string NameOf(int item) => ItemTables.NameOf(ItemTable.ROLL_DECO_ROLLER, item);

    /// <summary>A roller has come so far on its way up.</summary>
    public void Print(int stripe, int item, float share)
    {
        (stripes[stripe], printed[stripe]) = (Pattern(item), share);
        if (stripe == 0) cut = cut.Dressed(NameOf(item));           // the end that is seen
    }

    void DrawFlat(Painter painter)
    {
        float tall = MathF.Cos(MathF.PI * Turned);
        if (Turned is > 0 and < 1) painter.Box(Rect.Around(new(0, -Node.Position.Y), new(Width - 0.5f, Height * Math.Abs(tall) + 0.3f)), Paint.Plum.Fade(0.16f), 0.3f);       // it is in the air
        if (tall > 0) DrawPrinted(painter, tall);
        else if (Line < Height / 2) DrawBack(painter, -tall);
    }

    void DrawPrinted(Painter painter, float tall)
    {
        float half = Height * tall / 2;
        painter.Box(new(-Width / 2, -half - Thickness, Width, Thickness * 2), edge, 0.06f);
        for (int i = 0; i < Stripes; i++)
        {
            float left = XOf(i) - RollSide.Width / 2, from = RollSide.Length * (1 - printed[i]), line = half - 2 * half * (1 - printed[i]);
            if (printed[i] < 1) RollSide.Piece(painter, plain, from, 0, new(left, line, RollSide.Width, half - line));
            if (printed[i] > 0) RollSide.Piece(painter, stripes[i], RollSide.Length, from, new(left, -half, RollSide.Width, line + half));
        }
    }

    /// <summary>The side that will be inside, as far as it still lies on the table.</summary>
    void DrawBack(Painter painter, float tall)
    {
        painter.Box(new(-Width / 2, Line * tall - Thickness, Width, Thickness * 2), edge, 0.06f);
        var left = new Rect(-Width / 2, Line, Width, Height / 2 - Line);
        var flat = Matrix3x2.CreateScale(1, tall);
        painter.Piece(back, left, flat);
        if (IsCreamed) painter.Piece(cream, left, flat);
    }

    void DrawRoll(Painter painter)
    {
        const int Shadows = 8;
        if (Rolled <= -1) return;
        float radius = RollSide.RadiusAt(Taken), size = radius / RollSide.RadiusAt(RollSide.Length), bulge = radius * RollSide.Aside;
        for (int i = 1; i <= Shadows && Line < Height / 2; i++) painter.Box(new(-Width / 2, Roll.Y, Width, Math.Min(radius + 0.05f * i, Height / 2 - Roll.Y)), Paint.Plum.Fade(0.025f * Math.Min(1, 1 + Rolled)), 0.1f);
        RollSide.Shade(painter, new(-Width / 2, Roll.Y), Width + bulge / 2, radius);
        for (int i = 0; i < Stripes; i++) RollSide.Draw(painter, stripes[i], new(XOf(i) - RollSide.Width / 2, Roll.Y), RollSide.Width, radius, Taken, bulge);
        if (Rolled >= 0) painter.Piece(cut, cut.Area, Matrix3x2.CreateScale(size * RollSide.Aside, size) * Matrix3x2.CreateTranslation(-Width / 2, Roll.Y));
    }
}
