using System.Reflection;
using PlayKit;
using Purlo.Module;
namespace Lumipa.Tests;

/// <summary>Who follows the little hand for an hour has been everywhere in a game, has never been led in a circle, has always heard somebody, and no tune more than twice in a row.</summary>
public class HourTests
{
    const float LongestSilence = 35;

    /// <param name="game">The sign on the home screen.</param>
    /// <param name="hub">Where all ways of the game begin. A child comes back there after a while by itself.</param>
    /// <param name="except">Where no hand leads: what a child finds by itself.</param>
    /// <param name="stay">After so many minutes it goes back: a patient is healed to the end, and from the places of the farm the hand leads back, too.</param>
    [Theory]
    [InlineData("Haymoor", "Haymoor_ContentsSelect", "farm.Splash farm.Home", 60)]
    [InlineData("Fossaly", "01.Dinosaur_ContentSelectScene", "_excavation _potion _hatching")]
    [InlineData("Zoomkin", "ZoomkinContentSelect", "heroes ZoomkinStickerMap05 ZoomkinStickerMap06", 5)]
    [InlineData("DuvariVidizozo", "05.ContentsSelect", "DuvariVidizozoStickerMap01 DuvariVidizozoStickerMap02 DuvariVidizozoStickerMap03 DuvariVidizozoStickerMap04", 12)]
    [InlineData("Bakery", "100.ContentSelect", "", 4.5f)]
    [InlineData("RurivozeViraz", "Birthday_ContentsSelect", "")]
    public void The_little_hand_leads_everywhere(string game, string hub, string except, float stay = 4)
    {
        var opened = new Game(new() { IsStrict = true });
        var silences = new Dictionary<string, float>();
        var (music, heard, tedious) = ("", 0f, new HashSet<string>());
        using var play = new Play(opened, Frame) { MostMinutes = 90 };
        play.Go("3.Home");
        play.Tap(play.The<CustomUIButton>(game));
        play.Until(() => Scenes.Name != "3.Home", "the game opens");
        var way = new List<string>();
        for (float left = Clock.Time; Clock.Time < 60 * 60 && Scenes.Name != "3.Home";)
        {
            var scene = Scenes.Current!;
            if (scene.Name == hub) left = Clock.Time;
            float since = Clock.Time;
            play.CopyTheHand(() => Scenes.Current != scene || Clock.Time - left > stay * 60 && scene.Name != hub && WayBack(play) is not null);
            way.Add($"{since / 60:0.0} min: {scene.Name}, {Clock.Time - since:0} s");
            if (Scenes.Current != scene) continue;
            play.Tap(WayBack(play)!);
            play.Until(() => Scenes.Current != scene, "the way back leads on");
        }
        if (Environment.GetEnvironmentVariable("WAY") is { Length: > 0 } file) File.WriteAllLines(file, way);
        var all = Content.Types.Where(t => t.Assembly == scenes[hub]).SelectMany(t => t.GetCustomAttributes<SceneAttribute>()).Select(s => s.Name).Where(EdgeTests.IsForChildren);
        string missed = string.Join(", ", all.Except(except.Split(' ')).Where(s => !way.Any(w => w.Contains($" {s},"))));
        Assert.True(missed == "", $"never been in {missed}; the way was {string.Join("; ", way)}");
        Assert.Empty(tedious);
        Assert.True(silences.Count == 0, string.Join("; ", silences.Select(s => $"nobody speaks for {s.Value:0} s in {s.Key}")));

        void Frame()
        {
            opened.Step();
            float silence = Clock.Time - SoundManager.Instance.VoiceHeardAt;
            if (silence > LongestSilence) silences[Scenes.Name] = Math.Max(silence, silences.GetValueOrDefault(Scenes.Name));
            if (SoundManager.Instance[ESoundType.Bgm].Sources is not [.., { Sound.Clip: var tune }]) return;
            (music, heard) = (tune.Name, tune.Name == music ? heard + Clock.Step : 0);
            if (heard > 2 * tune.Length) tedious.Add($"{music} in {Scenes.Name}");
        }
    }

    /// <summary>Not every step has one.</summary>
    static CustomUIButton? WayBack(Play play) => play.Every<CustomUIButton>("back").FirstOrDefault(b => InputManager.Instance.CanTouch(b));

    static readonly Dictionary<string, Assembly> scenes = Content.Types.SelectMany(t => t.GetCustomAttributes<SceneAttribute>().Select(s => (s.Name, t.Assembly))).ToDictionary(s => s.Name, s => s.Assembly);
}
