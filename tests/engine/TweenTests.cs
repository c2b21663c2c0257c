namespace Toybox.Tests;

public class TweenTests
{
    readonly Node node = new("thing");
    readonly Play play;
    public TweenTests() => play = Play.With(node);

    [Fact]
    public void A_new_tween_replaces_only_the_same_property()
    {
        var x = node.MoveX(10, 1);
        var y = node.MoveY(10, 1).Ease(Linear);
        play.Wait(0.5f);
        node.MoveX(-5, 0.5f);
        play.Wait(0.1f);
        Assert.True(x.IsEnded && !y.IsEnded);
        play.Wait(0.5f);
        Assert.Equal(new Vector2(-5, 10), node.Position);
    }

    [Fact]
    public void A_new_colour_sets_out_from_the_one_that_was_reached()
    {
        var word = node.With(new Label("hot") { Color = Color.Black });
        word.ColorTo(Color.White, 1).Ease(Linear);
        play.Wait(0.5f);
        var grey = word.Color;
        word.ColorTo(Color.Black, 1).Ease(Linear);
        play.Wait(0.5f);
        Assert.InRange(grey.R, 0.4f, 0.6f);
        Assert.InRange(word.Color.R, 0.2f, 0.3f);
        play.Wait(0.6f);
        Assert.Equal(Color.Black, word.Color);
    }

    [Fact]
    public void Steps_follow_each_other_and_loop_without_losing_time()
    {
        int rounds = 0;
        node.Animate().Wait(0.25f).TurnBy(90, 0.25f).Then(() => rounds++).Loop();
        play.Wait(4);
        Assert.Equal((8, 720f), (rounds, node.Turn));
    }

    [Theory]
    [InlineData("undo")]
    [InlineData("punch, cut short")]
    [InlineData("shake")]
    public void What_passes_leaves_nothing_behind(string what)
    {
        (node.Position, node.Scale) = (new(3, 2), new(0.5f));
        if (what == "undo")
        {
            var hint = node.Animate().ScaleTo(2, 0.3f).MoveTo(9, 9, 0.3f).Loop();
            play.Wait(0.5f);
            hint.Undo();
        }
        else if (what == "shake") { node.Shake(0.4f, 0.3f); play.Wait(0.31f); }
        else
            for (int i = 0; i < 5; i++) { node.PunchScale(0.3f, 0.4f); play.Wait(0.1f); }
        play.Wait(0.5f);
        Assert.Equal((new Vector2(3, 2), new Vector2(0.5f)), (node.Position, node.Scale));
    }

    [Fact]
    public void Waiting_for_a_replaced_or_destroyed_tween_ends()
    {
        var (a, b) = (node.MoveX(5, 9), node.FadeTo(0, 9));
        node.MoveX(1, 0.1f);
        play.Wait(0.1f);
        node.Destroy();
        play.Wait(0.1f);
        var watcher = new Watcher();
        play.Game.Root.Add(new Node { watcher });
        watcher.Run(watcher.Watch(a, b));
        Assert.True(watcher.Done);
    }

    sealed class Watcher : Component
    {
        public bool Done;
        public async Flow Watch(params Tween[] tweens) { foreach (var t in tweens) await t; Done = true; }
    }

    [Fact]
    public void Turning_takes_the_shortest_way()
    {
        node.Turn = 350;
        node.TurnTo(10, 1).Ease(Linear);
        play.Wait(0.5f);
        Assert.Equal(360, node.Turn, 0.01);
        play.Wait(0.5f);
        Assert.Equal(10, node.Turn);
    }
}
