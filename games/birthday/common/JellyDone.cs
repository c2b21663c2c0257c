namespace Lumipa.Birthday;

/// <summary>The jelly: four on a stick, the strawberry on top, a ribbon below them, and what all of it stands on.</summary>
public sealed class JellyDone : DoneItem
{
    public const int Most = 4;
    public const float RibbonSize = 0.78f, BerrySize = 0.46f;
    const string Art = "birthday/common/jelly";
    const float StickFoot = 0.62f, First = 1.84f, Apart = 1.1f, Small = 1.32f, StickSize = 1.16f;
    public static readonly string[] Props = ["plate", "boat", "cup", "flower", "cloud", "crown"], Kinds = ["bear", "star", "fish", "worm", "cube", "rainbow"];
    public static readonly string[] Ribbons = ["bow", "dots", "stripes", "flower", "heart", "bell"];

    /// <summary>The stick stands behind these: they have no upper side.</summary>
    static readonly string[] hollow = ["cloud", "crown"];

    /// <summary>Where the jellies are on the stick, from below, then the strawberry, and the knot of the ribbon.</summary>
    public static readonly Vector2[] Places = [.. Enumerable.Range(0, Most).Select(i => new Vector2(0, First + i * Apart))];
    public static readonly Vector2 Top = new(0, First + Most * Apart + 0.02f), Knot = new(0, 1.08f);

    readonly Node back = new("behind the stick"), front = new("before the stick"), stick = new Node("stick", 0, StickFoot) { new Sprite(Art + "_stick") }.Sized(StickSize), berry = new("strawberry"), ribbon = new("ribbon");

    /// <summary>The stick with all that is on it: it wobbles as one.</summary>
    public Node Stack => field ??= new("stack") { stick, new Node("jellies") { Jellies }, berry };

    /// <summary>Each finds the next place on the stick.</summary>
    public FreePlaces Jellies { get; } = new(Jelly, Places) { Inside = new Box(3.4f, 5.6f) { Offset = new(0, 3.4f) }, LandSound = "jelly_6_jelly_stick" };

    public override float TableSize => 0.28f;
    public override Vector2 Heart => new(0, 3.2f);

    public static Picture Prop(int kind) => $"{Art}_prop:" + Of(Props, kind);
    public static Picture Ribbon(int kind) => $"{Art}_ribbon:" + Of(Ribbons, kind);

    /// <summary>A jelly as large as it is on the stick.</summary>
    public static Node Jelly(int kind) => new Node("jelly") { new Sprite($"{Art}:" + Of(Kinds, kind)) }.Sized(Small);

    protected override void Build()
    {
        Lay(front, Stack, back, ribbon);
        stick.Active = !IsBeingMade;
        if (IsBeingMade) return;
        GetProp(Made.jellyPropIndex);
        Jellies.All = Places.Select((_, i) => new Placed(At(Made.jellyIndexs, i, 0), i));
        GetStrawberry();
        GetRibbon(Made.jellyRibbonIndex);
    }

    public Node GetProp(int kind)
    {
        bool isHollow = hollow.Contains(Of(Props, kind));
        (front.Active, back.Active) = (!isHollow, isHollow);
        return Change(isHollow ? back : front, Prop(kind));
    }

    /// <summary>The stick drops into what it stands on.</summary>
    public async Flow GetStick()
    {
        stick.Active = true;
        stick.Position.Y = StickFoot + 6;
        await stick.MoveY(StickFoot, 0.7f).Ease(InQuad);
        Node.Squash(0.06f);
    }

    /// <summary>The strawberry with all that was strewn over it.</summary>
    public Strawberry GetStrawberry()
    {
        var strawberry = new Strawberry { Dips = 3, Kept = Made.strawberryToppingDatas };
        berry.Add(new Node("strawberry", Top.X, Top.Y) { strawberry }.Sized(BerrySize));
        return strawberry;
    }

    public Node GetRibbon(int kind) => Change(ribbon, Ribbon(kind), Knot, RibbonSize);

    public override void Invent()
    {
        (Made.jellyPropIndex, Made.jellyRibbonIndex) = (Dice.Roll(Props.Length), Dice.Roll(Ribbons.Length));
        Made.jellyIndexs = Any(Most, Kinds.Length);
        var berry = new Strawberry();
        berry.Sprinkles.All = Strawberry.Kinds.SelectMany((_, kind) => Enumerable.Range(0, 8).Select(place => berry.Sprinkles.At(kind, place)));
        Made.strawberryToppingDatas = berry.Kept;
    }
}
