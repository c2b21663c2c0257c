using Purlo.Module;
namespace PlayKit.Tests;

public class RewardTests
{
    [Fact]
    public void The_counter_counts_to_what_is_kept_however_payments_overlap()
    {
        int money = 20;
        var counter = new RewardCounter { Total = () => money };
        using var play = Play.Open("test.shop");
        play.AllowsMissing = true;
        Scenes.Current!.Node.Add(new Node("counter", -5, 3) { counter });
        play.Wait(0.1f);
        int lowest = 20, highest = 20;
        void Watch(float seconds)
        {
            for (int i = 0; i < seconds * Clock.Rate; i++) { play.Wait(0); (lowest, highest) = (Math.Min(lowest, counter.Shown), Math.Max(highest, counter.Shown)); }
        }
        foreach (int price in (int[])[3, 5])
        {
            money -= price;
            counter.Run(FlyingReward.Spend(price, Vector2.Zero, 0.4f, 0.1f));
            Watch(0.2f);
        }
        Watch(1.5f);
        Assert.Equal((12, 12), (counter.Shown, lowest));
        money += 30;
        counter.Run(FlyingReward.Earn(6, Vector2.Zero));
        Watch(1.2f);
        Assert.Equal(12, counter.Shown);        // still on their way
        Watch(3);
        Assert.Equal((42, 42), (counter.Shown, highest));
        Assert.Empty(play.Every<Sprite>("coin"));
    }

    [Fact]
    public void A_price_is_told_in_what_the_counter_in_sight_counts()
    {
        Picture heart = "cast/ui/heart:red";
        RewardCounter hearts = new() { Total = () => 9, Picture = heart }, coins = new() { Total = () => 9 };
        var tag = new PriceTag { Read = () => (3, true) };
        using var play = Play.With(new Node("price") { tag }, new Node("hearts", -5, 3) { hearts }, new Node("coins", 5, 3) { coins }.Hidden());
        play.Wait(0.1f);
        Assert.Same(hearts, RewardCounter.Instance);
        Assert.Contains(tag.Node.All<Sprite>(), s => s.Picture.Name == heart.Name);
        (hearts.Node.Active, coins.Node.Active) = (false, true);
        Assert.Same(coins, RewardCounter.Instance);
    }
}

[Scene("test.shop")]
public sealed class TestShop : Scene { protected override void Build() { } }
