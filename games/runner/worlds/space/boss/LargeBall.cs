/*
 * Grows a strike in place instead of sending it across: it starts at scale zero, swells in Cross,
 * stays a second and shrinks in Leave. The band sets both the picture's width and the circle that
 * hits.
 */
namespace Lumipa.Runner;

/// <summary>The largest ball of all does not fly: it swells where its band was, and shrinks again.</summary>
public sealed class LargeBall : Strike
{
    const float Grows = 0.25f, Stays = 1;
    static readonly Picture ball = "runner/worlds/space/boss/ball";

    protected override float Notice => 1.2f;
    protected override Shape Reach => new Circle(Band.Harm / 2);

    protected override void OnCreate()
    {
        base.OnCreate();
        (Node.Position, Node.Scale) = (new(Band.Middle, 0), Vector2.Zero);
        // Fitted to the band at scale 1, so Cross just has to bring the node to 1.
        Node.Add(new Node("ball") { new Sprite(ball) { Order = Order } }.Sized(Band.Size / ball.Size.X));
    }

    protected override async Flow Wait() => await NextFrame;

    protected override async Flow Cross()
    {
        Sounds.Play("boss_space_black_hole_big");
        await Node.ScaleTo(1, Grows).Ease(OutBack);
        await Seconds(Stays);
    }

    protected override async Flow Leave() => await Node.ScaleTo(0, Grows);
}
