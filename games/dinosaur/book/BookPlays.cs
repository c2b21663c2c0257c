namespace Lumipa.Dinosaur;

/// <summary>How a child reads in the book.</summary>
static class BookPlays
{
    /// <summary>Each of the ten is opened and heard; then the way leads back to the map.</summary>
    [PlayThrough("book")]
    internal static void Read(Play play)
    {
        foreach (var kind in Enum.GetValues<Species>()) Own(kind);
        play.Go(Road.Book);
        foreach (var kind in Enum.GetValues<Species>()) Hear(play, kind);
        play.CopyTheHand(until: () => Scenes.Name == Road.Map);
    }

    /// <summary>Opens one place, and brings its picture to life if somebody stands in it.</summary>
    internal static void Hear(Play play, Species who)
    {
        var book = (BookScene)Scenes.Current!;
        play.Tap(book.Places[(int)who].Node.WorldPosition);
        play.Wait(0.8f);
        if (!Herd.Instance.IsInBook(who)) return;
        play.Tap(book.Picture.Speaker);
        play.Until(() => book.Picture.IsAlive, "it lives");
        play.Until(() => !book.Picture.IsAlive, "it is a picture again", within: 20);
    }

    internal static void Own(Species who)
    {
        Herd.Instance.Hatch(who);
        Herd.Instance.Grow(Herd.Instance.All[^1]);
    }
}
