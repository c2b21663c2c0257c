/*
 * Turns the angle of a dial into the egg's warmth, rocking and cracks and the brooder's bending.
 * Warm does this whenever the dial reports a move, while OnUpdate only keeps the two sound loops
 * in step. Play ends at the full turn and leaves the lever standing; Leave takes it away and gives
 * back the room that Play claimed with MakeWay.
 */
namespace Lumipa.Dinosaur;

/// <summary>The lever that warms the egg: the farther it goes, the wilder the egg rocks. Let go too early it falls back, but cracks stay.</summary>
public sealed class WarmingLever(LaboratoryScene lab) : Component
{
    const float Way = 160, First = 0.34f, Second = 0.7f;
    static readonly Vector2 below = new(0, -4);
    readonly Node desk = new("desk");
    readonly Dial dial = new() { Goal = Way, TurnsBack = true, SpringsBack = 260, HeldSize = 1.06f, SelectSound = "lab_6_lever_select", HintSound = "lab_6_lever_guide" };
    bool isOver;

    public required Egg Egg { get; init; }

    protected override void OnCreate()
    {
        desk.Add(new Sprite("dinosaur/lab/egg/console"));
        desk.Add(new Node("lever", 0, 0.12f) { dial, new Circle(0.62f) { Offset = new(0, 1.6f) }, new Sprite("dinosaur/lab/egg/lever") }.Turned(Way / 2).Sized(0.78f));
        Node.Add(desk.Hidden());
        dial.Moved += Warm;
        dial.Notched += _ => Sounds.Play("lab_6_lever_crank");
        dial.Taken += () => lab.Watch(Egg.Node);
        dial.Dropped += () => Sounds.Play("lab_6_lever_put");
    }

    void Warm(float degrees)
    {
        float share = Math.Clamp(degrees / Way, 0, 1);
        Egg.Warmth = share;
        lab.Brooder.Bends = 0.3f + 0.4f * share;
        Egg.Rocking = share < 0.02f ? default : (1.5f + 4.5f * share, 2.5f + 7 * share);
        // Cracks only go forward, from "none" to "one" above 54.4 degrees and to "two" above 112.
        // The checks are two separate ifs in this order, so one big jump past both passes through
        // both stages in a single call.
        if (share > First && Egg.Cracks == "none") { Egg.Cracks = "one"; lab.Gasp(); }
        if (share > Second && Egg.Cracks == "one") { Egg.Cracks = "two"; lab.Gasp(); }
    }

    protected override void OnUpdate()
    {
        // The warmth stays where it is after the full turn, so isOver is what ends the warming
        // sound. The guide sound goes on as long as the egg still rocks.
        bool isWarm = !isOver && Egg.Warmth > 0.05f;
        Sounds.Loop("lab_6_egg_guide", isWarm || Egg.Rocking.Degrees > 0);
        Sounds.Loop("lab_6_egg_warm", isWarm);
    }

    /// <summary>Over as soon as it has come all the way.</summary>
    public async Flow Play()
    {
        desk.Active = true;
        lab.MakeWay(true);
        Sounds.Play("lab_6_lever_appear");
        await desk.SlideIn(below, 0.8f);
        await dial.UntilTurned();
        isOver = true;
        Sounds.Play("lab_6_lever_particle");
        Effects.Play(Effects.Burst(), dial.Node.ToWorld(new(0, 1.6f)));
    }

    public async Flow Leave()
    {
        lab.MakeWay(false);
        Sounds.Play("lab_6_lever_disappear");
        await desk.SlideOut(below, 0.8f);
        desk.Active = false;
    }
}
