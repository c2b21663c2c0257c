namespace Purlo.Module;

public enum EAudioState { Playing = 0, Pause = 1 }

/// <summary>What is known of one play. Its length is 0 when nothing was played and -1 for an effect that repeats with a pause.</summary>
public record struct SourceData
{
    public SourceData() { }
    public string key = "", filename = "";
    public ESoundType eType;
    public EAudioState eState;
    public float length, delay;
}

/// <summary>A sound that is being played.</summary>
public sealed class SourceObject
{
    public SourceData sourceData = new();

    /// <summary>Called once when it has been played to its end.</summary>
    public Action? OnEndCallback;

    /// <summary>A flow can wait for it.</summary>
    public required PlayingSound Sound { get; init; }
}
