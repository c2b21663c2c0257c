namespace Lumipa.Tests;

public class HomeTests
{
    [Fact]
    public void From_the_logo_to_every_game_and_back()
    {
        using var play = Play.Start();
        PlayThroughs.Run("home", play);
    }
}
