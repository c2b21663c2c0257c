/*
 * Plays the park with its gate to the arena, the feeding table and the lessons that lead to both.
 * Most tests put dinosaurs straight into Herd.Instance, mark lessons as learnt and only then open
 * the park, because the scene takes up what it finds there. After that they act by finger or by
 * the copied hand and look at the dinosaurs, the camera or the next scene. The property Park casts
 * the current scene, so it fails as soon as another one is open.
 */
using PlayKit;
using Purlo.Module;
namespace Lumipa.Dinosaur.Tests;

public class ParkTests
{
    static ParkScene Park => (ParkScene)Scenes.Current!;

    [Theory, InlineData(0), InlineData(0.4f)]
    public void A_child_that_copies_the_hand_feeds_its_first_baby_until_it_can_go_to_the_arena(float clumsy)
    {
        using var play = Play.Start();
        ParkPlays.GrowUp(play, clumsy);
        Assert.Equal(1, Herd.Instance.All.Single().level);
    }

    [Theory, InlineData(0), InlineData(0.4f)]
    public void A_child_that_copies_the_hand_wakes_somebody_carries_somebody_and_finds_the_arena(float clumsy)
    {
        using var play = Play.Start();
        ParkPlays.Visit(play, clumsy);
    }

    [Fact]
    public void Who_only_taps_and_never_lifts_or_drags_is_led_on_too()
    {
        using var play = Play.Start();
        // A grown dinosaur that has already appeared keeps both the feeding of a baby and the ring
        // of light out of this visit.
        Herd.Instance.All.Add(new() { id = 1, dinosaur = Species.brachio, level = 1, parkAppear = true });
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        play.Go(Road.Park);
        play.CopyTheHand(until: () => Scenes.Name != Road.Park, onlyTaps: true);
    }

    [Fact]
    public void A_long_neck_before_the_gate_lets_the_finger_through()
    {
        using var play = Play.Start();
        Herd.Instance.All.Add(new() { id = 1, dinosaur = Species.brachio, level = Herd.TopLevel, parkAppear = true });
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        play.Go(Road.Park);
        var longNeck = Park.Dinosaurs.Single();
        // Waits until the long neck has been lifted once and set down again, so the hand has that
        // behind it and turns to the gate next.
        play.CopyTheHand(until: () => longNeck.Flights > 0 && !longNeck.IsCarried);
        // Puts the tall body right in front of the gate, where it would catch the finger if it
        // came first.
        longNeck.Node.Position = Park.Gate.Node.Position + new Vector2(0.6f, -2);
        longNeck.Wait();
        play.CopyTheHand(until: () => Scenes.Name == Road.Arena);
    }

    [Fact]
    public void A_hundred_find_room_and_each_can_be_touched()
    {
        using var play = Play.Start();
        // The species repeat every ten, and the level changes with every ten: numbers 0 to 9 have
        // the top level, 10 to 19 one less, 20 to 29 two less, and 30 starts again at the top.
        for (int i = 0; i < 100; i++) Herd.Instance.All.Add(new() { id = i + 1, dinosaur = (Species)(i % 10), level = Herd.TopLevel - i / 10 % 3, parkAppear = true });
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        play.Go(Road.Park);
        play.Wait(1);
        // However crowded it is, they may not shrink below a height of 0.9, or a finger could no
        // longer hit them.
        Assert.All(Park.Dinosaurs, d => Assert.InRange(d.Height, 0.9f, 2));
        play.CopyTheHand(until: () => Scenes.Name == Road.Arena);
    }

    [Fact]
    public void As_long_as_there_are_few_they_come_along_wherever_the_child_looks()
    {
        using var play = Play.Start();
        foreach (var kind in new[] { Species.brachio, Species.ptera, Species.carno }) Herd.Instance.All.Add(new() { id = (int)kind, dinosaur = kind, level = Herd.TopLevel, parkAppear = true });
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        play.Go(Road.Park);
        // Looks to one end and then to the other, and gives the three 16 seconds each time to walk
        // after the view.
        foreach (float x in new[] { 8f, -8 })
        {
            Park.Sight.GlideTo(new(x, 0));
            play.Wait(16);
            Assert.All(Park.Dinosaurs, d => Assert.True(Camera.Area.Contains(d.Middle), $"{d.Data.dinosaur} is at {d.Position}, the view at {Camera.Position}"));
        }
    }

