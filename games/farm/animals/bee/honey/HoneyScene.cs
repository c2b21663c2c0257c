/*
 * Runs the honey harvest from the bees' arrival to the jars being fetched. Build sets up the
 * machine, Tovu with the lid on his hat, and a bee for each owned slot; Reap then leads through
 * the steps in order. Gather has the bees called one by one until their honey is in the machine,
 * the lid closes it, and Fill runs once for each bee, adding its jars to the shared list that
 * gives them their places on the rack. Rejoice hands that list over to Harvest.
 */
namespace Lumipa.Farm;

/// <summary>Bees bring honey to a machine, and with its lever the child fills jars.</summary>
[Scene("Haymoor_game051_honey")]
public sealed class HoneyScene : HarvestScene
{
    internal const string Art = "farm/animals/bee/honey/";
    internal const float JarSize = 0.62f;
    const float Table = -2.37f, Board = -1.42f;

    /// <summary>
    /// These must stand above Pulls: static fields are set in the order of the text, and Pulls
    /// would otherwise be filled with nulls.
    /// </summary>
    static readonly Picture pink = FarmItem.All[BeeScene.Bees.Product].Look, blue = FarmItem.All[BeeScene.Bees.Product].Other!;

    /// <summary>What each pull of the lever gives: one jar for each unit of honey. The bee of the same number has brought as much.</summary>
    internal static IReadOnlyList<Picture[]> Pulls { get; } = [[pink], [blue], [pink], [pink, blue], [pink, blue], [blue, pink, blue]];

    /// <summary>Where bees wait, left and right in turn.</summary>
    static readonly Vector2[] places = [new(-3.1f, 0.35f), new(3.4f, -0.2f), new(-5.3f, 0.35f), new(5.5f, 0.45f), new(-4, 1.8f), new(3.9f, 1.6f)];

    readonly List<HoneyBee> bees = [];
    readonly List<Node> jars = [];
    readonly HoneyMachine machine = new();
    readonly Puppet tovu = new("tovu") { Height = 2.9f };
    readonly Node lid = new Node("lid") { new Sprite(Art + "cap") { Order = 3 } }.Sized(0.5f);
    readonly UserInput tickleTovu = new() { useClick = true, Interactable = false };

    protected override AnimalKind Kind => BeeScene.Bees;

    protected override void Build()
    {
        base.Build();
        Add(new Node("place") { new Backdrop(Art + "room") });
        Add(new Node("machine", 0, Table) { machine }.Sized(0.86f));
        Add(new Node("tovu", 5, -3.35f) { new SortGroup { Order = 1 }, new Capsule(new(0, 0.6f), new(0, 2), 0.65f), tickleTovu, tovu });
        // The lid is a hat until Close moves it to the machine.
        tovu.Bone("hat").Add(lid);
        tickleTovu.onPress += _ => Run(Laugh());
        // The slot picks the waiting place here and the number of drops in HoneyDrop.Load, so it
        // must lie between 0 and 5.
        foreach (int slot in Owned)
        {
            var bee = new HoneyBee { Index = slot };
            bees.Add(bee);
            Add(new Node($"bee {slot}", places[slot].X, places[slot].Y) { bee });
        }
    }

    protected override async Flow Reap()
    {
        Sounds.Loop("bee_2_ambiance", true);
        await All(bees.Select(bee => bee.ComeIn()));
        await Gather();
        Sounds.Loop("bee_2_ambiance", false);
        // Gather ends 0.25 seconds after the last drop is let go, but the drop falls for 0.55.
        // This wait lets it land before the lid comes.
        await Seconds(1);
        tovu.Play("give");
        await machine.Close(lid);
        Sounds.Play("narr_farm_18");
        // Counts pulls from 0 and doesn't look at the bees' slots, so jars and honey match when
        // the owned slots are 0, 1, 2 and so on without a gap. Three bees give three jars, six
        // give ten.
        for (int pull = 0; pull < bees.Count; pull++) await Fill(Pulls[pull]);
        await Seconds(0.8f);
        Keep();
        await Rejoice();
    }

    /// <summary>One bee after another is called.</summary>
    async Flow Gather()
    {
        // A copy, because bees must stay whole for the count of pulls and for the lick at the end.
        var waiting = bees.ToList();
        while (waiting.Count > 0)
        {
            foreach (var bee in waiting) bee.IsReady = true;
            HaveTime(true);
            await Until(() => waiting.Exists(bee => bee.IsCalled));
            HaveTime(false);
            foreach (var bee in waiting) bee.IsReady = false;
            // If two were tapped at once, the first in the list goes. The other stays called, so
            // the next round takes her without a new tap.
            var called = waiting.Find(bee => bee.IsCalled)!;
            waiting.Remove(called);
            await called.BringHoney(machine);
            // Not awaited, so the next bee can be called while this one flies off.
            Run(called.Leave());
        }
    }

    /// <summary>While the child is to do something, Tovu and the machine can be tickled.</summary>
    void HaveTime(bool have) => tickleTovu.Interactable = machine.IsTouchable = have;

    /// <summary>The lid hops on his head.</summary>
    async Flow Laugh()
    {
        Sounds.Play("tovu_laugh");
        // Once it is on the machine the lid must stay there, and only Tovu laughs.
        if (lid.Parent != machine.Node) lid.JumpTo(default, 0.35f, 0.5f);
        await tovu.Play("laugh");
    }

    async Flow Fill(Picture[] looks)
    {
        var cup = new HoneyCup();
        Add(new Node("cup", 0, Table + 0.6f * JarSize) { cup }.Sized(JarSize));
        await cup.Come(from: new(-7, 0));
        HaveTime(true);
        await machine.Handle.UntilPulled();
        HaveTime(false);
        // Each jar costs one unit, so the number of looks is also the amount.
        await machine.Pour(looks.Length, cup);
        tovu.Play("clap");
        // ToArray makes Pack run to its end at once, which also removes the cup.
        var full = cup.Pack(looks).ToArray();
        await Seconds(1);
        foreach (var jar in full)
        {
            // The count before adding is this jar's place, so the first jar gets 0.
            Run(ToRack(jar, jars.Count));
            jars.Add(jar);
            await Seconds(0.15f);
        }
    }

    static async Flow ToRack(Node jar, int place)
    {
        const int Row = 5;
        Sounds.Play("bee_3_bottle_move");
        jar.ScaleTo(JarSize, 0.8f);
        // Places 0 to 4 stand on the board, 5 to 9 on the table. Place 7 is the third on the
        // table, at -5.55 + 2 * 0.79 = -3.97.
        await jar.JumpTo(new(-5.55f + place % Row * 0.79f, (place < Row ? Board : Table) + 0.6f * JarSize), 0.8f, 0.8f);
        Sounds.Play("jar_lands");
        await jar.Squash(0.15f);
    }

    async Flow Rejoice()
    {
        Sounds.Play("narr_farm_19");
        Sounds.Play("bee_3_particle");
        machine.BeGlad();
        tovu.Play("cheer", loop: true);
        // Needs at least one bee. She was switched off when she left, and LickSpout switches her
        // on again.
        Run(bees[0].LickSpout(machine.Spout));
        Effects.Celebrate();
        Harvest.Come();
        jars.Ripple();
        await Seconds(2.2f);
        // All jars are given to Harvest before Fetch is called.
        foreach (var jar in jars) Harvest.Take(jar);
        await Harvest.Fetch();
        await Seconds(0.8f);
    }
}
