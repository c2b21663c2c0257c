namespace Lumipa.Hospital;

/// <summary>How a child plays a visit: it does what the little hand shows.</summary>
public static class VisitPlays
{
    /// <summary>From the door of the hospital until the next patient can be chosen.</summary>
    [PlayThrough("hospital visit")]
    static void Visit(Play play)
    {
        play.Go(HospitalData.Intro);
        play.CopyTheHand(() => Scenes.Name == HospitalData.Reception);
        var chosen = HospitalData.Instance.Visit;
        GoHome(play);
        play.Until(() => play.Every<BoardIcon>().All(i => i.Visit != chosen), "the visit has left the board");
        play.Until(() => play.Every<UserInput>().Any(i => i.Interactable), "another patient can be chosen");
    }

    /// <summary>A patient comes to the reception and goes home healthy, whatever way that takes.</summary>
    public static void Heal(Play play, Visit patient, float clumsy = 0)
    {
        HospitalData.Instance.Choose(patient);
        HospitalData.Instance.GoTo(EMapKind.Reception);
        play.Go(HospitalData.Reception);
        GoHome(play, clumsy);
    }

    static void GoHome(Play play, float clumsy = 0) => play.CopyTheHand(() => Scenes.Name == HospitalData.ContentsSelect, clumsy);
}
