namespace Lumipa.Tests;

public class PictureTests
{
    /// <summary>A misspelt colour, a lost shared part or a skin without its look shows up here, not before a child.</summary>
    [Fact]
    public void Every_picture_can_be_drawn()
    {
        var faults = Content.Names.Where(n => n.EndsWith(".svg", StringComparison.Ordinal)).Select(n => n[..^4])
            .Where(n => n != "cast/kit") // its eyes and beaks take their colours from whoever has them
            .Select(n => $"{n}: {new Picture(n).Fault}").Where(f => !f.EndsWith(": ", StringComparison.Ordinal));
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("nuva", "plain doctor baker farmer party lab basic chef candy sailor explorer astronaut winter gardener royal")]
    [InlineData("diro", "plain doctor baker farmer party lab")]
    [InlineData("bimo vimmo pella hoska kelvo zibo tovu zett", "plain reception")]
    [InlineData("ivko wumwum marro nokk piru qern grib brunk", "plain")]
    public void Everybody_has_his_dresses(string people, string skins)
    {
        foreach (var who in people.Split(' '))
            foreach (var skin in skins.Split(' '))
                Assert.Null(new Picture($"cast/people/{who}:{skin}").Fault);
    }
}
