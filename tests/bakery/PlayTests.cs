using System.Text.Json;
namespace Lumipa.Bakery.Tests;

public class PlayTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_only_copies_the_little_hand_bakes_for_a_customer_sells_and_decorates(float clumsy)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using (var play = Play.Start(new() { DataFolder = folder, Settings = new Dictionary<string, string> { ["analytics"] = "on" } }))
        {
            BakeryPlays.Work(play, clumsy);
            if (clumsy == 0) Assert.Empty(BakeryRecord.Shop.Slots);         // who misses may bake what nobody has ordered
        }
        var times = File.ReadLines(Path.Combine(folder, "events.log")).Select(line => JsonDocument.Parse(line).RootElement).Where(e => e.TryGetProperty("play_time", out _))
            .ToLookup(e => e.GetProperty("event").GetString()!, e => e.GetProperty("play_time").GetInt32());
        Assert.Contains("bakery_contents_playtime_stickerbook", times.Select(t => t.Key));       // who misses may decorate twice
        var baked = times.Where(t => t.Key != "bakery_contents_playtime_stickerbook").SelectMany(t => t).ToArray();
        Assert.NotEmpty(baked);
        Assert.All(baked, seconds => Assert.InRange(seconds, 120, 400));       // all of it, whatever was chosen meanwhile
        Directory.Delete(folder, recursive: true);
    }
}
