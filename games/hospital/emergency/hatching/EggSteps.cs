/*
 * Leads three eggs through four steps: seating, spraying, warming and hatching. The steps share
 * the same BirthEgg objects, which keep their own wetness and knocks, and the HatchingRoom, which
 * holds seats, dusk and onlookers. Their order matters, because seating moves the eggs out of the
 * basket, and the later steps work on them where they sit. Each Play ends only when the child has
 * finished its task and the closing movement has had its time.
 */
namespace Lumipa.Hospital;

/// <summary>What all steps of the hatching share.</summary>
public abstract class EggStep(IReadOnlyList<BirthEgg> eggs) : TreatmentStep
{
    protected IReadOnlyList<BirthEgg> Eggs => eggs;
    /// <summary>
    /// The cast holds because HatchingActivity gives its steps a HatchingRoom; in another room it
    /// would throw.
    /// </summary>
    protected new HatchingRoom Room => (HatchingRoom)base.Room;
}

/// <summary>The basket comes on wheels, and each egg is put on a seat.</summary>
public sealed class EggSeating(IReadOnlyList<BirthEgg> eggs) : EggStep(eggs)
{
    const float Rolls = 1850;
    static readonly Vector2 outside = new(7, 0);
    /// <summary>
    /// One place for each egg, read by the egg's index, so a fourth egg would run past the end.
    /// </summary>
    static readonly Vector2[] nest = [new(-1.05f, 0.75f), new(0, 0.85f), new(1.05f, 0.75f)];
    readonly Node[] wheels = [Wheel(-0.9f), Wheel(0.9f)];
    readonly Node basket = new Node("basket", 4.75f, -1.05f).Sized(0.74f).Hidden();
    Batch batch = null!;

    static Node Wheel(float x) => new("wheel", x, -2.12f) { new Sprite(HatchingActivity.Art + "wheel") };

    /// <summary>
    /// The order of adding is the order of drawing: the eggs come between the back and the front of
    /// the basket and so seem to lie in it.
    /// </summary>
    protected override void OnCreate()
    {
        basket.Add(new Node("cart", 0, -0.96f) { new Sprite(HatchingActivity.Art + "cart") });
        basket.Add(wheels);
        basket.Add(new Node("back") { new Sprite(LayEggActivity.Art + "basket") });
        foreach (var (i, egg) in Eggs.Index()) basket.Add(new Node("egg", nest[i].X, nest[i].Y) { egg }.Sized(0.66f));
        basket.Add(new Node("front") { new Sprite(LayEggActivity.Art + "basket#front") });
        Node.Add(basket);
        Node.Add(batch = new() { Tools = Eggs, Use = Sit });
    }

    public override async Flow Play()
    {
        Room.Feel(isGlad: false);
        Sounds.Play("narr_vet_38");
        basket.Active = true;
        Sounds.Play("birth_5_basket_appear");
        // Not awaited: the wheels turn 1850 degrees, a little over five turns, in one second while
        // the basket slides. On the way out they turn back by as much.
        Roll(Rolls);
        await basket.SlideIn(outside);
        // The empty basket leaves only when the batch has used up all eggs.
        await batch.UntilAllAreUsed();
        Sounds.Play("birth_5_basket_disappear");
        Roll(-Rolls);
        await basket.SlideOut(outside);
        basket.Active = false;
    }

    void Roll(float degrees) { foreach (var wheel in wheels) wheel.TurnBy(degrees, 1); }

    /// <summary>
    /// Called by the batch for an egg dropped on a seat. The drop target hangs on the seat's own
    /// node, so the EggSeat is found there, and it wants only BirthEgg, so the cast holds.
    /// </summary>
    async Flow Sit(Tool egg, DropTarget place)
    {
        place.Node.Need<EggSeat>().Take((BirthEgg)egg);
        await Seconds(0.4f);
    }
}

/// <summary>They want it damp: each is sprayed until it shines.</summary>
public sealed class EggSpraying(IReadOnlyList<BirthEgg> eggs) : EggStep(eggs)
{
    static readonly Vector2 nozzle = new(-1.05f, 1.2f), cloud = new(-1.9f, 0.9f);
    readonly HospitalTool spray = new(stays: true);
    Rub spraying = null!;

    protected override void OnCreate()
    {
        var drops = Effects.Drops(Paint.Sky) with { Rate = 70, Angle = (172, 212), Speed = (3, 5), Pull = new(0, -3), Life = (0.25f, 0.42f), Spread = new(0.05f, 0.1f) };
        // The tip that wets lies at cloud, 0.85 to the left of the nozzle and 0.3 below it, so an
        // egg is wetted by the mist and not by the bottle. The spots belong to the eggs, which
        // show their dampness themselves as these progress.
        spraying = new() { Tip = new Circle(0.45f) { Offset = cloud }, Spots = [.. Eggs.Select(e => e.Sprayed)], WorksWhileStill = true, Sprays = true,
            RunsOn = 0.5f, Noise = "birth_6_spray", Splash = new Node("mist", nozzle.X, nozzle.Y) { new Particles(drops) } };
        Node.Add(new Node("spray") { spray, spraying, new Box(1.5f, 2.3f), new Sprite(HatchingActivity.Art + "spray") }.Sized(0.86f).Hidden());
    }

    public override async Flow Play()
    {
        await supportHand.In(spray);
        await spraying.UntilFinished();
        await spray.Leave(Away);
    }
}

