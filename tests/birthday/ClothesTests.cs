namespace Lumipa.Birthday.Tests;

public class ClothesTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    [Theory, ClassData(typeof(Hands))]
    public void Whoever_copies_the_hand_misses_or_only_taps_makes_a_hat_that_the_birthday_child_wears(float clumsy, bool onlyTaps)
    {
        using var play = Play.Open("Birthday_Clothes");
        play.CopyTheHand(until: () => Scenes.Name == "Birthday_ClothDeco", clumsy, onlyTaps: onlyTaps);
        Assert.Equal(HatDone.Brim.Length, Made.hatPompoms.Count);
        Assert.True(Made.hatStickers.DistinctBy(s => s.localPosition).Count() >= 3);
        play.CopyTheHand(until: () => Made.heart > 0, clumsy, onlyTaps: onlyTaps);
        play.UntilOpen("Birthday_ContentsSelect");
        play.Until(() => play.Every<HatDone>().Any(), "the hat arrives");
        Assert.Equal(Friend.Outfits[Made.clothIndex], play.The<People>().Host.Body.Skin);
    }

    [Fact]
    public void The_pompoms_of_the_last_hat_are_not_on_the_new_one()
    {
        using var play = Play.Start();
        new HatDone().Invent();
        Made.hatStickers = [new() { index = 1, localPosition = new Vector2(0, 1) }];
        HatDone Hat(bool isBeingMade)
        {
            var hat = new HatDone { IsBeingMade = isBeingMade };
            play.Game.Root.Add(new Node("hat") { hat });
            return hat;
        }
        Assert.Equal((1, 7), (Hat(false).Stickers.Count, Hat(false).Node.All<Sprite>().Count()));
        Assert.Equal((0, 1), (Hat(true).Stickers.Count, Hat(true).Node.All<Sprite>().Count()));
    }

    [Fact]
    public void An_outfit_that_misses_is_not_worn_and_another_one_hangs_there()
    {
        using var play = Play.Open("Birthday_ClothDeco");
        play.Until(() => play.The<Closet>().IsOpen);
        string[] Hung() => [.. play.Every<Tool>().Where(t => !t.Node.IsDestroyed).Select(t => t.Node.Name)];
        var before = Hung();
        play.Drag(play.Every<Tool>().First(), new Vector2(3, -2));
        play.Wait(2);
        var after = Hung();
        Assert.Equal(4, after.Distinct().Count());
        Assert.DoesNotContain(before[0], after);
        Assert.Equal(3, before.Intersect(after).Count());
        Assert.DoesNotContain(play.The<Onlooker>().Friend.Body.Skin, Friend.Outfits);
    }
}
