using System.Reflection;
using PlayKit;
using Purlo.Module;
using SkiaSharp;
namespace Lumipa.Tests;

/// <summary>In high and in wide windows each place reaches the edge, and no tool lies where a hand can't find it.</summary>
public class EdgeTests
{
    const float Minutes = 0.6f, LookEvery = 5, Settles = 2;
    const int LeastGap = 12;
    static readonly Color loud = Color.FromHex("#FF00FF");

    public static TheoryData<string> All => new(Content.Types.SelectMany(t => t.GetCustomAttributes<SceneAttribute>()).Select(s => s.Name).Where(IsForChildren));

    /// <summary>What is made for developers has a name in small letters, but for the scene that reads tables.</summary>
    internal static bool IsForChildren(string scene) => scene != "TempLoading" && scene.Any(c => char.IsUpper(c) || c == '_');

    [Theory, MemberData(nameof(All))]
    public void No_ground_shows_through_and_no_tool_is_out_of_reach(string scene)
    {
        foreach (var (width, height) in new[] { (512, 384), (650, 300) })
        {
            var game = new Game(new() { IsStrict = true });
            game.View.Resize(width, height);
            game.View.Background = loud;
            var faults = new HashSet<string>();
            var since = new Dictionary<Tool, int>();
            using var play = new Play(game, Frame);
            play.Go(scene);
            int end = game.Frame + (int)(Minutes * 60 * Clock.Rate);
            play.CopyTheHand(() => game.Frame > end || Scenes.Name != scene || game.WantsToClose);
            Assert.True(faults.Count == 0, $"{width} x {height}: {string.Join("; ", faults)}");

            void Frame()
            {
                game.Step();
                if (Scenes.Name != scene || ScreenEffectManager.Instance.IsChanging) return;
                if (game.Frame % (int)(LookEvery * Clock.Rate) == 0 && Gap(game.Shot(width, height)) is { } gap) faults.Add($"at {game.Frame / Clock.Rate} s the ground shows through at {gap}");
                foreach (var tool in game.Shown.OfType<Tool>().Where(t => t.IsReady && !t.IsHeld))
                {
                    bool isOut = !game.View.Area.Contains(game.Camera.ToLocal(Play.PlaceOf(tool)));
                    since[tool] = isOut ? since.GetValueOrDefault(tool) + 1 : 0;
                    if (since[tool] > Settles * Clock.Rate) faults.Add($"{tool} lies mostly outside");
                }
            }
        }
    }

    /// <summary>Where the loud ground is seen.</summary>
    static string? Gap(byte[] png)
    {
        using var picture = SKBitmap.Decode(png);
        var found = picture.Pixels.Index().Where(p => p.Item is { Red: > 250, Green: < 6, Blue: > 250 }).ToArray();
        return found.Length < LeastGap ? null : $"{found[0].Index % picture.Width}, {found[0].Index / picture.Width}";
    }
}
