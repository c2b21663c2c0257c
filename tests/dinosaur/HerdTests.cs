/*
 * Checks the record of the dinosaurs a child owns: how Herd numbers them, saves them, reads a
 * damaged list and lets them grow. The tests change Herd.Instance directly and compare it with the
 * text in Saved. Where they read that text they first wait 0.02 seconds, since the herd is written
 * while the play runs on and not necessarily inside the call.
 */
namespace Lumipa.Dinosaur.Tests;

public class HerdTests
{
    const string List = "dinosaur_dinisaurList";

    [Fact]
    public void Each_baby_is_kept_at_once_under_a_number_of_its_own()
    {
        using var play = Play.Start();
        Herd.Instance.Hatch(Species.spino);
        play.Wait(0.02f);
        Assert.Equal("""[{"id":1,"level":0,"parkAppear":false,"dinosaur":6}]""", Saved.Get(List));
        // Only 99 of these 120 still find room beside the first one. Those turned away use up no
        // number, so the counter below stays at 100.
        for (int i = 0; i < 120; i++) Herd.Instance.Hatch(Species.ankylo);
        Assert.Equal(Enumerable.Range(1, 100), Herd.Instance.All.Select(d => d.id));
        Assert.Equal(100, Saved.Get("dinosaur_dinosaurCreateID", 0));
        Assert.False(Herd.Instance.Hatch(Species.carno));
    }

    /// <summary>Damage costs only what is damaged, and no number is given out twice.</summary>
    [Theory]
    [InlineData("""[{"id":7,"level":2,"parkAppear":true,"dinosaur":3},{"id":8,"level":1,"dinosaur":10},{"id":9,"level":4,"dinosaur":1},null]""", 1, 8)]
    [InlineData("[{\"id\":7,", 0, 5)]
    [InlineData("", 0, 5)]
    public void A_damaged_record_is_still_a_park(string stored, int left, int next)
    {
        using var play = Play.Start();
        Saved.Set(List, stored);
        Saved.Set("dinosaur_dinosaurCreateID", 4);
        // In the first record only number 7 is left: 8 has a species beyond the last one, which is
        // 9, 9 has a level above the top one, 3, and the last entry is null. Text that cannot be
        // read gives an empty herd and no exception.
        Assert.Equal(left, Herd.Instance.All.Count);
        Herd.Instance.Hatch(Species.ptera);
        // The new number is one above both the stored counter and the highest number left: with 4
        // and 7 it is 8, with 4 and nobody it is 5.
        Assert.Equal(next, Herd.Instance.All[^1].id);
    }

    [Fact]
    public void A_level_costs_its_gems_only_if_there_is_one()
    {
        using var play = Play.Start();
        var herd = Herd.Instance;
        herd.Hatch(Species.ptera);
        Assert.True(herd.Grow(herd.All[0]));                     // growing up is free
        Assert.Equal([Species.ptera], herd.JustGrown);
        Gems.Add(9);
        // Nine gems are too few, and the refusal must not take them, or the sum below would not
        // come out.
        Assert.False(herd.Grow(herd.All[0]));
        Gems.Add(50);
        Assert.True(herd.Grow(herd.All[0]) && herd.Grow(herd.All[0]));
        Assert.False(herd.Grow(herd.All[0]));                    // the strongest pays nothing
        // Of 9 + 50 = 59 gems 29 are left, so the two steps from level 1 to 3 cost 30 together and
        // the refused one nothing.
        Assert.Equal((3, 29), (herd.All[0].level, Gems.Count));
        play.Wait(0.02f);
        Assert.Equal("[4]", Saved.Get("dinosaur_contentPpearHistoryList"));
    }

    [Fact]
    public void In_the_book_it_is_new_until_it_was_opened()
    {
        using var play = Play.Start();
        var herd = Herd.Instance;
        herd.Hatch(Species.carno);
        // A baby is not yet news for the book. It becomes so by growing up.
        Assert.False(herd.IsNewInBook(Species.carno));
        herd.Grow(herd.All[0]);
        Assert.True(herd.IsNewInBook(Species.carno));
        herd.OpenInBook(Species.carno);
        Assert.False(herd.IsNewInBook(Species.carno));
        play.Wait(0.02f);
        Assert.Equal("[1]", Saved.Get("dinosaur_rewardAppearIndexList"));
    }
}
