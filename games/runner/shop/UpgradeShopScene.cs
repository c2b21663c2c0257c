/*
 * Joins the platforms and the suit bar, which know nothing of each other. Asked leads to Choose,
 * which marks one platform and hands its hero to the bar; the bar's Worn leads back to that hero's
 * platform, which then changes clothes. Both ways use the hero's enum value as the index into
 * platforms, so the list has to keep the order of the enum.
 */
namespace Lumipa.Runner;

/// <summary>Where the heroes get their suits. Each stands on a platform; whoever has not joined yet is only seen as light. Three suits hang in the bar for whoever is asked.</summary>
[Scene(HeroScenes.Shop)]
public sealed class UpgradeShopScene : PlayScene
{
    const float Floor = -0.85f, First = -3.9f, Apart = 2.6f;

    readonly List<HeroPlatform> platforms = [];
    readonly RewardCounter coins = new() { Total = () => GameManager.Coins, Most = 9999 };
    readonly SuitBar bar = new();

    public override float AloneFor => float.PositiveInfinity;        // here one only chooses
    protected override string Music => "bgm_upgrade";

    protected override void Leave()
    {
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Quit);
        SceneChange.To(HeroScenes.Room, ScreenEffectType.LoadingSpine);
    }

    /// <summary>Opened alone, there is something to spend.</summary>
    protected override void Prepare() => GameManager.Coins = Math.Max(GameManager.Coins, 40);

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("runner/shop/room:" + HeroWorld.Hour) });
        Add(new Node("display", -0.2f, 2.75f) { new DancingDisplay() }.Sized(0.9f));
        Add(new Node("coins") { new Anchor(Edge.TopRight, -1.5f, -0.6f), coins });
        int there = GameManager.Heroes.Count;
        foreach (var hero in Enum.GetValues<EHeroKind>())
        {
            // Only the number of heroes counts here, not which they are: with two there, the
            // values 0 and 1 stand on their platforms and the higher ones are light.
            var platform = new HeroPlatform(hero, isThere: (int)hero < there);
            platform.Asked += () => Choose(platform);
            platforms.Add(platform);
            // Value 0 stands at -3.9, value 1 at -1.3, value 2 at 1.3.
            Add(new Node(HeroLook.NameOf(hero), First + Apart * (int)hero, Floor) { platform });
        }
        Add(new Node("bar") { new Anchor(Edge.Bottom, 0, 1.05f), bar });
        Add(new Node("sparks") { new TouchSparks() });
        // The bar raises this after GameManager.Wear, so the platform already reads the new suit.
        bar.Worn += () => platforms[(int)bar.Hero].Change();
    }

    protected override async Flow Play()
    {
        platforms[0].Select(true);
        bar.ShowHero(EHeroKind.Nuva);
        await platforms[0].Body.Say("narr_brisko_14");
        while (true)
        {
            // While a suit can be bought its icon gives a hint of its own, so PointsOut is off for
            // that time.
            PointsOut = !bar.IsTempting;
            await NextFrame;
        }
    }

    void Choose(HeroPlatform chosen)
    {
        foreach (var platform in platforms) platform.Select(platform == chosen);
        Sounds.Play("upgrade_select");
        Sounds.Play("narr_brisko_" + HeroLook.NameOf(chosen.Hero));
        // Asking the same hero again leaves the bar alone: ShowHero would shrink and regrow the
        // icons and cut short a payment still under way.
        if (bar.Hero != chosen.Hero) bar.ShowHero(chosen.Hero);
    }
}
