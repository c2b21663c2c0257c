/*
 * Runs the milking in a barn, from the falling hay to the full bottles. Build sets up four hay
 * lines, the pile and one hidden cow for each owned slot, filling the lists that the later steps
 * read. Reap then awaits its steps in order, and each leans on the one before: the cows walk in
 * once the lines are done, and can be milked once a machine has landed for each. OnUpdate runs
 * beside all this and takes the machine noise from the state of the cows.
 */
namespace Lumipa.Farm;

/// <summary>Milking time in the barn: hay is forked for the cows, each gets a milking machine, and each is held until her bottle is full.</summary>
[Scene("Haymoor_game04_milk")]
public sealed class MilkScene : HarvestScene
{
    internal const string Art = "farm/animals/cow/milk/";
    static readonly Vector2 pile = new(-4.95f, -2.75f);

    /// <summary>Where their middle is, by how many there are.</summary>
    static readonly Vector2[][] places =
    [
        [],
        [new(-0.8f, -0.4f)],
        [new(-2.8f, -0.65f), new(1.3f, -0.65f)],
        [new(-3.85f, -0.8f), new(-0.65f, -0.8f), new(2.55f, -0.8f)],
        [new(-1.97f, 1.5f), new(-3.58f, -1.2f), new(2.18f, 1.5f), new(0.58f, -1.2f)],
        [new(-2.9f, 1.5f), new(3.5f, 1.5f), new(-3, -1.2f), new(0.3f, 1.5f), new(0.3f, -1.2f)],
        [new(-2.9f, 1.5f), new(3.5f, 1.5f), new(-4.5f, -1.2f), new(0.3f, 1.5f), new(-1.3f, -1.2f), new(1.9f, -1.2f)],
    ];

    readonly HayPile hay = new();
    readonly List<HayLine> lines = [];
    readonly List<MilkCow> cows = [];
    readonly MilkCan can = new();
    readonly HungryCow hungry = new();
    readonly Node stable = new Node("stable") { new SortGroup() }, tools = new("tools");

    protected override AnimalKind Kind => CowScene.Cows;
    protected override void GoOn() => Go(Kind.Yard, from: Kind.HarvestNumber, hasAdvert: false);

    protected override void Build()
    {
        base.Build();
        Add(new Node("place") { new Backdrop(Art + "barn") });
        Add(new Node("can", 5.5f, -0.05f) { can }.Sized(0.8f));
        Add(new Node("door", 0, 0.62f) { hungry });
        for (int i = 0; i < 4; i++)
        {
            // Behind the cows' feet: one row for up to three of them, two for more.
            var place = Owned.Length < 4 ? new Vector2(1.9f * i - 2.6f, -1.7f) : new(3.8f * (i % 2) - (i < 2 ? 1.4f : 1.7f), i < 2 ? 0.58f : -1.62f);
            lines.Add(new() { Mangers = Owned.Length < 4 ? 1 : 2 });
            stable.Add(new Node("line", place.X, place.Y) { lines[^1] });
        }
        stable.Add(new Node("hay", pile.X, pile.Y) { hay });
        // The running number picks the place and the slot picks the cow: if slots 0 and 3 are
        // owned, the cow of slot 3 stands at the second place for two. The table of places ends at
        // six cows.
        foreach (var (i, slot) in Owned.Index())
        {
            cows.Add(new() { Index = slot, Place = places[Owned.Length][i], Tall = Owned.Length switch { 1 => 4, 2 => 3.3f, 3 => 2.6f, _ => 2 } });
            stable.Add(new Node("cow") { cows[^1] }.Hidden());
        }
        Add(stable);
        Add(tools);
    }

    protected override async Flow Reap()
    {
        await ForkHay();
        await ComeIn();
        await PutMachines();
        await FillBottles();
        Keep();
        await GiveMilk();
    }

    async Flow ForkHay()
    {
        Run(hungry.Come());
        await hay.Fall();
        Sounds.Play("narr_farm_15");
        var fork = new MilkFork { Hay = hay, returnPos = new(-0.55f, -0.7f) };
        tools.Add(new Node("fork") { fork, new Capsule(new(0.1f, 0.12f), new(1.05f, 1.35f), 0.5f), new Sprite(Art + "fork") { Order = 1 } }.Hidden());
        await Offer(fork);
        // One fork serves all four lines trip after trip, so the step ends by the state of the
        // lines and not by a landing of the fork.
        await Until(() => lines.All(line => line.IsDone));
        Run(fork.Leave(new(8, 0)));
        Run(hungry.Leave());
        await Seconds(0.6f);
    }

    async Flow ComeIn()
    {
        Sounds.Play("cow_2_particle");
        Effects.Play(Effects.Sparkle(Paint.Yellow, 2), new(0.15f, -1));
        foreach (var cow in cows)
        {
            // Not awaited, so the cows walk in close behind each other, 0.15 seconds apart; the
            // wait below gathers them again before the hay is eaten.
            Run(cow.ComeIn());
            await Seconds(0.15f);
        }
        await Until(() => cows.All(cow => cow.IsThere));
        foreach (var line in lines) line.BeEaten();
    }

    async Flow PutMachines()
    {
        // The loop only counts. Which cow gets the machine is not settled here, and the next
        // machine is made only when this one has landed.
        foreach (var _ in cows)
        {
            var machine = new Milking();
            tools.Add(new Node("machine") { new SortGroup(), machine, new Circle(0.8f) }.Sized(0.85f).Hidden());
            await Offer(machine);
            await machine.UntilLanded();
            can.Cheer();
        }
    }

    async Flow FillBottles()
    {
        foreach (var cow in cows) cow.IsMilkable = true;
        // Looks at the cows afresh each frame and ends when none is left undone. The can watches
        // the first cow that is being milked, or else the first that still has to be.
        while (cows.Find(cow => !cow.IsDone) is { } next)
        {
            can.Watches = (cows.Find(cow => cow.IsMilking) ?? next).Node;
            await NextFrame;
        }
    }

    protected override void OnUpdate()
    {
        // Called each frame with the present state, so the same two lines start the noise and stop
        // it again.
        bool isMilking = cows.Exists(cow => cow.IsMilking);
        Sounds.Loop("cow_3_milking_machine", isMilking);
        Sounds.Loop("cow_3_milking_machine_milk", isMilking);
    }

    async Flow GiveMilk()
    {
        foreach (var input in stable.All<UserInput>()) input.Interactable = false;
        Sounds.Play("narr_farm_16");
        can.Cheer();
        // Select is lazy: no cow makes milk until Give goes through the sequence, and going
        // through it twice would call MakeMilk twice.
        await Give(cows.Select(cow => cow.MakeMilk(Harvest)));
        Run(Harvest.Fetch());
        Sounds.Play("cow_3_particle");
        Sounds.Play("cow_3_cow_joy");
        foreach (var cow in cows) cow.PlayGood();
        can.Cheer();
        Effects.Celebrate();
        await Seconds(3);
    }
}
