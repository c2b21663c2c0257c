/*
 * Walks through the developers' page: it can be reached from the home only with IsDeveloper set,
 * it can forget what is saved after a question, and it opens a scene by its name. One test goes
 * through all of it in order, as each step needs the page left by the one before.
 */
using Purlo.Module;
namespace Shell.Tests;

public class DevelopersTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_developers_page_is_reached_from_the_home_in_developer_mode_only(bool isDeveloper)
    {
        using var play = Play.Open("3.Home", new() { IsDeveloper = isDeveloper });
        play.Wait(1);
        Assert.Equal(isDeveloper, play.Every<CustomUIButton>("info").Any());
        // Without developer mode the missing button is all there is to check.
        if (!isDeveloper) return;
        play.Tap(play.The<CustomUIButton>("info"));
        play.UntilOpen(DevelopersScene.SceneName);
        Saved.Set("coins", 3);
        play.Wait(1);
        play.Tap(play.Every<WideButton>().First(b => b.Text.StartsWith("Show")));
        play.Picture("developers");
        play.Tap(play.Every<WideButton>().First(b => b.Text.StartsWith("Forget")));
        Assert.True(Saved.Has("coins"));                     // it asks first
        play.Tap(play.The<Home>().Node.Find<WideButton>()!);
        Assert.False(Saved.Has("coins"));
        // The question has to be gone before the next tap, which is meant for a button on the page
        // beneath it.
        play.Until(() => !play.Every<PopupBase>().Any());
        play.Tap(play.Every<WideButton>().First(b => b.Text == "1.Logo"));
        play.UntilOpen("1.Logo");
    }
}
