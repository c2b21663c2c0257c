namespace Lumipa.Dinosaur;

/// <summary>The places of this world by the names they are opened by, and the ways between them.</summary>
public static class Road
{
    public const string Intro = "00.Dinosaur_IntroScene", Map = "01.Dinosaur_ContentSelectScene", Book = "02.Dinosaur_RewardScene", Dig = "03.Dinosaur_DigScene", Laboratory = "04.Dinosaur_ScienceScene",
        Park = "05.Dinosaur_ParkScene", Feeding = "_feeding", Arena = "06.Dinosaur_ArenaScene";

    public static LoadingLook ParkLook { get; } = new(Color.FromHex("#7CC46A"), "cast/things/egg");

    /// <summary>A friend runs along a bar in the colours of where it goes, or back again.</summary>
    public static SceneChange Along(this LoadingLook look, bool isBack = false) =>
        new() { Cover = ScreenEffectType.LoadingProgress, Look = look with { Friend = "dinosaur/common/runner", RunSeconds = 2 }, IsBackwards = isBack };

    /// <summary>Leads on to another place.</summary>
    public static void Along(this LoadingLook look, string scene, bool isBack = false)
    {
        if (isBack) FirebaseManager.Instance.ContentsPlaytime();
        (look.Along(isBack) with { Scene = scene, HasAdvert = true }).Start();
    }
}
