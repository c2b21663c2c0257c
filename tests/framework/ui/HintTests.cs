namespace Purlo.Module.Tests;

public class HintTests
{
    [Fact]
    public void A_drag_hint_follows_a_goal_that_walks_again_and_again_until_its_node_is_hidden()
    {
        var goal = new Node("goal", 4, 2);
        var hint = new HandsGuideDrag { startSpot = new Node("start"), endSpot = goal };
        using var play = Play.With(goal, new Node("hint", 1, 1) { hint });
        var hand = hint.Node.Find("hand")!;
        for (int round = 0; round < 2; round++)
        {
            play.Until(() => (goal.Position.X -= 0.01f) < 4 && hand.Alpha > 0.9f && Vector2.Distance(hand.WorldPosition, goal.Position) < 0.01f, "the hand is at the goal", within: 7);
            play.Until(() => hand.Alpha == 0);
        }
        play.Wait(3.5f);
        hint.Node.Active = false;
        Assert.Equal(0, hand.Alpha);
    }

    [Fact]
    public void Starting_a_running_hint_starts_it_again_instead_of_twice()
    {
        var hint = new HandsGuideCircle { radius = 2, rotateAngle = 90 };
        using var play = Play.With(new Node("hint") { hint });
        var hand = hint.Node.Find("hand")!;
        play.Wait(2);
        Assert.True(hand.Position.X < -0.5f);
        hint.StartHandGuide();
        play.Wait(0.9f);
        Assert.Equal(0, hand.Alpha);
        play.Wait(0.3f);
        Assert.True(Vector2.Distance(hand.Position, new(0, 2)) < 0.01f);
    }
}
