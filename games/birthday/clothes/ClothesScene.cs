/*
 * Runs the making of one party hat as a fixed chain: Play awaits paper, cutting, gluing, rolling
 * up, tip, pompoms and stickers in that order, since later steps build on what earlier ones left
 * behind. Two nodes carry the work, the flat paper and the stand with the cone; the stand stays
 * hidden until RollUp swaps them. While a bar is at work, it calls back into the Get methods or
 * Stick, which change the sheet or the hat at once. Its result goes into the party record after
 * the bar has ended.
 */
namespace Lumipa.Birthday;

/// <summary>A party hat is made: from a sheet of paper to the last sticker.</summary>
[Scene("Birthday_Clothes")]
public sealed class ClothesScene : WorkScene
{
    const float SheetSize = 0.88f, HatSize = 1.3f;
    static readonly Vector2 point = new(-0.1f, -0.78f), foot = new(-0.5f, -2.85f);
    static readonly Color cards = Color.FromHex("#CFE6DF");
    /// <summary>
    /// Picked by fabrics.Last, so the order must match HatDone.Papers, with a colour for each:
    /// paper 1 is cut as violet.
    /// </summary>
    static readonly Color[] papers = [Paint.Cream, Paint.Violet, Paint.Orange, Paint.Blue, Paint.Yellow, Paint.Pink];

    readonly HatSheet sheet = new();
    readonly HatDone hat = new() { IsBeingMade = true };
    readonly Node table = new("table"), paper, stand, idea = new Node("idea", -3.55f, 1.2f).Hidden();
    readonly HatCutting cutting;
    readonly HatGluing gluing;
    readonly DecoBar fabrics, tips, stickers;
    readonly FillBar pompoms;

    public ClothesScene()
    {
        paper = new Node("sheet", point.X, point.Y) { new SortGroup { Order = Shelf.Scene + 3 }, sheet }.Sized(SheetSize);
        // shade is declared further down, yet ready here: field initializers run before the
        // constructor's body.
        stand = new Node("hat", foot.X, foot.Y) { new SortGroup { Order = Shelf.Scene + 5 }, shade, hat }.Sized(HatSize).Hidden();
        (cutting, gluing) = (new(sheet), new(sheet));
        fabrics = new()
        {
            Goods = Goods(HatDone.Papers.Length, Sheet), Sound = ToolSounds.OfBar("cloth_1", "cloth_1_paper"), StickSound = "cloth_1_paper_stick",
            Places = () => [new(table, new Box(6.4f, 3) { Offset = new(-0.3f, -1.9f) })], Put = GetPaper,
            Preview = kind => Pale(new("sheet") { new Sprite("birthday/clothes/sheet#whole:" + HatDone.Papers[kind]) }, point, SheetSize),
        };
        var sound = ToolSounds.OfBar("cloth_2", "cloth_2_paper");
        // Tip brings a scale of HatSize, and so does the stand the preview is placed on; 1 /
        // HatSize makes up for counting it twice.
        tips = new()
        {
            Goods = Goods(HatDone.Tips.Length, Tip), Sound = sound, StickSound = "cloth_2_paper_stick_01",
            Places = () => [new(stand, new Box(2.4f, 2.2f) { Offset = HatDone.Tip })], Put = GetTip, Preview = kind => Pale(Tip(kind), HatDone.Tip, 1 / HatSize),
        };
        // IsEnough is true whatever the count, so a hat may do without stickers; IsFull sets the
        // upper limit.
        stickers = new()
        {
            Goods = PartyStickers.For(hat.Stickers, PartyStickers.OnHats, HatSize, cards), Sound = sound, StickSound = "cloth_2_paper_stick_03",
            Places = () => PartyStickers.Places(hat.Stickers, HatDone.Free), Put = Stick, Invites = 3, IsEnough = () => true, IsFull = () => hat.Stickers.Count >= PartyStickers.Most,
        };
        // One place for each point of HatDone.Brim, in its order: GetPompom uses pick.At as the
        // index into wool and answers.
        pompoms = new()
        {
            Goods = Goods(HatDone.Wools.Length, Pompom), Sound = sound, StickSound = "cloth_2_paper_stick_02",
            Places = () => HatDone.Brim.Select(place => new BarPlace(stand, new Circle(0.42f) { Offset = place }) { Preview = kind => Pale(Pompom(kind), place, 1 / HatSize) }), Fill = GetPompom,
        };
    }
    /// <summary>
    /// Reaches from -1.5 to 1.7 across, so its middle lies 0.1 to the right of the stand's foot.
    /// </summary>
    static readonly Rect shadow = new(-1.5f, -0.36f, 3.2f, 0.46f);
    readonly Drawing shade = new(shadow, p => p.Oval(shadow, Paint.Plum.Fade(0.2f)));

