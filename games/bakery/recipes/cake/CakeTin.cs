namespace Lumipa.Bakery;

/// <summary>A cake tin: empty and asleep, with dough, with a taste on it, stirred, which tickles, and baked.</summary>
public sealed class CakeTin : Component, ITin
{
    public const int Count = 4;
    const string Art = "bakery/recipes/cake/";
    static readonly string[] faces = ["smile", "wink", "sleepy", "laugh"];
    static readonly Vector2 rim = new(0, 0.98f);
    readonly Node dough = new("dough"), blob = new("taste"), swirl = new("swirl"), baked = new("baked"), face = new Node("face", 0, 0.37f).Sized(0.74f);

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(new Node("back") { new Sprite(Art + "tin#back") }, dough.Hidden(), blob.Hidden(), swirl.Hidden(), new Node("front") { new Sprite(Art + "tin#front") }, baked.Hidden(), face);
        Node.Add(new Node("inside", rim.X, rim.Y) { Stirring, new Box(1.9f, 0.9f) });
        Stirring.Progressed += Stir;
        Feel("sleepy");
    }

    void Feel(string mood) => face.Wear("bakery/recipes/cookie/face:" + mood);

    /// <summary>CAKE_SYRUP, or -1 as long as none was chosen.</summary>
    public int Taste { get; private set; } = -1;
    public RubSpot Stirring { get; } = new() { Seconds = 2 };

    public Vector2 Inside => Node.ToWorld(rim);

    string Color => Taste < 0 ? "#FFE6B4" : Flavours.Of(ItemTable.CAKE_SYRUP, Taste);
    Picture Part(string name, string color) => new Picture(Art + "filling" + name).With("taste", Color).With("dough", color);

    public void Fill(float share)
    {
        if (!dough.Active) dough.Wear(Part("#raw", "#FFE6B4"));
        (dough.Position.Y, dough.Scale) = (-0.5f * (1 - share), new(0.8f + 0.2f * share));
        Feel(share < 1 ? "wow" : "smile");
    }

    /// <summary>A taste lies on the dough.</summary>
    public void Flavour(int taste, float share)
    {
        if (Taste != taste)
        {
            Taste = taste;
            blob.Wear(Part("#blob", "#FFE6B4"));
        }
        blob.Scale = new(share);
        blob.Position = rim * (1 - share);
    }

    void Stir(float share)
    {
        if (!swirl.Active)
        {
            swirl.Wear(Part("#swirl", Color));
            Feel("laugh");
            Sounds.Play("cake_tin_giggles");
        }
        if (share > 0.5f && swirl.Alpha == 1) dough.Wear(Part("#raw", Color));
        blob.Alpha = 1 - share;
        swirl.Scale.X = MathF.Cos(share * 12) > 0 ? 1 : -1;
    }

    /// <summary>Risen over its rim, and alive.</summary>
    public void Bake(int number)
    {
        baked.Wear(Part("#baked", Color));
        dough.Active = blob.Active = swirl.Active = false;
        Feel(faces[number % faces.Length]);
        (face.Position, face.Scale) = (new(0, 0.62f), new(0.8f));
        baked.Squash(0.08f);
    }
}
