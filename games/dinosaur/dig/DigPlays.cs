namespace Lumipa.Dinosaur;

/// <summary>How a child digs.</summary>
static class DigPlays
{
    /// <summary>The finger stays down and leads the car from hill to hill.</summary>
    [PlayThrough("drive")]
    static void Drive(Play play)
    {
        play.Go(Road.Dig);
        play.Until(() => play.Every<DrillRide>().Any(c => c.IsFree), "the car can be steered");
        var car = play.The<DrillRide>();
        while (Scenes.Current is DigScene && !play.Every<EarthHill>().All(m => !m.IsClosed))
        {
            if (!car.IsFree) { play.Release(); play.Wait(0.1f); continue; }
            var hill = play.Every<EarthHill>().Where(m => m.IsClosed).MinBy(m => Vector2.Distance(m.Node.Position, car.Node.Position))!.Node.Position;
            var to = car.Node.Position + Vector2.Normalize(hill - car.Node.Position) * 2.6f;
            if (Pointer.IsDown) play.Move(to, 0.1f);
            else play.Press(to);
        }
    }

    /// <summary>Does what the little hand shows, from the meadow to the last bone.</summary>
    [PlayThrough("dig")]
    static void Dig(Play play) => Dig(play, 0);

    /// <summary>The same on the ice and in the desert.</summary>
    [PlayThrough("dig_glacier")]
    static void DigInIce(Play play) => Dig(play, 0, Species.ptera);

    [PlayThrough("dig_desert")]
    static void DigInSand(Play play) => Dig(play, 0, Species.spino);

    internal static void Dig(Play play, float clumsy, Species who = Species.tyranno)
    {
        Journey.Instance.Dinosaur = who;
        play.Go(Road.Dig);
        var scene = Scenes.Current;
        play.CopyTheHand(until: () => Scenes.Current != scene, clumsy);
    }

    /// <summary>Drives into everything that lies in the way, one after the other.</summary>
    [PlayThrough("drive_troubles")]
    internal static void Troubles(Play play)
    {
        Saved.Set(BoneSearch.Learnt, 1);
        play.Go(Road.Dig);
        play.Until(() => play.Every<DrillRide>().Any(c => c.IsFree), "the car can be steered");
        var car = play.The<DrillRide>();
        Meet<SinkingPool>(5);
        Meet<Burrower>(6);
        Meet<TunnelRunner>(5);
        Meet<SleepingStone>(2);

        void Meet<T>(float seconds) where T : Buried
        {
            var thing = play.Every<T>().MinBy(t => MathF.Abs(t.Node.Position.X))!;
            play.Until(() => car.IsFree);
            car.Node.Position = thing.Node.Position - new Vector2(5, 0);
            play.Wait(0.5f);
            play.Press(car.Node.Position + new Vector2(3, 0));
            play.Wait(seconds);
            play.Release();
        }
    }
}
