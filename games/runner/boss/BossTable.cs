namespace Lumipa.Runner;

/// <summary>How strong a boss is, and its four kinds of attacks.</summary>
public sealed record BossTable(int Hp, params BossPattern[] Patterns);

/// <param name="Count">How many come at once; what a boss makes of it is its own affair.</param>
/// <param name="Wait">Seconds between two of this kind.</param>
/// <param name="Speed">How fast they fly, in units a second, or how long they take.</param>
public sealed record BossPattern(int Count, float Wait, float Speed);
