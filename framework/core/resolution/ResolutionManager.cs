namespace Purlo.Module;

/// <summary>How much of the scene the window shows: at least 1280 × 720 pixels of it, from 4:3 to 13:6; other windows get bars.</summary>
public static class ResolutionManager
{
    /// <summary>Pixels in a unit.</summary>
    public const int PPU = (int)View.PixelsPerUnit;
    public const int DEFAULT_SAFETY_AREA_WIDTH = 1280, DEFAULT_SAFETY_AREA_HEIGHT = 720;

    /// <summary>Width to height: the widest and the narrowest that is shown without bars, and the one that scenes are laid out for.</summary>
    public const float MAX_ASPECT = View.Widest, MIN_ASPECT = View.Narrowest, DEFAULT_ASPECT = View.BaseWidth / View.BaseHeight;

    /// <summary>Half the width and half the height of what is seen, in units.</summary>
    public static Vector2 GameRealSize => Game.Current.View.Size / 2;

    /// <summary>The part of the window without bars, in its points.</summary>
    public static Vector2 GameRealResolution => Game.Current.View.Shown.Size;
}
