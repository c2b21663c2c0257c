using Purlo.Module;
using Shell;
namespace Lumipa.Tests;

public class HomeTests
{
    [Fact]
    public void From_the_logo_to_every_game_and_back()
    {
        using var play = Play.Start();
        PlayThroughs.Run("home", play);
    }

    [Fact]
    public void What_stands_loose_on_a_cover_hops_and_is_heard()
    {
        using var play = Play.Start();
        foreach (var game in GamePack.All.Where(g => !Scenes.Has(g.FirstScene)))
        {
            LumipaPackGameData.Instance.currentGame = game.Id;
            play.Go(ComingSoonScene.SceneName);
            play.Wait(4);
            Assert.InRange(HomePlay.TouchLooseThings(play), 3, 20);
        }
    }
}
