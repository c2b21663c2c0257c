namespace Lumipa.Dinosaur;

/// <summary>How a child plays in the park.</summary>
static class ParkPlays
{
    /// <summary>It taps on somebody, carries somebody and looks round, as the little hand shows, until it has seen the whole meadow.</summary>
    [PlayThrough("park")]
    internal static void Visit(Play play) => Visit(play, 0);

    internal static void Visit(Play play, float clumsy)
    {
        play.Go("05.Dinosaur_ParkScene");
        var park = (ParkScene)Scenes.Current!;
        play.CopyTheHand(until: () => park.Dinosaurs.Count(d => d.Answers > 0) > 2 && park.Dinosaurs.Count(d => d.Flights > 0) > 2, clumsy);
    }
}
