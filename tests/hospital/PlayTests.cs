namespace Lumipa.Hospital.Tests;

public class PlayTests
{
    [Fact]
    public void A_cat_is_healed_from_the_door_to_the_reward()
    {
        using var play = Play.Start();
        PlayThroughs.Run("hospital visit", play);
        Assert.True(Saved.Has("own_sticker_infos_key_12_DuvariVidizozo"));
        Assert.False(GameData.Instance.isClear);
    }
}
