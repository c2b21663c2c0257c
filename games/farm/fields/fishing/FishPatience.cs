namespace Lumipa.Farm;

/// <summary>How long a fish stays on the line: each turn of the crank holds it longer.</summary>
public sealed class FishPatience
{
    const float Pause = 1;
    float left = FishingRules.Patience, rested = Pause;

    /// <summary>The very first fish waits for ever, and so does one for a hand that needs its time.</summary>
    public bool IsEndless { get; init; }

    /// <summary>The child has let the crank rest.</summary>
    public bool IsResting => rested >= Pause;

    public bool IsOver => left <= 0 && !IsEndless;

    public void Turned() => (left, rested) = (FishingRules.AfterTurn, 0);
    public void Pass(float seconds) => (left, rested) = (left - seconds, rested + seconds);
}
