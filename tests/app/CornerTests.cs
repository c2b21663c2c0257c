using Shell;
namespace Lumipa.Tests;

public class CornerTests
{
    /// <summary>Those of the house are tried with the sandbox itself.</summary>
    [Fact]
    public void What_a_game_shows_in_the_sandbox_works()
    {
        using var play = Play.Start();
        SandboxScene.Try(play, Corner.All.Where(c => c.Assembly != typeof(Corner).Assembly));
    }
}
