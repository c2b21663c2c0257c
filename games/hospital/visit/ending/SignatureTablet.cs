namespace Lumipa.Hospital;

/// <summary>The chart: who was here, what was done, two ticks, and a line to sign on.</summary>
public sealed class SignatureTablet : Component
{
    const float Outside = 4;
    static readonly Vector2 corner = new(-2.2f, 2.57f);
    readonly Surface paper = new(3.1f, 1.45f);
    readonly Sprite[] ticks = [new("cast/ui/tick"), new("cast/ui/tick")];
    readonly Node scribble = new("scribble"), from = new("from", -1, -1.25f), to = new("to", 1, -0.75f);
    readonly SignaturePen pen;
    readonly Pen writing;
    float home;

    public required Visit Visit { get; init; }

    public SignatureTablet() => (pen, writing) = (new() { Guide = scribble }, new() { Paper = paper, Noise = "end_pencil_sign" });

    /// <summary>A place of the drawing, in its own pixels.</summary>
    static Vector2 At(float x, float y) => corner + new Vector2(x, -y) / 100;

    protected override void OnCreate()
    {
        Node.Add(new Sprite("hospital/visit/ending/chart"));
        Put("patient", At(137, 171), 0.7f, new Sprite(VisitPictures.Icon(Visit)));
        Put("treatment", At(272, 128), 0.55f, new Sprite($"hospital/common/sign:{Visit.Treatment}"));
        Put("smile", At(272, 214), 0.55f, new Sprite("hospital/visit/ending/smile"));
        Put("tick", At(340, 128), 0, ticks[0]);
        Put("tick", At(340, 214), 0, ticks[1]);
        Put("paper", At(220, 367), 1, paper);
        Node.Add(new Node("pen", 0.4f, -1.5f) { pen, writing, new Sprite("hospital/visit/ending/pen"), new Circle(0.8f) { Offset = new(0.5f, 0.8f) } }.Hidden());
        scribble.Add(new HandsGuideDragTwoSide { startSpot = from, endSpot = to, startDelay = 0, loopInterval = 0, moveDuration = 0.7f });
        foreach (var node in new[] { from, to, scribble.Hidden() }) Node.Add(node);
        home = Position.X;
        Position.X = Parked;
    }

    void Put(string name, Vector2 place, float size, Component what) => Node.Add(new Node(name, place.X, place.Y) { what }.Sized(size));

    static float Parked => Game.Current.View.Width / 2 + Outside;

    public async Flow Come()
    {
        Sounds.Play("end_chart_appear");
        await Node.MoveX(home, 0.5f).Ease(OutBack);
    }

    public async Flow Leave()
    {
        Run(pen.Leave(new(Outside + 4, 0)));
        Sounds.Play("end_chart_disappear");
        await Node.MoveX(Parked, 0.5f).Ease(InBack);
    }

    public void Tick(int index) => ticks[index].Node.PopIn(0.7f, 0.4f);

    /// <summary>Gives the child the pen and waits for a real stroke.</summary>
    public async Flow UntilSigned()
    {
        bool isSigned = false;
        pen.Dropped += () => isSigned |= paper.Done > writing.Enough;       // it begins to write by itself at every further tap
        await pen.Come(new(4, 0));
        await Until(() => isSigned || writing.IsFinished);
        Effects.Play(Effects.Sparkle(), paper.Node.WorldPosition);
    }
}
