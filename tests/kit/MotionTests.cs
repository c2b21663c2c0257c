namespace PlayKit.Tests;

public class MotionTests
{
    static readonly Func<Node, Tween>[] passing =
    [
        n => n.Squash(), n => n.Wobble(), n => n.Refuse(), n => n.Beat(), n => n.Pulse(), n => n.PulseTwice(),
        n => n.Wiggle(), n => n.Rattle(), n => n.Beckon(new(0, 0.5f)),
        n => { new[] { n }.Ripple(); return n.Animate(); },
    ];

    [Fact]
    public void However_often_a_thing_is_touched_it_ends_as_it_was()
    {
        var node = new Node("thing", 2, 1).Sized(0.7f).Turned(20);
        using var play = Play.With(node);
        foreach (var move in passing)
        {
            for (int i = 0; i < 4; i++) { move(node); play.Wait(0.13f); }
            play.Wait(1.5f);
            Assert.Equal((new Vector2(2, 1), new Vector2(0.7f), 20f, 1f), (node.Position, node.Scale, node.Turn, node.Alpha));
        }
    }

    /// <summary>A wish that pulses while it pops up must not stay tiny.</summary>
    [Fact]
    public void Whatever_is_still_growing_or_on_its_way_arrives()
    {
        var node = new Node("thing");
        using var play = Play.With(node);
        foreach (var move in passing.Append(n => n.PunchScale(0.2f, 0.3f)).Append(n => n.Shake(0.1f, 0.3f)))
        {
            (node.Position, node.Turn) = (Vector2.Zero, 0);
            node.PopIn(0.8f, 0.5f);
            node.MoveTo(2, 1, 0.5f);
            node.TurnTo(20, 0.5f);
            play.Wait(0.1f);
            move(node);
            play.Wait(2);
            Assert.Equal((new Vector2(2, 1), new Vector2(0.8f), 20f), (node.Position, node.Scale, node.Turn));
        }
    }

    [Fact]
    public void What_missed_its_goal_hops_home_in_a_low_arc()
    {
        var node = new Node("thing", 3, 0);
        using var play = Play.With(node);
        node.HopBack(Vector2.Zero);
        float highest = 0;
        for (int i = 0; i < 18; i++) { play.Wait(0); highest = Math.Max(highest, node.Position.Y); }
        Assert.Equal(0.35f, highest, 0.01);
        Assert.Equal(Vector2.Zero, node.Position);
    }
}
