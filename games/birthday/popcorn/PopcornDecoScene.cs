/*
 * Dresses the popcorn: a box is chosen, the popcorn fills it, and a flag is stuck in. The
 * constructor sets up one bar for each choice, both presenting the same body; a bar's Show puts a
 * kind on the popcorn, and its Keep writes the index into Made. Play awaits the bars in that order
 * and shows the body at the end.
 */
namespace Lumipa.Birthday;

/// <summary>The popcorn rains into a box, and a little flag makes it a present.</summary>
[Scene("Birthday_PopcornDeco")]
public sealed class PopcornDecoScene : KitchenScene
{
    const float Size = 1.3f, Ground = -3;
    readonly PopcornDone popcorn = new() { IsBeingMade = true };
    readonly Node body;
    readonly DecoBar boxes, sticks;

    public PopcornDecoScene() : base(Cart, hasStove: false)
    {
        // Made before the bars, because their settings take this very node as Present.
        body = new Node("popcorn", -0.1f, Ground) { popcorn }.Sized(Size);
        boxes = Offer(new()
        {
            Count = PopcornDone.Boxes.Length, Look = kind => new Node("box") { new Sprite(PopcornDone.Box(kind)) }.Sized(Size), Present = body, Area = new Box(3.4f, 3.6f) { Offset = new(0, 1.3f) },
            Show = popcorn.GetBox, Keep = kind => Made.popcornBoxIndex = kind, Sound = ToolSounds.OfBar("popcorn_4", "popcorn_4_plate"), StickSound = "popcorn_4_plate_stick",
        });
        sticks = Offer(new()
        {
            Count = PopcornDone.Sticks.Length, Look = kind => new Node("stick") { new Sprite(PopcornDone.Stick(kind)) }.Sized(Size),
            Present = body, Place = PopcornDone.Top, Area = new Box(3.4f, 4) { Offset = new(0, 1.8f) }, Hops = true,
            Show = popcorn.GetStick, Keep = kind => Made.popcornStickIndex = kind, Sound = ToolSounds.OfBar("popcorn_5", "popcorn_5_flag"), StickSound = "popcorn_5_flag_stick",
        });
    }

    protected override string Music => "bgm_popcorn";
    /// <summary>
    /// Goes through the body, so that its place and its size of 1.3 count.
    /// </summary>
    protected override Vector2 Heart => body.ToWorld(popcorn.Heart);

    protected override void Build()
    {
        base.Build();
        Add(body);
        AddSteps(boxes, sticks);
    }

    protected override async Flow Play()
    {
        await Begin("narr_birth_43_pizza", () => Heart);
        await Do(boxes);
        Sounds.Play("popcorn_5_");
        // Awaited, so the flags are not offered until the filling has ended.
        await popcorn.Fill();
        Onlooker.Cheer();
        await Seconds(0.4f);
        await Do(sticks);
        await Finish("narr_birthday_62_popcorn", () => Show(body));
    }
}
