namespace Lumipa.Bakery;

/// <summary>One cookie as the child made it: dough, baked, with a face, something to hug and a hat. It looks the same in the kitchen, in the showcase and in a customer's hands.</summary>
public sealed class Cookie(int number) : Component
{
    /// <summary>Where things sit on a shape, seen from its middle, and how large its head is.</summary>
    readonly record struct Anchors(float Face, float Hug, float Hat, float Head);
    static readonly Dictionary<string, Anchors> anchors = new()
    {
        ["boy"] = new(0.58f, -0.2f, 0.96f, 1), ["bear"] = new(0.38f, -0.32f, 0.84f, 1), ["rabbit"] = new(0.22f, -0.39f, 0.55f, 0.92f),
        ["star"] = new(0.4f, -0.22f, 0.84f, 0.82f), ["cat"] = new(0.34f, -0.3f, 0.74f, 0.98f), ["snowman"] = new(0.57f, -0.14f, 0.98f, 0.84f),
    };
    const float HugSize = 0.8f, HatSize = 0.78f, MagicSeconds = 0.5f;

    readonly Node body = new("body"), crumbs = new("crumbs"), hug = new("hug"), arms = new("arms"), face = new("face"), hat = new("hat");
    bool isMagic;

    protected override void OnCreate() => Node.Add(body, crumbs, hug, arms, face, hat);

    public CookieCakeCookieData Data { get; private set; } = new();
    public bool IsBaked { get; private set; }

    /// <summary>Draws a cookie from its record. What has not been chosen is not shown.</summary>
    public void Setup(CookieCakeCookieData data, bool isBaked = true)
    {
        (Data, IsBaked) = (data, isBaked);
        if (data.cutterIndex < 0) return;
        string shape = ItemTables.NameOf(ItemTable.COOKIE_KNEAD_CUTTER, data.cutterIndex);
        var at = anchors[shape];
        bool hugs = data.handIndex >= 0 && !isMagic;
        Wear(body, $"cookie:{shape}_{(!isBaked ? "dough" : hugs ? "hug" : "body")}");
        Wear(crumbs, $"cookie:crumbs_{number}");
        Wear(hug, data.handIndex >= 0 ? $"hand:{Name(ItemTable.COOKIE_DECO_HAND, data.handIndex)}" : null, at.Hug, HugSize);
        Wear(arms, hugs ? $"cookie:{shape}_arms" : null);
        Wear(face, data.faceIndex >= 0 ? $"face:{Name(ItemTable.COOKIE_DECO_FACE, data.faceIndex)}" : null, at.Face, at.Head);
        Wear(hat, data.hatIndex >= 0 ? $"hat:{Name(ItemTable.COOKIE_DECO_HAT, data.hatIndex)}" : null, at.Hat, at.Head * HatSize);
    }

    static string Name(ItemTable table, int item) => ItemTables.NameOf(table, item);

    static void Wear(Node part, string? picture, float y = 0, float size = 1)
    {
        part.Wear(picture is null ? null : "bakery/recipes/cookie/" + picture);
        (part.Position, part.Scale) = (new(0, y), new(size));
    }

    public void SetFace(int index)
    {
        Data.faceIndex = index;
        Celebrate(face);
    }

    /// <summary>Gives it something to hug; it lies there until the cookie folds its arms round it, as if by magic.</summary>
    public void SetHand(int index)
    {
        Data.handIndex = index;
        Run(FoldArms());
    }

    async Flow FoldArms()
    {
        isMagic = true;
        Setup(Data, IsBaked);
        Effects.Play(Effects.Ring(Paint.Yellow), hug.WorldPosition);
        await Seconds(MagicSeconds);
        isMagic = false;
        Effects.Play(Effects.Sparkle(), hug.WorldPosition);
        Celebrate(hug);
    }

    public void SetHat(int index)
    {
        Data.hatIndex = index;
        Celebrate(hat);
    }

    /// <summary>Shows what is new, and is glad about it.</summary>
    void Celebrate(Node part)
    {
        Setup(Data, IsBaked);
        Effects.Play(Effects.Burst(size: 0.5f), part.WorldPosition);
        Sounds.Play("cookie_hop");
        Node.HopForJoy();
    }

    /// <summary>For a moment, whatever face was chosen for it.</summary>
    public void Laugh() => Wear(face, "face:laugh", face.Position.Y, face.Scale.X);
}
