namespace Lumipa.Hospital.Tests;

public class EarTests
{
    /// <summary>Opens the inside of an ear and leaves it again: can the child move the glass by then?</summary>
    static bool HasGlass(Play play)
    {
        var activity = new EarBacteriaActivity();
        var place = new Node("activities") { new Node("inside") { activity } };
        play.Game.Root.Add(place);
        activity.Run(activity.Play());
        play.Wait(3);
        bool isReady = activity.Node.Find<EarBacteriaFinder>()!.IsReady;
        place.Destroy();
        return isReady;
    }

    [Fact]
    public void Only_the_first_time_ever_the_glass_goes_to_a_germ_by_itself_also_for_who_leaves_meanwhile()
    {
        using var play = Play.Start();
        play.AllowsMissing = true;
        Assert.Equal([false, true, true], Enumerable.Range(0, 3).Select(_ => HasGlass(play)).ToArray());
    }

    [Fact]
    public void Also_at_the_rim_of_the_glass_a_hand_taps_on_a_germ()
    {
        using var play = Play.Start();
        var finder = new EarBacteriaFinder();
        play.Game.Root.Add(new Node("glass", 0, -1.15f) { finder, finder.Glass, new Circle(1) }, new Node("germ") { new EarBacteria { Finder = finder } });
        play.Until(() => play.Every<Sprite>().Any(s => s.Picture.Name == "cast/things/hand_down"), "a hand taps", within: 5);
    }
}
