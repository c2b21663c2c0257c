using System.Text.Json;
using Purlo.Module;
namespace Lumipa.Farm.Tests;

public sealed class StatisticsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("events").FullName;
    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void The_time_of_an_activity_is_noted_once_under_its_name()
    {
        using var play = new Play(new Game(new() { DataFolder = folder, IsStrict = true, Settings = new Dictionary<string, string> { ["analytics"] = "on" } }));
        FirebaseManager.Instance.GameClick("haymoor");
        void Enter(string scene, string? click = null, bool goesOn = false)
        {
            FarmScene.Go(scene, from: -1, click: click, goesOn: goesOn);
            play.UntilOpen(scene);
            play.Wait(1);
        }
        play.Go(FarmScene.Map);
        Enter(RestaurantScene.Kitchen, "restaurant");
        Enter(RestaurantScene.Table, goesOn: true);
        Enter(FarmScene.Map);
        play.Tap(play.The<CustomUIButton>("home"));
        play.UntilOpen("3.Home");
        var events = File.ReadAllLines(Path.Combine(folder, "events.log")).Select(line => JsonDocument.Parse(line).RootElement.GetProperty("event").GetString());
        Assert.Equal(["game_click_all", "game_click_haymoor", "haymoor_contents_click_all", "haymoor_contents_click_restaurant", "haymoor_contents_playtime_restaurant", "game_playtime_haymoor"], events);
    }
}
