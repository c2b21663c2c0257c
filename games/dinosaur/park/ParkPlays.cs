namespace Lumipa.Dinosaur;

/// <summary>How a child plays in the park.</summary>
static class ParkPlays
{
    /// <summary>It taps on somebody, carries somebody and looks round, as the little hand shows, until it finds the giant's mouth.</summary>
    [PlayThrough("park")]
    internal static void Visit(Play play) => Visit(play, 0);

    /// <summary>The ten strongest have all that they wish for.</summary>
    internal static void Visit(Play play, float clumsy)
    {
        foreach (var kind in Enum.GetValues<Species>()) Herd.Instance.All.Add(new() { id = (int)kind + 1, dinosaur = kind, level = Herd.TopLevel, parkAppear = true });
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        play.Go(Road.Park);
        play.CopyTheHand(until: () => Scenes.Name == Road.Arena, clumsy);
    }

    /// <summary>The first baby comes to the park, is fed until it has grown, and goes through the gate into its first fight.</summary>
    [PlayThrough("grow")]
    internal static void GrowUp(Play play) => GrowUp(play, 0);

    internal static void GrowUp(Play play, float clumsy)
    {
        Herd.Instance.Hatch(Species.stegosaur);
        play.Go(Road.Park);
        play.CopyTheHand(until: () => Scenes.Name == Road.Arena, clumsy);
    }

    /// <summary>Thirty gems are enough for a neckerchief and a crown.</summary>
    [PlayThrough("stronger")]
    internal static void GetStronger(Play play)
    {
        Gems.Add(30);
        Herd.Instance.All.Add(new() { id = 1, level = 1, parkAppear = true, dinosaur = Species.tyranno });
        ParkLessons.LearnAll();
        play.Go(Road.Park);
        play.CopyTheHand(until: () => Herd.Instance.All[0].level == Herd.TopLevel);
        play.Wait(14);
    }
}
