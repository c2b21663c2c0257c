namespace Lumipa.Dinosaur;

/// <summary>
/// What developers can do with a tap. On the map: get gems and babies, have all bones wait in the laboratory. In the park: learn everything again. Below the
/// ground: begin anew in any of the three places. In the arena: have either of the two do something, or something done to it.
/// </summary>
static class DinosaurHelpers
{
    const int Few = 100, Many = 500, Knock = 10, Everything = 9999;
    static readonly Species[] all = Enum.GetValues<Species>();
    static readonly string[] lessons = [.. Enum.GetValues<ParkLessons.Lesson>().Select(ParkLessons.Key), ArenaTutorial.Key, BoneSearch.Learnt, MapButtons.Known, MapButtons.Read];

    public static IEnumerable<(Picture Look, Action Act)> OnMap =>
    [
        ("cast/ui/gem:blue", () => Gems.Add(Few)), ("cast/ui/gem", () => Gems.Add(Many)), ("cast/ui/star", OwnAll), ("dinosaur/map/bone", DigOutAll), ("cast/things/egg", () => Road.ParkLook.Along(Road.Park)),
        .. all.Select(kind => (new Picture($"cast/dinosaurs/{kind}#skull:default").Trimmed(), (Action)(() => Herd.Instance.Hatch(kind)))),
    ];

    public static IEnumerable<(Picture Look, Action Act)> InPark => [("cast/ui/gem:blue", () => Gems.Add(Few)), ("cast/ui/button:book", LearnAgain)];

    public static IEnumerable<(Picture Look, Action Act)> InDig(GemCounter gems) =>
    [
        ("cast/ui/gem:blue", () => gems.Drop(5, Camera.Position)),
        .. Site.All.Select(site => (site.Loading.Sign.Trimmed(), (Action)(() => DigAt(site)))),
    ];

    public static IEnumerable<(Picture Look, Action Act)> InArena(Arena arena)
    {
        return [("cast/ui/button:info", () => arena.Bout?.IsOtherAwake = !arena.Bout.IsOtherAwake), .. For(() => arena.Bout?.Mine), .. For(() => arena.Bout?.Other)];

        static IEnumerable<(Picture, Action)> For(Func<Fighter?> who) =>
        [
            ("dinosaur/arena/button:strike", () => who()?.Attack()), ("dinosaur/arena/button:shield", () => who()?.Shield(!who()!.IsShieldOn)), ("dinosaur/arena/button:trick", () => who()?.Skill()),
            ("dinosaur/arena/bonk", () => who()?.Take(who()!, Knock)), ("cast/things/exclamation", () => who()?.Take(who()!, Everything)),
        ];
    }

    /// <summary>One of each, as strong as can be.</summary>
    static void OwnAll()
    {
        var herd = Herd.Instance;
        foreach (var kind in all)
            if (herd.Hatch(kind)) (herd.All[^1].level, herd.All[^1].parkAppear) = (Herd.TopLevel, true);
        SceneChange.To(Road.Map);
    }

    /// <summary>Every pin leads straight to the laboratory.</summary>
    static void DigOutAll()
    {
        Journey.Instance.DugOut.UnionWith(all);
        SceneChange.To(Road.Map);
    }

    static void LearnAgain()
    {
        foreach (string lesson in lessons) Saved.Delete(lesson);
        SceneChange.To(Road.Park);
    }

    static void DigAt(Site site)
    {
        Journey.Instance.Dinosaur = Dice.Pick([.. all.Where(kind => Site.Of(kind) == site)]);
        SceneChange.To(Scenes.Name);
    }
}
