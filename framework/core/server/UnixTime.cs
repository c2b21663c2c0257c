namespace Purlo.Module;

/// <summary>The calendar's time as servers and saved values count it.</summary>
public static class UnixTime
{
    public static long Milliseconds => new DateTimeOffset(Clock.Now).ToUnixTimeMilliseconds();
    public static long Seconds => Milliseconds / 1000;
}
