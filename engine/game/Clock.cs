namespace Toybox;

/// <summary>The game's time, counted in frames: it stands still in a pause and passes the same way with and without a window.</summary>
public static class Clock
{
    public const int Rate = 60;

    /// <summary>The length of one frame in seconds.</summary>
    public const float Step = 1f / Rate;

    public static int Frame => Game.Current.Frame;
    public static float Time => Game.Current.Frame / (float)Rate;

    /// <summary>0 pauses the game, 1 is its normal pace; 2 is twice as fast.</summary>
    public static float Scale { get => Game.Current.Pace; set => Game.Current.Pace = Math.Max(0, value); }

    /// <summary>The calendar's time, for what belongs to a day: taken once at the start, then carried on by frames and by the time the window was not in use.</summary>
    public static DateTime Now => Game.Current.Options.Began.AddSeconds(Game.Current.Ticks / (double)Rate) + Game.Current.Away;
}
