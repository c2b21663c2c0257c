namespace Shell.Tests;

public class SandboxTests
{
    [Fact]
    public void Every_corner_of_the_sandbox_works()
    {
        using var play = Play.Start();
        PlayThroughs.Run("sandbox", play);
    }
}
