namespace Lumipa.Birthday;

/// <summary>The letter stands open on the table: on its paper the birthday child, cut out with a white rim, and what was stuck and drawn around it.</summary>
public sealed class LetterDone : DoneItem
{
    const string Art = "birthday/common/";
    const float Rim = 0.14f, HeadSize = 0.58f, WholeSize = 0.34f;

    public static readonly string[] Papers = ["sky", "meadow", "sea", "night", "stripes", "cake"], Decos = ["bow", "balloons", "cake", "gift", "sun", "garland"];

    /// <summary>The middle of its paper, and how large that is.</summary>
    public static readonly Vector2 Middle = new(-0.1f, 1.76f), Size = new(4.7f, 3.44f);

    /// <summary>Where its two decorations are stuck.</summary>
    public static readonly Vector2[] Corners = [new(-1.56f, 0.98f), new(1.34f, 2.6f)];

    /// <summary>Beside the child there is room for stickers.</summary>
    public static readonly Vector2[] Free = [new(-1.5f, 2.75f), new(0.75f, 0.38f), new(1.85f, 1.7f), new(-2, 1.95f), new(0.3f, 3.1f)];

    readonly Node paper = new("paper"), child = new("child"), decos = new("decorations");
    readonly Node[] corners = [.. Corners.Select(_ => new Node("corner"))];

    public override float TableSize => 0.27f;
    public override Vector2 Heart => new(0, 1.8f);

    /// <summary>What is stuck on it, anywhere on the paper.</summary>
    public Toppings Stickers { get; } = PartyStickers.On(new Box(Size.X, Size.Y) { Offset = Middle }, () => 1.95f * ChildSize);

    /// <summary>Where it is drawn on; the middle of the paper lies on this node.</summary>
    public Node Sketch { get; } = new("drawing", Middle.X, Middle.Y);

    protected override void Build()
    {
        decos.Add(corners);
        Lay(paper, child, decos, Sketch, new Node("stickers") { Stickers });
        if (IsBeingMade) return;
        GetPaper(Made.letterBase);
        GetChild();
        foreach (var (place, kind) in Made.letterDecos.Take(Corners.Length).Index()) if (kind >= 0) GetDeco(place, kind);
        Stickers.All = Laid(Made.letterLastDecoStickers);
    }

    protected override void OnStart() { if (!IsBeingMade) Run(GetDrawing()); }

    /// <summary>Without a file that can be read it is a letter without a drawing.</summary>
    async Flow GetDrawing() { if (await LetterFile.Instance.Read() is { } drawing) Sketch.Add(new Node("ink") { new Sprite(drawing) }.Sized(Size.Y / drawing.Size.Y)); }

    public Node GetPaper(int kind) => Change(paper, Art + "letter:" + Of(Papers, kind));

    /// <summary>The head of the birthday child; every second time the whole figure.</summary>
    static bool IsHead => Made.characterBirthday / Friend.Hosts % 2 == 0;
    public static Picture Child => Part(IsHead ? "head" : "root");
    static Picture Part(string name) => new Picture($"cast/people/{Friend.NameOf(Made.characterBirthday % Friend.Hosts)}#{name}").Trimmed();

    /// <summary>How large it is on the letter, and where its middle lies.</summary>
    public static float ChildSize => IsHead ? HeadSize : WholeSize;
    public static readonly Vector2 ChildPlace = new(0, 1.8f);

    /// <summary>Where its eyes are.</summary>
    public static Vector2 Face => ChildPlace + ChildSize * (Part("head").Area.Center - Child.Area.Center);

    public Node GetChild()
    {
        var figure = Change(child, Child.Outline(Rim, Paint.White), ChildPlace, ChildSize);
        figure.Need<Sprite>().Pivot = new(0.5f);
        return figure;
    }

    /// <summary>It stands up from the paper, with a small shadow.</summary>
    public Node GetDeco(int place, int kind)
    {
        Picture deco = Art + "letter_deco:" + Of(Decos, kind);
        Change(corners[place], deco.Silhouette(Paint.Plum), Corners[place] + new Vector2(0.07f, -0.09f), 0.86f, Lean(place)).Alpha = 0.25f;
        return Put(corners[place], deco, Corners[place], 0.86f, Lean(place));
    }
    static float Lean(int place) => place == 0 ? 8 : -8;

    public override void Invent()
    {
        Made.letterBase = Dice.Roll(Papers.Length);
        Made.letterDecos = Any(Corners.Length, Decos.Length);
        Made.letterLastDecoStickers = [];
    }
}
