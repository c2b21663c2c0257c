/*
 * Shows a bone in a pop-up and has its dirty picture wiped off the clean one. OnCreate builds the
 * pop-up once and must have run before Brush, which adds new pictures and a new brush on each call
 * and destroys them afterwards. Brush ends while the pop-up is still leaving.
 */
namespace Lumipa.Dinosaur;

/// <summary>A bone full of earth is looked at from near by, and brushed until it shines.</summary>
public sealed class DigPopupBone : Component
{
    public static readonly Vector2 Room = new(5.4f, 3.5f);
    static readonly Vector2 away = new(9, 0), waits = new(4.7f, -1.7f);
    IngamePopUp popup = null!;

    public required Site Site { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu });
        Node.Add(popup = new() { Back = new Picture($"dinosaur/dig/excavation/{Site.Name}_pit").Soft(0.3f), AppearSound = "volcano_4_popup_open", DisappearSound = "volcano_4_popup_close" });
    }

    /// <summary>Over when it is clean and shines; the close-up leaves by itself.</summary>
    public async Flow Brush(Picture dirty, Picture clean)
    {
        var earth = new Surface(dirty) { Order = 1 };
        var shown = new Node("shown") { clean.In(Room, new Sprite(clean), earth) };
        popup.Inside.Add(shown);
        var brush = new Tool { Sound = ToolSounds.Of("volcano_4_brush"), StaysWhereDropped = true, ShowsWay = true };
        // Has the same offset as the scratch tip below, so crumbs fly where the bristles wipe;
        // move both together.
        var dust = new Node("dust", -0.9f, 0.95f) { new Particles(Effects.Crumbs(size: 1.3f) with { Colors = Site.Earth }) };
        var work = new Scratch { Sheets = [earth], Width = 1.9f, Tip = new Node("tip", -0.9f, 0.95f), Brush = "cast/brushes/tufts", Noise = "volcano_4_brush_dirt", Splash = dust };
        var place = new Node("brush", waits.X, waits.Y) { brush, work, new Circle(1), new Sprite("dinosaur/dig/excavation/brush") { Order = Shelf.Held } };
        Node.Add(place.Hidden());
        await popup.Come();
        await brush.Come(away);
        await work.UntilFinished();
        // Not awaited, so the brush goes while the bone shines.
        Run(Leave(brush));
        Sounds.Play("volcano_4_particle_02");
        Effects.Play(Effects.Sparkle(size: 2.2f), Node.WorldPosition);
        await shown.Animate().ScaleTo(1.12f, 0.2f).ScaleTo(1, 0.4f).Ease(OutElastic);
        // The pop-up is used again, so these pictures must not stay in it.
        shown.Destroy();
        Run(popup.Leave());
    }

    static async Flow Leave(Tool brush)
    {
        await brush.Leave(away);
        // This node also holds the scratch work, circle and sprite, so all go together, once the
        // leaving is over.
        brush.Node.Destroy();
    }
}
