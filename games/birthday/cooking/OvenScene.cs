namespace Lumipa.Birthday;

/// <summary>An oven takes the left side of the kitchen; the friend waits beside it for the smell.</summary>
/// <param name="line">Tells what to do.</param>
/// <param name="canAds">An advertisement may come behind it.</param>
public abstract class OvenScene(string look, string line, bool canAds = false) : KitchenScene(look, hasStove: false)
{
    /// <summary>One sees it rise through this.</summary>
    static readonly Vector2 pane = new(-2.6f, -1);

    /// <summary>As <see cref="For"/> makes it.</summary>
    protected abstract Oven Oven { get; }

    protected override (Vector2 Foot, int Order) FriendPlace => (new(3.1f, -0.9f), Workroom.BehindTable.Order);

    protected static Oven For(IOvenRoast baked, bool hasTwoRacks = false) =>
        new(baked, new PowerButton { Sound = new() { Select = "common_oven_on", Guide = "common_oven_guide" } }) { HasTwoRacks = hasTwoRacks, BakingSeconds = 5.5f };

    protected override void Build()
    {
        base.Build();
        Add(new Node("oven") { Oven });
        Oven.Roasts += () => Onlooker.Friend.Do("marvel");
        Oven.Baked += () => Onlooker.Answer("yum", "joy_01");
    }

    protected override async Flow Play()
    {
        await Begin(line, () => pane);
        await Do(Oven);
        await Seconds(0.6f);
        await GoOn(canAds);
    }
}
