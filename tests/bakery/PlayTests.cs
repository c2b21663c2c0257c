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
            Assert.Empty(UserControl.UserContentData.ContentSlotData);
        }
        var times = File.ReadLines(Path.Combine(folder, "events.log")).Select(line => JsonDocument.Parse(line).RootElement).Where(e => e.TryGetProperty("play_time", out _))
            .ToLookup(e => e.GetProperty("event").GetString()!, e => e.GetProperty("play_time").GetInt32());
        Assert.Equal(["bakery_contents_playtime_cookie", "bakery_contents_playtime_stickerbook"], times.Select(t => t.Key).Order());       // who misses may decorate twice
        Assert.InRange(Assert.Single(times["bakery_contents_playtime_cookie"]), 150, 400);       // all of it, whatever was chosen meanwhile
        Directory.Delete(folder, recursive: true);
    }
}
