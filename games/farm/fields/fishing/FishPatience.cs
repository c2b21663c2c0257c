namespace Lumipa.Farm;

/// <summary>How long a fish stays on the line: each turn of the crank holds it longer.</summary>
public sealed class FishPatience
{
    const float Pause = 1;
    float left = FishingRules.Patience;

    /// <summary>The very first fish waits for ever, and so does one for a hand that needs its time.</summary>
    public bool IsEndless { get; init; }

    /// <summary>The child has let the crank rest.</summary>
    public bool IsResting => left is <= FishingRules.AfterTurn - Pause or > FishingRules.AfterTurn;

    public bool IsOver => left <= 0 && !IsEndless;

    public void Turned() => left = FishingRules.AfterTurn;
    public void Pass(float seconds) => left -= seconds;
}
