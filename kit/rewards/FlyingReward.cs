namespace PlayKit;

/// <summary>Coins, hearts or gems that fly between the scene and their counter. They only show what has been kept already.</summary>
public static class FlyingReward
{
    const float Size = 0.6f, Appearing = 0.8f, Flight = 1, CountUp = 0.6f;

    /// <summary>So many leave the counter, one after another; over when the last has arrived. The counter counts along.</summary>
    public static async Flow Spend(int count, Vector2 to, float seconds, float interval, bool inArc = false)
    {
        if (RewardCounter.Instance is not { } counter) return;
        counter.Run(counter.Count(count * interval));
        for (int i = 0; i < count; i++)
        {
            counter.Shake();
            Fly(counter, to, seconds, inArc);
            await Seconds(i < count - 1 ? interval : seconds);
        }
    }

    /// <summary>So many pop up around a place, rest a moment and fly into the counter, which counts up as they arrive. Whoever gave them may leave meanwhile.</summary>
    public static async Flow Earn(int count, Vector2 from, float spread = 1.2f)
    {
        if (RewardCounter.Instance is { } counter) await counter.Run(Earn(counter, count, from, spread));
    }

    static async Flow Earn(RewardCounter counter, int count, Vector2 from, float spread)
    {
        Sounds.Play(counter.Sound.Appear);
        var coins = new Node[count];
        for (int i = 0; i < count; i++)
        {
            var place = from + new Vector2(Dice.Between(-spread, spread), Dice.Between(-0.4f, 0.4f));
            coins[i] = Make(counter, place + new Vector2(0, Dice.Between(0.15f, 0.35f)));
            coins[i].PopIn(Size, 0.2f);
            coins[i].MoveToWorld(place, 0.3f).Ease(OutBounce);
            await Seconds(Appearing / count);
        }
        await Seconds(0.3f);
        Sounds.Play(counter.Sound.Get);
        foreach (var coin in coins) coin.JumpToWorld(counter.Place, 0.3f, Flight).Ease(InOutQuad).OnDone(() => MObjectPool.Recycle(coin));
        await Seconds(Flight);
        counter.Shake(0.5f);
        await counter.Count(CountUp);
    }

    static void Fly(RewardCounter counter, Vector2 to, float seconds, bool inArc)
    {
        var from = counter.Place;
        Sounds.Play(counter.Sound.Spend);
        var coin = Make(counter, from);
        coin.Along(inArc ? Curve.Through(from, new(to.X, from.Y - 0.3f), to) : Curve.Straight(from, to), seconds, inWorld: true).Ease(InOutQuad).OnDone(() => MObjectPool.Recycle(coin));
    }

    static Node Make(RewardCounter counter, Vector2 place)
    {
        var coin = MObjectPool.Spawn(Coin, Scenes.Current!.Node, place);
        coin.Get<Sprite>()!.Picture = counter.Picture;
        coin.Scale = new(Size);
        return coin;
    }

    static Node Coin() => new("coin") { new Sprite("cast/ui/coin") { Group = Layers.Interface, Order = Shelf.Held } };
}
