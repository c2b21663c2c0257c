namespace Lumipa.Hospital;

/// <summary>How a child treats a cat's teeth.</summary>
static class TeethPlays
{
    [PlayThrough("hospital teeth")]
    static void Teeth(Play play)
    {
        play.Go("_teeth");
        Treat(play);
        play.UntilOpen(GameData.Cure);
    }

    internal static void Treat(Play play)
    {
        Hold<SmellSpray>(play, 2.2f);
        Hold<TartarRemover>(play, 0.75f);
        Hold<ToothBrush>(play, 0.1f);
    }

    /// <summary>Takes a tool from place to place, as long as there is something to do.</summary>
    static void Hold<T>(Play play, float seconds) where T : Tool
    {
        var tool = play.The<T>();
        var work = tool.Node.Get<Work>()!;
        play.Press(tool);
        play.Again(() =>
        {
            play.Move(Pointer.Position + work.Next!.Value - work.Point);
            play.Wait(seconds);
        }, () => work.IsFinished, $"the {typeof(T).Name} has done its work", 400);
        play.Release();
    }
}
