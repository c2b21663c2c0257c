using PlayKit;
using Shell;
namespace Lumipa.Tests;

public class DeveloperKeysTests
{
    [Fact]
    public void The_game_hurries_while_the_space_bar_is_held_and_a_key_plays_on_to_the_next_step()
    {
        using var play = Play.Open("101.Cake");
        _ = DeveloperKeys.Instance;
        play.Game.Keys.Press(Key.Space);
        play.Wait(0.1f);
        Assert.Equal(3, Clock.Scale);
        play.Game.Keys.Release(Key.Space);
        play.Wait(0.1f);
        Assert.Equal(1, Clock.Scale);
        var steps = play.The<Steps>();
        var first = steps.Current;
        play.Game.Keys.Press(Key.F4);
        play.Wait(0);
        Assert.NotEqual(first, steps.Current);
    }
}
