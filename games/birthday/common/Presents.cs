namespace Lumipa.Birthday;

/// <summary>A present: where it is made, where its foot stands on the party table, and what draws it there.</summary>
/// <param name="Name">Its name in the statistics.</param>
/// <param name="Scene">Where a child makes it; until that scene exists, the friend who has the idea makes it himself.</param>
public sealed record Present(int Number, string Name, string Scene, Vector2 Place = default, Func<DoneItem>? Draw = null)
{
    /// <summary>It can be given: a child can make it, or at least it is known what it looks like.</summary>
    public bool CanCome => HasScene || Draw is not null;

    public bool HasScene => Scenes.Has(Scene);

    /// <summary>As a friend imagines it.</summary>
    public Picture Idea => "birthday/hub/idea:" + Name.ToLowerInvariant();
}

/// <summary>All presents by their numbers. Who builds one fills its line.</summary>
public static class Presents
{
    public static readonly Present
        Cake = new(0, "Cake", "Birthday_CakePrepare", new(0, -1.6f), () => new CakeDone()),
        Clothes = new(1, "Clothes", "Birthday_Clothes", Draw: () => new HatDone()),
        Pizza = new(2, "Pizza", "Birthday_PizzaPrepare", new(-2, -1.6f)),
        Steak = new(3, "Steak", "Birthday_SteakPrepare", new(-2, -1.6f)),
        Jelly = new(4, "Jelly", "Birthday_JellyPrepare", new(2, -1.6f)),
        Popcorn = new(5, "Popcorn", "Birthday_PopcornPrepare", new(2, -1.6f)),
        Doll = new(6, "Doll", "Birthday_Doll", new(-1.35f, -1.3f), () => new DollDone()),
        Robot = new(7, "Robot", "Birthday_RobotSlide", new(-1.35f, -1.3f)),
        Letter = new(8, "Letter", "Birthday_Letter", new(1.72f, -1.25f), () => new LetterDone());

    public static IReadOnlyList<Present> All { get; } = [Cake, Clothes, Pizza, Steak, Jelly, Popcorn, Doll, Robot, Letter];

    /// <summary>The six of a birthday: three are always wished for, the others take turns.</summary>
    public static IEnumerable<Present> For(int birthday) => birthday % 2 == 0 ? [Cake, Clothes, Letter, Pizza, Jelly, Doll] : [Cake, Clothes, Letter, Steak, Popcorn, Robot];
}
