namespace Lumipa.Hospital.Tests;

public class PlayTests
{
    [Fact]
    public void A_cat_is_healed_from_the_door_to_the_reward()
    {
        using var play = Play.Start();
        PlayThroughs.Run("hospital visit", play);
        Assert.Single(Enumerable.Range(2, 14), patient => Saved.Has($"own_sticker_infos_key_{patient}_{GameData.Id}"));
        Assert.False(GameData.Instance.isClear);
    }
}
