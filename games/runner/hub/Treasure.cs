/*
 * Plays the award of one sticker from beginning to end. OnCreate lays out dusk, halo and the
 * hidden box and sticker; Show then takes them through a single flow, in which each awaited step
 * holds back the next and the others run alongside. It returns when the dusk has lifted.
 */
namespace Lumipa.Runner;

/// <summary>A sticker that was won: it comes in a treasure box out of the window of its world, shows itself, and flies into the book.</summary>
public sealed class Treasure : Component
{
    /// <summary>
    /// Everything stacks up from here: dusk, halo 1 above, box 2, sticker 3, the sparkles 4.
    /// </summary>
    const int Order = Shelf.Near + 2;
    const float Large = 3.1f, Small = 0.5f;
    static readonly Vector2 landing = new(0, -0.9f);

    readonly Dusk dusk = new() { Order = Order };
    readonly Node box = new("box"), sticker = new("sticker");
    readonly Sprite look = new("runner/hub/treasure:shut") { Order = Order + 2 };
    readonly Halo halo = new() { Order = Order + 1 };

    protected override void OnCreate()
    {
        box.Add(look);
        Node.Add(new Node("dusk") { dusk }, new Node("halo", 0, 0.9f) { halo }, box.Hidden(), sticker.Hidden());
    }

    public async Flow Show(Picture won, Vector2 from, Vector2 book)
    {
        Sounds.Play("contents_get_sticker");
        dusk.Fall();
        box.Position = from;
        box.PopIn(1, 0.4f);
        await box.JumpTo(landing, 2, 0.6f);
        await box.Squash(0.3f);
        look.Picture = "runner/hub/treasure:open";
        box.PunchScale(0.2f, 0.4f);
        Effects.Play(Effects.Burst(Paint.Yellow, 1.4f), landing, Order + 1);

        // The outline grows with the picture because the sticker is scaled down afterwards: at a
        // height of 6.2 it is 0.12, and the scale of 0.5 brings it back to 0.06.
        sticker.Add(new Sprite(won.Outline(0.06f * won.Size.Y / Large, Color.White)) { Order = Order + 3, Pivot = new(0.5f) });
        sticker.Position = landing;
        halo.Come(size: 1.5f);
        // Makes the longer side 3.1, whatever the picture's shape.
        float size = Large / Math.Max(won.Size.X, won.Size.Y);
        sticker.PopIn(size, 0.5f);
        await sticker.JumpTo(new(0, 0.9f), 0.8f, 0.5f);
        Sounds.Play("contents_sticker_shown");
        Effects.Play(Effects.Sparkle(size: 2.2f), sticker.WorldPosition, Order + 4);
        await sticker.Wiggle();
        await Seconds(1);
        halo.Run(halo.Leave());
        // Shrinks the longer side to 0.5 in the same 0.7 seconds as the flight, so it isn't
        // awaited.
        sticker.ScaleTo(size * Small / Large, 0.7f);
        await sticker.JumpTo(book, 1, 0.7f).Ease(InQuad);
        Effects.Play(Effects.Sparkle(size: 1), book, Order + 4);
        sticker.Active = false;
        box.PopAway(0.4f);
        await dusk.Lift(0.4f);
    }
}
