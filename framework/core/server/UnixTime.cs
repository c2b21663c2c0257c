namespace Purlo.Module;

/// <summary>The calendar's time as servers and saved values count it.</summary>
public static class UnixTime
{
    public static long Milliseconds => new DateTimeOffset(Clock.Now).ToUnixTimeMilliseconds();
    public static long Seconds => Milliseconds / 1000;

    /// <summary>How long ago something was, in milliseconds. What is still to come was noted by a clock that went wrong: it is long past.</summary>
    public static long Since(long milliseconds) => Milliseconds - milliseconds is >= 0 and var passed ? passed : long.MaxValue;
}
