namespace Lumipa.Hospital.Tests;

public class VisitTests
{
    [Theory]
    [InlineData("hospital skin")]
    [InlineData("hospital cure")]
    [InlineData("hospital ward")]
    public void A_child_plays_it_to_its_end(string name)
    {
        using var play = Play.Start();
        PlayThroughs.Run(name, play);
    }
}
