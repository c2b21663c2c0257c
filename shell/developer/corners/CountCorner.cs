namespace Shell;

/// <summary>Friends peep out of their places, a few at a time; each one that is tapped fills the gauge, and when it is full the others go.</summary>
public sealed class CountCorner : Corner
{
    const int Enough = 10;
    static readonly Vector2[] places = [new(-2.7f, 0.7f), new(0, 0.7f), new(2.7f, 0.7f), new(-2.7f, -1.6f), new(0, -1.6f), new(2.7f, -1.6f)];
    readonly PopUps peeping;
    readonly Gauge gauge = new() { gaugeMax = Enough, Marker = "cast/ui/heart", Marks = [4, 7] };

    public CountCorner() => peeping = new() { Places = places, Make = Peep, AtOnce = 3, InAll = int.MaxValue };

    public override string Title => "PopUps, Gauge";
    public override string Task => "Tap whoever peeps out";

    protected internal override void Build()
    {
        Add(new Node("gauge", -5.2f, -0.2f) { gauge }.Sized(0.8f));
        foreach (var place in places) Add(new Node("hole", place.X, place.Y - 0.5f) { new Drawing(2, 0.6f, p => p.Oval(Rect.Around(Vector2.Zero, new(2, 0.6f)), Paint.Brown.Fade(0.4f))) });
        Add(new Node("places") { peeping });
    }

    protected override void OnStart()
    {
        peeping.Begin();
        gauge.Reached += mark => { if (mark < 0) Run(Cheer()); };
    }

    async Flow Cheer()
    {
        Effects.Play(Effects.Confetti(), new(0, 4));
        await peeping.End();
    }

    Node Peep(int number)
    {
        var input = new UserInput { useClick = true };
        var node = new Node("friend") { input, new Circle(0.7f), new Node("face") { new Sprite($"cast/people/{Dice.Pick("nuva", "diro", "bimo")}#head") { Pivot = new(0.5f) } }.Sized(0.5f) };
        input.onPress += _ => Run(Greet(input));
        node.PopIn(0.9f, 0.4f);
        return node;
    }

    async Flow Greet(UserInput friend)
    {
        friend.Interactable = false;
        gauge.FillGauge(1);
        Effects.Play(Effects.Hearts(size: 0.7f), friend.Position);
        await friend.Node.PopOut(0.4f);
        peeping.Leave(friend.Node);
        friend.Node.Destroy();
    }

    public override void Try(Play play)
    {
        for (int i = 0; i < Enough; i++)
        {
            play.Until(() => play.Every<UserInput>("friend").Any(f => f.Interactable), "somebody peeps out");
            play.Tap(play.Every<UserInput>("friend").First(f => f.Interactable));
            play.Wait(0.5f);
        }
        play.Picture("sandbox_count");
        play.Wait(1);
        Check(gauge.IsFull && !play.Every<UserInput>("friend").Any(), "all have gone when the gauge is full");
    }
}
