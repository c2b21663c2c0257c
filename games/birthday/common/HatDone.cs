namespace Lumipa.Birthday;

/// <summary>The party hat, its brim's middle on the node. What lies on it is kept in its own units.</summary>
public sealed class HatDone : DoneItem
{
    const string Art = "birthday/common/";
    const int Most = 5;

    public static readonly string[] Papers = ["white", "purple", "orange", "blue", "yellow", "pink"], Tips = ["star", "heart", "flower", "windmill", "bird", "moon"];
    public static readonly string[] Wools = ["red", "yellow", "green", "blue", "pink", "all"];

    /// <summary>Where the tip's decoration stands, and where the pompoms are sewn on, from left to right.</summary>
    public static readonly Vector2 Tip = new(0, 2.72f);
    public static readonly Vector2[] Brim = [.. Enumerable.Range(0, Most).Select(i => i / 2f - 1).Select(x => new Vector2(1.12f * x, -0.12f + 0.2f * x * x))];

    /// <summary>Where stickers look well that go there by themselves.</summary>
    public static readonly Vector2[] Free = [new(0, 1.3f), new(-0.5f, 0.6f), new(0.45f, 0.7f), new(0.05f, 1.95f), new(0, 0.25f)];

    /// <summary>The paper ends here, and with it every sticker.</summary>
    static readonly Vector2[] cone = [new(0, 2.88f), new(0.12f, 2.78f), new(1.26f, 0.2f), new(1.16f, 0), new(0.6f, -0.14f), new(0, -0.18f), new(-0.6f, -0.14f), new(-1.16f, 0), new(-1.26f, 0.2f), new(-0.12f, 2.78f)];

    readonly Sprite paper = new(Art + "hat");
    readonly Mask inside = Mask.Polygon(cone);
    readonly Node pompoms = new("pompoms"), tip = new("tip");

    public override float TableSize => 0.35f;
    public override Vector2 Heart => new(0, 1.3f);

    /// <summary>What is stuck on it, anywhere on the paper.</summary>
    public Toppings Stickers { get; } = PartyStickers.On(new Polygon(cone));

    static Picture Pompom(string wool) => Art + "pompom:" + wool;

    protected override void Build()
    {
        Lay(new Node("paper") { inside, paper }, new Node("stickers") { Stickers.ShowIn(inside) }, pompoms, tip);
        GetPaper(Made.hatFabric);
        if (IsBeingMade) return;
        Stickers.All = Laid(Made.hatStickers);
        foreach (var (place, wool) in Made.hatPompoms.Take(Brim.Length).Index()) GetPompom(place, wool);
        GetTip(Made.hatTopDeco);
    }

    public void GetPaper(int kind) => paper.Picture = Art + "hat:" + Of(Papers, kind);

    public Node GetTip(int kind) => Change(tip, Art + "hat_tip:" + Of(Tips, kind), Tip);
    public Node GetPompom(int place, int wool) => Put(pompoms, Pompom(Of(Wools, wool)), Brim[place], 0.78f);

    public override void Invent()
    {
        (Made.hatFabric, Made.hatTopDeco, Made.clothIndex) = (Dice.Roll(Papers.Length), Dice.Roll(Tips.Length), Dice.Roll(Friend.Outfits.Length));
        Made.hatPompoms = Any(Brim.Length, Wools.Length);
        Made.hatStickers = [];
    }
}
