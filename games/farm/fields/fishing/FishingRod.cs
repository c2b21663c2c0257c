namespace Lumipa.Farm;

/// <summary>A rod that bends towards whatever pulls at its tip. Its grip lies on its node.</summary>
public sealed class FishingRod : Renderer
{
    const int Joints = 10;
    const float Length = 2.5f, Handle = 0.35f;
    static readonly (Color Rod, Color Dark, Color Trim)[] colors =
    [
        (Color.FromHex("#C98549"), Color.FromHex("#8F5A34"), Paint.Red), (Paint.Teal, Color.FromHex("#26858A"), Paint.Yellow), (Color.FromHex("#9FB8D8"), Color.FromHex("#5B7BB0"), Color.FromHex("#FFC23C")),
    ];
    readonly Vector2[] spine = new Vector2[Joints + 1];

    /// <summary>Where the line leaves it.</summary>
    public Node Tip { get; } = new("tip", 0, Length);

    /// <summary>0 wood, 1 plastic, 2 steel.</summary>
    public int Kind { get; set; }

    /// <summary>0 straight, 1 bent as far as it goes.</summary>
    public float Bend { get; set; }

    /// <summary>What pulls at it.</summary>
    public required Node Towards { get; init; }

    public override Rect Area => Rect.Around(Vector2.Zero, new(2 * Length + 1));

    protected override void OnCreate() => Node.Add(Tip);

    protected override void OnLateUpdate()
    {
        var way = Node.ToLocal(Towards.WorldPosition) - new Vector2(0, Length * 0.7f);
        var pull = Bend * (way.Length() > 0.01f ? Vector2.Normalize(way) : Vector2.Zero);
        var (middle, end) = (new Vector2(0, Length * 0.6f), new Vector2(pull.X * 0.9f, Length * (1 - 0.2f * Bend) + pull.Y * 0.25f));
        for (int i = 0; i <= Joints; i++)
        {
            float s = i / (float)Joints;
            spine[i] = 2 * s * (1 - s) * middle + s * s * end;
        }
        Tip.Position = end;
    }

    protected override void Draw(Painter painter)
    {
        var (rod, dark, trim) = colors[Kind];
        for (int i = 0; i < Joints; i++) painter.Line(spine[i], spine[i + 1], 0.115f - 0.075f * i / Joints, rod);
        painter.Line(new(0, -Handle), new(0, Handle), 0.17f, dark);
        foreach (int ring in new[] { 3, 6, 9 }) painter.Circle(spine[ring], 0.075f - 0.003f * ring, trim);
        painter.Circle(new(0.13f, 0.28f), 0.14f, dark);
        painter.Circle(new(0.13f, 0.28f), 0.08f, trim);
    }
}
