namespace Lumipa.Dinosaur;

/// <summary>How it all begins: a gate opens on a green valley, Diro shows the bone that he has found, and Nuva wants to find all others.</summary>
[Scene(Road.Intro)]
public sealed class IntroScene : PlayScene
{
    const string Seen = "dinosaur_skip";
    const float Tall = 3.5f, Opens = 1.6f, Hinge = 2.48f, Foot = -2.3f, Size = 0.8f;

    readonly Crew crew = new("explorer", Tall);
    readonly Node left = new("left", -Hinge), right = new("right", Hinge), gate = new("gate", 0, Foot);
    readonly Node skip;

    public IntroScene() => skip = Buttons.Round("next", Edge.TopRight, -0.75f, -0.75f, Go);

    protected override string Music => "bgm_intro";
    protected override string BackSign => "home";
    protected override void Leave() => Road.Leave();

    static void Go() => SceneChange.To(Road.Map);

    protected override void Build()
    {
        Add(new Node("valley") { new Backdrop("dinosaur/map/valley") });
        foreach (var (wing, name, hinge) in new[] { (left, "left", -Hinge), (right, "right", Hinge) }) wing.Add(new Node("wing", -hinge) { new Sprite(new Picture("dinosaur/map/gate#" + name).Trimmed()) });
        gate.Add(new Node("wall") { new Sprite(new Picture("dinosaur/map/gate#wall").Trimmed()) });
        gate.Add(left, right, new Node("posts") { new Sprite(new Picture("dinosaur/map/gate#posts").Trimmed()) });
        Add(gate.Sized(Size));
        foreach (var (friend, name, x) in new[] { (crew.Diro, "diro", -2.5f), (crew.Nuva, "nuva", 2.5f) })
            Add(new Node(name, x, -3.35f) { friend, new SortGroup { Order = 5 }, new Circle(0.9f) { Offset = new(0, 1.8f) }, new Ticklish(friend, $"intro_{name}_joy") });
        crew.Pastime = "idle";
        Add(skip.Hidden());
    }

    protected override async Flow Play()
    {
        if (Saved.Has(Seen)) After(1, () => skip.PopIn(1, 0.4f));
        await Seconds(0.5f);
        await Open();
        crew.Diro.Hold("prop_r", "dinosaur/map/bone");
        Sounds.Play("intro_bone");
        await Talk(crew.Diro, crew.Nuva, "narr_dino_02", "present", "curious");
        await Talk(crew.Diro, crew.Nuva, "narr_dino_03", "talk_3", "surprise");
        await Talk(crew.Nuva, crew.Diro, "narr_dino_04", "talk_2", "glad");
        await Talk(crew.Nuva, crew.Diro, "narr_dino_05", "cheer", "joy_2");
        if (!Saved.Has(Seen)) Saved.Set(Seen, 1);
        await Seconds(1);
        Go();
    }

    /// <summary>Both wings swing away from the child, and the valley comes nearer.</summary>
    async Flow Open()
    {
        Sounds.Play("contents_intro_gate");
        Run(crew.Feel("surprise", "surprise"));
        left.ScaleTo(new Vector2(0.16f, 1), Opens).Ease(InOutQuad);
        await right.ScaleTo(new Vector2(0.16f, 1), Opens).Ease(InOutQuad);
        Effects.Play(Effects.FlyUp(size: 2), new(0, -1.5f), order: 4);
    }

    static async Flow Talk(Puppet speaker, Puppet listener, string line, string how, string meanwhile)
    {
        listener.Play(meanwhile);
        listener.Queue("idle", loop: true);
        await speaker.Say(line, how);
    }
}
