namespace Purlo.Module;

/// <summary>All that the app knows of a game. Each game has one in its own folder, and is found by it.</summary>
/// <param name="Place">Of its sign on the home screen, counted row by row.</param>
/// <param name="Id">As its home button bears it; in lower case also its name in the statistics and that of its spoken lines, as in "bakery_english".</param>
/// <param name="FirstScene">Opened by the home.</param>
/// <param name="Button">The round sign on the home screen.</param>
/// <param name="Loading">What its loading pictures look like.</param>
/// <param name="Dress">What the friend on its sign wears.</param>
/// <param name="IsTimedOnAndOn">In the statistics its activities never begin by name: the time of each begins where the last one ended.</param>
public abstract record GamePack(int Place, string Id, string FirstScene, string Button, LoadingLook Loading, string? Dress = null, bool IsTimedOnAndOn = false)
{
    /// <summary>Every game there is, in the order of the home screen.</summary>
    public static IReadOnlyList<GamePack> All { get; } =
        [.. Content.Types.Where(t => t.IsSubclassOf(typeof(GamePack)) && !t.IsAbstract).Select(t => (GamePack)Activator.CreateInstance(t)!).OrderBy(g => g.Place)];

    /// <summary>The one being played: that of the button that was pressed, or that of a scene which was opened alone; none at home.</summary>
    public static GamePack? Current => All.FirstOrDefault(g => g.Id == LumipaPackGameData.Instance.currentGame)
        ?? All.FirstOrDefault(g => g.GetType().Assembly == Scenes.Current?.GetType().Assembly);
}
