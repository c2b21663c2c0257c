namespace Lumipa.Tests;

public class ArgumentsTests
{
    [Theory]
    [InlineData("--scene app.tests.gardn", "\"app.tests.garden\"")]
    [InlineData("--play nothing", "There is no play")]
    [InlineData("--seen x", "\"--scene\"")]
    [InlineData("--seed soon", "needs a number")]
    [InlineData("--size 1024", "1024x768")]
    [InlineData("--sheet nuva", "needs --shot")]
    [InlineData("--shot", "needs a value")]
    public void A_mistake_names_what_may_have_been_meant(string line, string hint) =>
        Assert.Contains(hint, Assert.Throws<MistakeException>(() => Arguments.Read(line.Split(' '))).Message);

    [Fact]
    public void Options_are_read_and_only_those_for_developers_bring_their_tools()
    {
        var a = Arguments.Read(["--scene", "APP.tests.garden", "--shot", "a.png", "--after", "2.5", "--seed", "7"]);
        Assert.Equal(("app.tests.garden", "a.png", 2.5f, 7, true), (a.Scene, a.Shot, a.After, a.Seed, a.IsDeveloper));
        Assert.False(Arguments.Read(["--silent", "--data", "here"]).IsDeveloper);
    }

    [Scene("app.tests.garden")]
    sealed class GardenScene : Scene { protected override void Build() { } }
}
