using Purlo.Module;
namespace PlayKit.Tests;

public class MapTests
{
    readonly MapCamera map = new() { Place = Rect.Around(Vector2.Zero, new(31.2f, 15.8f)) };
    readonly UserInput house = new() { useClick = true }, apple = new() { useDrag = true };
    int taps;

    Play Open()
    {
        house.onRelease += input => { if (input.IsEnter) taps++; };
        return Play.With(new Node("map") { map }, new Node("house") { new Circle(1), house }, new Node("apple", 3, 0) { new Circle(0.5f), apple });
    }

    [Fact]
    public void A_drag_moves_the_view_and_is_no_tap_on_what_it_began_on()
    {
        using var play = Open();
        play.Press(house);
        play.Move(new(0.1f, 0.05f), 0.1f);          // a small finger is never still
        play.Release();
        Assert.Equal((1, Vector2.Zero), (taps, Camera.Position));
        play.Press(house);
        Pull(play, new(-2, 0));
        play.Release();
        play.Wait(1);
        Assert.Equal(1, taps);
        Assert.Equal(1.8f, Camera.Position.X, 0.1);
    }

    [Fact]
    public void Who_copies_the_hand_drags_the_view_as_far_as_it_shows()
    {
        using var play = Open();
        Node from = new("from", 2, 0), to = new("to", -2, 0);
        play.Game.Root.Add(from, to, new Node("hand") { new HandsGuideDrag { startSpot = from, endSpot = to } });
        play.CopyTheHand(() => Camera.Position.X > 1);
        play.Wait(1);
        Assert.Equal(4, Camera.Position.X, 0.6);
    }

    [Fact]
    public void What_is_carried_moves_and_not_the_view()
    {
        using var play = Open();
        play.Drag(apple, new Vector2(-3, 1));
        play.Wait(1);
        Assert.Equal((new Vector2(-3, 1), Vector2.Zero), (apple.Position, Camera.Position));
    }

    [Fact]
    public void Nothing_beside_the_place_is_ever_seen()
    {
        using var play = Open();
        for (int i = 0; i < 4; i++)
        {
            play.Press(Camera.Position + new Vector2(5, 3));
            Pull(play, new(-10, -6));
            Assert.True(Camera.Area.Right <= 15.601f && Camera.Area.Top <= 7.901f);
            play.Release();
        }
        play.Wait(1);
        Assert.Equal(new Vector2(15.6f - 6.4f - 0.5f, 7.9f - 3.6f - 0.5f), Camera.Position);        // a little inside: one feels the end
        var truck = new Node("truck", -20, 0);
        play.Game.Root.Add(truck);
        map.Follows = truck;
        play.Wait(2);
        Assert.Equal(-9.2f, Camera.Position.X, 0.01);
    }

    [Fact]
    public void Who_leaves_in_the_middle_of_a_drag_does_not_move_the_next_place()
    {
        using var play = Open();
        play.Press(house);
        Pull(play, new(-2, 0));
        play.Wait(0.5f);
        map.Node.Active = false;
        Camera.Position = Vector2.Zero;
        play.Wait(1);
        Assert.Equal(Vector2.Zero, Camera.Position);
    }

    /// <summary>Moves the finger over the screen, whatever the camera does meanwhile.</summary>
    static void Pull(Play play, Vector2 way)
    {
        var from = Pointer.InView;
        for (int i = 1; i <= 30; i++)
        {
            play.Game.Pointer.Move(from + way * i / 30);
            play.Wait(0);
        }
    }
}
