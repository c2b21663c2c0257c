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
