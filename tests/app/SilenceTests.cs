using PlayKit;
using Purlo.Module;
namespace Lumipa.Tests;

/// <summary>A child plays on and on, and somebody who is there is heard again and again.</summary>
public class SilenceTests
{
    const float Longest = 25, Minutes = 2.5f;

    [Theory, MemberData(nameof(EdgeTests.All), MemberType = typeof(EdgeTests))]
    public void Nobody_is_silent_for_long(string scene)
    {
        var game = new Game(new() { IsStrict = true });
        float since = 0, longest = 0;
        using var play = new Play(game, Frame);
        play.Go(scene);
        since = Clock.Time;
        play.CopyTheHand(() => Clock.Time - since > Longest || game.Frame > Minutes * 60 * Clock.Rate || Scenes.Name != scene || game.WantsToClose, patience: 1000);
        Assert.True(longest <= Longest, $"For {longest:0} s nobody was heard, though {string.Join(", ", Friends())} {(Friends().Length == 1 ? "is" : "are")} there.");

        void Frame()
        {
            game.Step();
            if (ScreenEffectManager.Instance.IsChanging || Friends().Length == 0) since = Clock.Time;
            since = Math.Max(since, Math.Min(Clock.Time, SoundManager.Instance.VoiceHeardAt));
            longest = Math.Max(longest, Clock.Time - since);
        }

        string[] Friends() => [.. Scenes.Current?.Node.All<Puppet>().Where(p => p.IsOn && Camera.Area.Contains(p.Node.WorldPosition + Vector2.UnitY) && SoundLibrary.IsEffect(p.Name + "_curious")).Select(p => p.Name) ?? []];
    }
}
