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
    sealed class TwoRooms : SingletonMasterScene<TwoRooms>
    {
        public Waiting[] Rooms { get; } = [new(), new()];
        public bool IsOver { get; private set; }
        protected override IReadOnlyList<ActivityBase> activitySceneList => Rooms;

        protected override async Flow Play()
        {
            await base.Play();
            Rooms[0].IsDone = true;
            await MoveToActivityScene(0, canAds: true);
            IsOver = true;
        }
    }

    [Fact]
    public void Activities_follow_each_other_and_only_one_is_seen()
    {
        using var play = Play.Open("test.hospital.activities");
        var scene = TwoRooms.instance!;
        bool[] Seen() => [.. scene.Rooms.Select(r => r.Node.Active)];
        Game.Current.Camera.Position = new(3, 0);
        Assert.Equal([true, false], Seen());
        scene.Rooms[0].IsDone = true;
        play.Until(() => scene.currActivityIndex == 1);
        Assert.Equal([false, true], Seen());
        Assert.Equal(0, Game.Current.Camera.Position.X);
        scene.Rooms[1].IsDone = true;
        play.Until(() => scene.IsOver);
        Assert.Equal([true, false], Seen());
    }
}
