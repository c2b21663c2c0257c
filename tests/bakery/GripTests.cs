namespace Lumipa.Bakery.Tests;

public class GripTests
{
    const float Least = 0.6f;

    [Theory]
    [InlineData(BakeryNames.CakeScene)]
    [InlineData(BakeryNames.PrincessScene)]
    [InlineData(BakeryNames.RollScene)]
    [InlineData(BakeryNames.CookieScene)]
    [InlineData(BakeryNames.DonutScene)]
    [InlineData(BakeryNames.TarteScene)]
    public void A_small_hand_can_take_each_tool_by_most_of_what_it_sees_of_it(string scene)
    {
        var shares = new Dictionary<Tool, (string Name, float Share)>();
        var game = new Game(new());
        using var play = new Play(game, Frame);
        play.Go(scene);
        play.CopyTheHand(() => Scenes.Name != scene);
        Assert.NotEmpty(shares);
        Assert.DoesNotContain(shares.Values, tool => tool.Share < Least);

        void Frame()
        {
            game.Step();
            foreach (var tool in game.Shown.OfType<Tool>().Where(tool => tool.IsReady && !tool.IsHeld && !shares.ContainsKey(tool))) shares[tool] = (tool.Node.Name, Held(tool));
        }
    }

    static float Held(Tool tool)
    {
        var pictures = tool.Node.All<Sprite>().Where(s => s.IsOn && s.Node.WorldAlpha > 0).Select(s => s.Picture.Trimmed().Area.Through(s.Node.World));
        Rect look = pictures.Aggregate(Rect.Empty, (all, picture) => all.Join(picture)), grip = tool.Input.touchCollider!.Bounds;
        var both = Vector2.Min(new(look.Right, look.Top), new(grip.Right, grip.Top)) - Vector2.Max(new(look.X, look.Y), new(grip.X, grip.Y));
        return both.X * both.Y / (look.Width * look.Height);
    }
}
