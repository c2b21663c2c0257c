namespace Lumipa.Birthday;

public sealed class DollDone : DoneItem
{
    public static readonly string[] Ears = ["bear", "rabbit", "mouse", "cat", "lamb", "dog"], Colours = ["pink", "orange", "yellow", "green", "blue", "violet"];
    public static readonly string[] Hats = ["straw", "sailor", "crown", "bobble", "wreath", "top"], Ribbons = ["bow", "scarf", "bell", "flower", "beads", "medal"];

    public override Puppet Body { get; } = new("birthday/common/doll") { Height = 4 };

    public override float TableSize => 0.3f;
    public override Vector2 Heart => new(0, 2);
    public override Picture[] Scraps => ["cast/things/fx/cloud", "birthday/common/pompom:red", "birthday/common/pompom:yellow", "birthday/common/letter_deco:bow"];

    protected override void Build()
    {
        Node.Add(Body);
        if (IsBeingMade) return;
        GetEars(Made.earType);
        GetColour(Made.dollColor);
        GetHat(Made.dollHat);
        GetRibbon(Made.dollRibbon);
    }

    public void GetEars(int kind) => Body.Slot("ears_l").Look = Body.Slot("ears_r").Look = Of(Ears, kind);
    public void GetColour(int kind) => Body.Skin = Of(Colours, kind);
    public void GetHat(int kind) => Body.Slot("cap").Look = Of(Hats, kind);
    public void GetRibbon(int kind) => Body.Slot("ribbon").Look = Of(Ribbons, kind);

    public override void Invent() =>
        (Made.dollColor, Made.earType, Made.dollHat, Made.dollRibbon) = (Dice.Roll(Colours.Length), Dice.Roll(Ears.Length), Dice.Roll(Hats.Length), Dice.Roll(Ribbons.Length));
}
