/*
 * Opens the book of dinosaurs and checks who speaks, who stays a question mark and how a visit
 * ends. BookPlays prepares the herd and does the reading, then the tests look into the open
 * BookScene and into Herd.Instance. The property Book casts the current scene, so it can be used
 * only while the book is open.
 */
namespace Lumipa.Dinosaur.Tests;

public class BookTests
{
    static BookScene Book => (BookScene)Scenes.Current!;

    [Fact]
    public void Each_species_tells_about_itself_and_then_the_way_leads_back()
    {
        using var play = Play.Start();
        BookPlays.Read(play);
        Assert.DoesNotContain(Enum.GetValues<Species>(), Herd.Instance.IsNewInBook);
    }

    [Fact]
    public void A_baby_is_still_a_question_mark()
    {
        using var play = Play.Start();
        Herd.Instance.Hatch(Species.spino);
        BookPlays.Own(Species.carno);
        play.Go(Road.Book);
        BookPlays.Hear(play, Species.spino);
        play.Tap(Book.Picture.Speaker);
        play.Wait(0.2f);
        // Touching the speaker of a baby does not bring its picture to life, and hearing the baby
        // does not use up the turn of carno, who is still waiting.
        Assert.False(Book.Picture.IsAlive);
        Assert.True(Book.Places[(int)Species.carno].IsWaiting);
    }

    /// <summary>Nobody is heard there, so nothing else says that this was all.</summary>
    [Fact]
    public void Whoever_has_opened_a_question_mark_is_led_back_too()
    {
        using var play = Play.Start();
        BookPlays.Own(Species.brachio);
        play.Go(Road.Book);
        // Only brachio is owned here, so the second tap opens a question mark. After that the
        // little hand must still find a way to the map.
        foreach (var who in new[] { Species.brachio, Species.spino }) play.Tap(Book.Places[(int)who].Node.WorldPosition);
        play.CopyTheHand(until: () => Scenes.Name == Road.Map);
    }

    [Fact]
    public void A_second_touch_of_the_button_makes_it_a_picture_again()
    {
        using var play = Play.Start();
        BookPlays.Own(Species.brachio);
        play.Go(Road.Book);
        play.Tap(Book.Places[(int)Species.brachio].Node.WorldPosition);
        play.Wait(0.8f);
        play.Tap(Book.Picture.Speaker);
        play.Wait(0.5f);
        Assert.True(Book.Picture.IsAlive);
        play.Tap(Book.Picture.Speaker);
        Assert.False(Book.Picture.IsAlive);
    }
}
