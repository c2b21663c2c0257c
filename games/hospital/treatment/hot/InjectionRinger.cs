namespace Lumipa.Hospital;

/// <summary>The drip stands beside the lizard. The child pulls its handle up, drops run through the tube, and the lizard feels the heat leave.</summary>
public sealed class InjectionRinger(ThermoGauge thermoGauge, Node steam) : HotStep
{
    const float Cooler = 0.75f, Size = 1.1f;
    static readonly Vector2 hook = new(-0.48f, 1.42f), low = new(0, -1.75f), high = new(0, -0.35f), outside = new(6, 0);
    readonly DripBag bag = new() { Level = 1 };
    readonly Plunger stick = new() { Goal = high, Pace = 0.7f, SelectSound = "hot_3_inject_select", GuideSound = "hot_3_inject_guide",
        Noise = "hot_3_inject_pull", Enabled = false };
    readonly Node stand = new("stand", 4.4f, -0.2f), needle = new Node("needle", 0, 0.1f) { new Sprite(Art + "tape") }.Hidden(), line = new Node("tube").Hidden();
    bool isRelieved;

    protected override void OnCreate()
    {
        Patient.Bone("hand_r").Add(needle);
        var tube = new Cable(0.13f, Paint.Pink, bag.Outlet, needle) { Sag = 0.7f };
        line.Add(tube);
        stand.Add(new Node("pole") { new Sprite("hospital/common/tools/stand") });
        stand.Add(new Node("bag", hook.X, hook.Y) { bag });
        stand.Add(new Node("handle", low.X, low.Y) { new Sprite(Art + "handle"), new Circle(0.9f), stick });
        Node.Add(line);
        Node.Add(new Node("drops") { new TubeDrops(tube, stick) });
        Node.Add(stand.Hidden());
        stick.Moved += LetRun;
    }

    void LetRun(float share)
    {
        bag.Level = 1 - 0.85f * share;
        if (isRelieved) return;
        isRelieved = true;
        Sounds.Play("hot_3_lizard_relax_01");
        Patient.Play("relieved_2", loop: true);
    }

    public override async Flow Play()
    {
        Room.Zoom(Size, BesideGauge);
        Sounds.Play("hot_3_inject_appear");
        stand.Active = true;
        await stand.SlideIn(outside);
        Sounds.Play("hot_3_needle_appear");
        needle.Active = line.Active = true;
        Effects.Play(Effects.Ring(Paint.Pink, 0.7f), needle.WorldPosition);
        Sounds.Play("hot_3_lizard_surprise");
        await Patient.Play("surprise");
        Patient.Play("hot", loop: true);
        stick.Enabled = true;
        await Until(() => stick.IsReached);
        await EndInjection();
    }

    async Flow EndInjection()
    {
        Sounds.Play("hot_3_inject_pull_out");
        Effects.Play(Effects.Hearts(size: 0.8f), needle.WorldPosition);
        line.Active = needle.Active = false;
        Sounds.Play("hot_3_inject_disappear");
        Run(LeaveStand());
        Sounds.Play("hot_3_lizard_relax_02");
        steam.Active = false;
        Sounds.Play("hot_4_temperature_down");
        await thermoGauge.GaugeTo(Cooler, 1);
        await Seconds(1.5f);
    }

    async Flow LeaveStand()
    {
        await stand.SlideOut(outside);
        stand.Active = false;
    }
}

/// <summary>Drops that run down the tube as long as the handle moves.</summary>
public sealed class TubeDrops(Cable tube, Plunger stick) : Component
{
    const int Many = 4;
    const float Speed = 0.8f;
    readonly Node[] drops = [.. Enumerable.Range(0, Many).Select(i => new Node($"drop {i}") { new Sprite("cast/things/fx/drop") }.Sized(0.4f).Hidden())];
    float run;

    protected override void OnCreate() => Node.Add(drops);

    protected override void OnUpdate()
    {
        run += Speed * Clock.Step;
        foreach (var (i, drop) in drops.Index())
        {
            drop.Active = stick.IsMoving;
            if (!drop.Active) continue;
            float at = (run + (float)i / Many) % 1 * (tube.Points.Count - 1);
            drop.WorldPosition = tube.Node.ToWorld(Vector2.Lerp(tube.Points[(int)at], tube.Points[(int)at + 1], at % 1));
        }
    }
}