    static PartyRecord Made => PartyData.Instance.saveData;

    protected override string Music => "bgm_cloth";

    protected override void Build()
    {
        Add(new Node("place") { new Workroom("birthday/common/workroom:morning") });
        Add(table);
        Add(idea);
        Add(paper);
        Add(stand);
        // The nodes are named after the type, so the three DecoBars share a name and can't be told
        // apart by it.
        foreach (var step in new Step[] { fabrics, cutting, gluing, tips, pompoms, stickers }) Add(new Node(step.GetType().Name) { step });
    }

    // ---- what there is to choose

    static BarGoods Goods(int count, Func<int, Node> look) => new() { Count = count, Look = look, Cards = cards };

    static Node Sheet(int kind) => new Node("sheet") { new Sprite(new Picture("birthday/clothes/sheet#swatch:" + HatDone.Papers[kind]).Trimmed()) { Pivot = new(0.5f) } }.Sized(0.44f);
    static Node Tip(int kind) => new Node("tip") { new Node("middle", 0, -0.5f) { new Sprite("birthday/common/hat_tip:" + HatDone.Tips[kind]) } }.Sized(HatSize);
    static Node Pompom(int kind) => new Node("pompom") { new Sprite("birthday/common/pompom:" + HatDone.Wools[kind]) }.Sized(0.78f * HatSize);

    void GetPaper(Pick pick)
    {
        // Lay starts the paper near where it was let go and ends running tweens first, so another
        // choice may come while the last sheet still slides.
        sheet.Lay(pick.Item, pick.Thing.WorldPosition);
        Onlooker.Friend.Do("think");
        ThinkOfHat();
    }

    /// <summary>The friend knows what will become of it.</summary>
    void ThinkOfHat()
    {
        idea.Clear();
        // Reads fabrics.Last, not the pick, so the bar must have set it before it calls Put.
        idea.Add(new Node("cloud") { new Sprite("cast/ui/wish") }, new Node("hat", 1.02f, 1) { new Sprite("birthday/common/hat:" + HatDone.Papers[fabrics.Last]) }.Sized(0.42f));
        idea.PopIn(0.8f, 0.5f);
    }

    void GetTip(Pick pick)
    {
        hat.GetTip(pick.Item).PunchTurn(24, 1.4f, 5);
        Jiggle(0.05f);
        Effects.Play(Effects.Sparkle(size: 1.4f), stand.ToWorld(HatDone.Tip));
        Onlooker.Friend.Do("laugh");
    }

    async Flow GetPompom(Pick pick)
    {
        // The hat makes its own ball below; the one that was carried would otherwise stay as a
        // second.
        pick.Thing.Destroy();
        wool[pick.At] = pick.Item;
        var ball = hat.GetPompom(pick.At, pick.Item);
        ball.PunchScale(0.35f, 0.6f);
        // Place 0 knocks the hat by 5, place 2 not at all, place 4 by -5: the ends of the brim tip
        // it opposite ways.
        stand.PunchTurn(2.5f * (2 - pick.At), 0.6f, 3);
        Effects.Play(Effects.Puff(size: 0.6f), ball.WorldPosition);
        Onlooker.Friend.Do(answers[pick.At]);
        await Seconds(0.3f);
    }
    /// <summary>
    /// The kind of wool at each place of the brim. It starts as 0, which is a kind too, so it says
    /// something only about places that were filled.
    /// </summary>
    readonly int[] wool = new int[HatDone.Brim.Length];
    /// <summary>
    /// Indexed by the place on the brim, so HatDone.Brim may not grow beyond these five without
    /// another answer.
    /// </summary>
    static readonly string[] answers = ["clap", "yes", "laugh", "marvel", "cheer"];

