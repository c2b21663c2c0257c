using System.Text.Json;
using Purlo.Module;
namespace Lumipa.Farm.Tests;

public sealed class StatisticsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("events").FullName;
    public void Dispose() => Directory.Delete(folder, true);

    Play Start()
    {
        var play = Play.Start(new() { DataFolder = folder, Settings = new Dictionary<string, string> { ["analytics"] = "on" } });
        FirebaseManager.Instance.GameClick("haymoor");
        play.Go(FarmScene.Map);
        return play;
    }

    static void Enter(Play play, string scene, string? click = null, bool goesOn = false)
    {
        FarmScene.Go(scene, from: -1, click: click, goesOn: goesOn);
        play.UntilOpen(scene);
        play.Wait(1);
    }

    JsonElement[] Events => [.. File.ReadAllLines(Path.Combine(folder, "events.log")).Select(line => JsonDocument.Parse(line).RootElement)];
    static string Name(JsonElement noted) => noted.GetProperty("event").GetString()!;

    [Fact]
    public void The_time_of_an_activity_is_noted_once_under_its_name()
    {
        using var play = Start();
        Enter(play, RestaurantScene.Kitchen, "restaurant");
        Enter(play, RestaurantScene.Table, goesOn: true);
        Enter(play, FarmScene.Map);
        play.Tap(play.The<CustomUIButton>("home"));
        play.UntilOpen("3.Home");
        Assert.Equal(["game_click_all", "game_click_haymoor", "haymoor_contents_click_all", "haymoor_contents_click_restaurant", "haymoor_contents_playtime_restaurant", "game_playtime_haymoor"], Events.Select(Name));
    }

    [Fact]
    public void Who_comes_back_from_a_harvest_has_no_second_noted_twice()
    {
        using var play = Start();
        CarePlays.Fill(ChickenScene.Hens, 1, AnimalKind.Content);
        Enter(play, ChickenScene.Yard, "contents_click_chicken");
        play.UntilOpen(ChickenScene.Hens.Harvest);
        play.CopyTheHand(until: () => Scenes.Name == ChickenScene.Yard);
        Enter(play, FarmScene.Map);
        var times = Events.Where(e => Name(e) == "haymoor_contents_playtime_contents_click_chicken").ToArray();
        long Time(JsonElement noted) => noted.GetProperty("time").GetInt64();
        Assert.InRange(times.Sum(e => e.GetProperty("play_time").GetInt64()), 1, Time(times[^1]) - Time(Events[2]));
    }
}
