namespace Purlo.Module;

/// <summary>How popups and toasts look.</summary>
public static class Define
{
    /// <summary>Stands on the ribbon of a popup without a title.</summary>
    public const string NAME = "Lumipa";

    public static readonly Color ACTIVE_TEXT_COLOR = Color.FromHex("#482A14");
    public static readonly Color INACTIVE_TEXT_COLOR = Color.FromHex("#818181");
    public static readonly Color TOAST_BACKGROUND_COLOR = Color.FromHex("#000000B2");
    public static readonly Color TOAST_TEXT_COLOR = Color.White;
    public const float TOAST_DURATION = 2, TOAST_FONT_SIZE = 0.3f, TOAST_BOTTOM_PADDING = 0.9f;

    /// <summary>How dark the game becomes behind a popup, and behind one with a picture of another app.</summary>
    public const float DIM_FADE_VALUE = 0.35f, ADVERTISEMENT_DIM_FADE_VALUE = 150 / 255f;
}
