/*
 * Runs the making of a doll from the first piece of cloth to its waking. The constructor builds
 * the stand, the doll on it and the steps that work on both; Build puts them into the scene, and
 * Play leads through them in a fixed order. Between the steps the scene moves and scales the
 * stand, so whatever hangs on it, such as outline, opening and paint, goes along. Choices are
 * shown on the doll at once and kept in the party's saved record, from which the colour is read
 * again after spraying.
 */
namespace Lumipa.Birthday;

/// <summary>A doll is sewn: six pieces, cotton, a seam, ears, a colour, a hat and a ribbon. At last it wakes up.</summary>
[Scene("Birthday_Doll")]
public sealed class DollScene : WorkScene
{
    /// <summary>
    /// Round is the doll's full filling and must equal the number of balls in DollCotton, as both
    /// count in the same Fill: 0 is flat, 6 is round. Near multiplies Size, giving 1.15 * 1.86 =
    /// 2.139 while the doll lies, but Dressed is the whole scale of the stand by itself.
    /// </summary>
    const float Size = 1.15f, Near = 1.86f, Dressed = 1.5f, Round = 6;
    static readonly Vector2 foot = new(-0.2f, -3.2f), lying = new(-0.5f, -4.8f), beside = new(-0.9f, -3.2f), friendsPlace = new(-4, -3.1f);
    static readonly Color cards = Color.FromHex("#A9BFD6");

    readonly DollDone doll = new() { IsBeingMade = true };
    readonly Node stand, body = new("doll"), paint = new("paint");
    readonly DollPieces pieces;
    readonly DollCotton cotton;
    readonly DollSewing sewing;
    readonly DecoBar earBar, hatBar, ribbonBar;
    readonly PaintBar sprays;

    public DollScene()
    {
        // The doll sits in a body of its own inside the stand. Thus it can be hidden, wobbled or
        // squashed while the pieces, the paint and the drop places on the stand stay as they are.
        stand = new Node("doll", foot.X, foot.Y) { new SortGroup { Order = Shelf.Scene + 5 }, body }.Sized(Size);
        body.Add(doll);
        (pieces, cotton, sewing) = (new(stand), new(doll, stand), new(doll, stand));
        earBar = Bar(new(DollDone.Ears, [("ear_l", "ears_l"), ("ear_r", "ears_r")], DollDone.At(300, 170), new(3.4f, 1.8f)), doll.GetEars, kind => Made.earType = kind);
        hatBar = Bar(new(DollDone.Hats, [("hat", "cap")], DollDone.At(300, 120), new(3, 2.2f)), doll.GetHat, kind => Made.dollHat = kind);
        ribbonBar = Bar(new(DollDone.Ribbons, [("neck", "ribbon")], DollDone.At(300, 480), new(2.6f, 1.8f)), doll.GetRibbon, kind => Made.dollRibbon = kind);
        sprays = new()
        {
            Over = stand, CanBePutBack = true, Sheets = Spray, Sound = ToolSounds.OfBar("doll_4", "doll_4_color_spray"), InHand = ToolSounds.Of("doll_4_color_spray"), Noise = "doll_4_color_spray", Width = 1.9f, Brush = "cast/brushes/mist",
            Goods = new() { Count = DollDone.Colours.Length, Look = kind => new Node("can") { new Sprite("birthday/doll/spray:" + DollDone.Colours[kind]) }, Cards = cards }, Splash = Mist,
        };
        sprays.Picked += kind => Made.dollColor = kind;
    }

    static PartyRecord Made => PartyData.Instance.saveData;

    protected override string Music => "bgm_doll";
    /// <summary>
    /// Worked out anew at each reading, so it follows the stand when that moves or grows.
    /// </summary>
    protected override Vector2 Heart => stand.ToWorld(doll.Heart);

    protected override void Build()
    {
        Add(new Node("place") { new Workroom("birthday/common/workroom:evening") });
        Add(stand);
        stand.Add(paint);
        foreach (var step in new Step[] { pieces, cotton, sewing, earBar, sprays, hatBar, ribbonBar }) Add(new Node(step.GetType().Name) { step });
    }

    // ---- what there is to choose

    DecoBar Bar(DollOutfit outfit, Action<int> show, Action<int> keep)
    {
        var area = new Box(outfit.Size.X, outfit.Size.Y) { Offset = outfit.Place };
        // Goods in the bar lie outside the stand and so carry Dressed themselves, the scale
        // StandUp gives the stand; what is worn needs only Drawn. Each pick is shown at once
        // through show, but only the last one is handed to keep, when the bar reports that the
        // choice is made.
        var bar = new DecoBar
        {
            Goods = new() { Count = outfit.Kinds.Length, Look = kind => outfit.Loose(kind, DollDone.Drawn * Dressed), Cards = cards }, Sound = ToolSounds.OfBar("doll_4", "doll_4_sticker"), StickSound = "doll_4_sticker_stick",
            Places = () => [new(stand, area)], Preview = kind => Pale(outfit.Worn(kind), size: DollDone.Drawn),
            Put = pick =>
            {
                show(pick.Item);
                Try(outfit.Place);
            },
        };
        bar.Chosen += () => keep(bar.Last);
        return bar;
    }

    void Try(Vector2 at)
    {
        body.Wobble(0.04f, 0.05f);
        Effects.Play(Effects.Sparkle(size: 1.8f), stand.ToWorld(at));
        Onlooker.Friend.Do("clap");
    }

