namespace Lumipa.Bakery;

/// <summary>The flat tray in which the sheet is baked, with its four crusts.</summary>
public sealed class RollPan : Component
{
    const string Art = "bakery/recipes/roll/";
    static readonly string[] edges = [Art + "sheet#right", Art + "sheet#top", Art + "sheet#left", Art + "sheet#bottom"];
    static readonly Vector2[] away = [new(1, 0.2f), new(0.2f, 1), new(-1, 0.2f), new(-0.2f, -0.6f)];
    readonly Node batter = new("batter"), baked = new("baked");
    readonly Node[] crusts = [.. edges.Select(e => new Node("crust") { new Sprite(e) })];

    /// <summary>Beside bowl and oven it is farther away, and seen from lower down.</summary>
    public static readonly Vector2 FromLower = new(0.82f, 0.48f);

    public RollSheet Sheet { get; } = new();

    /// <summary>All of it.</summary>
    public Node Inside { get; } = new("inside") { new Sprite(Art + "pan") };

    protected override void OnCreate()
    {
        baked.Add(crusts);
        baked.Add(new Node("sheet") { Sheet });
        Inside.Add(batter.Hidden(), baked.Hidden());
        Node.Add(new SortGroup());
        Node.Add(Inside);
    }

    /// <summary>Dough runs into it.</summary>
    public void Fill(string taste, float share)
    {
        if (!batter.Active)
        {
            batter.Active = true;
            batter.Add(new Sprite(new Picture(Art + "batter").With("taste", taste)));
            Sheet.Taste = taste;
        }
        batter.Scale = new(0.25f + 0.75f * share, 0.15f + 0.85f * share);
    }

    /// <summary>Golden, with a crust round it.</summary>
    public void Bake()
    {
        (batter.Active, baked.Active) = (false, true);
        Node.Squash(0.06f);
    }

    /// <summary>A crust is cut off and hops away.</summary>
    public void Drop(int edge)
    {
        var crust = crusts[edge];
        crust.ToFront();
        crust.TurnTo(edge % 2 == 0 ? 14 : -8, 0.7f);
        crust.FadeTo(0, 0.7f).Ease(InQuad);
        crust.JumpTo(away[edge] * 1.2f, 0.7f, 0.7f).OnDone(() => crust.Active = false);
    }
}

/// <summary>The flat tray goes into the oven.</summary>
public sealed class OvenRoll(RollPan pan) : OvenBase(pan.Node, new(7, 2.8f), "roll_3_dough")
{
    public override void Roast() => pan.Bake();
}
