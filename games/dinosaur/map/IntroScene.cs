/*
 * Plays the opening as one fixed sequence and then changes to the map. Build puts the valley, the
 * callers, the baby, the gate and the two friends in place; Play lets the callers rise, awaits the
 * gate and goes through four spoken lines. The baby's walk is started but not awaited, so it goes
 * on behind the talk. A saved mark, set after the last line, lets later visits offer a button that
 * skips the rest.
 */
namespace Lumipa.Dinosaur;

/// <summary>How it all begins: three call from behind a wall, its gate opens on a green valley, Diro shows the bone that he has found, and Nuva wants to find all others.</summary>
[Scene(Road.Intro)]
public sealed class IntroScene : PlayScene
{
    const string Seen = "dinosaur_skip";
    const float Tall = 3.5f, Hinge = 2.48f, Foot = -2.3f, Size = 0.8f, Wall = 0.72f;

    readonly Crew crew = new("explorer", Tall);
    readonly GateWing left = new("left", -Hinge), right = new("right", Hinge);
    readonly Node gate = new("gate", 0, Foot), baby = new("baby", 2.6f, -2.2f);
    /// <summary>
    /// The number given to a caller is how far below Wall his feet end up. The tyranno waits at
    /// 0.72 - 1.4 - 1.8 = -2.48 and rises to 0.72 - 1.4 = -0.68.
    /// </summary>
    readonly (Caller Who, float X)[] callers = [(new(Species.tyranno, 1.4f), -5.75f), (new(Species.tricera, 1.3f), -4.8f), (new(Species.ptera, 1.35f), 3.6f)];
    readonly Puppet peeps = new("cast/dinosaurs/tyranno") { Skin = "default", Height = 2.1f };
    readonly Node skip;

    public IntroScene() => skip = Buttons.Round("next", Edge.TopRight, -0.75f, -0.75f, Go);

    protected override string Music => "bgm_intro";
    protected override string BackSign => "home";
    protected override void Leave() => SceneChange.Home();

    static void Go() => SceneChange.To(Road.Map);

    protected override void Build()
    {
        Add(new Node("valley") { new Backdrop("dinosaur/map/valley") });
        var longNeck = new Puppet("cast/dinosaurs/brachio") { Skin = "basic", Height = 5.4f };
        // While no finger is down the long neck looks at the baby. The position is read inside the
        // lambda, so the gaze can follow the baby as it walks.
        var neighbour = new Node("neighbour", 6.7f, -2.6f) { longNeck, new Node("eyes", 0, 4.4f) { new Gaze(longNeck) { At = () => Pointer.IsDown ? Pointer.Position : baby.WorldPosition } } };
        // Mirrored, so the offset of 1.6 for the touch circle counts to the left: its centre lies
        // at x = 6.7 - 1.6 = 5.1.
        neighbour.Scale.X = -1;
        neighbour.Add(new Circle(1) { Offset = new(1.6f, 4.8f) }, new Ticklish(longNeck, "intro_neighbour", "happy"));
        baby.Add(peeps, new Circle(0.7f) { Offset = new(0, 1.2f) }, new Ticklish(peeps, "intro_baby", "happy"));
        Add(neighbour);
        foreach (var (who, x) in callers) Add(new Node("caller", x, Wall) { who });
        Add(baby);
        gate.Add(new Node("wall") { Part("wall") }, new Node("left") { left }, new Node("right") { right }, new Node("posts") { Part("posts") });
        Add(gate.Sized(Size));
        foreach (var (friend, name, x) in new[] { (crew.Diro, "diro", -2.5f), (crew.Nuva, "nuva", 2.5f) })
            Add(new Node(name, x, -3.35f) { friend, new SortGroup { Order = 5 }, new Circle(0.9f) { Offset = new(0, 1.8f) }, new Ticklish(friend, $"intro_{name}_joy") });
        crew.Pastime = "idle";
        Add(skip.Hidden());
    }

    internal static Sprite Part(string name) => new(new Picture("dinosaur/map/gate#" + name).Trimmed());