    [Fact]
    public void A_baby_that_waits_at_the_table_is_hungry_and_answers_a_tap()
    {
        using var play = Play.Open(Road.Feeding);
        var baby = play.The<EatingBaby>().Node.Find<Puppet>()!;
        // Two rounds show that the hunger comes back by itself. The second wait in the loop ends
        // each round, so the tap below meets a baby that is not just showing it.
        for (int i = 0; i < 2; i++)
        {
            play.Until(() => baby.Clip == "hungry", "it is hungry", within: 4);
            play.Until(() => baby.Clip != "hungry");
        }
        play.Tap(play.The<EatingBaby>().Node.Get<UserInput>()!);
        // Read without a wait, so the answer has to begin with the tap itself.
        Assert.Contains(baby.Clip, new[] { "roar", "attack", "angry" });
    }

    /// <summary>The next one is asked for while the last one is still on its way to the mouth.</summary>
    [Fact]
    public void However_quickly_a_baby_is_fed_nothing_is_left_over()
    {
        using var play = Play.Open(Road.Feeding);
        var machine = play.The<FoodMachine>().Node.Find<UserInput>()!;
        int bites = 0;
        play.The<EatingBaby>().Ate += _ => bites++;
        // Asks for the first food. Later ones are asked for inside the loop.
        play.Tap(machine);
        while (bites < 3)
        {
            int eaten = bites;
            Tool? food = null;
            // Takes the newest food, since an older one may still be on its way, and waits until
            // it can be moved and has a goal. The baby gives it one only when it wants it.
            play.Until(() => (food = play.Every<Food>().LastOrDefault()?.Node.Get<Tool>()) is { IsReady: true, Goal: not null }, "it wants what lies on the table");
            food!.Run(food.GoThere());
            // Taps the machine while the food is still moving, which is the case this test is
            // about.
            play.Tap(machine);
            // Compares with the count from the start of the round, so that only a new bite ends
            // the wait.
            play.Until(() => bites > eaten, "it has eaten", within: 3);
        }
        play.Wait(2);
        // The machine was tapped during the third bite too, and that tap may not leave food lying
        // about either.
        Assert.Empty(play.Every<Food>());
    }

    [Fact]
    public void Dinosaurs_that_meet_are_glad()
    {
        using var play = Play.Start();
        foreach (var kind in new[] { Species.carno, Species.ankylo, Species.spino }) Herd.Instance.All.Add(new() { id = (int)kind, dinosaur = kind, level = 1, parkAppear = true });
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        play.Go(Road.Park);
        // Exactly two must be happy in the same step. One alone would be a mood and not a
        // greeting.
        play.Until(() => Park.Dinosaurs.Count(d => d.Node.Find<Puppet>()!.Clip == "happy") == 2, "two greet each other");
    }

    [Fact]
    public void Gems_make_a_dinosaur_stronger_twice()
    {
        using var play = Play.Start();
        ParkPlays.GetStronger(play);
        // ParkPlays provides the gems and spends them, so nothing left means that both steps were
        // paid for in full.
        Assert.Equal(0, Gems.Count);
    }

    [Fact]
    public void Who_was_hatched_comes_out_of_the_ring_of_light_once()
    {
        using var play = Play.Start();
        Herd.Instance.Hatch(Species.spino);
        play.Go(Road.Park);
        // Hatch stores the baby as not yet appeared, so it begins hidden. After its entrance that
        // is remembered, and on the second visit it is there from the first moment.
        Assert.False(Park.Dinosaurs.Single().Node.IsShown);
        play.Until(() => Park.Dinosaurs.Single().Node.IsShown, "the baby is here", within: 4);
        play.Wait(4);
        play.Go(Road.Park);
        Assert.True(Park.Dinosaurs.Single().Node.IsShown);
    }

    /// <summary>Whatever the record holds, at most one thing is taught, and never the third before the second.</summary>
    [Theory]
    [InlineData("", 0, new int[0], ParkLessons.Lesson.None)]
    [InlineData("", 0, new[] { 0 }, ParkLessons.Lesson.Baby)]
    [InlineData("", 0, new[] { 1 }, ParkLessons.Lesson.Gate)]
    [InlineData("1", 0, new[] { 0 }, ParkLessons.Lesson.None)]
    [InlineData("1", 30, new[] { 0, 1 }, ParkLessons.Lesson.Gate)]
    [InlineData("12", 9, new[] { 1 }, ParkLessons.Lesson.None)]
    [InlineData("12", 10, new[] { 2, 1 }, ParkLessons.Lesson.Star)]
    [InlineData("12", 30, new[] { 2, 3 }, ParkLessons.Lesson.None)]
    [InlineData("123", 30, new[] { 0, 1 }, ParkLessons.Lesson.None)]
    public void Each_lesson_comes_when_it_is_due(string learnt, int gems, int[] levels, ParkLessons.Lesson due)
    {
        using var play = Play.Start();
        // Each character is the number of one lesson, so "12" marks the first two, Baby and Gate,
        // as learnt.
        foreach (char lesson in learnt) Saved.Set($"park_tutorial_{lesson}", 1);
        Gems.Add(gems);
        // Baby needs somebody at level 0 and Gate somebody who has grown, even if Baby was never
        // learnt. Star waits for Gate, as the row with "1" and 30 gems shows, and needs somebody
        // at level 1 and 10 gems: 9 are too few, and levels 2 and 3 do not bring it even with 30.
        Assert.Equal(due, ParkLessons.Due([.. levels.Select(level => new DinosaurData { level = level })]));
    }

