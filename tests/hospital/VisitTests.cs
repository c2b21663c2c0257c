using PlayKit;
namespace Lumipa.Hospital.Tests;

public class VisitTests
{
    [Theory]
    [InlineData("hospital cure")]
    [InlineData("hospital ward")]
    public void A_child_plays_it_to_its_end(string name)
    {
        using var play = Play.Start();
        PlayThroughs.Run(name, play);
    }

    [Theory]
    [InlineData(EAnimalKind.Persian, EColor.Brown)]
    [InlineData(EAnimalKind.Persian, EColor.White)]
    [InlineData(EAnimalKind.Shorthair, EColor.Mix)]
    [InlineData(EAnimalKind.Shorthair, EColor.Yellow)]
    public void The_skin_of_every_cat_is_healed(EAnimalKind kind, EColor color)
    {
        using var play = Play.Start();
        GameData.Instance.SetCurrentMapData(new(EActivityKind.Skin, kind, color));
        PlayThroughs.Run("hospital skin", play);
    }

    [Theory]
    [InlineData(EAnimalKind.Persian, EColor.Brown, 0)]
    [InlineData(EAnimalKind.Shorthair, EColor.Mix, 0.4f)]
    public void Who_only_copies_the_little_hand_heals_the_teeth(EAnimalKind kind, EColor color, float clumsy)
    {
        using var play = Play.Start();
        GameData.Instance.SetCurrentMapData(new(EActivityKind.Teeth, kind, color));
        play.Go("_teeth");
        play.CopyTheHand(() => Scenes.Name == GameData.Cure, clumsy, patience: 12);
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

    public static TheoryData<EActivityKind> Troubles => new(Enum.GetValues<EActivityKind>());

    /// <summary>Names of sounds, clips and pictures are put together on the way; none may be missing for anybody.</summary>
    [Theory, MemberData(nameof(Troubles))]
    public void Everybody_goes_home_happy(EActivityKind trouble)
    {
        using var play = Play.Start();
        GameData.Instance.SetCurrentMapData(VisitBoard.All.First(v => v.activityKind == trouble));
        PlayThroughs.Run("hospital day", play);
    }
}
