/*
 * Sets up a puppet with its bather for every hotel visit on the board, then drives them all
 * together through an endless round of bathing clips. Build fills the guests list, which Show and
 * Do read afterwards, so it has to be filled before OnStart runs Show.
 */
namespace Lumipa.Hospital;

/// <summary>For developers: all guests of the hotel at once, in foam, wet, in the wind, dry and asleep, three seconds each.</summary>
[Scene("hotel guests")]
public sealed class GuestsScene : Scene
{
    const float Each = 3, Height = 2.1f;
    readonly List<(Puppet Puppet, Bather Bather)> guests = [];

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop(BathStep.Art + "bathroom") });
        // Pairs share a column: guest 0 stands at (-5.4, 0.5), guest 1 below it at y -3, guest 2
        // opens the next column at x -3.6.
        foreach (var (i, visit) in VisitBoard.All.Where(v => v.IsHotel).OrderBy(v => v.animalKind).ThenBy(v => v.color).Index())
        {
            var (puppet, bather) = (new Puppet($"cast/patients/{visit.Animal}") { Skin = visit.Skin, Height = Height }, new Bather { Kind = visit.animalKind });
            guests.Add((puppet, bather));
            Add(new Node("guest", -5.4f + 1.8f * (i / 2), i % 2 == 0 ? 0.5f : -3) { puppet, bather });
        }
    }

    /// <summary>
    /// Queried anew at each use, so it follows what the bathers hold then.
    /// </summary>
    IEnumerable<Suds> Foam => guests.SelectMany(g => g.Bather.Foams);

    protected override void OnStart() => Run(Show());

    async Flow Show()
    {
        while (true)
        {
            foreach (var foam in Foam) foam.Come();
            await Do("scrubbed");
            foreach (var foam in Foam) foam.Leave();
            foreach (var (_, bather) in guests) bather.Wet(1);
            await Do("drenched");
            await Do("wind_from_right");
            foreach (var (_, bather) in guests) bather.Wet(0);
            await Do("fluff_up");
            await Do("lie_asleep");
        }
    }

    async Flow Do(string clip)
    {
        foreach (var (puppet, _) in guests) puppet.Play(clip, loop: true);
        await Seconds(Each);
    }
}
