using System.Text.Json;
namespace Purlo.Module.Tests;

public sealed class AnalyticsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("events").FullName;
    public void Dispose() => Directory.Delete(folder, true);

    Play Start(string analytics) => Play.Start(new() { DataFolder = folder, Settings = new Dictionary<string, string> { ["analytics"] = analytics } });

    string[] Events => !File.Exists(Path.Combine(folder, "events.log")) ? [] : File.ReadAllLines(Path.Combine(folder, "events.log")).Select(line =>
    {
        var e = JsonDocument.Parse(line).RootElement;
        bool hasAmount = e.TryGetProperty("play_time", out var amount) || e.TryGetProperty("coin", out amount);
        return e.GetProperty("event").GetString() + (hasAmount && e.GetProperty("value").GetInt64() == amount.GetInt64() ? $" {amount}" : "");
    }).ToArray();

    [Fact]
    public void Events_carry_the_game_the_activity_and_its_time()
    {
        using var play = Start("on");
        var notes = FirebaseManager.Instance;
        notes.ContentShow("map");
        notes.GameClick("");
        notes.GameClick("zoomkin");
        notes.SessionCheckTimeStart("city");
        play.Wait(5);
        notes.ContentsPlaytime(EPlayState.Quit);
        notes.ContentsPlaytime(EPlayState.Win);
        notes.CoinGain("city", 7);
        notes.GamePlaytime();
        Assert.Equal(["_contents_show_map", "game_click_all", "game_click_zoomkin", "zoomkin_session_start_city",
            "zoomkin_contents_playtime_city_Quit 5", "zoomkin_contents_playtime_all 5", "zoomkin_coin_gain_city 7", "game_playtime_zoomkin 5"], Events);
    }

    [Fact]
    public void Whoever_turns_to_another_window_or_closes_this_one_has_played_until_then()
    {
        using (var play = Start("on"))
        {
            var notes = FirebaseManager.Instance;
            notes.GameClick("bakery");
            play.Game.Leave();
            notes.ContentsStart("letter");
            play.Wait(5);
            play.Game.Leave();
            play.Wait(3);
            notes.ContentsPlaytime();
            notes.ContentsStart("cookie", isCounted: true);
            play.Wait(2);
            play.Game.Leave();
            play.Game.Leave();
            notes.SessionCheckTimeStart("city");
            play.Wait(2);
            play.Game.Leave();
            play.Wait(2);
        }
        Assert.Equal(["bakery_contents_playtime_letter 5", "bakery_contents_playtime_letter 3", "bakery_contents_playtime_all", "bakery_contents_playtime_cookie 2", "bakery_session_start_city", "bakery_contents_playtime_city_Quit 4", "bakery_contents_playtime_all 4"], Events[2..]);
    }

    [Fact]
    public void Nothing_is_noted_unless_somebody_wants_it()
    {
        using var play = Start("off");
        FirebaseManager.Instance.GameClick("bakery");
        Assert.Empty(Events);
    }
}