    /// <summary>The same doll in that colour comes to light under the mist.</summary>
    IReadOnlyList<Surface> Spray(int kind)
    {
        // The sheets start hidden and lie over the doll in the stand's own measure, hence places
        // and sizes are multiplied by Drawn. The same surfaces go to the paint bar and into the
        // paint node, where they stay until Colour clears it.
        List<Surface> sheets = [];
        foreach (var (look, place) in DollDone.InColour(kind))
        {
            sheets.Add(new(look, hidden: true));
            paint.Add(new Node("colour", place.X * DollDone.Drawn, place.Y * DollDone.Drawn) { sheets[^1] }.Sized(DollDone.Drawn));
        }
        return sheets;
    }

    static Emitter Mist(int kind) => new()
    {
        Pictures = [new("cast/things/fx/puff")], Rate = 16, Life = (0.4f, 0.8f), Angle = (150, 210), Speed = (1, 2.4f), Size = (0.3f, 0.7f), Growth = (0.4f, 1, 1.3f), FadeFrom = 0.2f, Colors = [Color.Named(inks[kind])], StaysBehind = true,
    };
    /// <summary>
    /// Read by the same number as DollDone.Colours, so it needs an ink for each colour there, in
    /// the same order; a missing one would throw in Mist.
    /// </summary>
    static readonly string[] inks = ["pink", "orange", "yellow", "green", "sky", "violet"];

    // ---- the course of events

    protected override async Flow Play()
    {
        // The real doll stays hidden while DollPieces shows its outline and parts on the same
        // stand. LieDown brings it back once those are gone.
        body.Active = false;
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => Heart;
        // The telling is bound to this step: when the pieces are joined, the using block ends it,
        // even in the middle.
        using (Run(Tell("narr_birthday_67_doll", "narr_birthday_68"))) await Do(pieces);
        await LieDown();
        // Counts run from 1 to 6, so the friend laughs at balls 1, 3 and 5 and is curious at 2, 4
        // and 6. The handler is added before the step starts, or the first ball could go
        // unanswered.
        cotton.Filled += count => Onlooker.Friend.Do(count % 2 == 1 ? "laugh" : "curious");
        await Do(cotton);
        sewing.Pierced += point => { if (point == 1) Onlooker.Answer("surprise", "joy_02"); };
        await sewing.Play();
        await StandUp();
        Sounds.Play("narr_birthday_69");
        await Do(earBar);
        await Colour();
        await Do(hatBar);
        await Do(ribbonBar);
        await Finish("narr_birthday_70", Wake);
    }

    /// <summary>It falls on its back, and is nothing but flat cloth.</summary>
    async Flow LieDown()
    {
        body.Active = true;
        doll.Body.Speed = 0;
        // It starts round, to match the joined pieces it replaces, and loses its filling on the
        // way down. It must end at 0, because DollCotton fills it from there.
        doll.Fill(Round);
        Sounds.Play("doll_2_doll_zoom");
        stand.MoveTo(lying, 0.9f).Ease(InOutSine);
        stand.ScaleTo(Size * Near, 0.9f).Ease(InOutSine);
        // Moving, growing and flattening run together for the same 0.9 seconds; waiting for this
        // one is enough for all three.
        await stand.Value(Round, 0, 0.9f, doll.Fill, doll).Ease(InQuad);
        stand.Squash(0.04f);
        await Seconds(0.4f);
    }

    /// <summary>It shakes itself and stands there.</summary>
    async Flow StandUp()
    {
        Sounds.Play("doll_2_doll_zoom");
        await stand.Animate().TurnTo(4, 0.1f).TurnTo(-4, 0.15f).TurnTo(0, 0.1f);
        // From about 2.14 down to 1.5, the scale for which the goods in the bars are made.
        stand.ScaleTo(Dressed, 0.8f).Ease(InOutSine);
        await stand.MoveTo(beside, 0.8f).Ease(InOutSine);
        stand.Squash(0.08f);
        Live();
        Onlooker.Cheer();
        await Seconds(0.4f);
    }

    /// <summary>Fast asleep.</summary>
    void Live()
    {
        // LieDown and Colour set the speed to 0, so it must be set back before sleep can be seen.
        doll.Body.Speed = 1;
        doll.Body.Play("asleep", loop: true);
    }

    /// <summary>It holds still for it, and sneezes once when it is done.</summary>
    async Flow Colour()
    {
        // The sheets lie still over the doll, so a moving body would slip out from under them.
        doll.Body.Speed = 0;
        doll.Fill(Round);
        await sprays.Play();
        // The doll takes on the colour before the sheets are cleared; the other way round, its old
        // colour would show through for a moment. The number was stored by the Picked handler
        // during spraying.
        doll.GetColour(Made.dollColor);
        paint.Clear();
        Live();
        Sounds.Play("doll_4_sneeze");
        body.Squash(0.12f);
        Effects.Play(Effects.Puff(size: 1.2f), stand.ToWorld(DollDone.At(300, 350)), Shelf.Scene + 8);
        Onlooker.Answer("laugh", "joy_02");
        await Seconds(0.8f);
    }

    /// <summary>It stretches, and the first one it sees is the friend.</summary>
    async Flow Wake()
    {
        await StandInTheLight(friendsPlace, 1.3f);
        Onlooker.Friend.Do("marvel");
        // Waking and surprise are awaited so that each is seen to its end. The loops after them
        // are not, and the dance goes on when this method returns.
        await doll.Body.Play("wake");
        Sounds.Play("doll_3_particle");
        Effects.Play(Effects.Sparkle(size: 2, rim: new(0.5f, 0)), stand.ToWorld(DollDone.At(300, 280)));
        await doll.Body.Play("surprise");
        doll.Body.Play("wave", loop: true);
        Onlooker.Answer("wave", "joy_01");
        await Seconds(1.6f);
        doll.Body.Play("dance", loop: true);
    }
}
