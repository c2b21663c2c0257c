namespace Shell;

/// <summary>An activity in steps: a friend is woken, then washed, with a cover between.</summary>
public sealed class StepCorner : Corner
{
    /// <summary>Touch the picture; that is all.</summary>
    sealed class TouchStep(Picture picture) : Step
    {
        readonly UserInput input = new() { useClick = true };
        bool isTouched;

        protected override void OnCreate() => Node.Add(input, new Circle(1), new Sprite(picture));

        public override async Flow Play()
        {
            input.onPress += _ => isTouched = true;
            await Until(() => isTouched);
            await Node.Squash();
        }
    }

    readonly TouchStep[] all = [new("cast/things/egg"), new("cast/ui/heart"), new("cast/things/gift")];
    bool isOver;

    public override string Title => "Steps";
    public override string Task => "Touch what you see: one step after another";

    protected internal override void Build()
    {
        Add(new Node("steps", 0, -0.3f) { new Steps(all) }.Sized(1.8f));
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
