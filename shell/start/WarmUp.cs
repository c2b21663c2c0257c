namespace Shell;

/// <summary>
/// One of each kind of thing that can be seen. They are drawn behind the sky of the logo, where nobody sees them: what the first of
/// a kind takes its time for (shaders, letters, code that is compiled) is done before a child plays. Soon they go again: without
/// OpenGL they cost more than the logo itself.
/// </summary>
sealed class WarmUp : Component
{
    static readonly Picture picture = "cast/ui/star";
    readonly Surface surface = new(picture);

    protected override void OnCreate()
    {
        var mask = Mask.Circle(0.5f);
        Node.Add(new SortGroup { Order = -1 });
        Node.Add(new Node("mask") { mask, new Sprite(picture).ShowIn(mask) });
        Node.Add(new Node("surface") { surface });
        Node.Add(new Node("faded layer") { new Puppet("shell/start/logo") { Height = 4, Color = Color.White.Fade(0.5f) } });
        Node.Add(new Node("tinted particles") { new Particles(Effects.Sparkle(Paint.Yellow)) });
        Node.Add(new Node("turned, tinted and mirrored") { new Sprite(picture) { FlipX = true, Color = Paint.Teal } }.Turned(20));
        Node.Add(new Node("letters") { new Label("Lumipa 123", 0.4f) });
        Node.Add(new Node("line") { new Line(0.1f, Paint.Pink, Vector2.Zero, Vector2.One) });
    }

    protected override void OnStart()
    {
        surface.Erase(Node.WorldPosition, Node.WorldPosition + Vector2.UnitX, 0.3f, "cast/brushes/tufts");
        Run(Go());
    }

    async Flow Go()
    {
        await Seconds(1);
        Node.Destroy();
    }
}
