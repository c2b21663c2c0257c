/*
 * Mixes the potion from three cranks, each of which pushes its colour along a pipe to a shared
 * nozzle. Play pops the cranks in one by one and starts Open for each, so all three can be turned
 * at the same time. Open puts a finished valve into the queue arrived, and Play takes them out
 * singly and pours them into the flask that Place has set.
 */
namespace Lumipa.Dinosaur;

/// <summary>Three taps, to be turned in any order. The hand itself pushes each colour through its pipe.</summary>
public sealed class ValveExperiment(LaboratoryScene lab) : Experiment(lab)
{
    const float Rounds = 540, Size = 0.86f;
    static readonly Vector2 nozzle = new(0, 0.62f);
    static readonly Picture socket = Picture.Of(new(0.8f), p => { p.Circle(new(0, -0.03f), 0.36f, Color.Named("steel--")); p.Circle(Vector2.Zero, 0.34f, Paint.Steel); p.Circle(Vector2.Zero, 0.17f, Color.Named("steel--")); });

    sealed record Valve(string Look, Color Color, Crank Crank, Line Flow, IReadOnlyList<Vector2> Way);
    readonly Valve[] valves =
    [
        Make("blue", Paint.Blue, new(-2.85f, 0.85f), new(-1.9f, -0.1f), new(-0.9f, 0.2f), new(-0.55f, 0.95f)),
        Make("pink", Paint.Pink, new(0, 1.5f), new(0, 1)),
        Make("yellow", Paint.Yellow, new(2.85f, 0.85f), new(1.9f, -0.1f), new(0.9f, 0.2f), new(0.55f, 0.95f)),
    ];
    readonly Queue<Valve> arrived = [];

    protected override Vector2 Mouse => new(-2.5f, -1.9f);
    protected override (Vector2, float) Stand => (new(0, -1.16f), 0.94f);

    static Valve Make(string look, Color color, params Vector2[] way)
    {
        var crank = new Crank { SelectSound = "lab_4_valve_select", HintSound = "lab_4_valve_guide", Noise = "lab_4_valve", HeldSize = 1.1f };
        return new(look, color, crank, new Line(0.2f, color), Curve.Through([.. way, nozzle]).Points);
    }

    protected override void OnCreate()
    {
        // Casing, glass and colour are added in three rounds, not pipe by pipe, so that where the
        // pipes meet at the nozzle no casing lies over a neighbour's glass.
        foreach (var valve in valves) Node.Add(new Node("pipe") { new Line(0.38f, Color.Named("steel--"), [.. valve.Way]) });
        foreach (var valve in valves) Node.Add(new Node("glass") { new Line(0.29f, Color.FromHex("#E8F6FD"), [.. valve.Way]) });
        foreach (var valve in valves) Node.Add(new Node("colour") { valve.Flow });
        Node.Add(new Node("nozzle", nozzle.X, nozzle.Y) { new Sprite(Picture.Of(new(0.7f, 0.4f), p => p.Box(Rect.Around(Vector2.Zero, new(0.7f, 0.4f)), Paint.Steel, 0.14f))) });
        foreach (var valve in valves)
        {
            Node.Add(new Node("socket", valve.Way[0].X, valve.Way[0].Y) { new Sprite(socket) });
            Node.Add(new Node(valve.Look, valve.Way[0].X, valve.Way[0].Y) { valve.Crank, new Circle(0.85f), new Sprite($"dinosaur/lab/experiments/valve:{valve.Look}") }.Sized(Size).Hidden());
            valve.Crank.Moved += degrees => Push(valve, degrees / Rounds);
            valve.Crank.Taken += () => Lab.Watch(valve.Crank.Node);
        }
    }

    /// <summary>
    /// Shows the first part of the way, rounded up to whole points: at 270 of 540 degrees the share
    /// is 0.5, and of 41 points 21 are drawn. Turning beyond the goal changes nothing, as the share
    /// is clamped.
    /// </summary>
    static void Push(Valve valve, float share) => valve.Flow.Points = [.. valve.Way.Take((int)MathF.Ceiling(Math.Clamp(share, 0, 1) * valve.Way.Count))];

    public override async Flow Play()
    {
        foreach (var valve in valves)
        {
            Sounds.Play("lab_4_valve_appear");
            await valve.Crank.Node.PopIn(Size, 0.3f);
            // Not awaited, so the first crank already works while the others are still appearing.
            Run(Open(valve));
        }
        for (int i = 0; i < valves.Length; i++)
        {
            // One pour has to end before the next begins, since Pour counts the colours and mixes
            // with the flask's present tone. If pink is done while blue still runs, it waits here
            // and then makes violet.
            await Until(() => arrived.Count > 0);
            var valve = arrived.Dequeue();
            Effects.Play(Splotch.Of(valve.Color, 0.45f, 10), Flask.Mouth);
            Lab.Nod();
            await Pour(valve.Color);
        }
    }

    async Flow Open(Valve valve)
    {
        await valve.Crank.UntilTurned(Rounds);
        Sounds.Play("lab_4_valve_open");
        Effects.Play(Splotch.Of(valve.Color, 0.8f), valve.Crank.Node.WorldPosition);
        // Queued before the crank pops out, so the pouring need not wait for that.
        arrived.Enqueue(valve);
        await valve.Crank.Node.PopOut(0.5f);
        valve.Crank.Node.Active = false;
    }
}
