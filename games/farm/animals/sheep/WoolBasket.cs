namespace Lumipa.Farm;

/// <summary>A basket with the wool of all sheep: each of its ten balls has its place and a face.</summary>
public sealed class WoolBasket : Component
{
    const float BallSize = 0.66f, Flight = 0.5f;
    static readonly Vector2[] places =
    [
        new(0.02f, 0.19f), new(-0.48f, 0.19f), new(0.53f, 0.19f),
        new(-0.73f, 0.54f), new(-0.24f, 0.54f), new(0.27f, 0.54f), new(0.78f, 0.54f),
        new(-0.48f, 0.91f), new(0.01f, 0.91f), new(0.54f, 0.91f),
    ];
    readonly Vessel vessel = new(SheepScene.Art + "basket");
    readonly List<Node> balls = [];

    protected override void OnCreate() => Node.Add(vessel);

    public static Node Ball() => new Node("ball") { new Sprite(SheepScene.Art + "ball") }.Sized(BallSize);

    public void Fill(int count)
    {
        for (int i = 0; i < count; i++)
        {
            balls.Add(Ball());
            vessel.Hold(balls[i], places[i]);
        }
    }

    /// <summary>A ball jumps in from wherever it is.</summary>
    public async Flow Catch(Node ball)
    {
        var place = places[balls.Count];
        balls.Add(ball);
        Sounds.Play("sheep_2_fur_move");
        vessel.Hold(ball);
        ball.ScaleTo(BallSize, Flight);
        await ball.JumpTo(place, 1, Flight);
        Sounds.Play("sheep_2_fur_stick");
        Node.Squash(0.08f);
    }

    /// <summary>So many balls, the uppermost first; who takes them out looks after them.</summary>
    public IReadOnlyList<Node> Take(int count)
    {
        var taken = balls[^count..];
        balls.RemoveRange(balls.Count - count, count);
        return taken;
    }
}
