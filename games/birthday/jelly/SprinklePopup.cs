namespace Lumipa.Birthday;

/// <summary>Up close the strawberry gets its sprinkles, as many as the child likes.</summary>
public sealed class SprinklePopup : Step
{
    const float Size = 1.42f, Aside = -0.5f;
    readonly IngamePopUp popup = new() { Back = new Picture("birthday/cooking/kitchen:jelly").Soft(0.14f), AppearSound = "jelly_4_popup_open", DisappearSound = "jelly_4_popup_close" };
    readonly Strawberry large = new() { Dips = 3 };
    readonly Shaker bar;

    public SprinklePopup() => bar = new()
    {
        Goods = new() { Count = Strawberry.Kinds.Length, Look = kind => new Node("shaker") { new Sprite("birthday/jelly/shaker:" + Strawberry.Kinds[kind]) } }, On = [large.Sprinkles], Mouth = new(0, 0.9f),
        Sound = ToolSounds.OfBar("jelly_4", "jelly_4_sprinkle"), InHand = new() { Put = "jelly_4_sprinkle_put" }, Noise = "jelly_4_sprinkle",
    };

    /// <summary>What was strewn, as it is kept.</summary>
    public List<StrawberryToppingData> Kept => large.Kept;

    protected override void OnCreate()
    {
        popup.Inside.Add(new Node("strawberry", Aside, 0.15f) { large }.Sized(Size));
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
