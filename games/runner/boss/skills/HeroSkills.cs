namespace Lumipa.Runner;

/// <summary>What each of the team can do once an item gives him the strength. All of it rides on any boss, which answers with a movement of the same name.</summary>
public sealed class HeroSkills : Component
{
    readonly Dictionary<EHeroKind, HeroSkill> skills = [];

    protected override void OnCreate()
    {
        foreach (var hero in GameManager.Instance.Team)
        {
            skills[hero] = hero switch { EHeroKind.Nuva => new ThunderSkill(), EHeroKind.Diro => new WindSkill(), EHeroKind.Bimo => new IceSkill(), _ => new FireSkill() };
            Node.Add(new Node(HeroPower.KindOf(hero)) { skills[hero] });
        }
    }

    /// <summary>Over when the boss has had enough of it.</summary>
    public Flow Use(EHeroKind hero, BossBase boss) => skills[hero].Hit(boss);
}

/// <summary>One of these powers.</summary>
public abstract class HeroSkill : Component
{
    /// <summary>In front of the boss, and behind it.</summary>
    protected const int Front = Strike.Order + 1, Back = BossBase.Order - 1;

    public abstract Flow Hit(BossBase boss);
}
