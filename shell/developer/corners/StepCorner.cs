namespace Shell;

/// <summary>An activity in steps: a friend is woken, then washed, with a cover between.</summary>
public sealed class StepCorner : Corner
{
    /// <summary>Touch the picture; that is all.</summary>
    sealed class TouchStep : Step
    {
        readonly UserInput input = new() { useClick = true };
        bool isTouched;

        public TouchStep(string name, Picture picture) => _ = new Node(name, 0, -0.3f) { this, input, new Circle(1), new Sprite(picture) }.Sized(1.8f);

        public override async Flow Play()
        {
            input.onPress += _ => isTouched = true;
            await Until(() => isTouched);
            await Node.Squash();
        }
    }

    readonly TouchStep[] all = [new("egg", "cast/things/egg"), new("heart", "cast/ui/heart"), new("gift", "cast/things/gift")];
    bool isOver;

    public override string Title => "Steps";
    public override string Task => "Touch what you see: one step after another";

    protected internal override void Build()
    {
        foreach (var step in all) Add(step.Node);
        Add(new Node("steps") { new Steps(all) });
    }

    protected override void OnStart() => Run(PlayAll());

    async Flow PlayAll()
    {
        await Node.Find<Steps>()!.Play();
        isOver = true;
    }

    public override void Try(Play play)
    {
        foreach (var step in all) play.Tap(step);
        play.Until(() => isOver, "the last step ends");
    }
}
