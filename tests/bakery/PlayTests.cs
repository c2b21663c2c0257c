using System.Text.Json;
namespace Lumipa.Bakery.Tests;

public class PlayTests
{
    [Fact]
    public void A_child_bakes_for_a_customer_sells_and_decorates()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using (var play = Play.Start(new() { DataFolder = folder, Settings = new Dictionary<string, string> { ["analytics"] = "on" } }))
        {
            PlayThroughs.Run("bakery", play);
            Assert.Equal((0, UserContentData._cake_cost - 3), (UserControl.UserContentData.ContentSlotData.Count, UserControl.Gold));
        }
        var times = File.ReadLines(Path.Combine(folder, "events.log")).Select(line => JsonDocument.Parse(line).RootElement).Where(e => e.TryGetProperty("play_time", out _))
            .ToDictionary(e => e.GetProperty("event").GetString()!, e => e.GetProperty("play_time").GetInt32());
        Assert.Equal(["bakery_contents_playtime_cookie", "bakery_contents_playtime_stickerbook"], times.Keys);
        Assert.InRange(times["bakery_contents_playtime_cookie"], 50, 90);       // all of it, whatever was chosen meanwhile
        Directory.Delete(folder, recursive: true);
    }
}
