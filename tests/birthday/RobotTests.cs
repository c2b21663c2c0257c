namespace Lumipa.Birthday.Tests;

public class RobotTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    [Theory, ClassData(typeof(Hands))]
    public void Whoever_copies_the_hand_misses_or_only_taps_builds_a_robot_that_comes_to_the_party(float clumsy, bool onlyTaps)
    {
        using var play = Play.Open("Birthday_RobotSlide");
        play.CopyTheHand(until: () => Made.heart > 0, clumsy, onlyTaps: onlyTaps);
        Assert.Equal((3, CommonEnding.Hearts), (Made.robotParts.Count, Made.heart));
        play.Until(() => Scenes.Name == "Birthday_ContentsSelect", "the party room opens");
        play.Until(() => play.Every<RobotDone>().Any(), "the robot arrives");
    }

    [Fact]
    public void A_pull_slides_a_row_by_one_however_long_it_is_and_a_short_one_springs_back()
    {
        using var play = Play.Open("Birthday_RobotSlide");
        play.Until(() => play.Every<SlideRow>().Count(r => InputManager.Instance.CanTouch(r.Node.Need<UserInput>())) == 3, "the rows stand still");
        var heads = play.Every<SlideRow>().Single(r => r.Row == 0);
        var place = heads.Node.Need<Shape>().Center;
        int before = heads.Chosen;
        foreach (var (way, steps) in new[] { (0.25f, 0), (-3.4f, 1), (-0.6f, 2), (3.4f, 1) })
        {
            play.Press(place);
            play.Move(place + new Vector2(way, 0), 0.3f);
            play.Release();
            play.Wait(0.8f);
            Assert.Equal((before + steps) % RobotDone.Colours.Length, heads.Chosen);
        }
    }

    [Fact]
    public void Whoever_goes_on_turning_the_wrench_keeps_it_until_the_screw_is_in()
    {
        using var play = Play.Open("Birthday_RobotDeco");
        play.CopyTheHand(until: () => play.Every<Crank>().Any(c => c.IsReady));
        var wrench = play.Every<Crank>().First(c => c.IsReady);
        play.Press(wrench);
        for (float turn = 0; turn < 3.2f * MathF.Tau && wrench.IsReady; turn += 0.3f)
        {
            Assert.True(wrench.IsHeld);
            play.Move(wrench.Node.WorldPosition + new Vector2(MathF.Sin(turn), MathF.Cos(turn)), 0.03f);
        }
        Assert.False(wrench.IsReady);
    }

    /// <summary>The present is not made until it is finished.</summary>
    [Fact]
    public void Whoever_leaves_the_workroom_finds_the_wish_again()
    {
        using var play = Play.Open("Birthday_RobotDeco");
        play.Wait(1);
        play.Tap(play.The<CustomUIButton>("back"));
        play.Until(() => play.Every<Wish>().Any(w => w.Present == Presents.Robot), "the friend wishes for it");
    }

    [Fact]
    public void Of_a_damaged_robot_only_what_is_damaged_is_of_the_first_kind()
    {
        using var play = Play.Start();
        (Made.robotParts, Made.robotWing, Made.robotWeapon, Made.robotLogo) = ([77, 2], -4, 99, 5);
        var robot = new RobotDone();
        play.Game.Root.Add(new Node("robot") { robot });
        Assert.Equal(["blue", "green", "blue", "bird", "grip", "smile"], new[] { "skull", "torso", "sole_r", "wing_l", "fist_l", "badge" }.Select(s => robot.Body.Slot(s).Look));
    }
}
