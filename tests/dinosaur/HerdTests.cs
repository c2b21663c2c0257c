namespace Lumipa.Dinosaur.Tests;

public class HerdTests
{
    const string List = "dinosaur_dinisaurList";

    [Fact]
    public void Each_baby_is_kept_at_once_under_a_number_of_its_own()
    {
        using var play = Play.Start();
        Herd.Instance.Hatch(Define.DINOSAUR.spino);
        Assert.Equal("""[{"id":1,"level":0,"parkAppear":false,"dinosaur":6}]""", Saved.Get(List));
        for (int i = 0; i < 120; i++) Herd.Instance.Hatch(Define.DINOSAUR.ankylo);
        Assert.Equal(Enumerable.Range(1, 100), Herd.Instance.All.Select(d => d.id));
        Assert.Equal(100, Saved.Get("dinosaur_dinosaurCreateID", 0));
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
        Assert.Equal(left, Herd.Instance.All.Count);
        Herd.Instance.Hatch(Define.DINOSAUR.ptera);
        Assert.Equal(next, Herd.Instance.All[^1].id);
    }
}
