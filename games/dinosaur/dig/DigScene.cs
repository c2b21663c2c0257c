/*
 * Plays the Parts of a dig one after the other through Steps, all for the same Site and with the
 * same gem counter. When the last is done, the species is noted in DugOut and the way leads to the
 * laboratory. A derived scene can replace Site or Parts and keeps the rest.
 */
namespace Lumipa.Dinosaur;

/// <summary>Where the bones of a dinosaur are found and dug out: first the drive, then the excavation.</summary>
[Scene(Road.Dig)]
public class DigScene : ContentScene
{
    Steps steps = null!;

    protected GemCounter Gems { get; } = new() { Sound = new("volcano_4_jewel", "volcano_2_jewel_get") };
    /// <summary>
    /// Read once, when the scene is made: Journey's Dinosaur has to be set before the scene is
    /// opened.
    /// </summary>
    protected virtual Site Site { get; } = Site.Of(Journey.Instance.Dinosaur);

    protected override string Music => Site.Music(1);
    public override float AloneFor => 12;
    protected override void Leave() => Site.Loading.Along(Road.Map, isBack: true);

    protected override IEnumerable<(Picture Look, Action Act)> Helpers => DinosaurHelpers.InDig(Gems);

    /// <summary>
    /// Each reading makes new steps, so Build reads it just once.
    /// </summary>
    protected virtual Step[] Parts => [new Arrival { Site = Site }, new BoneSearch { Site = Site, Gems = Gems }, Dig];
    protected Step Dig => new Excavation { Site = Site, Gems = Gems };

    protected override void Build()
    {
        Add(new Node("gems") { new Anchor(Edge.TopRight, -1.2f, -0.5f), Gems });
        Add(new Node("steps") { (steps = new(Parts)) });
        steps.Change = swap => Swap(swap, hasAdvert: steps.Current is BoneSearch);
    }

    protected override async Flow Play()
    {
        await steps.Play();
        // Reached only after all steps; whoever leaves earlier has nothing noted.
        Journey.Instance.DugOut.Add(Journey.Instance.Dinosaur);
        Site.Loading.Along(Road.Laboratory, isBack: true);
    }
}

/// <summary>The excavation alone.</summary>
[Scene("_excavation")]
public sealed class ExcavationScene : DigScene
{
    protected override Step[] Parts => [Dig];
}
