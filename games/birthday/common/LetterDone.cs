namespace Lumipa.Birthday;

/// <summary>The letter stands open on the table: on its paper the birthday child, cut out with a white rim, and what was stuck around it.</summary>
public sealed class LetterDone : DoneItem
{
    const string Art = "birthday/common/";

    public static readonly string[] Papers = ["sky", "meadow", "sea", "night", "stripes", "cake"], Decos = ["bow", "balloons", "cake", "gift", "sun", "garland"];
    public static readonly string[] Signs = ["star", "heart", "flower", "smile", "paw", "rainbow"];

    /// <summary>The middle of its paper, and how large that is.</summary>
    public static readonly Vector2 Middle = new(-0.1f, 1.76f), Size = new(4.7f, 3.44f);

    /// <summary>Where its two decorations are stuck.</summary>
    public static readonly Vector2[] Corners = [new(-1.56f, 0.98f), new(1.34f, 2.6f)];

    readonly Node paper = new("paper"), child = new("child"), decos = new("decorations");
    readonly Node[] corners = [.. Corners.Select(_ => new Node("corner"))];

    public override float TableSize => 0.27f;
    public override Vector2 Heart => new(0, 1.8f);
    public override Picture[] Scraps => [.. Signs.Select(s => new Picture(Art + "sticker:" + s)), Art + "letter_deco:bow", Art + "letter_deco:balloons"];

    /// <summary>What is stuck on it, anywhere on the paper.</summary>
    public Toppings Stickers { get; } = new(i => Art + "sticker:" + Of(Signs, i)) { Size = _ => 0.7f, Inside = new Box(Size.X, Size.Y) { Offset = Middle } };

    protected override void Build()
    {
        decos.Add(corners);
        Lay(paper, child, decos, new Node("stickers") { Stickers });
        if (IsBeingMade) return;
        GetPaper(Made.letterBase);
        GetChild();
        foreach (var (place, kind) in Made.letterDecos.Take(Corners.Length).Index()) if (kind >= 0) GetDeco(place, kind);
        Stickers.All = Laid(Made.letterLastDecoStickers);
    }

    public void GetPaper(int kind) => Change(paper, Art + "letter:" + Of(Papers, kind));

    /// <summary>The head of the birthday child; every second time the whole figure.</summary>
    public Node GetChild()
    {
        string name = "cast/people/" + Friend.NameOf(Made.characterBirthday % Friend.Hosts);
        bool isHead = Made.characterBirthday / Friend.Hosts % 2 == 0;
        var figure = Change(child, new Picture(isHead ? name + "#head" : name).Trimmed().Outline(0.14f, Paint.White), new(0, 1.8f), isHead ? 0.58f : 0.34f);
        figure.Need<Sprite>().Pivot = new(0.5f);
        return figure;
    }

    public Node GetDeco(int place, int kind) => Change(corners[place], Art + "letter_deco:" + Of(Decos, kind), Corners[place], 0.86f, place == 0 ? 8 : -8);

    public override void Invent()
    {
        Made.letterBase = Dice.Roll(Papers.Length);
        Made.letterDecos = Any(Corners.Length, Decos.Length);
        Made.letterLastDecoStickers = [];
    }
}
