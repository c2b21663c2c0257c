namespace Purlo.Module;

/// <summary>All that the app knows of a game. Each game has one in its own folder, and is found by it.</summary>
/// <param name="Place">Of its sign on the home screen, counted row by row.</param>
/// <param name="Id">As its home button bears it; in lower case also its name in the statistics and that of its spoken lines, as in "bakery_english".</param>
/// <param name="FirstScene">Opened by the home; until it is built, a friend says that it comes soon.</param>
/// <param name="Button">The round sign on the home screen.</param>
/// <param name="Cover">A place in which the game is announced.</param>
/// <param name="Loading">What its loading pictures look like.</param>
/// <param name="Dress">What the friend on its sign wears.</param>
/// <param name="IsTimedOnAndOn">In the statistics its activities never begin by name: the time of each begins where the last one ended.</param>
public abstract record GamePack(int Place, string Id, string FirstScene, string Button, string Cover, LoadingLook Loading, string? Dress = null, bool IsTimedOnAndOn = false)
{
    /// <summary>Who lives on its cover.</summary>
    public virtual IReadOnlyList<CoverFriend> Friends => [];

    /// <summary>Every game there is, in the order of the home screen.</summary>
    public static IReadOnlyList<GamePack> All { get; } =
        [.. Content.Types.Where(t => t.IsSubclassOf(typeof(GamePack)) && !t.IsAbstract).Select(t => (GamePack)Activator.CreateInstance(t)!).OrderBy(g => g.Place)];

    /// <summary>The one being played: that of the button that was pressed, or that of a scene which was opened alone; none at home.</summary>
    public static GamePack? Current => All.FirstOrDefault(g => g.Id == LumipaPackGameData.Instance.currentGame)
        ?? All.FirstOrDefault(g => g.GetType().Assembly == Scenes.Current?.GetType().Assembly);
}

/// <summary>Somebody who stands on a game's cover and does there what he likes best.</summary>
/// <param name="Name">What it is: its sound has the same name, as that of all loose things.</param>
/// <param name="Puppet">Its drawing, after a colon its skin.</param>
public sealed record CoverFriend(string Name, string Puppet, string Clip, float X, float Y, float Height);
