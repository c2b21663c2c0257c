namespace Lumipa.Birthday;

public sealed class DollDone : DoneItem
{
    static readonly string[] ears = ["bear", "rabbit", "mouse", "cat", "lamb", "dog"], colours = ["pink", "orange", "yellow", "green", "blue", "violet"];
    static readonly string[] hats = ["straw", "sailor", "crown", "bobble", "wreath", "top"], ribbons = ["bow", "scarf", "bell", "flower", "beads", "medal"];

    public override Puppet Body { get; } = new("birthday/common/doll") { Height = 4 };

    public override float TableSize => 0.3f;
    public override Vector2 Heart => new(0, 2);
    public override Picture[] Scraps => ["cast/things/fx/cloud", "birthday/common/pompom:red", "birthday/common/pompom:yellow", "birthday/common/letter_deco:bow"];

    protected override void Build()
    {
        Body.Skin = Of(colours, Made.dollColor);
        Body.Slot("ears_l").Look = Body.Slot("ears_r").Look = Of(ears, Made.earType);
        Body.Slot("cap").Look = Of(hats, Made.dollHat);
        Body.Slot("ribbon").Look = Of(ribbons, Made.dollRibbon);
        Node.Add(Body);
    }

    public override void Invent() =>
        (Made.dollColor, Made.earType, Made.dollHat, Made.dollRibbon) = (Dice.Roll(colours.Length), Dice.Roll(ears.Length), Dice.Roll(hats.Length), Dice.Roll(ribbons.Length));
}
