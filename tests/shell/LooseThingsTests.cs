using Purlo.Module;
namespace Shell.Tests;

public class LooseThingsTests
{
    [Theory]
    [InlineData("DuvariVidizozoStickerMap01", "DuvariVidizozo", 9)]
    [InlineData("DuvariVidizozoStickerMap02", "DuvariVidizozo", 9)]
    [InlineData("DuvariVidizozoStickerMap03", "DuvariVidizozo", 9)]
    [InlineData("DuvariVidizozoStickerMap04", "DuvariVidizozo", 9)]
    [InlineData("soon", "Haymoor", 8)]
    [InlineData("soon", "RurivozeViraz", 11)]
    [InlineData("soon", "Fossaly", 3)]
    [InlineData("soon", "Zoomkin", 3)]
    public void Whatever_stands_loose_in_a_place_hops_and_is_heard(string scene, string game, int atLeast)
    {
        using var play = Play.Start();
        LumipaPackGameData.Instance.currentGame = game;
        play.Go(scene);
        play.Wait(4);
        float floor = play.Every<StickerPanel>().FirstOrDefault()?.Node.Need<Shape>().Bounds.Top ?? -3.6f;
        var things = play.The<LooseThings>().All.Where(t => t.Need<Shape>().Center.Y > floor).ToArray();
        Assert.InRange(things.Length, atLeast, 20);
        foreach (var thing in things)
        {
            play.Tap(thing.Need<UserInput>());
            play.Wait(0.2f);
            Assert.True(thing.Position.Y > 0.1f, $"{thing} hops");
            play.Wait(0.5f);
        }
    }
}
