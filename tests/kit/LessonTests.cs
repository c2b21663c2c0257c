using Purlo.Module;
namespace PlayKit.Tests;

public class LessonTests
{
    readonly Tutorial lesson = new();
    readonly List<string> touched = [];

    Node Thing(string name, float x)
    {
        var input = new UserInput { useClick = true };
        input.onPress += _ => touched.Add(name);
        return new(name, x, 0) { new Circle(0.6f), input };
    }

    [Fact]
    public void Only_what_is_lit_answers_and_the_lesson_ends_when_it_was_touched()
    {
        Node bag = Thing("bag", -3), seed = Thing("seed", 0), sun = Thing("sun", 3);
        using var play = Play.With(bag, seed, sun, new Node("lesson") { lesson });
        var taught = lesson.Run(lesson.Tap(seed));
        play.Wait(0.5f);
        Assert.Equal(seed.Position, play.The<HandsGuideTouch>().Node.WorldPosition);
        foreach (var thing in new[] { bag, sun }) play.Tap(thing.Position);
        Assert.Empty(touched);
        Assert.False(taught.IsEnded);
        play.Tap(seed.Position);
        play.Wait(0.5f);
        Assert.True(taught.IsEnded);
        play.Tap(bag.Position);
        Assert.Equal(["seed", "bag"], touched);
    }

    [Fact]
    public void A_lesson_that_waits_for_an_effect_goes_on_after_a_tap_without_one()
    {
        bool moves = false;
        var road = Thing("road", 0);
        using var play = Play.With(road, new Node("lesson") { lesson });
        var taught = lesson.Run(lesson.Hold(road, until: () => moves));
        play.Wait(1);
        play.Press(road.Position);
        play.Wait(1);
        play.Release();
        play.The<HandsGuideHold>();
        Assert.True(lesson.IsShown);
        moves = true;
        play.Wait(0.1f);
        Assert.True(taught.IsEnded);
    }

    [Fact]
    public void While_one_thing_is_taught_no_other_one_hints()
    {
        int hints = 0;
        Node bag = Thing("bag", 0), sun = Thing("sun", 3);
        sun.Add(new IdleHint { Every = 2, Show = () => { hints++; return sun.PulseTwice(); } });
        using var play = Play.With(bag, sun, new Node("lesson") { lesson });
        using (lesson.Run(lesson.Tap(bag))) play.Wait(10);
        Assert.Equal(0, hints);
        play.Wait(5);
        Assert.NotEqual(0, hints);
    }

    [Fact]
    public void A_thing_that_goes_away_ends_its_lesson()
    {
        var bag = Thing("bag", 0);
        using var play = Play.With(bag, new Node("lesson") { lesson });
        lesson.Run(lesson.Hold(bag));
        play.Wait(0.5f);
        bag.Destroy();
        play.Wait(0.5f);
        Assert.False(lesson.IsShown);
    }

    [Fact]
    public void Where_there_is_only_a_place_whatever_lies_in_its_light_answers()
    {
        Node fish = Thing("fish", 0), boat = Thing("boat", 4), water = new("water") { new Box(3, 2) };
        using var play = Play.With(fish, boat, water, new Node("lesson") { lesson });
        using (lesson.Run(lesson.Light(water)))
        {
            play.Wait(0.5f);
            play.Tap(fish.Position);
            play.Tap(boat.Position);
        }
        Assert.Equal(["fish"], touched);
        Assert.False(lesson.IsShown);
    }

    [Fact]
    public void A_tool_is_brought_to_its_place_also_when_the_child_first_lets_go_beside_it()
    {
        var can = new Tool { IsReady = true };
        Node tool = new("can", -3, 0) { new Circle(0.5f), can }, plot = new("plot", 3, 0) { new Circle(1), new DropTarget() };
        using var play = Play.With(tool, plot, new Node("lesson") { lesson });
        var taught = lesson.Run(lesson.Drag(tool, plot));
        play.Drag(can, Vector2.Zero);
        play.Wait(1);
        Assert.False(taught.IsEnded);
        play.Drag(can, plot.Position);
        play.Wait(0.5f);
        Assert.True(taught.IsEnded);
    }
}
