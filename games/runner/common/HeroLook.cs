namespace Lumipa.Runner;

/// <summary>A hero in the suit that is worn, as a puppet that runs and flies, or that stands before the child.</summary>
public static class HeroLook
{
    public static string NameOf(EHeroKind hero) => hero.ToString().ToLowerInvariant();

    /// <summary>From the side, looking to the right.</summary>
    public static Puppet Side(EHeroKind hero) => Dressed(hero, "cast/heroes/" + NameOf(hero));

    public static Puppet Front(EHeroKind hero) => Dressed(hero, "cast/people/" + NameOf(hero));

    /// <summary>His head alone, for cards and icons.</summary>
    public static Picture Head(EHeroKind hero) => new Picture($"cast/heroes/{NameOf(hero)}#head:{SuitOf(hero)}").Trimmed();

    static string SuitOf(EHeroKind hero) => "type_" + GameManager.GetHeroCurrTypeNum(hero);
    static Puppet Dressed(EHeroKind hero, string drawing) => new(drawing) { Skin = SuitOf(hero) };
}
