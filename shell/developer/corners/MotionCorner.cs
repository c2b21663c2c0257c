namespace Shell;

/// <summary>The small movements all games share: each egg shows one when it is touched.</summary>
public sealed class MotionCorner : Corner
{
    static readonly (string Name, Func<Node, Tween> Move)[] all =
    [
        ("Squash", n => n.Squash()), ("Wobble", n => n.Wobble()), ("Beat", n => n.Beat()), ("Pulse", n => n.Pulse()), ("Refuse", n => n.Refuse()),
        ("Wiggle", n => n.Wiggle()), ("Rattle", n => n.Rattle()), ("HopBack", n => n.HopBack(n.Position)), ("PopIn", n => n.PopIn(n.Scale.X)),
    ];

    public override string Title => "Motions";
    public override string Task => "Touch an egg";

    protected internal override void Build()
    {
        foreach (var (i, (name, move)) in all.Index())
        {
            var egg = new Node("egg") { new Sprite("cast/things/egg") };
            var input = new UserInput { useClick = true };
            input.onPress += _ => move(egg);
            Add(new Node(name, i % 5 * 2.1f - 4.2f, 1.1f - i / 5 * 2.4f) { input, new Circle(0.6f), egg, new Node("name", 0, -1.1f) { new Label(name, 0.26f) { Color = Paint.Ink } } });
        }
    }

    public override void Try(Play play)
    {
        foreach (var (name, _) in all) play.Tap(play.The<UserInput>(name));
        play.Picture("sandbox_motions");
        play.Wait(1);
        Check(all.All(m => play.The<UserInput>(m.Name).Node.Find("egg") is { Turn: 0, Alpha: 1 } egg && egg.Position == Vector2.Zero && egg.Scale == Vector2.One), "every egg stands as before");
    }
}
