namespace Lumipa.Birthday;

/// <summary>The jelly: four on a stick, the strawberry on top, a ribbon below them, and what all of it stands on.</summary>
public sealed class JellyDone : DoneItem
{
    public const int Most = 4;
    const float StickFoot = 0.62f, First = 1.82f, Apart = 0.83f, Small = 0.9f, BerrySize = 0.5f, RibbonSize = 0.78f;
    public static readonly string[] Props = ["plate", "boat", "cup", "flower", "cloud", "crown"], Kinds = ["bear", "star", "fish", "worm", "cube", "rainbow"];
    public static readonly string[] Ribbons = ["bow", "dots", "stripes", "flower", "heart", "bell"];

    /// <summary>The stick stands behind these: they have no upper side.</summary>
    static readonly string[] hollow = ["cloud", "crown"];
    static readonly Vector2 knot = new(0, 1.08f);

    readonly Node prop = new("prop"), stick = new("stick", 0, StickFoot) { new Sprite("birthday/common/jelly_stick") }, ribbon = new("ribbon", knot.X, knot.Y);

    public static readonly Vector2 Top = new(0, First + Most * Apart + 0.08f);

    /// <summary>The stick with all that is on it: it wobbles as one.</summary>
    public Node Stack { get; } = new("stack");
    public Strawberry Strawberry { get; } = new() { Dips = 3 };

    public override float TableSize => 0.34f;
    public override Vector2 Heart => new(0, 2.9f);
    public override Picture[] Scraps => [.. Kinds.Select(k => Jelly(Array.IndexOf(Kinds, k)))];

    public static Picture Prop(int kind) => "birthday/common/jelly_prop:" + Of(Props, kind);
    public static Picture Jelly(int kind) => "birthday/common/jelly:" + Of(Kinds, kind);
    public static Picture Ribbon(int kind) => "birthday/common/jelly_ribbon:" + Of(Ribbons, kind);

    /// <summary>Where a jelly is on the stick, from below.</summary>
    public static Vector2 PlaceOf(int number) => new(0, First + number * Apart);

    protected override void Build()
    {
        Stack.Add(stick);
        Node.Add(Stack, prop);
        if (IsBeingMade)
        {
            stick.Active = false;
            return;
        }
        Stand(Made.jellyPropIndex);
        for (int i = 0; i < Most; i++) Stack.Add(Piece(At(Made.jellyIndexs, i, 0), PlaceOf(i)));
        Crown();
        Tie(Made.jellyRibbonIndex);
    }

    /// <summary>A jelly as large as it is on the stick.</summary>
    public static Node Piece(int kind, Vector2 place = default) => new Node("jelly", place.X, place.Y) { new Sprite(Jelly(kind)) }.Sized(Small);

    public void Stand(int kind)
    {
        prop.Wear(Prop(kind).Name);
        prop.Index = hollow.Contains(Of(Props, kind)) ? 1 : 0;
    }

    /// <summary>The stick drops into what it stands on.</summary>
    public async Flow GetStick()
    {
        stick.Active = true;
        stick.Position.Y = StickFoot + 6;
        await stick.MoveY(StickFoot, 0.7f).Ease(InQuad);
        Node.Squash(0.06f);
    }

    /// <summary>The strawberry, with all that was strewn over it.</summary>
    public void Crown()
    {
        Strawberry.Sprinkles.Kept = Made.strawberryToppingDatas;
        Stack.Add(new Node("strawberry", Top.X, Top.Y) { Strawberry }.Sized(BerrySize));
    }

    public void Tie(int kind)
    {
        if (ribbon.Parent is null) Stack.Add(ribbon.Sized(RibbonSize));
        ribbon.Wear(Ribbon(kind).Name);
    }

    public override void Invent()
    {
        (Made.jellyPropIndex, Made.jellyRibbonIndex) = (Dice.Roll(Props.Length), Dice.Roll(Ribbons.Length));
        Made.jellyIndexs = Any(Most, Kinds.Length);
        var sprinkles = new Sprinkles();
        for (int i = 0; i < Sprinkles.Places.Length; i += 2) sprinkles.Strew(i);
        Made.strawberryToppingDatas = sprinkles.Kept;
    }
}
