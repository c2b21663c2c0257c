namespace Lumipa.Birthday.Tests;

public class DollTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    [Theory, ClassData(typeof(Hands))]
    public void Whoever_copies_the_hand_misses_or_only_taps_sews_a_doll_that_comes_to_the_party(float clumsy, bool onlyTaps)
    {
        using var play = Play.Open("Birthday_Doll");
        play.CopyTheHand(until: () => Made.heart > 0, clumsy, onlyTaps: onlyTaps);
        play.UntilOpen("Birthday_ContentsSelect");
        play.Until(() => play.Every<DollDone>().Any(), "the doll arrives");
        Assert.Equal((DollDone.Colours[Made.dollColor], DollDone.Ears[Made.earType]), (play.The<DollDone>().Body.Skin, play.The<DollDone>().Body.Slot("ears_l").Look));
    }

    [Fact]
    public void The_can_that_leaves_the_first_trace_gives_the_doll_its_colour()
    {
        using var play = Play.Open("Birthday_Doll");
        Made.dollColor = -1;
        play.CopyTheHand(until: () => play.The<PaintBar>().Node.All<ItemBar>().Any(bar => bar.IsOpen));
        play.TakeFromBar(0, new Vector2(3.2f, -3));
        play.Wait(2);
        Assert.Equal(-1, Made.dollColor);
        play.TakeFromBar(1, play.The<DollDone>().Node.WorldPosition + new Vector2(0, 2));
        play.Wait(0.1f);
        Assert.Equal(1, Made.dollColor);
    }

    [Fact]
    public void A_piece_at_a_wrong_place_goes_home_and_an_arm_may_take_the_other_side()
    {
        using var play = Play.Open("Birthday_Doll");
        play.Until(() => play.Every<Tool>().Count(t => t.IsReady) == 6);
        Tool Piece(string name) => play.Every<Tool>().Single(t => t.Node.Name == name);
        DropTarget Place(string name) => play.Every<DropTarget>().Single(t => t.Node.Name == name);
        var home = Piece("leg_l").Node.Position;
        play.Drag(Piece("leg_l"), Place("head"));
        play.Wait(2);
        Assert.Equal(home, Piece("leg_l").Node.Position);
        play.Drag(Piece("arm_l"), Place("arm_r"));
        play.Until(() => play.Every<Tool>().All(t => t.Node.Name != "arm_l"), "the arm sits");
    }
}
