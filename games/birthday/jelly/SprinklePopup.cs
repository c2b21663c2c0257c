/*
 * Shows a large strawberry in a close-up and lets a bar of shakers strew on two surfaces, the
 * strawberry and the plate beside it. Only the sprinkles on the strawberry are kept: Chosen writes
 * them to the save data, from where other strawberries take them. Play opens the popup, waits for
 * the bar, shows the laughing face for a moment and closes again.
 */
namespace Lumipa.Birthday;

/// <summary>Up close the strawberry gets its sprinkles, as many as the child likes.</summary>
public sealed class SprinklePopup : Step
{
    const float Size = 1.14f, Aside = -0.5f, Seat = -1.02f;
    static readonly Rect plate = new(-2, -1.1f, 4, 0.5f);
    readonly CloseUp popup = new() { Back = new Picture("birthday/cooking/kitchen:jelly").Soft(0.14f), AppearSound = "jelly_4_popup_open", DisappearSound = "jelly_4_popup_close" };
    readonly Strawberry large = new() { Dips = 3 };
    /// <summary>
    /// The plate reaches from -2 to 2, and the test lets through only points more than 1.1 from its
    /// middle. That leaves a strip 0.9 wide on either side of the strawberry.
    /// </summary>
    readonly Sprinkles beside = new(Strawberry.Grain) { On = plate, Places = kind => Sprinkles.Spread(6, plate, p => Math.Abs(p.X) > 1.1f, 30 * kind) };
    readonly Shaker bar;

    public SprinklePopup()
    {
        bar = new()
        {
            Goods = new() { Count = Strawberry.Kinds.Length, Look = kind => new Node("shaker") { new Sprite("birthday/jelly/shaker:" + Strawberry.Kinds[kind]) } }, On = [large.Sprinkles, beside], Mouth = new(0, 0.9f),
            Sound = ToolSounds.OfBar("jelly_4", "jelly_4_sprinkle"), InHand = new() { Put = "jelly_4_sprinkle_put" }, Noise = "jelly_4_sprinkle",
        };
        bar.Chosen += () => PartyData.Instance.saveData.strawberryToppingDatas = large.Kept;
    }

    protected override void OnCreate()
    {
        Node Stand(string part) => new(part, Aside, Seat) { new Sprite($"birthday/jelly/stand#{part}") };
        // The order is from back to front: the strawberry stands between the two halves of its
        // stand, and what missed it comes last.
        popup.Inside.Add(Stand("back"), new Node("strawberry", Aside, 0.32f) { large }.Sized(Size), Stand("front"), new Node("what missed", Aside, Seat) { beside });
        Add(popup);
        Add(new Node("shakers") { bar });
    }

    public override async Flow Play()
    {
        await popup.Come();
        await bar.Play();
        large.Mood = ("happy", "laugh");
        await Seconds(0.8f);
        await popup.Leave();
    }
}