    [Fact]
    public void On_the_way_to_the_table_nothing_else_is_taught()
    {
        using var play = Play.Start();
        Herd.Instance.All.AddRange([new() { id = 1, level = 1, parkAppear = true }, new() { id = 2, parkAppear = true }]);
        // Only the lesson about the baby is learnt. With a grown one in the herd, the one about
        // the gate is due and could get in between.
        ParkLessons.Learn(ParkLessons.Lesson.Baby);
        play.Go(Road.Park);
        play.Wait(3);
        Park.Sight.GlideTo(new(8, 0));
        play.Wait(2);
        // Keeps the scene and the view from before, because Park can no longer be read once the
        // feeding has opened.
        var (park, seen) = (Park, Camera.Position);
        park.Visit(park.Dinosaurs[1]);
        // Ends at whichever comes first. If the view moves while the park is still open, something
        // has pulled the child away, and the check below fails.
        play.Until(() => Scenes.Current != park || Camera.Position != seen, "the child is on its way");
        Assert.NotSame(park, Scenes.Current);
    }

    [Fact]
    public void On_the_way_to_the_arena_nobody_is_fed()
    {
        using var play = Play.Start();
        Herd.Instance.All.AddRange([new() { id = 1, level = 1, parkAppear = true }, new() { id = 2, parkAppear = true }]);
        foreach (var lesson in new[] { ParkLessons.Lesson.Baby, ParkLessons.Lesson.Gate }) ParkLessons.Learn(lesson);
        play.Go(Road.Park);
        play.Wait(3);
        Park.Sight.GlideTo(Park.Gate.Mouth);
        play.Wait(2);
        // The gate is chosen first and the baby right after it, without a step in between. The
        // first choice has to hold, so the arena opens and not the table.
        play.Tap(Park.Gate.Mouth);
        Park.Visit(Park.Dinosaurs[1]);
        play.UntilOpen(Road.Arena);
    }

    [Fact]
    public void Whoever_is_carried_comes_along_to_the_end_of_the_meadow_and_stands_there()
    {
        using var play = Play.Open(Road.Park);
        var who = Park.Dinosaurs.MinBy(d => Vector2.Distance(d.Middle, Vector2.Zero))!;
        play.Press(who.Middle);
        // Holds the finger near the right edge of the view, which makes the view move on. The goal
        // is worked out anew each time, because it shifts with the camera, and eight tries are the
        // limit.
        for (int i = 0; i < 8 && who.Position.X < 11; i++) play.Move(Camera.Position + new Vector2(5.8f, 2.5f), 0.5f);
        Assert.True(who is { IsCarried: true, Position.X: > 11 }, $"it is at {who.Position}, the view at {Camera.Position}");
        play.Release();
        play.Wait(0.8f);
        Assert.False(who.IsCarried);
        // Inside returns the nearest allowed place, so getting the same position back means that
        // the dinosaur already stands within the meadow.
        Assert.Equal(ParkScene.Inside(who.Position, who.Height), who.Position);
    }

    [Fact]
    public void The_table_is_part_of_a_visit_and_after_the_arena_the_time_is_the_park_s_again()
    {
        string folder = Directory.CreateTempSubdirectory("events").FullName;
        // The play writes its events to a folder of its own and ends with this block, so the file
        // is read only after the game has finished with it.
        using (var play = Play.Start(new() { DataFolder = folder, Settings = new Dictionary<string, string> { ["analytics"] = "on" } }))
        {
            foreach (string scene in new[] { Road.Map, Road.Park, Road.Feeding, Road.Park, Road.Arena, Road.Park })
            {
                play.Go(scene);
                play.Wait(1);
            }
            FirebaseManager.Instance.ContentsPlaytime();
        }
        string[] events = File.ReadAllLines(Path.Combine(folder, "events.log"));
        // Deleted before the checks, so the folder does not remain when one of them fails.
        Directory.Delete(folder, true);
        // Park is opened three times but counted twice: coming back from the table goes on with
        // the same visit, coming back from the arena begins a new one.
        Assert.Equal(2, events.Count(e => e.Contains("session_start_Park")));
        Assert.Contains("contents_playtime_Park", events[^1]);
    }
}
