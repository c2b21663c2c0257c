namespace Lumipa.Hospital;

/// <summary>
/// A dog runs after a sausage on a caterpillar's back, and diro cheers. Footprints ride by: each that is tapped fills the glass, and a quick series
/// makes everything faster. At last the dog gets the sausage.
/// </summary>
public sealed class RunActivity : ActivityBase
{
    internal const string Art = "hospital/emergency/run/";
    const int Enough = 30;
    const float Stands = 0.5f, Shown = 4, Ahead = -2.95f, Swings = 7;
    static readonly Vector2 onBelt = new(0.45f, -1.05f);
    readonly Puppet runAnimal = new($"{Art}{Visit.Animal}_side") { Skin = Visit.Skin, Height = 3.55f }, diro = new("diro") { Skin = "doctor", Height = 3.5f };
    readonly Treadmill treadmill = new();
    readonly ConveyorFootSpawner feet;
    readonly Gauge gauge = new() { gaugeMax = Enough, Marker = Art + "footprint", AppearSound = "rehabilitation_1_gauge_appear", DisappearSound = "rehabilitation_1_gauge_disappear" };
    readonly Node sausage = new Node("sausage", Ahead, 1.75f) { new Sprite(Art + "sausage") }.Sized(0.9f), rod = new("rod", Ahead - 0.2f, 4.4f);
    readonly Tutorial runTutorial = new();
    bool isOver;

    public RunActivity() => feet = new(treadmill);

    protected override void OnCreate()
    {
        runAnimal.Slot("bandage_r").Look = "bandage";
        var dog = new Node("dog", onBelt.X, onBelt.Y) { runAnimal };
        dog.Scale = new(-1, 1);
        Add(new Node("place") { new Backdrop(Art + "room") });
        Add(new Node("diro", 3.6f, -1.15f) { diro });
        Add(new Node("treadmill", 0, -1.7f) { treadmill });
        Add(new Node("line") { new DrawBezier(0.06f, Paint.Cream, rod, sausage) { Sag = 0 } });
        Add(rod);
        Add(sausage);
        Add(dog);
        Add(new Node("feet", 0, -1.75f) { feet });
        Add(new Node("head") { treadmill.Head });
        Add(new Node("glass", -5.5f, 0.35f) { gauge }.Sized(0.82f).Hidden());
        Add(new Node("lesson") { runTutorial });
        Aids.Tickle(diro, "diro");
        feet.Tapped += Count;
        runAnimal.On("footstep", () => Sounds.Play($"rehabilitation_1_dog_run_0{feet.Level}"));
    }

    public override async Flow Play()
    {
        SetIdleAnim(1);
        Sounds.Play("narr_vet_33");
        if (Data.CanTutoRunGame()) await Teach();
        Run(gauge.Come());
        feet.Begin();
        await Until(() => gauge.IsFull);
        await EndRunGame();
    }

    /// <summary>The very first time the belt waits under a footprint.</summary>
    async Flow Teach()
    {
        var foot = feet.SpawnFoot();
        await Until(() => foot.Node.Position.X >= 0);
        using (treadmill.Hold())
        {
            foot.IsTouchable = true;
            await runTutorial.Tap(foot.Node);
        }
    }

    void Count()
    {
        sausage.Animate().TurnTo(Swings, 0.12f).TurnTo(-Swings, 0.2f).TurnTo(0, 0.2f);
        if (gauge.IsFull || !gauge.Node.Active) return;
        gauge.FillGauge(1);
        Sounds.Play($"rehabilitation_1_footprint_select_{gauge.gaugeCount:0}");
    }

    /// <summary>How fast all is shows everywhere.</summary>
    protected override void OnUpdate()
    {
        if (isOver) return;
        if (feet.HasChanged) Change(feet.Level);
        bool stands = treadmill.Speed < Stands;
        runAnimal.Play(stands ? "idle" : $"jog_{feet.Level}", loop: true);
        runAnimal.Speed = stands ? 1 : treadmill.Speed / ConveyorFootSpawner.SpeedOf(feet.Level);
        Sounds.Loop($"rehabilitation_1_conveyor_0{feet.Level}", !stands);
    }

    void Change(int level)
    {
        for (int i = 1; i <= 3; i++) if (i != level) Sounds.Loop($"rehabilitation_1_conveyor_0{i}", false);
        SetIdleAnim(level);
        if (level > 1) Sounds.Play($"rehabilitation_1_{Visit.Animal}_run_0{level}");
    }

    void SetIdleAnim(int level)
    {
        diro.Play(level switch { 1 => "idle", 2 => "clap", _ => "cheer" }, loop: true);
        treadmill.Feel(level);
    }

    async Flow EndRunGame()
    {
        isOver = true;
        feet.End();
        for (int i = 1; i <= 3; i++) Sounds.Loop($"rehabilitation_1_conveyor_0{i}", false);
        Run(gauge.Leave());
        Sounds.Play("rehabilitation_1_diro_praise");
        diro.Play("cheer", loop: true);
        treadmill.Feel(3);
        using (treadmill.Hold())
        {
            (runAnimal.Speed, runAnimal.Rest) = (1, "happy");
            rod.MoveY(2, 0.5f);
            await sausage.JumpToWorld(runAnimal.Bone("mouth").WorldPosition, 0.6f, 0.5f);
            sausage.MoveInto(runAnimal.Bone("mouth"));
            rod.Parent!.Find<DrawBezier>()!.Node.Active = false;
            Sounds.Play("rehabilitation_1_particle");
            Effects.Play(Effects.Sparkle(size: 2.2f), runAnimal.Bone("face").WorldPosition);
            Effects.Celebrate();
            runAnimal.Play("happy", loop: true);
            Sounds.Play($"rehabilitation_1_{Visit.Animal}_run_03");
            await Seconds(Shown);
        }
    }
}
