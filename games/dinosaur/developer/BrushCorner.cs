/*
 * Hands out the bones of one species for brushing, one after the other. Offer lays the clean
 * picture under a dirty Surface, adds a brush, waits for BoneBrush to finish, counts in cleaned
 * and removes the brush. After the last bone it ends, and that bone stays.
 */
using Shell;
namespace Lumipa.Dinosaur;

/// <summary>A bone full of earth, another one each time, and the brush for it: how well does it come off?</summary>
public sealed class BrushCorner : Corner
{
    static readonly Vector2 room = new(5, 3);
    readonly Node place = new("bone", -0.8f, -0.3f);
    Surface earth = null!;
    int cleaned;

    public override string Title => "BoneBrush, Speck";
    public override string Task => "Brush the earth off, then the next bone comes";
    public override string Sheet => Road.Dig;

    protected override void Build() => Add(place);

    protected override void OnStart() => Run(Offer());

    async Flow Offer()
    {
        foreach (string name in Species.ankylo.Bones())
        {
            place.Clear();
            var clean = Species.ankylo.Bone(name);
            earth = new(Species.ankylo.Bone(name, "dirty")) { Order = 1 };
            // Both pictures hang on one node, sized by the clean one, so they cover each other. A
            // bone of 4 by 1 would grow by the smaller of 5/4 and 3/1, that is 1.25.
            place.Add(clean.In(room, new Sprite(clean), earth));
            var speck = new Speck();
            place.Add(new Node("speck") { speck });
            // The Dab's offset and the BoneBrush's tip below are the same point of the tool; move
            // both together, or speck and earth are brushed in different places.
            var sweeps = new Dab { Spots = [speck], Tip = new Circle(0.9f) { Offset = new(-0.9f, 0.95f) } };
            var work = new BoneBrush { Sheets = [earth], Sweeps = sweeps, Width = 1.9f, Tip = new Node("tip", -0.9f, 0.95f), Brush = "cast/brushes/tufts", Noise = "volcano_4_brush" };
            var tool = new Node("brush", 4, -1) { new Tool { StaysWhereDropped = true, IsReady = true, ShowsWay = true }, work, sweeps, new Circle(1), new Sprite("dinosaur/dig/excavation/brush") { Order = Shelf.Held } };
            Add(tool);
            await work.UntilFinished();
            cleaned++;
            Effects.Play(Effects.Sparkle(size: 2), place.WorldPosition);
            await Seconds(0.8f);
            // The tool hangs on the corner, not on place, so place.Clear() would not take it away.
            tool.Destroy();
        }
    }

    public override void Try(Play play)
    {
        // The count rises before the pause of 0.8 seconds, so the picture still shows the first
        // bone.
        play.CopyTheHand(until: () => cleaned == 1);
        play.Picture("sandbox_brushed");
    }
}
