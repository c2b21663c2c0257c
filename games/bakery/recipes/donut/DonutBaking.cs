namespace Lumipa.Bakery;

/// <summary>The bowl goes into the stand mixer.</summary>
public sealed class BakingDonutBowl(MixingBowl bowl, Kitchen kitchen) : RecipeStep
{
    internal const float Size = 0.56f;
    static readonly Vector2 beside = new(3.7f, -3.2f);

    public override async Flow Play()
    {
        var (place, mixer) = (bowl.Node, kitchen.Mixer);
        var tool = new Tool { Sound = ToolSounds.Of("donut_1_bowl"), ShowsWay = true, HeldSize = 1.06f };
        bowl.Mouth.Enabled = false;
        place.ScaleTo(Size, 0.8f).Ease(InOutQuad);
        place.MoveTo(beside, 0.8f).Ease(InOutQuad);
        Sounds.Play("donut_1_mixer_appear");
        await mixer.ComeNear();
        kitchen.MakeRoom(isLarge: true, isOven: false);         // while its head is up, nobody sees the shelf go
        var seat = new Node("seat") { new DropTarget { ByFinger = true, Reach = 0.5f, Snaps = false, TakesHeldAfter = 0.5f }, new Box(5, 4.6f) { Offset = new(0.7f, 1.7f) } };
        Add(seat);
        seat.WorldPosition = mixer.Seat;
        place.Add(new Box(4.6f, 3.4f) { Offset = new(0, 1.7f) }, tool);
        tool.IsReady = true;
        await tool.UntilLanded();
        tool.IsReady = false;
        Sounds.Play("donut_1_bowl_stick");
        place.ScaleTo(Size, 0.2f);
        await place.JumpToWorld(mixer.Seat, 0.5f, 0.5f);
        mixer.Body.Order = 1;               // from now on its whisk lies over what is in the bowl, and below the bowl's front
        Effects.Play(Effects.Sparkle(size: 1.2f), bowl.Inside.WorldPosition);
        mixer.Node.Squash(0.04f);
        await place.Squash();
    }
}

/// <summary>The child pulls the mixer's head down and switches it on.</summary>
public sealed class BakingDonutBlender(MixingBowl bowl, StandMixer mixer) : RecipeStep("_kneader")
{
    const float KneadSeconds = 3.5f, Down = 1.3f;
    readonly PowerButton power = new() { Sound = new() { Select = "donut_1_mixer_power_select", Guide = "donut_1_mixer_power_guide" } };
    readonly RubSpot dough = bowl.Mix(KneadSeconds);

    public override async Flow Play()
    {
        await PullDown();
        await Knead();
        Sounds.Play("donut_1_mixer_disappear");
        bowl.Node.SlideOut(new(10, 0)).OnDone(() => bowl.Node.Active = false);
        await mixer.GoBack();
    }

    /// <summary>Its head follows the finger.</summary>
    async Flow PullDown()
    {
        var head = new Node("head");
        Add(head);
        head.WorldPosition = mixer.Node.ToWorld(new(-0.9f, 3.1f));
        var pull = new Plunger { Goal = head.Position - new Vector2(0, Down), Pace = 3 };
        pull.Moved += share => mixer.Body.Pose("shut", share);
        head.Add(new Box(3.8f, 2.6f), pull);
        await Until(() => pull.IsReached);
        head.Destroy();
        Sounds.Play("donut_1_mixer_down");
        Effects.Play(Effects.Sparkle(), mixer.Button);
        await mixer.Node.Squash(0.04f);
    }

    async Flow Knead()
    {
        var button = new Node("button") { power, new SortGroup { Order = Shelf.Near } }.Sized(0.56f);
        Add(button);
        button.WorldPosition = mixer.Button;
        await power.Come(Vector2.Zero);
        await power.UntilOn();
        mixer.Body.Play("mix", loop: true);
        Sounds.Loop("donut_1_dough_mixer_on", true);
        try
        {
            using (Run(Turn())) await power.Work(KneadSeconds);
        }
        finally { Sounds.Loop("donut_1_dough_mixer_on", false); }
        Effects.Play(Effects.Sparkle(rim: new(3, 1.4f)), bowl.Inside.WorldPosition);
        button.PopOut(0.3f);
        mixer.Body.Play("laugh");
        await Seconds(0.8f);
    }

    async Flow Turn()
    {
        while (true)
        {
            dough.Work(Clock.Step);
            await NextFrame;
        }
    }
}

/// <summary>The dough goes into the piping bag, which ties itself.</summary>
public sealed class BakingDonutBag : KitStep
{
    readonly DonutBag bag = new();

    public BakingDonutBag() : base("_dough_put") => Piece = new DoughBowl([bag], "donut_2_dough") { Place = new(3.3f, -2.4f), Lasts = 1.6f };

    protected override Step Piece { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Add(new Node("glass", -1.7f, -3.3f) { bag }.Hidden());
    }

    public override async Flow Play()
    {
        Sounds.Play("donut_2_piping bag_appear");
        bag.Node.Active = true;
        bag.Node.SlideIn(new(-10, 0));
        await base.Play();
        Sounds.Play("donut_2_piping bag_tie");
        await bag.Tie();
    }
}

/// <summary>A piping bag that stands open in a glass, as bakers do it.</summary>
public sealed class DonutBag : Component, ITin
{
    const string Bag = Donut.Art + "bag";
    const float Slack = 0.7f, Fat = 1.14f, Size = 1.1f, Rim = 3.3f;
    readonly Node bag = new Node("bag", 0, 0.6f).Sized(Size), dough = new("dough"), face = new("face"), opening = new("opening", 0, Rim - 0.8f);

    Node ITin.Node => opening;
    public Vector2 Inside => Node.ToWorld(new(0, Rim));

    protected override void OnCreate()
    {
        dough.Add(new Sprite(Bag + "#dough"));
        bag.Add(new Node("back") { new Sprite(Bag + "#back") }, dough.Hidden(), new Node("front") { new Sprite(Bag + "#front") }, face);
        face.Wear(Bag + "#flat");
        bag.Scale.X = Slack * Size;
        Node.Add(new SortGroup());
        Node.Add(new Node("behind") { new Sprite("cast/kitchen/glass#back") }, bag, new Node("before") { new Sprite("cast/kitchen/glass#front") }, opening);
    }

    /// <summary>It grows fat, and is glad of it.</summary>
    public void Fill(float share)
    {
        dough.Active = true;
        if (share > 0.3f) face.Wear(Bag + "#full");
        dough.Position.Y = -0.6f * (1 - share);
        bag.Scale = Size * new Vector2(Slack + (Fat - Slack) * share + 0.03f * MathF.Sin(share * 25), 1);
    }

    public async Flow Tie()
    {
        await bag.ScaleTo(new Vector2(0.7f, 1.25f), 0.2f);
        bag.Clear();
        bag.Add(new Node("tied") { new Sprite(Donut.Bag) });
        Effects.Play(Effects.Sparkle(rim: new(2, 1)), Inside);
        await bag.ScaleTo(Size, 0.35f).Ease(OutBack);
        await Seconds(0.6f);
    }
}
