namespace Lumipa.Birthday;

/// <summary>The doll. While it is made it is a patchwork that sleeps; it can be flat or stuffed.</summary>
public sealed class DollDone : DoneItem
{
    const string Art = "birthday/common/doll";
    const float Tall = 7.8f, Foot = 850, Axis = 300;

    public static readonly string[] Ears = ["bear", "rabbit", "mouse", "cat", "lamb", "dog"], Colours = ["pink", "orange", "yellow", "green", "blue", "violet"];
    public static readonly string[] Hats = ["straw", "sailor", "crown", "bobble", "wreath", "top"], Ribbons = ["bow", "scarf", "bell", "flower", "beads", "medal"];

    /// <summary>Its six pieces, those behind first.</summary>
    public static readonly string[] Pieces = ["leg_l", "leg_r", "trunk", "head", "arm_l", "arm_r"];

    public override Puppet Body { get; } = new(Art) { Height = 4 };

    public override float TableSize => 0.3f;
    public override Vector2 Heart => new(0, 2);

    protected override void Build()
    {
        Node.Add(Body);
        if (IsBeingMade)
        {
            Body.Skin = "white";
            Body.Slot("seam").Look = "open";
            return;
        }
        GetEars(Made.earType);
        GetColour(Made.dollColor);
        GetHat(Made.dollHat);
        GetRibbon(Made.dollRibbon);
    }

    // ---- its drawing

    /// <summary>One unit of the drawing in those of its node.</summary>
    public const float Drawn = 4 / Tall;

    /// <summary>A point of the drawing, seen from its foot.</summary>
    public static Vector2 At(float x, float y) => new Vector2(x - Axis, Foot - y) / 100 * Drawn;

    /// <summary>One piece of cloth; the head sleeps.</summary>
    public static Picture Piece(string name, bool hasEars = true) => Asleep($"{Art}#{name}:white", hasEars ? Ears[0] : "none").With("seam", "open").Trimmed();

    /// <summary>An ear of the head.</summary>
    public static Picture Ear(string side) => new Picture($"{Art}#ear_{side}:white").With("ears_" + side, Ears[0]).Trimmed();

    static Picture Asleep(Picture doll, string ears) => doll.With("ears_l", ears).With("ears_r", ears).With("eyes", "closed");

    /// <summary>All of it in a colour, as it stands there unfinished: first what is below the head, then the head with its ears. Each has its place above the doll's foot.</summary>
    public static (Picture Look, Vector2 Place)[] InColour(int colour)
    {
        string skin = Of(Colours, colour);
        var area = new Picture($"{Art}#root:{skin}").Area;
        var below = Picture.Of(area.Size, painter => { foreach (string piece in Pieces.Where(p => p != "head")) painter.Picture($"{Art}#{piece}:{skin}", -area.Center); });
        return [(below, area.Center), (Asleep($"{Art}#head:{skin}", Of(Ears, Made.earType)), Vector2.Zero)];
    }

    // ---- what becomes of it

    /// <summary>From 0, flat, to 6, as round as a ball; then the opening closes, until 7.</summary>
    public void Fill(float cotton) => Body.Pose("fill", cotton);

    /// <summary>The tummy: "open", "full" of cotton, or "sewn".</summary>
    public string Seam { set => Body.Slot("seam").Look = value; }

    public void GetEars(int kind) => Body.Slot("ears_l").Look = Body.Slot("ears_r").Look = Of(Ears, kind);
    public void GetColour(int kind) => Body.Skin = Of(Colours, kind);
    public void GetHat(int kind) => Body.Slot("cap").Look = Of(Hats, kind);
    public void GetRibbon(int kind) => Body.Slot("ribbon").Look = Of(Ribbons, kind);

    public override void Invent() =>
        (Made.dollColor, Made.earType, Made.dollHat, Made.dollRibbon) = (Dice.Roll(Colours.Length), Dice.Roll(Ears.Length), Dice.Roll(Hats.Length), Dice.Roll(Ribbons.Length));
}
