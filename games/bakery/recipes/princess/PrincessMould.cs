namespace Lumipa.Bakery;

/// <summary>A bowl in which a skirt stands on its head: empty, with dough, baked.</summary>
public sealed class PrincessMould : Component, ITin
{
    const string Art = PrincessCake.Art + "mould";
    const float Middle = 1.72f, Rim = 3.03f;
    readonly Node body = new("body", 0, -Middle), back = new("back"), dough = new("dough"), front = new("front"), baked = new("baked"), face = new("face", 0, Rim + 0.22f), opening = new("opening", 0, Rim);

    /// <summary>PRINCESS_SKIRT_TYPE, or -1 as long as none was chosen.</summary>
    public int Type { get; private set; } = -1;

    Node ITin.Node => opening;
    public Vector2 Inside => opening.WorldPosition;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(body);
        body.Add(back, dough.Hidden(), front, baked.Hidden(), face, opening);
    }

    static Picture Part(int type, string part) => $"{Art}#{part}:{ItemTables.NameOf(ItemTable.PRINCESS_SKIRT_TYPE, type)}";

    /// <summary>As it lies on the bar, or as an outline on the table.</summary>
    public static Node Look(int type, Func<Picture, Picture>? change = null) =>
        new("mould") { new Node("back", 0, -Middle) { new Sprite(change?.Invoke(Part(type, "back")) ?? Part(type, "back")) }, new Node("front", 0, -Middle) { new Sprite(change?.Invoke(Part(type, "front")) ?? Part(type, "front")) } };

    public void Setup(int type)
    {
        Type = type;
        back.Wear(Part(type, "back").Name);
        front.Wear(Part(type, "front").Name);
        Node.Squash();
    }

    public void Fill(float share)
    {
        if (!dough.Active) dough.Wear(Part(Type, "dough").Name);
        (dough.Position.Y, dough.Scale) = (-0.5f * (1 - share), new(0.7f + 0.3f * share, 1));
    }

    /// <summary>Risen over its rim, and alive.</summary>
    public void Bake()
    {
        dough.Active = false;
        baked.Wear(Part(Type, "baked").Name);
        face.Wear("bakery/recipes/cookie/face:laugh");
        face.Scale = new(1.2f);
        baked.Squash(0.08f);
    }

    /// <summary>Only the mould is left.</summary>
    public void Empty() => baked.Active = face.Active = false;
}
