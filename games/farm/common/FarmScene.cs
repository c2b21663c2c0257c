namespace Lumipa.Farm;

/// <summary>A place of the farm: it has its music, its coins and a way back to the map, where the child finds itself at the area it left.</summary>
public abstract class FarmScene : PlayScene
{
    public const string Map = "Haymoor_ContentsSelect";

    /// <summary>The number of its area on the map.</summary>
    protected abstract int Area { get; }

    protected static FarmData Farm => FarmData.Instance;

    /// <summary>The child has heard already what there is to do here; once each time the game is opened.</summary>
    protected bool HasGreeted
    {
        get => Farm.Greeted.Contains(Area);
        set { if (value) Farm.Greeted.Add(Area); else Farm.Greeted.Remove(Area); }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Add(new Node("coins") { new Anchor(Edge.TopRight, -1.34f, -0.42f), new RewardCounter { Total = () => Farm.saveData.money, Most = 99_999, Sound = CoinSounds } }.Sized(0.85f));
    }

    /// <summary>Coins, and one of all goods.</summary>
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => [("cast/ui/coin", () => AddMoney(20)), ("farm/common/basket", AddAllGoods)];

    /// <summary>Coins that are in the record already fly from there, a handful at most.</summary>
    protected static Flow ShowEarned(int coins, Vector2 from, float spread = 0.7f) => FlyingReward.Earn(Math.Min(coins, 10), from, spread);

    /// <summary>Coins that are paid already fly there, a handful at most.</summary>
    internal static Flow ShowPaid(int coins, Vector2 to) => FlyingReward.Spend(Math.Min(coins, 6), to, 0.4f, 0.07f);

    protected virtual RewardSounds CoinSounds => new(Spend: "field_coin_using");

    protected void AddMoney(int coins)
    {
        Farm.ChangeMoney(coins);
        Run(ShowEarned(coins, Camera.Position));
    }

    /// <summary>The place opens anew with them.</summary>
    void AddAllGoods()
    {
        for (int i = 0; i < FarmItem.All.Count; i++) Farm.saveData.itemCounts[i]++;
        Go(Name, from: -1);
    }

    /// <summary>An advertisement may come on the way back.</summary>
    protected virtual bool HasAdvert => true;

    /// <summary>How long a child stays is noted in the statistics.</summary>
    protected virtual bool IsTimed => true;

    protected override void Leave() => Go(Map, Area, ScreenEffectType.LoadingProgress, goesOn: !IsTimed, hasAdvert: HasAdvert);

    /// <summary>On to another place, with an advertisement behind the cover if one is due.</summary>
    /// <param name="from">What that place learns about where the child comes from.</param>
    /// <param name="click">The name it has in the statistics; a harvest is only a part of its yard there.</param>
    /// <param name="goesOn">It belongs to what is being played, whose time goes on.</param>
    /// <param name="focus">Who the round window closes over, and <paramref name="joy"/> is what he does meanwhile.</param>
    internal static void Go(string scene, int from, ScreenEffectType cover = ScreenEffectType.Fade, string? click = null, bool goesOn = false, Vector2? focus = null, Func<Wait>? joy = null, bool hasAdvert = true) => new SceneChange
    {
        Scene = scene,
        Cover = cover,
        Focus = focus,
        Joy = joy,
        Covered = () =>
        {
            Farm.ComesFrom = from;
            AdmobController.HideBannerAds();
            if (!goesOn && Scenes.Name != Map) FirebaseManager.Instance.ContentsPlaytime();
            if (click is not null) FirebaseManager.Instance.ContentsClick(click, isMain: Scenes.Name == Map || scene == ShopScene.Shop);
        },
        HasAdvert = hasAdvert,
        Loaded = scene == Map ? null : AdmobController.ShowBannerAds,
    }.Start();
}
