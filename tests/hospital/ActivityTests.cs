using PlayKit;
using Purlo.Module;
namespace Lumipa.Hospital.Tests;

public class ActivityTests
{
    /// <summary>Ends when it is told to.</summary>
    sealed class Waiting : ActivityBase
    {
        public bool IsDone { get; set; }
        public override async Flow Play() => await Until(() => IsDone);
    }

    [Scene("test.hospital.activities")]
    sealed class TwoRooms : HospitalScene
    {
        public Waiting[] Rooms { get; } = [new(), new()];
        public bool IsOver { get; private set; }
        protected override IReadOnlyList<ActivityBase> Activities => Rooms;

        protected override async Flow Play()
        {
            await base.Play();
            Rooms[0].IsDone = true;
            await Open(0, canAds: true);
            IsOver = true;
        }
    }

    [Fact]
    public void Activities_follow_each_other_and_only_one_is_seen()
    {
        using var play = Play.Open("test.hospital.activities");
        var scene = (TwoRooms)Scenes.Current!;
        bool[] Seen() => [.. scene.Rooms.Select(r => r.Node.Active)];
        Game.Current.Camera.Position = new(3, 0);
        Assert.Equal([true, false], Seen());
        scene.Rooms[0].IsDone = true;
        play.Until(() => scene.Rooms[1].Node.Active);
        Assert.Equal([false, true], Seen());
        Assert.Equal(0, Game.Current.Camera.Position.X);
        scene.Rooms[1].IsDone = true;
        play.Until(() => scene.IsOver);
        Assert.Equal([true, false], Seen());
    }

    [Theory]
    [InlineData("_bone", "98.Hospitalize")]
    [InlineData("_Hoteling", "100.Ending")]
    public void Developers_skip_what_they_are_not_after(string scene, string next)
    {
        using var play = Play.Open(scene, new() { IsDeveloper = true });
        play.Tap(play.The<HelperMenu>().Node.Find<CustomUIButton>()!);
        for (int i = 0; i < 3; i++)
        {
            play.Wait(3);
            play.Tap(play.The<HelperMenu>().Node.All<CustomUIButton>().Last());
        }
        play.Until(() => Scenes.Name == next);
    }

    [Fact]
    public void A_thread_slips_back_when_it_is_let_go_and_holds_from_either_end()
    {
        var thread = new Stitch(new(-1, 0), new(1, 0), "cast/ui/coin", Color.White) { Room = new Box(5, 3) };
        using var play = Play.With(new Node("thread") { thread });
        foreach (int end in (int[])[1, 0, 0])          // quicker than it slips back
        {
            play.Drag(thread.Ends[end], new Vector2(0, 1));
            play.Press(thread.Ends[end]);
            play.Wait(0.1f);
            play.Release();
        }
        play.Press(thread.Ends[1]);
        play.Move(new(0, 2));                          // out of its room: it is gone from the hand
        play.Move(new(-1, 0));
        play.Release();
        Assert.False(thread.IsDone);
        play.Drag(thread.Ends[1], new Vector2(-1, 0));
        Assert.True(thread.IsDone);
    }
}
