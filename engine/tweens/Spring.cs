namespace Toybox;

/// <summary>
/// A value that swings to its goal and settles there: a car on its springs, a body that lags behind the hand, liquid in a glass. It lives from being
/// told each frame where to: <c>hang.Turn = spring.Swing(lean)</c>.
/// </summary>
/// <param name="strength">How strongly it is drawn there.</param>
/// <param name="calm">How soon it settles.</param>
public sealed class Spring(float strength, float calm)
{
    public float At { get; set; }

    /// <summary>How fast it moves, in units a second; whoever pushes it adds to it.</summary>
    public float Pace { get; set; }

    /// <summary>So far it gets at most, to either side.</summary>
    public float Most { get; init; } = float.PositiveInfinity;

    /// <summary>One frame later.</summary>
    public float Swing(float goal = 0)
    {
        Pace += ((goal - At) * strength - Pace * calm) * Clock.Step;
        return At = Math.Clamp(At + Pace * Clock.Step, -Most, Most);
    }
}
