namespace Lumipa.Runner;

/// <summary>
/// What developers can do with a tap. In the heroes' room: win the next world, choose one and open its run, its fight or its thanks, read the tables anew. On the way:
/// see from which table each bundle comes. In a fight: let the boss do one thing again and again.
/// </summary>
static class HeroHelpers
{
    const int Coins = 100;
    static GameManager Now => GameManager.Instance;

    public static IEnumerable<(Picture Look, Action Act)> InRoom =>
    [
        ("cast/ui/coin", () => GameManager.Coins += Coins), ("cast/ui/button:yes", WinNext), ("cast/ui/star", Harden),
        .. HeroWorld.All.Select(world => (world.Window, (Action)(() => Choose(world)))),
        ("cast/ui/button:reset", () => SceneChange.To("TempLoading")), ("runner/common/power:bike", () => SceneChange.To(HeroScenes.Run)), ("runner/common/power:power", () => SceneChange.To(HeroScenes.Fight)), ("cast/ui/heart", () => SceneChange.To(HeroScenes.Thanks)),
    ];

    public static IEnumerable<(Picture Look, Action Act)> OnWay(MapBuilder way) => [("cast/ui/button:book", () => way.Note = way.Note is null ? TableOf : null)];

    public static IEnumerable<(Picture Look, Action Act)> InFight(BossBase boss) =>
    [
        ("cast/ui/button:reset", () => boss.PlaySpecificPatternLoop(null)),
        .. Enumerable.Range(0, 4).Select(kind => (Dots(kind + 1), (Action)(() => boss.PlaySpecificPatternLoop(kind)))),
    ];

    static void Choose(HeroWorld world)
    {
        Now.World = world;
        PopupManager.Instance.CreateToast(Now.Title);
    }

    /// <summary>As if its boss had just been beaten, with all that this brings.</summary>
    static void WinNext()
    {
        Now.World = HeroWorld.All.First(GameManager.IsCalling);
        Now.KeepWin();
        SceneChange.To(HeroScenes.Room);
    }

    /// <summary>The harder mode, or the easy one again.</summary>
    static void Harden()
    {
        GameManager.HasWonAll = !GameManager.HasWonAll;
        Now.ResetGame();
        PopupManager.Instance.CreateToast(Now.Title);
    }

    static Node TableOf(Column column, string bundle) => new("note", 0, 2.4f) { new Label($"{column.Stage.Name}, {Now.World.Pace:0.0} a second\n{bundle}", 0.2f) { Order = PlayerBody.Order + 5, Color = Paint.Ink } };

    /// <summary>One side of a die.</summary>
    static Picture Dots(int count) => Picture.Of(Vector2.One, p =>
    {
        p.Box(Rect.Around(Vector2.Zero, new(0.96f)), Paint.White, 0.2f);
        Vector2[] corners = [new(-0.24f), new(0.24f), new(-0.24f, 0.24f), new(0.24f, -0.24f)];
        foreach (var corner in corners.Take(count / 2 * 2)) p.Circle(corner, 0.11f, Paint.Violet);
        if (count % 2 == 1) p.Circle(Vector2.Zero, 0.11f, Paint.Violet);
    });
}
