namespace PlayKit;

/// <summary>Coins, hearts or gems that fly between the scene and their counter. They only show what has been kept already.</summary>
public static class FlyingReward
{
    const float Size = 0.6f;

    /// <summary>So many leave the counter, one after another; over when the last has arrived. The counter counts along.</summary>
    public static async Flow Spend(int count, Vector2 to, float seconds, float interval, bool inArc = false)
    {
        if (RewardCounter.Instance is not { } counter) return;
        counter.Run(counter.Count(interval));
        for (int i = 0; i < count; i++)
        {
            counter.Shake();
            Fly(counter, to, seconds, inArc);
            await Seconds(i < count - 1 ? interval : seconds);
        }
    }

    static void Fly(RewardCounter counter, Vector2 to, float seconds, bool inArc)
    {
        var from = counter.Place;
        var coin = new Node("coin") { new Sprite(counter.Picture) { Group = Layers.Interface, Order = 50 } };
        Game.Current.Scenes.Scene!.Node.Add(coin);
        coin.WorldPosition = from;
        coin.Scale = new(Size);
        Sounds.Play("common_use_coin");
        coin.Along(inArc ? Curve.Through(from, new(to.X, from.Y - 0.3f), to) : Curve.Straight(from, to), seconds, inWorld: true).Ease(InOutQuad).OnDone(coin.Destroy);
    }
}
