/*
 * Opens the arena once as a developer and once as a player, and checks that the helper menu exists
 * only for the developer and that its last button wins the fight.
 */
using Purlo.Module;
namespace Lumipa.Dinosaur.Tests;

public class HelperTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void Only_developers_can_end_a_fight_with_a_tap(bool isDeveloper)
    {
        using var play = Play.Open(Road.Arena, new() { IsDeveloper = isDeveloper });
        var scene = (ArenaScene)Scenes.Current!;
        Assert.Equal(isDeveloper, scene.Node.Find("deeds") is not null);
        Assert.Equal(isDeveloper, scene.Node.Find<HelperMenu>() is not null);
        if (!isDeveloper) return;
        // The menu is used only once the fight is on, as Bout may still be null before that.
        play.CopyTheHand(until: () => scene.Arena.IsFighting);
        play.Tap(scene.Node.Find<HelperMenu>()!.Node.All<CustomUIButton>().First());
        play.Tap(scene.Node.Find<HelperMenu>()!.Node.All<CustomUIButton>().Last());
        Assert.True(scene.Arena.Bout!.IsWon);
    }
}
