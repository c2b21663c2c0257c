namespace Shell.Tests;

public class LooseThingsTests
{
    [Theory]
    [InlineData("01")]
    [InlineData("02")]
    [InlineData("03")]
    [InlineData("04")]
    public void Whatever_stands_loose_on_a_map_hops_and_is_heard(string map)
    {
        using var play = Play.Open("DuvariVidizozoStickerMap" + map);
        play.Wait(4);
        Assert.InRange(HomePlay.TouchLooseThings(play, above: play.The<StickerPanel>().Node.Need<Shape>().Bounds.Top), 9, 20);
    }
}
