namespace Lumipa.Hospital;

/// <summary>The helpers of every step, with the sounds they share: a sheet names them with "include hospital tools".</summary>
static class Aids
{
    /// <summary>Brings the tools.</summary>
    public static SupportHand Hand() => new() { InSound = "hand_in", OutSound = "hand_out", ReturnSound = "hand_return" };

    public static TrashBox Trash() => new() { AppearSound = "trash_in", DisappearSound = "trash_out" };

    public static IngamePopUp CloseUp(string back = "cast/things/closeup:plain") => new() { Back = back, AppearSound = "popup_in", DisappearSound = "popup_out" };

    /// <summary>Something is done.</summary>
    public static void Praise(string sound, Vector2 place, float size = 1.5f)
    {
        Sounds.Play(sound);
        Effects.Play(Effects.Sparkle(size: size), place);
    }
}
