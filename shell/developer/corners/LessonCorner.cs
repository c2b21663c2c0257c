namespace Shell;

/// <summary>A friend greets the child; then three lessons, one after the other, each with its own light and its own hand.</summary>
public sealed class LessonCorner : Corner
{
    readonly Greeting nuva = new() { Friend = new("nuva") { Height = 4, Skin = "baker" }, IsVeiled = true };
    readonly Tutorial lesson = new();
    readonly Halo halo = new();
    readonly Vessel bowl = new("cast/things/trash_back", "cast/things/trash_front");
    readonly UserInput gift = new() { useClick = true };
    readonly Tool carrot = new();
    readonly Crank mill = new();
    readonly Node flower = new("flower", 4, 0.8f) { new Sprite("cast/ui/star") };
    bool isOver;

    public override string Title => "Tutorial, Greeting, Halo, Vessel";
    public override string Task => "Do what the hand shows in the light";

    protected internal override void Build()
    {
        Add(new Node("halo", 4, 0.8f) { halo });
        Add(new Node("gift", -4, -0.6f) { new Sprite("cast/things/gift"), new Circle(0.9f), gift });
        Add(new Node("bowl", 0.6f, -1.4f) { bowl, new Circle(1.5f), new DropTarget() }.Sized(0.7f));
        Add(new Node("carrot", -1.6f, 1.1f) { new Sprite("cast/things/carrot"), new Circle(0.6f), carrot });
        Add(new Node("mill", 4, -1.6f) { mill, new Circle(0.8f), new Sprite("cast/things/donut") }.Sized(1.4f));
        Add(flower);
        Add(new Node("lesson") { lesson });
        Add(new Node("nuva", -3, -3.4f) { nuva });
        gift.onPress += _ => gift.Node.Squash();
        mill.Moved += degrees => flower.Turn = -degrees;
    }

    protected override void OnStart() => Run(Teach());

    async Flow Teach()
    {
        await nuva.Say("sandbox_speech");
        await lesson.Tap(gift.Node);
        carrot.IsReady = true;
        await lesson.Drag(carrot.Node, bowl.Node);
        bowl.Hold(carrot.Node);
        mill.IsReady = true;
        await lesson.Turn(mill.Node, flower);
        await mill.UntilTurned();
        await halo.Come(size: 0.6f);
        Effects.Play(Effects.Sparkle(), flower.Position);
        isOver = true;
    }

    public override void Try(Play play)
    {
        play.Picture("sandbox_greeting");
        play.Until(() => lesson.IsShown, "the first lesson begins");
        play.Wait(1);
        play.Picture("sandbox_lesson_tap");
        play.Tap(gift);
        play.Until(() => lesson.IsShown && carrot.IsReady, "the second lesson begins");
        play.Wait(2.6f);
        play.Picture("sandbox_lesson_drag");
        play.Drag(carrot, bowl);
        play.Until(() => lesson.IsShown && mill.IsReady, "the third lesson begins");
        play.Wait(1);
        play.Picture("sandbox_lesson_turn");
        play.CopyTheHand(() => isOver);
        play.Picture("sandbox_lesson_over");
    }
}
