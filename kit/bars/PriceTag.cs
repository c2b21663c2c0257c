namespace PlayKit;

/// <summary>What something costs, shown only while it costs something. Coins fly to it when it is bought; then it vanishes.</summary>
public sealed class PriceTag : Component
{
    const float FlightSeconds = 0.4f, Interval = 0.1f;
    readonly Label text = new("", 0.3f) { Width = 0.4f };
    readonly Sprite coin = new("cast/ui/coin");
    readonly Node tag = new("tag"), coinPlace = new("coin", -0.26f, 0.01f);
    (int Price, bool CanPay)? shown;
    bool isRefusing;

    /// <summary>Coins, hearts or gems: what the counter counts.</summary>
    static Picture Coin => RewardCounter.Instance?.Picture ?? "cast/ui/coin";

    /// <summary>The price, and whether there is enough for it.</summary>
    public Func<(int Price, bool CanPay)> Read { get; set; } = () => (0, false);

    public int Price => Read().Price;

    /// <summary>Coins come in an arc instead of straight.</summary>
    public bool CoinsComeInArc { get; init; }

    /// <summary>Coins are on their way.</summary>
    public bool IsBusy { get; private set; }

    protected override void OnCreate()
    {
        tag.Add(new Sprite("cast/ui/price"));
        coinPlace.Scale = new(0.44f);
        coinPlace.Add(coin);
        tag.Add(coinPlace);
        tag.Add(new Node("number", 0.2f, 0) { text });
        Node.Add(tag);
        Show();
    }

    /// <summary>Now the counter is in sight.</summary>
    protected override void OnStart() => shown = null;

    protected override void OnUpdate() => Show();

    void Show()
    {
        if (IsBusy || shown == Read()) return;
        var (price, canPay) = (shown = Read()).Value;
        (tag.Active, tag.Scale) = (price > 0, Vector2.One);
        text.Text = price.ToString();
        coin.Picture = canPay ? Coin : Coin.Grey();
    }

    /// <summary>The coins fly in from the counter, and the tag bursts.</summary>
    public async Flow HideToBuy(int coins)
    {
        IsBusy = true;
        try
        {
            Sounds.Play("common_object_get_item");
            using (tag.Animate().TurnTo(8, 0.06f).TurnTo(-8, 0.12f).TurnTo(0, 0.06f).Loop())
                await FlyingReward.Spend(coins, coinPlace.WorldPosition, FlightSeconds, Interval, CoinsComeInArc);
            Effects.Play(Effects.Sparkle(size: 0.5f), Node.WorldPosition);
            await tag.ScaleTo(0, 0.5f).Ease(InBack);
        }
        finally { (IsBusy, shown) = (false, null); }
    }

    /// <summary>Shakes: there is not enough.</summary>
    public async Flow RejectToBuy()
    {
        if (isRefusing) return;
        isRefusing = true;
        try
        {
            Sounds.Play("common_object_wrong");
            await tag.Rattle(0.05f);
        }
        finally { isRefusing = false; }
    }
}
