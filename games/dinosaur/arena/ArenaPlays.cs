namespace Lumipa.Dinosaur;

/// <summary>How a child plays in the arena.</summary>
static class ArenaPlays
{
    /// <summary>Copies the hand until the bell; then it taps as fast as small children do, hides when it is warned, and tries the star.</summary>
    [PlayThrough("arena")]
    internal static void Wrestle(Play play) => Wrestle(play, 0.55f);

    /// <summary>Only watches once the bell has rung.</summary>
    [PlayThrough("arena_lost")]
    internal static void Watch(Play play)
    {
        var (scene, _) = Begin(play);
        play.Until(() => Scenes.Current != scene, "the fight is over", within: 180);
    }

    static (ArenaScene, Arena) Begin(Play play)
    {
        play.Go(Road.Arena);
        var scene = (ArenaScene)Scenes.Current!;
        play.CopyTheHand(until: () => scene.Arena.IsFighting);
        return (scene, scene.Arena);
    }

    /// <param name="every">Seconds between two taps.</param>
    internal static void Wrestle(Play play, float every)
    {
        var (scene, arena) = Begin(play);
        for (int tap = 0; arena.Bout is { IsOver: false } bout; tap++)
        {
            if (bout.Other.Status == Fighter.Deed.spirit && tap % 2 == 0)
            {
                play.Press(arena.Buttons!.Shield.Node.WorldPosition);
                play.Wait(1.6f);
                play.Release();
            }
            else play.Tap((tap % 8 == 7 ? arena.Buttons!.Trick : arena.Buttons!.Strike).Node.WorldPosition);
            play.Wait(every);
        }
        play.Until(() => Scenes.Current != scene, "the fight is over");
    }

    /// <summary>Three fights, each of them elsewhere.</summary>
    [PlayThrough("stages")]
    internal static void Travel(Play play)
    {
        for (int i = 0; i < 3; i++) Wrestle(play, 0.55f);
    }

    /// <summary>The tricks of all ten, each against the next one; for pictures.</summary>
    [PlayThrough("tricks")]
    static void Tricks(Play play)
    {
        var kinds = Enum.GetValues<Species>();
        foreach (var kind in kinds)
        {
            play.Go(Road.Arena);
            var arena = ((ArenaScene)Scenes.Current!).Arena;
            Scenes.Current.Node.Find("select")!.Active = false;
            arena.Enter(new() { dinosaur = kind, level = 1 + (int)kind % 3 }, isLeft: true);
            arena.Enter(new() { dinosaur = kinds[((int)kind + 1) % kinds.Length], level = 1 }, isLeft: false);
            play.Wait(1);
            arena.Prepare();
            arena.Bout!.Walk(true);
            play.Until(() => arena.Bout.Mine.Touches(arena.Bout.Other));
            play.Picture($"{kind}_1");
            arena.Bout.Mine.Skill();
            play.Wait(1);
            play.Picture($"{kind}_2");
            play.Until(() => arena.Bout.Mine.Status == Fighter.Deed.skill);
            for (int i = 3; arena.Bout.Mine.Status == Fighter.Deed.skill; i++)
            {
                play.Wait(0.2f);
                play.Picture($"{kind}_{i}");
            }
        }
    }
}
