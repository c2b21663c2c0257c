namespace Lumipa.Farm.Tests;

public class SheepTests
{
    [Theory]
    [InlineData(0f)]
    [InlineData(0.5f)]
    public void A_child_that_only_copies_the_little_hand_makes_a_sheep_happy(float clumsy)
    {
        using var play = Play.Start();
        SheepPlays.LookAfter(play, clumsy);
    }
}
