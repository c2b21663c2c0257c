namespace Lumipa.Dinosaur.Tests;

public class ParkTests
{
    static ParkScene Park => (ParkScene)Scenes.Current!;

    [Theory, InlineData(0), InlineData(0.4f)]
    public void A_child_that_copies_the_hand_wakes_carries_and_finds_them_all_over_the_meadow(float clumsy)
    {
        using var play = Play.Start();
        ParkPlays.Visit(play, clumsy);
    }

    [Fact]
    public void Who_was_hatched_comes_out_of_the_ring_of_light_once()
    {
        using var play = Play.Start();
        Herd.Instance.Hatch(Define.DINOSAUR.spino);
        play.Go("05.Dinosaur_ParkScene");
        Assert.False(Park.Dinosaurs.Single().Node.IsShown);
        play.Until(() => Park.Dinosaurs.Single().Node.IsShown, "the baby is here", within: 4);
        play.Wait(4);
        play.Go("05.Dinosaur_ParkScene");
        Assert.True(Park.Dinosaurs.Single().Node.IsShown);
    }

    [Fact]
    public void Whoever_is_carried_comes_along_to_the_end_of_the_meadow_and_stands_there()
    {
        using var play = Play.Open("05.Dinosaur_ParkScene");
        var who = Park.Dinosaurs.MinBy(d => Vector2.Distance(d.Middle, Vector2.Zero))!;
        play.Press(who.Middle);
        for (int i = 0; i < 8 && who.Position.X < 11; i++) play.Move(Camera.Position + new Vector2(5.8f, 2.5f), 0.5f);
        Assert.True(who is { IsCarried: true, Position.X: > 11 }, $"it is at {who.Position}, the view at {Camera.Position}");
        play.Release();
        play.Wait(0.8f);
        Assert.False(who.IsCarried);
        Assert.Equal(ParkScene.Inside(who.Position, who.Height), who.Position);
    }
}
