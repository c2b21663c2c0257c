namespace Shell;

/// <summary>The view goes nearer and back. What is anchored stays at its edge, as large as it is.</summary>
public sealed class ViewCorner : Corner
{
    readonly Node button;
    readonly Node[] stars = [.. Enum.GetValues<Edge>().Select(edge => new Node("star") { new Anchor(edge, Inwards(edge, "Left", "Right", 2), Inwards(edge, "Bottom", "Top", 1.7f)), new Sprite("cast/ui/star") })];
    bool isNear;

    public ViewCorner() => button = WideButton.Make("Zoom In", () => Run(Zoom()), "blue");

    public override string Title => "Camera, Anchor";
    public override string Task => "Look nearer, and make the window narrow";

    static float Inwards(Edge edge, string low, string high, float by) => edge.ToString() is var name && name.Contains(low) ? by : name.Contains(high) ? -by : 0;

    protected internal override void Build()
    {
        Add(new Node("gift", 0, 0.4f) { new Sprite("cast/things/gift") }.Sized(1.4f));
        foreach (var star in stars) Add(star);
        Add(new Node("at the edge") { new Anchor(Edge.Bottom, 0, 1), button });
    }

    async Flow Zoom()
    {
        isNear = !isNear;
        await Camera.Node.ScaleTo(isNear ? 0.5f : 1, 1);
        button.Need<WideButton>().Text = isNear ? "Zoom Out" : "Zoom In";
    }

    protected override void OnDestroy() => Camera.Node.Scale = Vector2.One;

    public override void Try(Play play)
    {
        Vector2[] Seen() => [.. stars.Select(s => Camera.Node.ToLocal(s.WorldPosition))];
        var before = Seen();
        play.Tap(button.Need<CustomUIButton>());
        play.Wait(1.2f);
        play.Picture("sandbox_near");
        Check(Camera.Area.Width < 7 && Seen().Zip(before, Vector2.Distance).Max() < 0.01f, "all is twice as near, and the stars are where they were");
        play.Tap(button.Need<CustomUIButton>());
        play.Wait(1.2f);
    }
}
