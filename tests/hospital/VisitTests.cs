using PlayKit;
namespace Lumipa.Hospital.Tests;

public class VisitTests
{
    public static TheoryData<string> Patients => new(VisitBoard.All.Select(v => v.ToString()));

    /// <summary>Each does only what the little hand shows, every other one with clumsy hands. None is left alone, and no sound, clip or picture is missing for anybody.</summary>
    [Theory, MemberData(nameof(Patients))]
    public void Everybody_is_healed_and_goes_home_happy(string name)
    {
        using var play = Play.Start();
        var (number, patient) = VisitBoard.All.Index().First(v => v.Item.ToString() == name);
        VisitPlays.Heal(play, patient, clumsy: number % 2 * 0.5f);
    }

    [Theory, InlineData(GameData.Hospitalize), InlineData(GameData.Cure)]
    public void A_child_that_opens_it_alone_plays_it_to_its_end(string scene)
    {
        using var play = Play.Start();
        PlayThroughs.Run(scene, play);
        Assert.Equal(GameData.Ending, Scenes.Name);
    }

    [Fact]
    public void A_syringe_leans_round_the_finger_that_holds_it()
    {
        var syringe = new Syringe();
        using var play = Play.With(new Node("syringe") { syringe, new Box(1.4f, 3.6f) { Offset = new(0, 2) } });
        play.AllowsMissing = true;
        syringe.IsReady = true;
        play.Press(syringe);
        play.Move(new(-3, 1));
        Assert.InRange(Vector2.Distance(Play.PlaceOf(syringe), new(-3, 1)), 0, 0.01f);
        Assert.True(syringe.Node.WorldPosition.X < -4, "the needle does not point at the patient");
    }
}
