namespace Lumipa.Hospital;

/// <summary>How a child plays a visit: it does what the little hand shows.</summary>
public static class VisitPlays
{
    /// <summary>From the door of the hospital until the next patient can be chosen.</summary>
    [PlayThrough("hospital visit")]
    static void Visit(Play play)
    {
        play.Go(GameData.Intro);
        play.CopyTheHand(() => Scenes.Name == GameData.Reception);
        var chosen = GameData.Instance.currIconData;
        GoHome(play);
        play.Until(() => play.Every<StageIcon>().All(i => i.iconData != chosen), "the visit has left the board");
        play.Until(() => play.Every<UserInput>().Any(i => i.Interactable), "another patient can be chosen");
    }

    /// <summary>A patient comes to the reception and goes home healthy, whatever way that takes.</summary>
    public static void Heal(Play play, SIcon patient, float clumsy = 0)
    {
        GameData.Instance.SetCurrentMapData(patient);
        GameData.Instance.SetCurrentMapKind(EMapKind.Reception);
        play.Go(GameData.Reception);
        GoHome(play, clumsy);
    }

    static void GoHome(Play play, float clumsy = 0) => play.CopyTheHand(() => Scenes.Name == GameData.ContentsSelect, clumsy);
}
