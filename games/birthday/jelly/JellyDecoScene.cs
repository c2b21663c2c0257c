/*
 * Runs four choices in a fixed order and hangs each result on one JellyDone, whose node is body.
 * The bars for the props, jellies and ribbons write what was chosen into the save data through
 * Keep or Chosen, while the strawberry step changes only the jelly. Wobble sets the strength of
 * the swaying and OnUpdate lets it fade, so the tower moves on by itself between the steps. Play
 * holds the order, and the stick has to come before the jellies that are threaded on it.
 */
namespace Lumipa.Birthday;

/// <summary>The jelly is built from below: what it stands on, the stick, four jellies that wobble, the strawberry on top, a ribbon.</summary>
[Scene("Birthday_JellyDeco")]
public sealed class JellyDecoScene : KitchenScene
{
    const float Ground = -3.12f, Size = 0.92f, InSight = 0.8f, Lift = 0.35f, Settling = 0.6f;

    readonly JellyDone jelly = new() { IsBeingMade = true };
    readonly Node body, mat = new("mat", 0, Ground + 0.05f) { new Sprite("birthday/jelly/mat") };
    readonly DecoBar props, jellies, ribbons;
    readonly StrawberryOnTop strawberry;
    float swaying;

    protected override string Music => "bgm_jelly";
    protected override Vector2 Heart => body.ToWorld(jelly.Heart);

    public JellyDecoScene() : base("jelly")
    {
        body = new Node("jelly", 0, Ground) { jelly }.Sized(Size);
        props = Offer(new()
        {
            Count = JellyDone.Props.Length, Look = kind => new Node("prop") { new Sprite(JellyDone.Prop(kind)) }, Present = body, Area = new Box(4, 2.6f) { Offset = new(0, 0.8f) },
            Show = jelly.GetProp, Keep = kind => Made.jellyPropIndex = kind, Sound = ToolSounds.OfBar("jelly_5", "jelly_5_plate") with { Put = "cake_9_cream_put" }, StickSound = "jelly_5_plate_stick",
        });
        // IsEnough is constantly false, so of the two conditions only IsFull can come true, when
        // JellyDone.Most jellies are on the stick.
        jellies = new()
        {
            Goods = new() { Count = JellyDone.Kinds.Length, Look = JellyDone.Jelly }, Sound = ToolSounds.OfBar("jelly_6", "jelly_6_jelly"),
            Places = () => [jelly.Jellies.Area], Preview = jelly.Jellies.Preview, Put = Thread, IsEnough = () => false, IsFull = () => jelly.Jellies.Count == JellyDone.Most,
        };
        strawberry = new(jelly, body);
        ribbons = Offer(new()
        {
            Count = JellyDone.Ribbons.Length, Look = kind => new Node("ribbon") { new Sprite(JellyDone.Ribbon(kind)) }.Sized(JellyDone.RibbonSize),
            Present = body, Place = JellyDone.Knot, Area = new Box(3.4f, 2) { Offset = JellyDone.Knot },
            Show = jelly.GetRibbon, Keep = kind => Made.jellyRibbonIndex = kind, Sound = ToolSounds.OfBar("jelly_8", "jelly_8_candle"), StickSound = "jelly_8_candle_stick",
        });
        // The whole row is saved at once, in the order of All, and replaces what was saved before.
        jellies.Chosen += () => Made.jellyIndexs = [.. jelly.Jellies.All.Select(j => j.Item)];
        jelly.Jellies.Landed += _ => Wobble(0.05f);
    }

    protected override void Build()
    {
        base.Build();
        Add(mat);
        Add(body);
        AddSteps(props, jellies, strawberry, ribbons);
    }

    /// <summary>Each jelly sounds a note higher than the one below it.</summary>
    void Thread(Pick pick)
    {
        // The count is read before Put: with two jellies on the stick, the third plays
        // jelly_6_jelly_03.
        Sounds.Play($"jelly_6_jelly_0{jelly.Jellies.Count + 1}");
        jelly.Jellies.Put(pick);
    }

    /// <summary>The whole stick takes part, the lowest first; the higher the tower, the further it sways.</summary>
    void Wobble(float by)
    {
        jelly.Stack.Wobble(by, by);
        // Set, not added, so quick landings don't pile up. The third jelly gives 60 * 0.05 + 1.2 *
        // 3 = 6.6 degrees.
        swaying = 60 * by + 1.2f * jelly.Jellies.Count;
        if (jelly.Jellies.Count >= 3) Onlooker.Friend.Do("nervous");
        // Each sprite starts 0.05 seconds after the one before it, the third thus after 0.1.
        foreach (var (i, thing) in jelly.Jellies.Node.All<Sprite>().Index())
            After(0.05f * i, () => { if (!thing.Node.IsDestroyed) thing.Node.Wobble(by, by, 0.4f); });          // a quick hand has the next one in it already
    }

    protected override void OnUpdate()
    {
        const float Calms = 0.985f, Beat = 6;
        base.OnUpdate();
        // The fading counts updates, not seconds: after 60 of them about 40 % is left.
        swaying *= Calms;
        // The turn is written anew in each update, so a turn given to the stack elsewhere wouldn't
        // last. The sine follows the clock, so a new wobble changes how far it sways and not the
        // beat.
        jelly.Stack.Turn = swaying * MathF.Sin(Beat * Clock.Time);
    }

    protected override async Flow Play()
    {
        await Begin("narr_birth_43_jelly", () => Heart);
        await Do(props);
        Sounds.Play("jelly_6_stick_appear");
        await jelly.GetStick();
        Sounds.Play("narr_birthday_61");
        await Do(jellies);
        await Do(strawberry);
        // The strawberry doesn't come through Landed, so its wobble is started here, stronger than
        // that of a jelly.
        Wobble(0.08f);
        await Do(ribbons);
        await Finish("narr_birthday_62_jelly", ComeInSight);
    }

    /// <summary>From the mat to the strawberry.</summary>
    async Flow ComeInSight()
    {
        // Scaling and both moves take the same 0.6 seconds, so waiting for the last is enough. The
        // mat isn't part of body and has to be lifted by the same amount to stay beneath it.
        body.ScaleTo(InSight, Settling).Ease(InOutQuad);
        mat.MoveBy(0, Lift, Settling);
        await body.MoveBy(0, Lift, Settling);
        await Show(body);
    }
}
