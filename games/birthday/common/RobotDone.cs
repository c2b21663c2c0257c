namespace Lumipa.Birthday;

/// <summary>The robot: head, body and legs of six characters, and whatever he got. On the table he does as the friends do.</summary>
public sealed class RobotDone : DoneItem
{
    const string Art = "birthday/common/robot";
    const float ThingSize = 1.05f;

    /// <summary>The six characters.</summary>
    public static readonly string[] Colours = ["blue", "pink", "green", "purple", "yellow", "red"];
    public static readonly string[] Wings = ["bird", "butterfly", "jet", "propeller", "dragon", "cloud"];
    public static readonly string[] Things = ["umbrella", "magnet", "wand", "glove", "bubbles", "rod"];
    public static readonly string[] Badges = ["star", "heart", "bolt", "gear", "paw", "smile"];

    /// <summary>His rows from above, and what in the drawing belongs to each.</summary>
    static readonly (string Picture, string[] Slots)[] rows =
    [
        ("head", ["skull", "feather"]), ("trunk", ["torso", "pad_l", "pad_r", "cuff_l", "cuff_r"]), ("legs", ["limb_l", "limb_r", "sole_l", "sole_r"]),
    ];

    public override Puppet Body { get; } = new(Art) { Height = 4 };

    public override float TableSize => 0.36f;
    public override Vector2 Heart => new(0, 2);

    /// <summary>A part alone, at its place in the whole robot: three of them on one point are one.</summary>
    public static Picture Part(int row, int colour) => new Picture($"{Art}#{rows[row].Picture}:{Of(Colours, colour)}").Trimmed();
    public static Picture Hand(string look) => new Picture(Art + "#fist_l").With("fist_l", look).Trimmed();

    protected override void Build()
    {
        for (int row = 0; row < rows.Length; row++)
            foreach (string slot in rows[row].Slots) Body.Slot(slot).Look = Of(Colours, At(Made.robotParts, row));
        Node.Add(Body);
        if (IsBeingMade) return;
        GetHands();
        GetWings(Made.robotWing);
        Take(Made.robotWeapon);
        Pin(Made.robotLogo);
    }

    public void GetHands()
    {
        Body.Slot("fist_l").Look = Body.Slot("fist_r").Look = "open";
        Body.Slot("screw_l").Look = Body.Slot("screw_r").Look = "on";
    }

    public void GetWings(int kind) => Body.Slot("wing_l").Look = Body.Slot("wing_r").Look = Of(Wings, kind);
    public void Pin(int kind) => Body.Slot("badge").Look = Of(Badges, kind);

    /// <summary>The hand closes round it; a glove lies over the hand.</summary>
    public void Take(int kind)
    {
        string thing = Of(Things, kind);
        bool isWorn = thing == "glove";
        Body.Hold("prop_l", isWorn ? null : new Picture("birthday/common/robot_thing:" + thing), ThingSize);
        Body.Slot("fist_l").Look = isWorn ? thing : "grip";
    }

    public override void Invent()
    {
        Made.robotParts = Any(rows.Length, Colours.Length);
        (Made.robotWing, Made.robotWeapon, Made.robotLogo) = (Dice.Roll(Wings.Length), Dice.Roll(Things.Length), Dice.Roll(Badges.Length));
    }
}
