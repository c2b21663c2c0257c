/*
 * Drives the run with a made-up finger. In each frame Follow asks the way which row is wanted,
 * lets that wish stand for the given delay, and Slide then makes a swipe of it. It ends when the
 * scene changes, the run is over or the powers are out.
 */
namespace Lumipa.Runner;

/// <summary>How a child runs.</summary>
static class RunPlays
{
    const float Sight = 4.5f;
    static readonly Vector2 place = new(1, -0.5f);

    /// <summary>Follows the jelly from the first step to the last.</summary>
    [PlayThrough("run")]
    static void Follow(Play play)
    {
        GameManager.LearnRunning();
        Follow(play, 0.4f);
    }

    /// <param name="late">So many seconds after it could know better.</param>
    /// <returns>How often it was hit.</returns>
    internal static int Follow(Play play, float late, Action<MapScene>? hurt = null)
    {
        if (Scenes.Current is not MapScene { IsOver: false }) play.Go(HeroScenes.Run);
        var scene = (MapScene)Scenes.Current!;
        var (hero, way) = (scene.Hero, scene.Way);
        int hits = 0;
        scene.Powers.Hurt += () => hurt?.Invoke(scene);
        bool wasHit = false;
        for (float since = 0; Scenes.Current == scene && !scene.IsOver && !scene.Powers.IsOut;)
        {
            // A hit that lasts many frames counts once, because only the change from unhurt to hit
            // adds one.
            if (scene.Powers.IsHit && !wasHit) hits++;
            wasHit = scene.Powers.IsHit;
            play.Wait(0);
            bool wants = hero is { CanMove: true, Stands: true } && way.Wanted(hero.Node.Position.X) is { Far: < Sight } next && next.Row != hero.Row;
            // Any frame in the air, on the wanted row or with nothing wanted within Sight starts
            // the count again.
            since = wants ? since + Clock.Step : 0;
            if (since > late) Slide(play, up: way.Wanted(hero.Node.Position.X)!.Value.Row < hero.Row);
        }
        return hits;
    }

    static void Slide(Play play, bool up)
    {
        play.Press(place);
        play.Move(place + new Vector2(0, up ? 0.9f : -0.9f), 0.08f);
        play.Release();
    }
}
