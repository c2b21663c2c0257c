using Purlo.Module;
namespace PlayKit.Tests;

public class TurnTests
{
    /// <summary>Draws a part of a circle, in degrees with the clock, from straight above its middle.</summary>
    static void Circle(Play play, Vector2 middle, float from, float degrees, float radius = 0.8f)
    {
        for (float at = 0; at <= Math.Abs(degrees); at += 15)
        {
            var (sin, cos) = MathF.SinCos((from + at * Math.Sign(degrees)) * MathF.PI / 180);
            play.Move(middle + new Vector2(sin, cos) * radius, 0.03f);
        }
    }

    static Play Turn(Turnable thing, float laidOut = 0) => Play.With(new Node("thing") { new Circle(1), thing }.Turned(laidOut));

    [Theory]
    [InlineData(360, 0)]
    [InlineData(720, 30)]
    [InlineData(-200, -45)]
    public void A_dial_is_turned_in_several_grips_and_tells_each_notch_once(float goal, float laidOut)
    {
        var dial = new Dial { Goal = goal };
        var notches = new List<int>();
        dial.Notched += notches.Add;
        using var play = Turn(dial, laidOut);
        var turned = dial.Run(dial.UntilTurned());
        for (int grip = 0; grip < 20 && !turned.IsEnded; grip++)
        {
            play.Press(new Vector2(0, 0.8f));
            Circle(play, default, 0, 120 * Math.Sign(goal));
            Circle(play, default, 120 * Math.Sign(goal), -40 * Math.Sign(goal));       // back a little: nothing is lost
            play.Release();
        }
        Assert.True(turned.IsEnded);
        Assert.Equal(laidOut - goal, dial.Node.Turn, 0.01);
        Assert.Equal(Enumerable.Range(1, (int)Math.Abs(goal) / 30), notches);
    }

    [Fact]
    public void A_lever_follows_the_finger_both_ways_and_springs_back()
    {
        var lever = new Dial { Goal = 60, TurnsBack = true, SpringsBack = 80, Notch = 12 };
        int lamps = 0;
        lever.Notched += notch => lamps = notch;
        using var play = Turn(lever, 30);
        lever.IsReady = true;
        play.Press(new Vector2(0, 0.8f));
        Circle(play, default, 0, 45);
        Assert.Equal(3, lamps);
        Circle(play, default, 45, -30);
        Assert.Equal((15, 1), (lever.Turned, lamps));
        Circle(play, default, 15, 30);
        play.Release();
        play.Wait(1);
        Assert.Equal((30, 0), (lever.Node.Turn, lamps));
    }

    [Fact]
    public void A_lever_that_is_only_tapped_on_goes_by_itself_the_third_time()
    {
        var lever = new Dial { Goal = 60, TurnsBack = true, SpringsBack = 80 };
        using var play = Turn(lever);
        var turned = lever.Run(lever.UntilTurned());
        for (int i = 0; i < 2; i++) play.Tap(new Vector2(0, 0.5f));
        play.Wait(2);
        Assert.Equal((false, 0), (turned.IsEnded, lever.Turned));
        play.Tap(new Vector2(0, 0.5f));
        play.Until(() => turned.IsEnded, "it has come all the way");
    }

    [Theory]
    [InlineData(0, 0, 0.8f, 3)]
    [InlineData(1.5f, 0.5f, 0.5f, 3)]       // circles beside it
    [InlineData(0, 0, 0.8f, -3)]            // the wrong way round
    public void A_crank_counts_circles_wherever_they_are_drawn_but_only_forwards(float x, float y, float radius, int circles)
    {
        var crank = new Crank();
        using var play = Turn(crank);
        crank.IsReady = true;
        play.Press(new Vector2(0, 0.8f));
        play.Move(new Vector2(x, y + radius));
        float before = crank.Turned;
        Circle(play, new(x, y), 0, 360 * circles, radius);
        Assert.InRange(crank.Turned - before, circles < 0 ? 0 : 360 * circles - 150, circles < 0 ? 60 : 360 * circles + 60);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]                     // it may not be turned any more
    public void A_crank_that_is_let_go_runs_on_for_a_moment(bool isReady)
    {
        var crank = new Crank();
        using var play = Turn(crank);
        crank.IsReady = true;
        play.Press(new Vector2(0, 0.8f));
        Circle(play, default, 0, 300);
        float then = crank.Turned;
        play.Release();
        crank.IsReady = isReady;
        play.Wait(1);
        Assert.InRange(crank.Turned - then, isReady ? 50 : 0, isReady ? 200 : 10);
        then = crank.Turned;
        play.Wait(1);
        Assert.Equal(then, crank.Turned);
    }

    [Fact]
    public void A_hand_that_trembles_turns_no_crank()
    {
        var crank = new Crank();
        using var play = Turn(crank);
        crank.IsReady = true;
        play.Press(new Vector2(0, 0.8f));
        for (int i = 0; i < 200; i++) play.Move(new(i % 2 == 0 ? 0.08f : -0.08f, 0.8f + i % 3 * 0.03f), 0.02f);
        Assert.InRange(crank.Turned, 0, 30);
    }

    public static TheoryData<Turnable, float> Taught => new()
    {
        { new Dial { Goal = 360 }, 0 }, { new Dial { Goal = 360 }, 0.4f }, { new Dial { Goal = -90 }, 0.4f }, { new Dial { Goal = 60, TurnsBack = true, SpringsBack = 80 }, 0.4f }, { new Crank(), 0 }, { new Crank(), 0.4f },
    };

    [Theory, MemberData(nameof(Taught))]
    public void Who_only_copies_the_little_hand_turns_everything(Turnable thing, float clumsy)
    {
        using var play = Turn(thing);
        var turned = thing.Run(thing is Dial dial ? dial.UntilTurned() : ((Crank)thing).UntilTurned(720));
        play.CopyTheHand(() => turned.IsEnded, clumsy);
    }
}
