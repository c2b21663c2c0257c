using System.IO.Compression;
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
        if (game != "") Choose(play, game);
        Assert.Same(Narration.Open(pack, key), LocalizeResourceManager.GetAudioClipByName(key));
    }

    [Fact]
    public void A_game_that_is_chosen_speaks_at_once()
    {
        using var play = Play.Start();
        SoundManager.Instance.InitSoundSourceData(SoundSheets.Read("[home]\nnarr_title", "home"));
        float before = SoundManager.Instance.Extension.Play("narr_title").length;
        Choose(play, "Bakery");
        Assert.Equal(Narration.Open("bakery_english", "narr_title")!.Length, SoundManager.Instance.Extension.Play("narr_title").length);
        Assert.Equal("bakery_english", Saved.Get("asset_bundle_key"));
        LocalizeResourceManager.ReleaseNarrationSound();
        Assert.Equal(before, SoundManager.Instance.Extension.Play("narr_title").length);
    }

    [Fact]
    public void A_language_that_does_not_travel_with_the_program_is_fetched_once_and_then_heard_offline()
    {
        string folder = Directory.CreateTempSubdirectory("voices").FullName;
        MemoryStream pack = new();
        using (ZipArchive zip = new(pack, ZipArchiveMode.Create))
        using (var clip = zip.CreateEntry("bakery_korean/narr_title.ogg").Open())
            Content.Open("voices/bakery_japanese/narr_title.ogg")!.CopyTo(clip);

        float Title(string game, string server)
        {
            using var play = Play.Start(new() { Language = "Korean", DataFolder = folder, Settings = new Dictionary<string, string> { ["server"] = server }, Write = _ => { } });
            Choose(play, game);
            return LocalizeResourceManager.GetAudioClipByName("narr_title")!.Length;
        }
        float LengthOf(string name)
        {
            using var play = Play.Start();
            return Narration.Open(name, "narr_title")!.Length;
        }

        using TestServer server = new();
        server.Files["/voices/bakery_korean.zip"] = pack.ToArray();
        server.Answers["/voices/haymoor_korean.zip"] = "500";
        Assert.Equal(LengthOf("bakery_japanese"), Title("Bakery", server.Address));
        Assert.Equal(LengthOf("haymoor_english"), Title("Haymoor", server.Address));
        server.Files.Clear();
        Assert.Equal(LengthOf("bakery_japanese"), Title("Bakery", server.Address));
        Assert.Equal(2, server.Requests.Count);
        Directory.Delete(folder, true);
    }

    static void Choose(Play play, string game) => play.Ask(async Flow<bool> () => { await LocalizeResourceManager.DownLoadAddressable(game); return true; });
}
