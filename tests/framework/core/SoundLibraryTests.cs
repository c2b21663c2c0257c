namespace Purlo.Module.Tests;

public class SoundLibraryTests
{
    [Theory]
    [InlineData(ESoundType.Effect, "whoosh_big", "whoosh_big")]
    [InlineData(ESoundType.Effect, "whoosh_big+3,bell", "whoosh_big bell")]
    [InlineData(ESoundType.Effect, "step_snow", "step_snow step_snow step_snow")]
    [InlineData(ESoundType.Effect, "step_snow>bell", "step_snow bell")]
    [InlineData(ESoundType.Effect, "poodle_joy-2", "dog_joy")]
    [InlineData(ESoundType.Effect, "nothing,bell", "bell")]
    [InlineData(ESoundType.Narration, "narr_vet_06~08", "narr_vet_06 narr_vet_07 narr_vet_08")]
    [InlineData(ESoundType.Narration, "narr_vet_9~11", "narr_vet_09 narr_vet_10 narr_vet_11")]
    [InlineData(ESoundType.Narration, "narr_vet_12~11", "")]
    [InlineData(ESoundType.Narration, "narr_vet_x~y", "")]
    public void A_file_name_stands_for_clips(ESoundType type, string fileName, string clips)
    {
        using var play = Play.Start();
        Assert.Equal(clips, string.Join(' ', SoundLibrary.Find(type, fileName).Select(c => c.Name)));
    }

    [Fact]
    public void A_name_can_stand_for_a_higher_sound()
    {
        using var play = Play.Start();
        float plain = SoundLibrary.Find(ESoundType.Effect, "dog_joy")[0].Length, poodle = SoundLibrary.Find(ESoundType.Effect, "poodle_joy")[0].Length;
        Assert.Equal(Pitch.Ratio(3), plain / poodle, 0.001);
    }

    [Theory]
    [InlineData("German", "Bakery", "narr_title", "bakery_german")]
    [InlineData("French", "Bakery", "narr_title", "bakery_english")]
    [InlineData("German", "Haymoor", "narr_farm_05", "haymoor_german")]
    [InlineData("Spanish", "Bakery", "narr_nuva_sticker", "home_spanish")]
    [InlineData("English", "", "narr_title", "home_english")]
    [InlineData("English", "", "narr_vet_05", "duvarividizozo_english")]
    public void A_line_comes_from_the_pack_that_suits_best(string language, string game, string key, string pack)
    {
        using var play = Play.Start(new() { Language = language });
        if (game != "") LocalizeResourceManager.DownLoadAddressable(game);
        Assert.Same(Narration.Open(pack, key), LocalizeResourceManager.GetAudioClipByName(key));
    }

    [Fact]
    public void A_game_that_is_chosen_speaks_at_once()
    {
        using var play = Play.Start();
        SoundManager.Instance.InitSoundSourceData(SoundSheets.Read("[home]\nnarr_title", "home"));
        float before = SoundManager.Instance.Extension.Play("narr_title").length;
        LocalizeResourceManager.DownLoadAddressable("Bakery");
        Assert.Equal(Narration.Open("bakery_english", "narr_title")!.Length, SoundManager.Instance.Extension.Play("narr_title").length);
        LocalizeResourceManager.ReleaseNarrationSound();
        Assert.Equal(before, SoundManager.Instance.Extension.Play("narr_title").length);
    }
}