    protected override async Flow Play()
    {
        if (Saved.Has(Seen)) After(1, () => skip.PopIn(1, 0.4f));
        await Seconds(0.3f);
        foreach (var (who, _) in callers)
        {
            // Not awaited: a caller needs 0.35 seconds to rise and the next begins after 0.25, so
            // they overlap.
            Run(who.Call());
            await Seconds(0.25f);
        }
        await Open();
        crew.Diro.Hold("prop_r", "dinosaur/map/bone");
        Sounds.Play("intro_bone");
        await Talk(crew.Diro, crew.Nuva, "narr_dino_02", "present", "curious");
        await Talk(crew.Diro, crew.Nuva, "narr_dino_03", "talk_3", "surprise");
        await Talk(crew.Nuva, crew.Diro, "narr_dino_04", "talk_2", "glad");
        await Talk(crew.Nuva, crew.Diro, "narr_dino_05", "cheer", "joy_2");
        // Set only after the last line, so a first visit that is left early brings no skip button
        // the next time either.
        if (!Saved.Has(Seen)) Saved.Set(Seen, 1);
        await Seconds(1);
        Go();
    }

    /// <summary>Both wings swing away from the child. Behind them somebody is surprised, and off it goes.</summary>
    async Flow Open()
    {
        Sounds.Play("contents_intro_gate");
        Run(crew.Feel("surprise", "surprise"));
        Run(PeepOut());
        await All(left.Open(), right.Open());
        Effects.Play(Effects.FlyUp(size: 2), new(0, -1.5f), order: 4);
    }

    /// <summary>
    /// Lasts about 8.9 seconds against 1.4 for the gate. The first wait of 1.1 seconds ends when
    /// the open wings are already showing.
    /// </summary>
    async Flow PeepOut()
    {
        baby.Position.X = 0.3f;
        await Seconds(1.1f);
        peeps.Play("surprise");
        Sounds.Play("intro_baby");
        await baby.JumpTo(baby.Position, 0.5f, 0.4f);
        await Seconds(0.9f);
        peeps.Play("walk", loop: true);
        baby.Scale = new(-1, 1);
        // The left hinge lies at -2.48 * 0.8 = -1.98, so -2.9 takes the baby out of the gateway,
        // and -1.25 later brings it back inside.
        await baby.MoveX(-2.9f, 1.5f).Ease(InQuad);
        await Seconds(4);
        baby.Scale = Vector2.One;                               // it cannot help looking round the corner again
        await baby.MoveX(-1.25f, 1).Ease(OutQuad);
        peeps.Stop();
    }

    static async Flow Talk(Puppet speaker, Puppet listener, string line, string how, string meanwhile)
    {
        listener.Play(meanwhile);
        // Returns the listener to idling once the reaction is over; the talk itself lasts as long
        // as the speaker's line.
        listener.Queue("idle", loop: true);
        await speaker.Say(line, how);
    }
}

/// <summary>One wing of the gate. It turns about its hinge until one sees its inner side.</summary>
sealed class GateWing(string name, float hinge) : Component
{
    const float Edge = 0.3f, Way = 0.7f;
    readonly Node closed = new("closed", hinge), open = new("open", hinge);

    protected override void OnCreate()
    {
        // The node sits on the hinge and the picture is shifted back by the same amount, -2.48 +
        // 2.48 = 0 for the left wing. The picture stays in its place, but scaling the node narrows
        // it towards the hinge.
        closed.Add(new Node("wing", -hinge) { IntroScene.Part(name) });
        open.Add(new Node("wing", -hinge) { IntroScene.Part(name + "_open") });
        Node.Add(closed, open.Hidden());
    }

    public async Flow Open()
    {
        // Speeding up here and slowing down after the swap keeps the motion fastest where the
        // pictures change, so both halves pass for one swing.
        await closed.ScaleTo(new Vector2(Edge, 1), Way).Ease(InQuad);
        (closed.Active, open.Active, open.Scale) = (false, true, new(0.8f, 1));
        await open.ScaleTo(1, Way).Ease(OutQuad);
    }
}
