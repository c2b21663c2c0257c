namespace Purlo.Module.Tests;

public class ResolutionTests
{
    [Theory]
    [InlineData(1920, 1080, 6.4, 3.6, 1920, 1080)]
    [InlineData(2160, 1080, 7.2, 3.6, 2160, 1080)]
    [InlineData(2400, 1080, 7.8, 3.6, 2340, 1080)]
    [InlineData(2048, 1536, 6.4, 4.8, 2048, 1536)]
    [InlineData(1280, 1024, 6.4, 4.8, 1280, 960)]
    public void Every_window_shows_the_whole_playing_area(float width, float height, float halfWidth, float halfHeight, float shownWidth, float shownHeight)
    {
        using var play = Play.Start();
        play.Game.View.Resize(width, height);
        var (seen, pixels) = (ResolutionManager.GameRealSize, ResolutionManager.GameRealResolution);
        Assert.True(Vector2.Distance(seen, new(halfWidth, halfHeight)) < 0.001f && Vector2.Distance(pixels, new(shownWidth, shownHeight)) < 0.01f, $"{seen} {pixels}");
    }
}
