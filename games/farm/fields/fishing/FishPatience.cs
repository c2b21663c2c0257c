namespace Lumipa.Farm;

/// <summary>How long a fish stays on the line: each turn of the crank holds it longer.</summary>
public sealed class FishPatience
{
    const float AtFirst = 12, AfterTurn = 11, Pause = 1;
    float left = AtFirst;

    /// <summary>The very first fish waits for ever, and so does one for a hand that needs its time.</summary>
    public bool IsEndless { get; init; }

    /// <summary>The child has let the crank rest.</summary>
    public bool IsResting => left <= AfterTurn - Pause || left > AfterTurn;

    public bool IsOver => left <= 0 && !IsEndless;

    public void Turned() => left = AfterTurn;
    public void Pass(float seconds) => left -= seconds;
}
