namespace Lumipa.Runner;

/// <summary>How strong a boss is, and its four kinds of attacks.</summary>
public sealed record BossTable(int Hp, params BossPattern[] Patterns);

/// <param name="Count">How many come at once.</param>
/// <param name="Wait">Seconds between two of this kind.</param>
/// <param name="Speed">How fast they fly, in units a second.</param>
public sealed record BossPattern(int Count, float Wait, float Speed);
