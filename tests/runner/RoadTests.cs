namespace Lumipa.Runner.Tests;

public class RoadTests
{
    const string Story = "ZoomkinheroIntro", Hub = "ZoomkinContentSelect";

    [Fact]
    public void Who_copies_the_little_hand_goes_from_the_story_to_the_thanks_and_is_back_with_the_heroes()
    {
        using var play = Play.Start();
        play.Go(Story);
        string[] road = [Hub, "ZoomkinHeroSelect", "ZoomkinMap", "ZoomkinBoss", "ZoomkinEnding", Hub];
        foreach (string next in road) play.CopyTheHand(until: () => Scenes.Name == next);
        play.Until(() => GameManager.Instance.Sticker is null, "the sticker is shown");
        Assert.Equal((1, 15, Coming.Back), (GameManager.GetClearMapIndex(), GameManager.Coins, GameManager.Instance.Comes));
    }
}