    void Stick(Pick pick)
    {
        hat.Stickers.Lay(pick);
        Jiggle(0.02f);
    }

    void Jiggle(float by) => stand.Wobble(by, by);

    // ---- the course of events

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => new(-0.3f, -1.5f);
        // The telling runs beside the choice, and the using ends it as soon as the paper is
        // settled.
        using (Run(Tell("narr_birthday_78", "narr_birthday_79"))) await Do(fabrics);
        Made.hatFabric = fabrics.Last;
        // The cutting needs its colour before it starts. The cone gets its paper while still
        // hidden, to be ready when RollUp shows it.
        cutting.Paper = papers[fabrics.Last];
        hat.GetPaper(fabrics.Last);
        await Do(cutting);
        await gluing.Play();
        await RollUp();
        Sounds.Play("narr_birthday_80");
        await Do(tips);
        Made.hatTopDeco = tips.Last;
        await Do(pompoms);
        // A new collection, so the record does not hang on to the scene's own array.
        Made.hatPompoms = [.. wool];
        await Do(stickers);
        Made.hatStickers = PizzaToppingData.Of(hat.Stickers);
        await Admire();
        await GoOn();
    }

    /// <summary>The sheet springs up into a cone, and the friend starts.</summary>
    async Flow RollUp()
    {
        const float Takes = 0.9f;
        Sounds.Play("cloth_1_cone_made");
        // The sheet's node is the point of the hat, so it goes where the standing cone has its
        // tip: 2.88 * 1.3 = 3.74 above the foot, at a height of about 0.89.
        paper.MoveTo(foot + new Vector2(0, 2.88f) * HatSize, Takes).Ease(InOutQuad);
        paper.ScaleTo(HatSize, Takes).Ease(InOutQuad);
        idea.PopAway(0.3f);
        // Not awaited: the friend starts 0.54 seconds into the 0.9, while the paper is still
        // rolling.
        Run(Alarm(0.6f * Takes));
        // Moving, scaling and rolling take equally long, so awaiting this one is enough before the
        // paper gives way to the finished hat in the same spot.
        await sheet.RollUp(Takes);
        (paper.Active, stand.Active) = (false, true);
        stand.Squash(0.16f);
        Effects.Play(Effects.Dust(Paint.White, 1.4f), foot, Shelf.Scene + 6);
        Effects.Play(Effects.Sparkle(size: 2.6f), foot + new Vector2(0, 1.6f));
        await Seconds(0.7f);
        Onlooker.Cheer();
        await Seconds(0.5f);
    }

    async Flow Alarm(float after)
    {
        await Seconds(after);
        Onlooker.Friend.Do("surprise");
    }

    /// <summary>It hops onto the friend's head, and he shows himself.</summary>
    async Flow Admire()
    {
        var friend = Onlooker.Friend;
        Sounds.Play("narr_birthday_81");
        friend.Do("surprise");
        // The shadow is part of the stand and would fly up along with the hat.
        shade.Enabled = false;
        // Measured once, before the flight; the hat does not follow a head that moves afterwards.
        var head = friend.Body.Bone("hat").WorldPosition;
        stand.Need<SortGroup>().Order = Shelf.Held;
        ComeNearer(new(-2.9f, 0.95f), 1.35f);
        // As long as the arc, so that the hat has its final size when it lands.
        stand.ScaleTo(hat.TableSize, 0.8f);
        await stand.ArcTo(head, 2.4f, 0.8f);         // from above, not across his face
        stand.Active = false;
        // A new hat, without IsBeingMade, replaces the stand hidden just before, so only one is
        // seen.
        friend.Wear(new HatDone()).Wobble(0.1f, 0.12f);
        Sounds.Play("cloth_2_particle");
        Effects.Play(Effects.Sparkle(size: 2.4f, rim: new(0.4f, 0.4f)), head);
        Onlooker.Answer("proud", "joy_02");
        await Seconds(2.2f);
    }
}