/// <summary>Three sunflowers sleep under the ceiling. Pulled down they wake up, and their light dries the eggs.</summary>
public sealed class EggWarming(IReadOnlyList<BirthEgg> eggs) : EggStep(eggs)
{
    const float Size = 0.72f, Apart = 0.3f;
    readonly EggLighting[] lamps = [new(), new(), new()];

    protected override void OnCreate()
    {
        // Hangs a lamp above each seat by taking over its x. Zip stops at the shorter list, so
        // there must be as many lamps as seats.
        foreach (var (seat, lamp) in Room.Seats.Zip(lamps))
        {
            Room.Node.Add(new Node("lamp", seat.Node.Position.X, EggLighting.StartY) { lamp }.Sized(Size).Hidden());
            lamp.Node.Index = Room.Seats[0].Node.Index;         // their light falls behind the eggs
        }
    }

    public override async Flow Play()
    {
        Room.GrowDark();
        Sounds.Play("birth_7_light_appear");
        // The lamps start 0.3 seconds apart and slide for 0.7, so the last arrives after about 1.3
        // seconds. Loop and pause together take 1.6, and only then can they be pulled.
        foreach (var lamp in lamps)
        {
            Run(lamp.Come());
            await Seconds(Apart);
        }
        await Seconds(0.7f);
        // Waits for all lamps at once, so the child may pull them in any order. Each one lit
        // counts anew: the first gives 1/3 and leaves 2/3 of the dusk, the third gives 1 and
        // leaves none. Without the cast to float the division would give 0 until the last.
        await All(lamps.Select(l => l.UntilOn(() => Room.Light(lamps.Count(other => other.IsOnNow) / (float)lamps.Length))));
        Sounds.Play("birth_7_steam");
        await All(Eggs.Select(e => e.Dry()));
    }
}

/// <summary>A lamp that hangs asleep, until it is pulled down.</summary>
public sealed class EggLighting : Component
{
    internal const float StartY = 2.75f;
    const float Above = 4, EndY = 1.75f;
    readonly Sprite flower = new(HatchingActivity.Art + "lamp:off");
    readonly Node beam = new Node("beam", 0, -0.5f) { new Sprite(HatchingActivity.Art + "beam") }.Faded(0);
    /// <summary>
    /// Starts disabled, so that the lamp cannot be pulled while it still slides in.
    /// </summary>
    readonly Plunger way = new() { Goal = new(0, EndY), Pace = 6, SelectSound = "birth_7_light_select", GuideSound = "birth_7_light_guide", Enabled = false };

    public bool IsOnNow { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(new Circle(1.15f));
        Node.Add(beam, new Node("flower") { flower });
        Node.Add(way);
    }

    public async Flow Come()
    {
        Node.Active = true;
        await Node.SlideIn(new(0, Above), 0.7f);
    }

    public async Flow UntilOn(Action lit)
    {
        // The goal takes the lamp's own x, known only once it hangs in the room, so the way leads
        // straight down, from 2.75 to 1.75.
        await way.GoOn(new(Node.Position.X, EndY));
        // Must be set before lit is called, since the callback counts the lamps by this flag and
        // would otherwise miss this one.
        IsOnNow = true;
        Sounds.Play("birth_7_light_on");
        flower.Picture = HatchingActivity.Art + "lamp:on";
        Node.Wobble();
        beam.FadeTo(1, 0.3f);
        Effects.Play(Effects.Rays(), Node.WorldPosition);
        lit();
    }
}

/// <summary>Somebody wants to come out: knock, knock, knock.</summary>
public sealed class EggHatching(IReadOnlyList<BirthEgg> eggs) : EggStep(eggs)
{
    const float Nearer = 1.12f;
    static readonly Vector2 middle = new(-1, -0.5f);

    /// <summary>Under which wing each goes, and what it does there.</summary>
    static readonly (Vector2 Place, string Clip)[] wings = [(new(-2.55f, -3.15f), "happy"), (new(-4.75f, -3.35f), "doze"), (new(-1.45f, -3.2f), "cheer")];

    public override async Flow Play()
    {
        await Room.Zoom(Nearer, middle, 1);
        // Knocking is allowed only after the zoom has ended.
        foreach (var egg in Eggs) egg.LetKnock();
        // The first chick already gladdens mother and nuva. The line is spoken without waiting, so
        // the child can go on knocking at the other eggs.
        await Until(() => Eggs.Any(e => e.IsHatched));
        Room.Feel(isGlad: true);
        Run(Room.Say("narr_vet_39"));
        await Until(() => Eggs.All(e => e.IsHatched));
        // Gives the last chick time for its shell to come down as a hat, which takes 0.7 seconds.
        await Seconds(1);
        Sounds.Play("birth_8_baby_bird_02");
        Sounds.Play("birth_8_particle");
        Effects.Celebrate();
        Room.Feel(isGlad: true);
        foreach (var egg in Eggs) egg.Rejoice();
        await Seconds(1);
        // Pairs eggs and wings by index; the places are positions in the room, since LeapTo moves
        // the chick there. The leaps overlap, starting 0.35 seconds apart, and the last pause lets
        // them end and the family be seen.
        foreach (var (egg, (place, clip)) in Eggs.Zip(wings))
        {
            Run(egg.LeapTo(Room.Node, place, clip));
            await Seconds(0.35f);
        }
        await Seconds(3);
    }
}
