/*
 * Leads the running game from the first cheer to the dog's reward. Play gives newcomers a lesson,
 * brings the gauge, starts the footprints, waits until the gauge is full and hands over to Finish.
 * Beside it run two other paths: a tap reaches Count through feet.Tapped and moves gauge and
 * sausage, while OnUpdate reads the level and the belt's speed each frame and sets dog, sounds and
 * trail from them.
 */
namespace Lumipa.Hospital;

/// <summary>
/// A dog runs after a sausage on a caterpillar's back, and diro cheers. Footprints ride by: each that is tapped fills the glass and brings the sausage
/// nearer, and a quick series makes everything faster. At last the dog gets it.
/// </summary>
public sealed class RunActivity : ActivityBase
{
    internal const string Art = "hospital/emergency/run/";
    const int Enough = 20;
    const float Stands = 0.5f, Shown = 3, Swings = 9, Hop = 0.7f;
    static readonly Vector2 onBelt = new(0.35f, -1.95f), far = new(-3.75f, 0.72f), near = new(-2.35f, 0.17f), held = new(0, -0.3f);
    readonly Puppet runner = new($"{Art}{Visit.Animal}_side") { Skin = Visit.Skin, Height = 3.7f };
    readonly Companion diro = new(new("diro") { Skin = "doctor", Height = 3.5f }) { Laughs = [("laugh", "touch_diro")] };
    readonly Treadmill treadmill = new();
    readonly Footprints feet;
    readonly Gauge gauge = new() { gaugeMax = Enough, Marker = Art + "footprint", AppearSound = "rehabilitation_1_gauge_appear", DisappearSound = "rehabilitation_1_gauge_disappear" };
    readonly Node sausage = new Node("sausage", far.X, far.Y) { new Sprite(Art + "sausage") }.Sized(0.9f), rod = new("rod", far.X, 4.4f), line = new("line"),
        dog = new("dog", onBelt.X, onBelt.Y);
    readonly RunTrail trail = new();
    readonly Tutorial lesson = new();
    int shownLevel = 1;
    bool isOver;

    /// <summary>
    /// Made here because feet needs the treadmill, and a field initializer can't refer to another
    /// instance field.
    /// </summary>
    public RunActivity() => feet = new(treadmill);

    protected override void OnCreate()
    {
        runner.Slot("bandage_r").Look = "bandage";
        dog.Add(runner);
        dog.Scale = new(-1, 1);
        line.Add(new Cable(0.06f, Paint.Cream, rod, sausage) { Sag = 0 });
        Add(new Node("place") { new Backdrop(Art + "room") });
        Add(new Node("diro", 3.15f, -1.15f) { diro });
        Add(new Node("treadmill", 0, -1.7f) { treadmill });
        Add(new Node("feet", 0, -1.8f) { feet });
        Add(dog);
        Add(new Node("trail", onBelt.X, onBelt.Y) { trail });
        Add(line);
        Add(rod);
        Add(sausage);
        Add(new Node("head") { treadmill.Head });
        Add(new Node("glass", -5.6f, 0.55f) { gauge }.Sized(0.56f).Hidden());
        Add(new Node("lesson") { lesson });
        feet.Tapped += Count;
        runner.On("footstep", () => Sounds.Play($"rehabilitation_1_dog_run_0{feet.Level}"));
    }

    public override async Flow Play()
    {
        Cheer(1);
        Sounds.Play("narr_vet_33");
        // Has to be read before LearnRunning, or a new child would get no lesson.
        bool isNew = !Data.KnowsRunning;
        Data.LearnRunning();            // also for whoever leaves meanwhile
        if (isNew) await Teach();
        Run(gauge.Come());
        feet.Begin();
        await Until(() => gauge.IsFull);
        await Finish();
    }

    /// <summary>The very first time the belt waits under a footprint.</summary>
    async Flow Teach()
    {
        var foot = feet.Spawn();
        // Until it has come this far it can't be tapped, so the lesson's tap falls while the belt
        // is held. The using block lets the belt go again afterwards.
        await Until(() => foot.Node.Position.X >= -2.6f);
        using (treadmill.Hold())
        {
            foot.IsTouchable = true;
            await lesson.Tap(foot.Node);
        }
    }

