using PlayKit;
namespace Lumipa.Bakery.Tests;

public class DonutTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_copies_the_little_hand_fries_donuts_that_keep_all_that_lies_on_them(float clumsy)
    {
        using var play = Play.Open(BakeryNames.DonutScene);
        play.CopyTheHand(() => Scenes.Name == BakeryNames.ShopScene, clumsy);
        var donuts = Assert.Single(BakeryRecord.Shop.Slots).GetData<DonutCakeData>().DonutDataList;
        Assert.Equal(DonutCake.Count, donuts.Count);
        Assert.Contains(donuts, donut => donut.sprinkles is not null);
        Assert.Contains(donuts, donut => donut.decoList is not null);
    }

    [Fact]
    public void Donuts_lie_on_the_tray_as_they_were_lifted()
    {
        using var play = Play.Open(BakeryNames.DonutScene);
        play.CopyTheHand(() => play.Every<DonutOvenSpatula>().Any() && play.The<Tool>("spatula").IsReady);
        var (tray, fryer, spatula) = (play.The<DonutCake>(), play.The<DonutFryer>(), play.The<Tool>("spatula"));
        int[] shapes = [.. tray.Data.DonutDataList.Select(d => d.FrameIndex)];
        foreach (int i in (int[])[2, 1, 0])             // the nearest first
        {
            play.Until(() => spatula.IsReady, "the spatula is free");
            play.Drag(spatula, fryer.Donuts[i].WorldPosition + Play.PlaceOf(spatula) - spatula.Node.WorldPosition);
            play.Wait(0.5f);
        }
        play.Until(() => play.Every<DonutDecoChocolate>().Any(), "they are to be decorated");
        Assert.Equal(shapes.Reverse(), tray.Data.DonutDataList.Select(d => d.FrameIndex));
    }

    [Fact]
    public void No_kind_of_sprinkles_lies_hidden_below_another()
    {
        using var play = Play.Start();
        for (int shape = 0; shape < 6; shape++)
        {
            var donut = new Donut();
            donut.SetShape(new() { FrameIndex = shape });
            var places = Enumerable.Range(0, 6).SelectMany(donut.Sprinkles.Places).ToArray();
            Assert.Equal(places.Length, places.Distinct().Count());
        }
    }

    [Fact]
    public void What_was_kept_is_drawn_again_and_what_lies_nowhere_is_left_out()
    {
        using var play = Play.Start();
        var tray = new DonutCake();
        tray.Setup(new() { DonutDataList = [new() { FrameIndex = 99, sprinkles = new() { [2] = [3, 3, 40, -1, 0] }, decoList = [KeyValueTransformData.At(1, new(0.129f, -0.129f))] }] });
        var kept = SavedJson.Read<DonutCakeData>(tray.GetJSON())!.DonutDataList;
        Assert.Equal([3, 0], kept[0].sprinkles![2]);
        Assert.Equal((1, 0.12f, -0.12f), (kept[0].decoList![0].index, kept[0].decoList![0].x, kept[0].decoList![0].y));
        Assert.Null(kept[^1].sprinkles);
    }
}
