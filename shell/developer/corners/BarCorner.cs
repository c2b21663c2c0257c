namespace Shell;

/// <summary>A bar of things to choose from, two of them for coins, and a button that says when it is enough.</summary>
public sealed class BarCorner : Corner
{
    static readonly (string Picture, int Price)[] things = [("ui/star", 0), ("ui/heart", 0), ("ui/gem", 3), ("things/donut", 0), ("things/carrot", 5), ("things/egg", 0)];
    readonly HashSet<int> owned = [];
    readonly CheckBox check = new();
    readonly RubSpot gift = new() { Seconds = 2 };
    readonly ItemBar bar;
    int money = 9, placed;

    public BarCorner() => bar = new()
    {
        IsHorizontal = true, Check = check, Copies = 2,
        Goods = new()
        {
            Count = things.Length, Look = i => new Node("thing") { new Sprite("cast/" + things[i].Picture) },
            Price = i => owned.Contains(i) ? 0 : things[i].Price, CanPay = price => money >= price, Buy = Buy,
        },
    };

    public override string Title => "ItemBar, CheckBox, RewardCounter";
    public override string Task => "Put things on the gift, say yes, then polish it with one more";

    bool Buy(int item)
    {
        if (money < things[item].Price) return false;
        money -= things[item].Price;
        return owned.Add(item);
    }

    protected internal override void Build()
    {
        Add(new Node("gift", 0, 0.6f) { new Sprite("cast/things/gift"), new Box(1.6f, 1.6f), gift, new DropTarget { Snaps = false } }.Sized(1.8f));
        Add(new Node("bar", 0, -2.2f) { bar }.Hidden());
        Add(new Node("check", 4, 0) { check });
        Add(new Node("coins") { new RewardCounter { Total = () => money }, new Anchor(Edge.TopRight, -2.25f, -0.75f) });
    }

    protected override void OnStart() => Run(Decorate());

    async Flow Decorate()
    {
        await bar.Choose(Put, () => placed >= 2);
        money += 5;
        await FlyingReward.Earn(5, Vector2.Zero);
        await Polish();
    }

    /// <summary>What is pulled out this time stays in the hand and works, while the bar leaves.</summary>
    async Flow Polish()
    {
        await bar.Come();
        var (_, cloth) = await bar.NextTool();
        var polish = new Rub { Spots = [gift], Splash = new Node("shine") { new Particles(Effects.Sparkle() with { Burst = 0, Rate = 12 }) } };
        cloth.Node.Add(polish);
        Run(bar.Leave());
        await polish.UntilFinished();
        Effects.Play(Effects.Rays(), gift.Node.WorldPosition);
        await cloth.Vanish();
    }

    void Put(Pick pick)
    {
        placed++;
        pick.Thing.Find<SortGroup>()!.Order = placed;
        pick.Thing.Squash();
        Effects.Play(Effects.Burst(size: 0.6f), pick.Thing.WorldPosition);
    }

    public override void Try(Play play)
    {
        play.TakeFromBar(0, new Vector2(-0.6f, 0.5f));
        play.TakeFromBar(2, new Vector2(0.6f, 0.5f));
        play.Until(() => placed == 2, "both are on the gift");
        play.Picture("sandbox_bar");
        play.Confirm();
        play.Until(() => RewardCounter.Instance!.Shown == 11, "the reward is counted");
        play.PullFromBar(1);
        play.RubOn(3, Play.PlaceOf(gift));
        Check(gift.IsFinished && !bar.IsOn, "the same finger polishes, and the bar has left");
        play.Release();
    }
}
