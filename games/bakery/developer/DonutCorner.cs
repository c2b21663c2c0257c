using Shell;
namespace Lumipa.Bakery;

/// <summary>Sprinkles find their places by the drawing of a donut: whoever draws a new shape sees them here.</summary>
public sealed class DonutCorner : Corner
{
    const int Shapes = 6, Kinds = 6, Columns = 3;
    readonly Node donuts = new("donuts");
    int kind;

    public override string Title => "DonutShapes";
    public override string Task => "Each tap shows where the next kind of sprinkles lies";

    protected override void Build()
    {
        Add(donuts);
        Add(Buttons.Make("cast/ui/button:play", new Circle(0.55f), () => Show((kind + 1) % Kinds)).Moved(4.8f, -0.4f));
        Show(0);
    }

    void Show(int next)
    {
        kind = next;
        donuts.Clear();
        for (int shape = 0; shape < Shapes; shape++)
        {
            var donut = new Donut();
            donuts.Add(new Node("donut", (shape % Columns - 1) * 2.7f, shape < Columns ? 0.95f : -1.75f) { donut });
            donut.Setup(new() { FrameIndex = shape, ChocoIndex = shape, sprinkles = new() { [kind] = [.. Enumerable.Range(0, DonutShapes.Grains)] } });
        }
    }

    public override void Try(Play play)
    {
        for (int next = 1; next <= Kinds; next++)
        {
            play.Tap(play.Every<CustomUIButton>().First(b => b.Node.Parent == Node));
            play.Wait(1);                                   // a quicker tap would be a slip
            play.Picture($"sandbox_sprinkles_{kind}");
            Check(kind == next % Kinds, "a tap shows the next kind");
            Check(play.Every<Donut>().All(donut => donut.Sprinkles.All.Count() == DonutShapes.Grains), "all sprinkles find a place on every shape");
        }
    }
}
