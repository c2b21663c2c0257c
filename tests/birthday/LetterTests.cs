namespace Lumipa.Birthday.Tests;

public class LetterTests
{
    static SaveData Made => DataMNG.Instance.saveData;

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.4f, false)]
    [InlineData(0, true)]
    public void Whoever_copies_the_hand_misses_or_only_taps_writes_a_letter_that_comes_to_the_party_with_its_drawing(float clumsy, bool onlyTaps)
    {
        using var play = Play.Open("Birthday_Letter");
        play.CopyTheHand(until: () => Made.heart > 0, clumsy, onlyTaps: onlyTaps);
        Assert.Contains(Made.letterDecos, deco => deco >= 0);
        Assert.NotEmpty(Made.letterLastDecoStickers);
        play.UntilOpen("Birthday_ContentsSelect");
        play.Until(() => play.Every<LetterDone>().Any(l => l.Sketch.Children.Count == 1), "the letter arrives");
    }
}
