namespace Lumipa.Bakery;

/// <summary>A tool that is moved about in the bowl until the gauge is full. Its sounds begin with the step and its name, as in "cookie_2_whisk".</summary>
public abstract class BakingRub : DObjectBase
{
    const float Rise = 1.2f;
    static readonly Vector2 aside = new(10, 0);
    readonly MixingBowl bowl;
    readonly string step, name;
    readonly float works;
    readonly DSlider gauge;
    readonly Node guide = new("guide") { new HandsGuideAllSide { radius = 0.7f } };
    readonly Tool tool;
    readonly Rub rub;

    /// <summary><paramref name="works"/> is the height of the part that works, seen from the hand.</summary>
    protected BakingRub(MixingBowl bowl, string step, string name, float works, Emitter splash) : base("_ingredient_mix")
    {
        (this.bowl, this.step, this.name, this.works) = (bowl, step, name, works);
        gauge = new() { AppearSound = step + "_gauge_appear" };
        tool = new() { Sound = ToolSounds.Of($"{step}_{name}"), Room = new Box(3.2f, 5.6f), StaysWhereDropped = true, Guide = guide };
        rub = new() { Spots = [bowl.Dough], Noise = $"{step}_{name}", Splash = new Node("splash", 0, works) { new Particles(splash) { Order = Shelf.Near - 1 } }, Tip = new Circle(0.7f) { Offset = new(0, works) } };
    }

    protected override void OnCreate()
    {
        var (x, y) = (bowl.Inside.X, bowl.Inside.Y);
        Add(new Node("room", x, y + 1.85f) { tool.Room! });
        Add(new Node(name, x, y + 1.5f) { tool, rub, new Capsule(new(0, 1.6f), new(0, works), 0.5f), rub.Tip!, new Sprite("bakery/recipes/" + name), rub.Splash! });
        Add(guide.Moved(x, y + 0.4f));
        Add(new Node("gauge", -5.45f, -0.35f) { gauge }.Hidden());
    }

    public override async Flow Play()
    {
        bowl.Dough.Progressed += gauge.SetValue;
        await tool.Come(aside);
        Run(gauge.Come());
        await rub.UntilFinished();
        tool.IsReady = false;
        Sounds.Play(step + "_particle");
        Effects.Play(Effects.Sparkle(size: 1.4f), bowl.Inside);
        await tool.Node.MoveBy(0, Rise, 0.6f);
        Run(gauge.Leave());
        await tool.Leave(aside);
    }

    protected override void OnUpdate() => bowl.Dip(rub.Tip!.Center);
}
