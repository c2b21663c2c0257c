namespace Lumipa.Birthday.Tests;

public class LetterTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    [Theory, ClassData(typeof(Hands))]
    public void Whoever_copies_the_hand_misses_or_only_taps_writes_a_letter_that_comes_to_the_party_with_its_drawing(float clumsy, bool onlyTaps)
    {
        using var play = Play.Open("Birthday_Letter");
        play.CopyTheHand(until: () => Made.heart > 0, clumsy, onlyTaps: onlyTaps);
        Assert.Contains(Made.letterDecos, deco => deco >= 0);
        Assert.NotEmpty(Made.letterLastDecoStickers);
        play.UntilOpen("Birthday_ContentsSelect");
        play.Until(() => play.Every<LetterDone>().Any(l => l.Sketch.Children.Count == 1), "the letter arrives");
    }

    [Fact]
    public void A_mere_tap_with_a_pen_leaves_a_dot_and_that_is_a_drawing()
    {
        using var play = Play.Open("Birthday_Letter");
        play.CopyTheHand(until: () => play.Every<Pen>().Any(p => p.Node.Need<Tool>().IsReady));
        play.Tap(new Vector2(-2, -0.2f));
        play.Until(() => play.The<Pen>().HasDrawn, "there is a dot");
        play.Until(() => play.Every<CheckBox>().Any(c => c.IsShow), "the letter can be finished");
    }

    [Fact]
    public void A_decoration_that_was_never_chosen_stays_away()
    {
        using var play = Play.Start();
        Made.letterDecos = [-1, 3];
        play.Game.Root.Add(new Node("letter") { new LetterDone() });
        play.Wait(0.1f);
        Assert.Single(play.Every<Sprite>(), s => s.Picture.Name == "birthday/common/letter_deco:" + LetterDone.Decos[3] && s.Node.Alpha == 1);
    }
}
