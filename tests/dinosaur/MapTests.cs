/*
 * Follows a child around the map, from which the pins, the book and the park are reached. Most
 * tests first write a past into Herd.Instance, Journey.Instance and Saved, then open the map and
 * see what it does with it. That order matters, because the map tells its news when it is opened
 * and takes its choices only when IsReady is true. The property Map casts the current scene, so it
 * can be read only while the map is open.
 */
using Purlo.Module;
namespace Lumipa.Dinosaur.Tests;

public class MapTests
{
    static DinosaurMap Map => (DinosaurMap)Scenes.Current!;

    [Theory, InlineData(0), InlineData(0.4f)]
    public void From_a_pin_through_dig_and_laboratory_a_child_comes_back_to_a_face(float clumsy)
    {
        using var play = Play.Start();
        MapPlays.Journey(play, Species.tyranno, clumsy);
        Assert.Equal(Species.tyranno, Herd.Instance.All.Single().dinosaur);
    }

    [Fact]
    public void Whoever_has_hatched_is_greeted_once()
    {
        using var play = Play.Start();
        Saved.Set("contentselect_tutorial_park", 1);
        Herd.Instance.Hatch(Species.spino);
        Journey.Instance.Hatched = Species.spino;
        // The greeting is measured by how long it holds up the map: 3 to 8 seconds the first time,
        // at most 2 when it is opened again.
        Assert.InRange(UntilReady(play), 3, 8);
        Assert.Null(Journey.Instance.Hatched);
        Assert.InRange(UntilReady(play), 0, 2);
    }

    /// <summary>
    /// Opens the map afresh and returns the seconds until a pin can be chosen. The time starts
    /// after Go has come back, so the change of scene is not counted.
    /// </summary>
    static float UntilReady(Play play)
    {
        play.Go(Road.Map);
        float begin = Clock.Time;
        play.Until(() => Map.IsReady, "a pin can be chosen");
        return Clock.Time - begin;
    }

    [Fact]
    public void A_pin_that_was_touched_while_the_map_told_its_news_is_not_forgotten()
    {
        using var play = Play.Start();
        Saved.Set("contentselect_tutorial_park", 1);
        Herd.Instance.Hatch(Species.spino);
        Journey.Instance.Hatched = Species.spino;
        play.Go(Road.Map);
        // Two seconds is less than the shortest greeting, so the tap falls into the news.
        play.Wait(2);
        play.Tap(Map.Pins.First(p => p.Dinosaur == Species.carno).Face);
        Assert.False(Map.IsReady);
        // Nothing is tapped a second time: the map has to remember the pin and follow it once the
        // news is told.
        play.UntilOpen(Road.Dig);
        Assert.Equal(Species.carno, Journey.Instance.Dinosaur);
    }

    [Fact]
    public void Friends_who_were_fooling_about_run_all_the_way_however_often_they_are_poked()
    {
        using var play = Play.Start();
        // With its bones dug out, the pin of carno is ready to be chosen and the friends have
        // somewhere to run.
        Journey.Instance.DugOut.Add(Species.carno);
        UntilReady(play);
        var nuva = play.The<MapCrew>().Node.Find("nuva")!;
        play.Tap(nuva.Get<UserInput>()!);
        play.Tap(Map.Pins.First(p => p.Dinosaur == Species.carno).Face);
        play.Until(() => nuva.Get<Puppet>()!.Clip == "run", "off they go");
        play.Wait(0.1f);
        // The second poke comes while they are running and must not replace the run by another
        // clip.
        play.Tap(nuva.Get<UserInput>()!);
        Assert.Equal("run", nuva.Get<Puppet>()!.Clip);
    }

    [Fact]
    public void Bones_that_were_dug_out_wait_in_the_laboratory()
    {
        using var play = Play.Start();
        Journey.Instance.DugOut.Add(Species.carno);
        UntilReady(play);
        // The same tap on a pin leads to the dig when the bones are still in the ground, and to
        // the laboratory when they are in DugOut.
        play.Tap(Map.Pins.First(p => p.Dinosaur == Species.carno).Face);
        play.UntilOpen(Road.Laboratory);
        Assert.Equal(Species.carno, Journey.Instance.Dinosaur);
    }

    [Fact]
    public void The_first_baby_leads_to_the_park()
    {
        using var play = Play.Start();
        MapPlays.HearNews(play);
    }

    /// <summary>Also if the first finger has slipped off.</summary>
    [Fact]
    public void The_first_one_who_has_grown_leads_into_the_book_once()
    {
        using var play = Play.Start();
        BookPlays.Own(Species.spino);
        Herd.Instance.All[0].parkAppear = true;
        // Forgets that it has just grown, so the lesson about the book must come from the herd
        // itself.
        Herd.Instance.JustGrown.Clear();
        play.Go(Road.Map);
        play.Until(() => play.Every<Tutorial>().Any(lesson => lesson.IsShown), "the book is lit");
        play.Press(play.The<CustomUIButton>("book"));
        // Pulls the pressed finger away from the button before letting go, so the press does not
        // count as a tap. The lesson has to stay, which the map shows by not being ready.
        play.Move(new(0, -1));
        play.Release();
        play.Wait(1.2f);
        Assert.False(Map.IsReady);
        play.CopyTheHand(until: () => Scenes.Name == Road.Book);
        // Back on the map it must become ready without the hand being followed, so the lesson is
        // not given again.
        UntilReady(play);
    }

    [Fact]
    public void Where_somebody_lives_the_park_is_open_even_if_its_introduction_was_lost()
    {
        using var play = Play.Start();
        Herd.Instance.Hatch(Species.spino);
        // Somebody has already appeared in the park, while the key that records its introduction
        // is left unset. The button must work all the same.
        Herd.Instance.All[0].parkAppear = true;
        UntilReady(play);
        play.Tap(play.The<CustomUIButton>("park"));
        play.UntilOpen(Road.Park);
    }

    [Fact]
    public void The_story_is_told_to_its_end_and_can_be_skipped_after_that()
    {
        using var play = Play.Start();
        play.Go(Road.Intro);
        play.Wait(3);
        // The right to skip is stored by the time the story has led to the map, not when it
        // begins, so a child that leaves early sees it again.
        Assert.False(Saved.Has("dinosaur_skip"));
        play.Until(() => Scenes.Name == Road.Map, "the map is open", within: 40);
        Assert.True(Saved.Has("dinosaur_skip"));
        play.Go(Road.Intro);
        play.Tap(play.The<CustomUIButton>("next"));
        play.UntilOpen(Road.Map);
    }
}
