using PlayKit;
namespace Lumipa.Hospital.Tests;

public class PlayTests
{
    [Fact]
    public void A_cat_is_healed_from_the_door_to_the_reward()
    {
        using var play = Play.Start();
        PlayThroughs.Run("hospital visit", play);
        Assert.Single(Enumerable.Range(2, 14), patient => Saved.Has($"own_sticker_infos_key_{patient}_{HospitalData.Id}"));
        Assert.False(HospitalData.Instance.HasReward);
    }

    /// <summary>Whoever closes the window while all still cheer keeps it.</summary>
    [Fact]
    public void The_sticker_is_won_with_the_signature()
    {
        using var play = Play.Open(HospitalData.Ending);
        play.CopyTheHand(() => HospitalData.Instance.HasReward);
        Assert.Equal(HospitalData.Ending, Scenes.Name);
        Assert.True(Saved.Has($"own_sticker_infos_key_{HospitalData.Instance.Reward}_{HospitalData.Id}"));
    }

    [Fact]
    public void Who_taps_on_and_on_has_signed_too()
    {
        using var play = Play.Open(HospitalData.Ending);
        play.Until(() => play.Every<SignaturePen>().Any(p => p.IsReady));
        var pen = play.The<SignaturePen>();
        for (int i = 0; i < 10 && !HospitalData.Instance.HasReward; i++) { play.Tap(pen); play.Wait(0.9f); }
        Assert.True(HospitalData.Instance.HasReward);
    }
}
