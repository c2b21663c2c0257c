namespace Lumipa.Farm.Tests;

public class YardTests
{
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
