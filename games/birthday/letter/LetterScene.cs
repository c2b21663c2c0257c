/*
 * Leads the child through one birthday letter: a paper, the cutting, decorations in the corners, a
 * drawing, stickers, and the reading by the friend. One LetterDone hangs on the node stand, and
 * the cutting, the drawing and the callbacks of the three bars work on that same object, so a step
 * finds there what earlier ones left. The constructor wires the bars, Build hangs everything into
 * the scene, and Play awaits the steps in their order. Choices are copied into the saved
 * PartyRecord when the bar for them has ended, not at each pick.
 */
namespace Lumipa.Birthday;

/// <summary>A birthday letter: paper, the birthday child's picture, things that stand up from it, a drawing, and stickers.</summary>
[Scene("Birthday_Letter")]
public sealed class LetterScene : WorkScene
{
    /// <summary>
    /// Scale of stand and of all that hangs under it. A decoration in the bar does not hang there,
    /// so Deco multiplies by it (0.86 * 1.3 = 1.118), and the preview is given 1 / Size to take it
    /// out again.
    /// </summary>
    const float Size = 1.3f;
    static readonly Vector2 foot = new(-0.35f, -3.2f), beside = new(-1, -2.35f), reader = new(-4.9f, -2.65f);
    static readonly Color cards = Color.FromHex("#D8E4F6");

    readonly LetterDone letter = new() { IsBeingMade = true };
    readonly Node stand;
    readonly Node[] corners = [.. LetterDone.Corners.Select(c => new Node("corner", c.X, c.Y))];
    /// <summary>
    /// Kept in a field because IntoTheLight raises its order later, to bring the letter in front of
    /// the dusk.
    /// </summary>
    readonly SortGroup group = new() { Order = Shelf.Scene + 3 };
    readonly Dusk dusk = new() { Order = Shelf.Near + 2 };
    readonly LetterCutting cutting;
    readonly LetterDrawing drawing;
    readonly DecoBar papers, decos, stickers;
    /// <summary>
    /// The decoration in each corner, by the index of the corner; -1 stands for a corner left
    /// empty. GetDeco writes at pick.At, so LetterDone.Corners must not have more entries than
    /// there are slots here.
    /// </summary>
    readonly int[] chosen = [-1, -1];
    /// <summary>
    /// The sheet put down last. GetPaper overwrites it at each pick, and Play saves it once the bar
    /// has ended.
    /// </summary>
    int paper;

    public LetterScene()
    {
        stand = new Node("letter", foot.X, foot.Y) { group, letter }.Sized(Size);
        stand.Add(corners);
        (cutting, drawing) = (new(letter, dusk), new(letter));
        // A paper may be dropped anywhere on the letter: the box has its full size and is shifted
        // to its middle.
        var area = new Box(LetterDone.Size.X, LetterDone.Size.Y) { Offset = LetterDone.Middle };
        papers = new()
        {
            Goods = new() { Count = LetterDone.Papers.Length, Look = Paper, Cards = cards }, Sound = ToolSounds.OfBar("letter_1", "letter_1_paper"), StickSound = "letter_1_paper_stick",
            Places = () => [new(stand, area)], Put = GetPaper, Preview = kind => Pale(new Node("letter") { new Sprite("birthday/common/letter:" + LetterDone.Papers[kind]) }),
        };
        // IsEnough is true whatever has been placed, so corners may keep their -1.
        decos = new()
        {
            Goods = new() { Count = LetterDone.Decos.Length, Look = Deco, Cards = cards }, Sound = ToolSounds.OfBar("letter_3", "letter_3_paper"), StickSound = "letter_3_paper_stick",
            Places = () => corners.Select(c => new BarPlace(c, new Circle(0.7f))), Put = GetDeco, Preview = kind => Pale(Deco(kind), size: 1 / Size), Invites = corners.Length, IsEnough = () => true,
        };
        // Places is a function, so the free spots can be worked out anew from the stickers that
        // lie there by then.
        stickers = new()
        {
            Goods = PartyStickers.For(letter.Stickers, PartyStickers.Count, Size, cards), Sound = ToolSounds.OfBar("letter_5", "letter_5_sticker"), StickSound = "letter_5_sticker_stick",
            Places = () => PartyStickers.Places(letter.Stickers, LetterDone.Free, LetterDone.Face), Put = Stick, Invites = 3, IsEnough = () => true, IsFull = () => letter.Stickers.Count >= PartyStickers.Most,
        };
    }

    static PartyRecord Made => PartyData.Instance.saveData;

    protected override string Music => "bgm_letter";
    protected override Vector2 Heart => stand.ToWorld(LetterDone.Middle);