    /// <summary>Every tap counts as soon as the glass is there. Half way the caterpillar has to sneeze.</summary>
    void Count()
    {
        sausage.Animate().TurnTo(Swings, 0.12f).TurnTo(-Swings, 0.2f).TurnTo(0, 0.2f);
        // The sausage swings at every tap, but nothing is filled while the gauge is still hidden,
        // as in the lesson, or once it is full.
        if (gauge.IsFull || !gauge.Node.Active) return;
        gauge.FillGauge(1);
        Sounds.Play($"rehabilitation_1_footprint_select_{gauge.gaugeCount:0}");
        // With 10 of 20 this is halfway from far to near, (-3.05, 0.445). The rod goes to the same
        // x in the same time, so the line stays upright.
        var place = Vector2.Lerp(far, near, gauge.GaugePercent);
        sausage.MoveTo(place, 0.5f);
        rod.MoveX(place.X, 0.5f);
        // The gauge is filled by one at a time, so the count meets this number once, at 10.
        if (gauge.gaugeCount == Enough / 2) Run(treadmill.Sneeze("rehabilitation_1_sneeze", HopAll));
    }

    void HopAll()
    {
        // Dog and diro both jump to the place where they belong, so they land where they stood.
        dog.JumpTo(onBelt, Hop, 0.5f);
        diro.Node.JumpTo(diro.Node.Position, Hop, 0.5f);
        diro.Do("surprise");
        feet.Hop();
        TreatmentStep.Voice("rehabilitation_1_{0}_run_02");
    }

    /// <summary>How fast all is shows everywhere, and how near the sausage is shows in the dog.</summary>
    protected override void OnUpdate()
    {
        if (isOver) return;
        // Since shownLevel begins at 1, the first level brings no change here, and Play calls
        // Cheer(1) itself.
        if (feet.Level != shownLevel) Change(shownLevel = feet.Level);
        bool stands = treadmill.Speed < Stands;
        // A full gauge makes the dog eager even on a slow belt: 10 of 20 gives 1 + (int)1.25 = 2,
        // and 18 gives 3. The clip then runs at the belt's speed divided by the one that belongs
        // to it, 3 / 4 for jog_2 on a belt at 3, so the legs keep pace with the ground.
        int eager = Math.Max(feet.Level, 1 + (int)(2.5f * gauge.GaugePercent));
        runner.Play(stands ? "idle" : $"jog_{eager}", loop: true);
        runner.Speed = stands ? 1 : treadmill.Speed / Footprints.SpeedOf(eager);
        Sounds.Loop($"rehabilitation_1_conveyor_0{feet.Level}", !stands);
        trail.Level = stands ? 0 : feet.Level;
    }

    void Change(int level)
    {
        QuietOthers(level);
        Cheer(level);
        if (level > 1) Sounds.Play($"rehabilitation_1_{Visit.Animal}_run_0{level}");
    }

    /// <summary>
    /// OnUpdate only steers the loop of the present level, so the one left behind must be stopped
    /// here. Level 0 matches none and silences all three.
    /// </summary>
    static void QuietOthers(int level) { for (int i = 1; i <= 3; i++) if (i != level) Sounds.Loop($"rehabilitation_1_conveyor_0{i}", false); }

    void Cheer(int level)
    {
        diro.Pastime = level switch { 1 => "idle", 2 => "clap", _ => "cheer" };
        treadmill.Feel(level);
    }

    async Flow Finish()
    {
        // Set before the rest, because OnUpdate would otherwise put its own clip over "happy" and
        // go on steering sound and trail.
        isOver = true;
        trail.Level = 0;
        feet.End();
        QuietOthers(0);
        Run(gauge.Leave());
        Sounds.Play("rehabilitation_1_diro_praise");
        diro.Pastime = "cheer";
        treadmill.Feel(3);
        using (treadmill.Hold())
        {
            // OnUpdate left the ratio of the last jog here, and "happy" would run at that pace.
            runner.Speed = 1;
            // The line is tied to the sausage and would stretch after it to the dog's mouth.
            line.Active = false;
            await sausage.JumpToWorld(runner.Bone("mouth").WorldPosition + held, 0.6f, 0.5f);
            // After landing it belongs to the mouth bone and so follows the head through "happy".
            sausage.MoveInto(runner.Bone("mouth"));
            Sounds.Play("rehabilitation_1_particle");
            Effects.Play(Effects.Sparkle(size: 2.2f), runner.Bone("face").WorldPosition);
            Effects.Celebrate();
            runner.Play("happy", loop: true);
            Sounds.Play($"rehabilitation_1_{Visit.Animal}_run_03");
            await Seconds(Shown);
        }
    }
}
