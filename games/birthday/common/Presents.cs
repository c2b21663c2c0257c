namespace Lumipa.Birthday;

/// <summary>A present: where it is made, where its foot stands on the party table, and what draws it there.</summary>
/// <param name="Name">Its name in the statistics.</param>
/// <param name="Workrooms">The scenes in which a child makes it, one after the other.</param>
public sealed record Present(int Number, string Name, string[] Workrooms, Func<DoneItem> Draw, Vector2 Place = default)
{
    /// <summary>As a friend imagines it.</summary>
    public Picture Idea => "birthday/hub/idea:" + Name.ToLowerInvariant();
}

/// <summary>All presents by their numbers. Who builds one fills its line.</summary>
public static class Presents
{
    public static readonly Present
        Cake = new(0, "Cake", In("CakePrepare", "CakeOven", "CakeDecoration"), () => new CakeDone(), new(0, -1.6f)),
        Clothes = new(1, "Clothes", In("Clothes", "ClothDeco"), () => new HatDone()),
        Pizza = new(2, "Pizza", In("PizzaPrepare", "PizzaOven", "PizzaDecoration"), () => new PizzaDone(), new(-2.2f, -1.72f)),
        Steak = new(3, "Steak", In("SteakPrepare", "SteakOil", "SteakDeco"), () => new SteakDone(), new(-2.2f, -1.72f)),
        Jelly = new(4, "Jelly", In("JellyPrepare", "JellyDeco"), () => new JellyDone(), new(2.55f, -1.7f)),
        Popcorn = new(5, "Popcorn", In("PopcornPrepare", "PopcornDeco"), () => new PopcornDone(), new(2.5f, -1.75f)),
        Doll = new(6, "Doll", In("Doll"), () => new DollDone(), new(-1.35f, -1.3f)),
        Robot = new(7, "Robot", In("RobotSlide", "RobotDeco"), () => new RobotDone(), new(-1.35f, -1.3f)),
        Letter = new(8, "Letter", In("Letter"), () => new LetterDone(), new(1.72f, -1.25f));

    public static IReadOnlyList<Present> All { get; } = [Cake, Clothes, Pizza, Steak, Jelly, Popcorn, Doll, Robot, Letter];

    static string[] In(params string[] scenes) => [.. scenes.Select(s => "Birthday_" + s)];

    /// <summary>The six of a birthday: three are always wished for, the others take turns.</summary>
    public static IEnumerable<Present> For(int birthday) => birthday % 2 == 0 ? [Cake, Clothes, Letter, Pizza, Jelly, Doll] : [Cake, Clothes, Letter, Steak, Popcorn, Robot];
}