    protected override void Build()
    {
        Add(new Node("place") { new Workroom("birthday/common/workroom:noon") });
        Add(stand);
        Add(new Node("dusk") { dusk });
        foreach (var step in new Step[] { papers, cutting, decos, drawing }) Add(new Node(step.GetType().Name) { step });
        Add(new Node("stickers") { new SortGroup { Order = Shelf.Menu }, stickers });
    }

    // ---- what there is to choose

    static Node Paper(int kind) => new Node("paper") { new Sprite("birthday/common/letter:" + LetterDone.Papers[kind]) { Pivot = new(0.5f) } }.Sized(0.27f);
    static Node Deco(int kind) => new Node("decoration") { new Sprite("birthday/common/letter_deco:" + LetterDone.Decos[kind]) { Pivot = new(0.5f) } }.Sized(0.86f * Size);

    /// <summary>The sheet sails down and stands still.</summary>
    void GetPaper(Pick pick)
    {
        paper = pick.Item;
        var sheet = letter.GetPaper(paper);
        (sheet.Position.Y, sheet.Turn) = (1.1f, 9);
        sheet.MoveY(0, 0.5f).Ease(OutBounce);
        sheet.Animate().TurnTo(-4, 0.25f).Ease(InOutSine).TurnTo(0, 0.25f);
        Onlooker.Friend.Do("curious");
    }

    /// <summary>It springs up like in a pop-up book.</summary>
    void GetDeco(Pick pick)
    {
        chosen[pick.At] = pick.Item;
        var deco = letter.GetDeco(pick.At, pick.Item);
        deco.Scale.Y = 0;
        // Only the height was set to zero, so the width still holds the size that GetDeco of the
        // letter gave it, and serves as the goal.
        deco.Animate().ScaleY(deco.Scale.X, 0.5f).Ease(OutBack);
        Effects.Play(Effects.Sparkle(size: 1.2f), deco.WorldPosition);
        Onlooker.Friend.Do("clap");
    }

    /// <summary>A kiss or a moustache on the birthday child is too much for the friend.</summary>
    void Stick(Pick pick)
    {
        letter.Stickers.Lay(pick);
        stand.Wobble(0.01f, 0.015f);
        // The sticker must be laid first, because its place is read from the last entry of the
        // list. A joke 1.0 away from the face gets the laugh, one 1.3 away does not.
        if (PartyStickers.IsJoke(pick.Item) && Vector2.Distance(letter.Stickers.All.Last().Place, LetterDone.Face) < 1.2f) Onlooker.Answer("laugh", "joy_02");
    }

    // ---- the course of events

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => Heart;
        Sounds.Play("narr_birthday_75");
        await Do(papers);
        Made.letterBase = paper;
        await cutting.Play();
        Onlooker.Answer("laugh", "joy_02");
        await Do(decos);
        // The spread makes a new collection, so the record does not share the array with this
        // scene.
        Made.letterDecos = [.. chosen];
        await IntoTheLight();
        // Subscribed before the drawing is played, or its start could be missed.
        drawing.Started += () => Onlooker.Friend.Do("curious");
        await Do(drawing);
        await Do(stickers);
        Made.letterLastDecoStickers = PizzaToppingData.Of(letter.Stickers);
        await Finish("narr_birthday_77", Read);
    }

    async Flow IntoTheLight()
    {
        Sounds.Play("letter_4_popup_open");
        // The dusk lies at Shelf.Near + 2, so the letter goes to + 5 before the darkness falls.
        // Left at its old order it would be darkened too.
        group.Order = Shelf.Near + 5;
        stand.Squash(0.03f);
        await dusk.Fall();
    }

    /// <summary>It hops over to the friend, who reads it, laughs and comes round the table to stand beside it.</summary>
    async Flow Read()
    {
        const float Held = 0.92f;
        Sounds.Play("letter_5_particle");
        Effects.Play(Effects.Sparkle(size: 3, rim: new(1.4f, 0.4f)), Heart);
        dusk.Lift();
        await Seconds(0.5f);
        Sounds.Play("letter_4_popup_close");
        ComeNearer(new(-2.2f, 0), 1.3f);
        // Not awaited: the letter shrinks from 1.3 to 0.92 while the arc carries it, both in 0.7
        // seconds, and the squash marks the landing.
        stand.ScaleTo(Held, 0.7f);
        await stand.ArcTo(beside, 1, 0.7f);
        stand.Squash(0.08f);
        Onlooker.LooksAt = () => stand.ToWorld(LetterDone.Middle);
        Onlooker.Friend.Do("marvel");
        await Seconds(1.4f);
        Onlooker.Answer("laugh", "joy_02");
        await Seconds(0.8f);
        await StandInTheLight(reader, 1.15f);
    }
}
