namespace Purlo.Module.Tests;

public class PoolTests
{
    static Node Coin() => new("coin");

    [Fact]
    public void Nodes_are_handed_out_again_until_new_ones_are_needed()
    {
        using var play = Play.Start();
        MObjectPool.CreatePool(Coin, 3);
        var coins = Enumerable.Range(0, 4).Select(_ => MObjectPool.Spawn(Coin, play.Game.Root)).ToArray();
        Assert.Equal((4, 0), (MObjectPool.CountSpawned(Coin), MObjectPool.CountPooled(Coin)));
        Assert.All(coins, c => Assert.True(c.IsShown));
        MObjectPool.RecycleAll(Coin);
        Assert.Equal((0, 4), (MObjectPool.CountSpawned(Coin), MObjectPool.CountPooled(Coin)));
        Assert.Contains(MObjectPool.Spawn(Coin, play.Game.Root), coins);
    }

    [Fact]
    public void What_was_not_handed_out_is_not_taken_back()
    {
        using var play = Play.Start();
        var coin = MObjectPool.Spawn(Coin, play.Game.Root);
        MObjectPool.Recycle(coin);
        Assert.Equal("[ObjectPool] obj is not spawnedObject", Assert.Throws<InvalidOperationException>(() => MObjectPool.Recycle(coin)).Message);
    }

    sealed class Runner : Component
    {
        protected override void OnEnable() => Node.MoveX(Position.X - 1, 1);
    }

    [Fact]
    public void Each_life_begins_in_its_place_and_knows_nothing_of_the_one_before()
    {
        Func<Node> template = () => new("runner") { new Runner() };
        using var play = Play.Start();
        for (int x = 0; x < 30; x += 10)
        {
            var runner = MObjectPool.Spawn(template, play.Game.Root, new(x, 0));
            runner.MoveY(5, 2).OnDone(() => MObjectPool.Recycle(runner));
            play.Wait(1.1f);
            Assert.Equal(x - 1, runner.Position.X, 0.01);
            MObjectPool.Recycle(runner);
        }
        play.Wait(2);
        Assert.Equal(1, MObjectPool.CountPooled(template));
    }

    [Fact]
    public void Nodes_that_went_with_their_scene_are_forgotten()
    {
        using var play = Play.Open("test.first");
        var coin = MObjectPool.Spawn(Coin, Scenes.Current!.Node);
        play.Go("test.second");
        Assert.Equal(0, MObjectPool.CountSpawned(Coin));
        Assert.NotSame(coin, MObjectPool.Spawn(Coin, Scenes.Current!.Node));
    }
}
