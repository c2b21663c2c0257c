namespace Lumipa.Dinosaur;

/// <summary>How a child goes on a journey.</summary>
static class MapPlays
{
    /// <summary>From a pin to the bones, through the laboratory, and back to the pin, which then has a face; the first baby leads on to the park.</summary>
    [PlayThrough("dinosaur")]
    internal static void Journey(Play play) => Journey(play, Species.tyranno, 0);

    internal static void Journey(Play play, Species who, float clumsy)
    {
        play.Go(Road.Map);
        var map = (DinosaurMap)Scenes.Current!;
        play.Until(() => map.IsReady, "a pin can be chosen");
        play.Tap(map.Pins.First(p => p.Dinosaur == who).Face);
        play.Until(() => Scenes.Current != map, "they are on their way", within: 20);
        play.CopyTheHand(until: () => Scenes.Name == Road.Map, clumsy);
        play.CopyTheHand(until: () => Scenes.Name == Road.Park || Scenes.Current is DinosaurMap { IsReady: true });
    }

    /// <summary>Somebody waits for the park, and two have grown up there: the map tells both.</summary>
    [PlayThrough("map_news")]
    internal static void HearNews(Play play)
    {
        foreach (var kind in new[] { Species.brachio, Species.spino, Species.carno }) Herd.Instance.Hatch(kind);
        Herd.Instance.Grow(Herd.Instance.All[0]);
        Herd.Instance.Grow(Herd.Instance.All[1]);
        play.Go(Road.Map);
        play.CopyTheHand(until: () => Scenes.Name == Road.Feeding);
    }
}
