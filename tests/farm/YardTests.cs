namespace Lumipa.Farm.Tests;

public class YardTests
{
    static FarmRecord Farm => FarmData.Instance.saveData;

    public static TheoryData<string, int, float> Children
    {
        get
        {
            var all = new TheoryData<string, int, float>();
            foreach (var kind in CarePlays.Kinds)
            {
                all.Add(kind.Name, 1, 0);
                all.Add(kind.Name, 1, 0.5f);
                all.Add(kind.Name, AnimalKind.Most, 0);
            }
            return all;
        }
    }

    [Theory, MemberData(nameof(Children))]
    public void A_child_that_only_copies_the_little_hand_buys_an_animal_cares_for_all_and_takes_what_they_give(string name, int animals, float clumsy)
    {
        using var play = Play.Start();
        var kind = CarePlays.Kinds.First(kind => kind.Name == name);
        CarePlays.Fill(kind, animals - 1);
        play.Go(kind.Yard);
        Farm.money = animals > 1 ? 60 : 0;
        play.Tap(play.The<BuyButton>());
        CarePlays.LookAfter(play, kind, clumsy);
        Assert.Equal(animals > 1 ? 10 : 1, Farm.itemCounts[kind.Product]);
        Assert.Equal(Enumerable.Repeat(0, animals), kind.Record(Farm).State.Where(state => state >= 0));
    }

    [Fact]
    public void Where_all_ask_at_once_no_bubble_hides_a_face()
    {
        using var play = Play.Start();
        foreach (var kind in CarePlays.Kinds)
        {
            CarePlays.Fill(kind, AnimalKind.Most);
            play.Go(kind.Yard);
            var animals = ((AnimalScene)Scenes.Current!).Animals;
            play.Wait(2);
            int seen = 0, hidden = 0;
            for (int i = 0; i < 100; i++, play.Wait(0.2f))
                foreach (var animal in animals)
                {
                    seen++;
                    if (animals.Any(a => Vector2.Distance(a.Bubble.Node.WorldPosition, animal.Eyes) < 0.6f)) hidden++;
                }
            Assert.True(hidden < 0.05f * seen, $"{kind.Name}: {hidden} of {seen}");       // in passing
        }
    }
}
